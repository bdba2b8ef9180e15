import { Node } from '@/engine/node';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { CAR, SecurityParkingCar } from './SecurityParkingCar';

const [SIDE, NOSE] = [CAR.width / 2 - 2, CAR.height / 2 - 6] as const;

/** Builds a car with its lights, its number in the colour of its lot, and the sign that it wants to leave. */
export function buildParkingCar(prefabName: string, tint: number): SecurityParkingCar {
  const node = new Node('car').setContentSize(CAR.width, CAR.height);
  const add = (name: string, x: number, y: number): Node => node.addChild(picture(`game/parking/${name}`)).setPosition(x, y);
  add('shadow', 3, -4);
  add(prefabName, 0, 0);
  const leftLight = add('blinker', -SIDE, NOSE);
  const rightLight = add('blinker', SIDE, NOSE);
  const backLight = add('reversing', 0, -CAR.height / 2);
  const { node: number, label: labelNumber } = words('', 'number', { color: color.white });
  add(`badge${tint}`, 0, 0).addChild(number).setPosition(0, 1);
  const nodeOut = add('out', 0, 8);
  const car = node.addComponent(SecurityParkingCar);
  car.parts = { leftLight, rightLight, backLight, labelNumber, nodeOut };
  return car;
}
