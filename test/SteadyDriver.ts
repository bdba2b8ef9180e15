import type { Point } from '@/engine/geometry';
import type { Play } from '@/headless';
import type { DrivingDialog } from '@/world/driving/DrivingDialog';
import { aheadAt, type Gear, type TurnSignal } from '@/world/driving/DrivingTest2Car';

const BASE = 69.5;
const FULL = 540;

/** Drives from point to point as a patient pupil does: wheel, pedals, gears and signals, and nothing else. */
export class SteadyDriver {
  constructor(
    private readonly play: Play,
    readonly view: DrivingDialog,
  ) {}
  /** Sits down in the car of a view. */
  static async in(play: Play, view: string, context: object): Promise<SteadyDriver> {
    await play.open(view, context);
    await play.step(0.5);
    return new SteadyDriver(play, Reflect.get(globalThis, view) as DrivingDialog);
  }
  get car() {
    return this.view.car;
  }

  /** Brakes to a standstill. */
  async stop(): Promise<void> {
    this.car.bActiveAccelerate = false;
    this.car.bActiveBrake = true;
    while (this.car.curSpeed !== 0) await this.play.step(1 / 60);
    await this.play.step(0.1);
    this.car.bActiveBrake = false;
  }
  async shift(gear: Gear): Promise<void> {
    await this.stop();
    await this.play.tap(`buttonGear${gear}`);
  }
  signal(side: TurnSignal): void {
    this.car.turnSingleState = side;
  }

  /** Through these points (`760,60 757,-60`), the tail first in reverse, at so many km/h. On the road the hand is calm. */
  async drive(way: string, speed = 8, calm = speed > 12 ? 60 : 0): Promise<void> {
    const { car, view } = this;
    view.operateSteeringWheelTouch = 'key';
    const back = car.gearState === 'R' ? -1 : 1;
    for (const [x = 0, y = 0] of way.split(' ').map((point) => point.split(',').map(Number))) {
      for (let steps = 0; ; steps++) {
        if (this.play.shows('vPromptDialog'))
          throw new Error(`${this.play.tips.at(-1)} at ${Math.round(car.body.x)}, ${Math.round(car.body.y)}, ${Math.round(car.body.angle)}°`);
        if (steps > 60 * 60) throw new Error(`never comes to ${x}, ${y}: stands at ${Math.round(car.body.x)}, ${Math.round(car.body.y)}`);
        const ahead = aheadAt(car.body.angle);
        const axle: Point = { x: car.body.x + ahead.x * car.axle.back, y: car.body.y + ahead.y * car.axle.back };
        const [dx, dy] = [x - axle.x, y - axle.y];
        const along = (dx * ahead.x + dy * ahead.y) * back;
        const distance = Math.hypot(dx, dy);
        if (distance < 14 || along < 4) break;
        const aside = -dx * ahead.y + dy * ahead.x;
        const steering = (Math.atan((2 * BASE * aside) / Math.max(distance, calm) ** 2) * 180) / Math.PI;
        view.nodeSteeringWheel.angle = Math.max(-FULL, Math.min(FULL, steering * car.steeringRatio));
        car.bActiveAccelerate = Math.abs(car.speedPerHour) < speed;
        await this.play.step(1 / 60);
      }
    }
    car.bActiveAccelerate = false;
    // A wheel that comes back by itself takes the signal along.
    view.nodeSteeringWheel.angle = 0;
    view.operateSteeringWheelTouch = null;
  }

  /** Holds the wheel at so many degrees, to the left, until the car looks there. */
  async turn(wheel: number, angle: number, speed = 5): Promise<void> {
    const { car, view } = this;
    view.operateSteeringWheelTouch = 'key';
    const side = Math.sign(angle - car.body.angle);
    while ((angle - car.body.angle) * side > 0) {
      view.nodeSteeringWheel.angle = wheel;
      car.bActiveAccelerate = Math.abs(car.speedPerHour) < speed;
      await this.play.step(1 / 60);
    }
    car.bActiveAccelerate = false;
    view.nodeSteeringWheel.angle = 0;
    view.operateSteeringWheelTouch = null;
  }
}
