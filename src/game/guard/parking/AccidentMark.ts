/*
 * Builds a tappable sign for a collision: two cropped portraits, a bolt between them and a number
 * in the corner. The constructor assembles it once and starts its endless swing; afterwards
 * `count` changes just the kept label. No timer runs here, so the owner must pass in the remaining
 * seconds and decide what a tap does.
 */
import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture, skin, words } from '@/kit/build';
import { color } from '@/kit/style';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { SecurityParkingCar } from './SecurityParkingCar';

const [WIDTH, HEIGHT] = [140, 104] as const;
const FACE = { width: 50, height: 52 } as const;
const PORTRAIT = { width: 104, height: 120 } as const;

/**
 * Needs a `carId` that has a row in the table; without one, reading `npcId` throws.
 */
export const driverOf = (car: SecurityParkingCar): string => cfg.get_security_car_db(car.carId)!.npcId;

/** The mark over an accident: two angry drivers, and the seconds they still wait. */
export class AccidentMark extends Node {
  private readonly label: Label;

  constructor({ car1, car2 }: { car1: SecurityParkingCar; car2: SecurityParkingCar }, onTap: () => void) {
    super('accident');
    this.setContentSize(WIDTH, HEIGHT).setAnchorPoint(0.5, 0);
    const body = this.addChild(new Node('b01'))
      .setContentSize(WIDTH, HEIGHT)
      .setPosition(0, HEIGHT / 2);
    body.addChild(picture('game/parking/accident'));
    for (const [car, side] of [
      [car1, -1],
      [car2, 1],
    ] as const) {
      // Centres at ±31 and a width of 50 leave a gap of 12 between the windows.
      const window = body
        .addChild(new Node())
        .setContentSize(FACE.width, FACE.height)
        .setPosition(side * 31, 12);
      window.addComponent(Mask);
      // The portrait is larger than its window, so the mask crops it.
      const face = window.addChild(picture(`portrait/${driverOf(car)}/angry`, PORTRAIT)).setPosition(0, -12);
      // The two faces look at each other.
      face.scaleX = -side;
    }
    body.addChild(picture('game/parking/bolt')).setPosition(0, 12);
    const disc = body.addChild(skin('badge', 30, 28)).setPosition(62, 44);
    const { node, label } = words('3', 'number', { color: color.white });
    disc.addChild(node);
    this.label = label;
    tween(body).to(0.3, { angle: -3 }).to(0.3, { angle: 3 }).repeat().start();
    registerTouchHandler(body, () => onTap());
  }
  /**
   * Rounds up, so 2.1 shows as 3 and 0 appears only once no time is left.
   */
  count(seconds: number): void {
    this.label.string = String(Math.ceil(seconds));
  }
}
