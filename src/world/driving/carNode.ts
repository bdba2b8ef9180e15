/*
 * Assembles a drivable car from pictures, two colliders and three components. Shadow, wheels and
 * lower edge are siblings of the body, so turning the body alone doesn't turn them. The finished
 * parts go to the car, the car goes to `CarBody`, and `TyreMarks` reads the car through that.
 */
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import { CarBody } from './CarBody';
import { DrivingTest2Car } from './DrivingTest2Car';
import { TyreMarks } from './TyreMarks';

export const CAR = { length: 120, width: 50 } as const;
/** Positions of the shadow and the lower edge on the screen, however the car is turned. */
const UNDER = { shadow: { x: 7, y: -11 }, lip: { x: 0, y: -6 } } as const;
const LIP_COLOUR = 0xa79cb5;

const part = (which: string): Node => picture(`game/driving/${which}`);

/** Draws the shadow or the lower edge of a car. */
export function underCar(which: keyof typeof UNDER): Node {
  const node = part('hull').setPosition(UNDER[which].x, UNDER[which].y);
  node.color = which === 'shadow' ? color.shade : LIP_COLOUR;
  node.opacity = which === 'shadow' ? 56 : 255;
  return node;
}

/** Puts a car on a ground, facing up. `look` and `sign`: pictures in `game/driving/`. */
export function buildCar(ground: Node, look: string, x: number, y: number, sign = ''): DrivingTest2Car {
  // The root isn't moved; `x` and `y` go to the body. Positions under the root are thus also
  // ground positions, which `TyreMarks` needs when it copies a wheel's position to a mark on the
  // ground.
  const root = ground.addChild(new Node('car'));
  const shadow = root.addChild(underCar('shadow'));
  const wheels = ['frontWheelLeft', 'frontWheelRight', 'backWheelLeft', 'backWheelRight'] as const;
  const built = Object.fromEntries(wheels.map((name) => [name, root.addChild(part('wheel'))]));
  const lip = root.addChild(underCar('lip'));
  const body = root.addChild(new Node('body').setContentSize(CAR.width, CAR.length)).setPosition(x, y);
  // The node sits at its end of the car, and the offset brings the collider back to the middle:
  // the front has y = 60 and offset −30, so it covers 0 to 60. `watch` tells the halves apart by
  // these node names.
  const half = (name: string, end: 1 | -1): BoxCollider => {
    const node = body.addChild(new Node(name)).setPosition(0, (end * CAR.length) / 2);
    return Object.assign(node.addComponent(BoxCollider), {
      size: { width: CAR.width - 2, height: CAR.length / 2 },
      offset: { x: 0, y: (-end * CAR.length) / 4 },
    });
  };
  const car = root.addComponent(DrivingTest2Car);
  Object.assign(car, { body, ...built, front: half('front', 1), back: half('back', -1) });
  car.below = [
    { node: shadow, ...UNDER.shadow },
    { node: lip, ...UNDER.lip },
  ];
  const seen = body.addChild(new Node('look'));
  seen.addChild(part(look));
  // Without a sign an empty node takes its place, so `roof` is set either way.
  const roof = seen.addChild(sign ? part(sign) : new Node()).setPosition(0, -8);
  const light = (which: string) => Object.assign(seen.addChild(part(which)), { active: false });
  const springs = Object.assign(root.addComponent(CarBody), {
    car,
    seen,
    roof,
    brakeLights: light('brakeLights'),
    reversingLights: light('reversingLights'),
    signalLeft: light('signalLeft'),
    signalRight: light('signalRight'),
  });
  Object.assign(root.addComponent(TyreMarks), { body: springs, ground });
  return car;
}
