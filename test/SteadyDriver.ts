import type { Point } from '@/engine/geometry';
import type { Play } from '@/headless';
import type { DrivingDialog } from '@/world/driving/DrivingDialog';
import type { Gear, TurnSignal } from '@/world/driving/DrivingTest2Car';
import { aheadAt } from '@/world/driving/pose';

const BASE = 69.5;
const FULL = 540;
/** Time between two looks at the road: a twentieth of a second. */
const LOOK = { seconds: 1 / 20 };

/** A patient pupil, who drives from point to point with nothing but wheel, pedals, gears and signals. */
export class SteadyDriver {
  constructor(
    private readonly play: Play,
    readonly view: DrivingDialog,
  ) {}
  /** Opens a view with a car, and returns its driver. */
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
    while (this.car.curSpeed !== 0) await this.play.live(LOOK);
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

  /** Drives through points (`760,60 757,-60`) at `speed` km/h; in reverse gear the car goes backwards. A larger `calm` turns the wheel less. */
  async drive(way: string, speed = 8, calm = speed > 12 ? 60 : 0): Promise<void> {
    const { car, view } = this;
    view.operateSteeringWheelTouch = 'key';
    const back = car.gearState === 'R' ? -1 : 1;
    for (const [x = 0, y = 0] of way.split(' ').map((point) => point.split(',').map(Number))) {
      for (let steps = 0; ; steps++) {
        if (this.play.shows('vPromptDialog'))
          throw new Error(`${this.play.tips.at(-1)} at ${Math.round(car.body.x)}, ${Math.round(car.body.y)}, ${Math.round(car.body.angle)}°`);
        if (steps > 60 * 20) throw new Error(`never comes to ${x}, ${y}: stands at ${Math.round(car.body.x)}, ${Math.round(car.body.y)}`);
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
        await this.play.live(LOOK);
      }
    }
    car.bActiveAccelerate = false;
    // Straightens the wheel before the driver lets go, because a wheel that turns back by itself switches off the turn signal.
    view.nodeSteeringWheel.angle = 0;
    view.operateSteeringWheelTouch = null;
  }

  /** Holds the wheel at `wheel` degrees, to the left if positive, until the car points in the direction `angle`. */
  async turn(wheel: number, angle: number, speed = 5): Promise<void> {
    const { car, view } = this;
    view.operateSteeringWheelTouch = 'key';
    const side = Math.sign(angle - car.body.angle);
    while ((angle - car.body.angle) * side > 0) {
      view.nodeSteeringWheel.angle = wheel;
      car.bActiveAccelerate = Math.abs(car.speedPerHour) < speed;
      await this.play.live(LOOK);
    }
    car.bActiveAccelerate = false;
    view.nodeSteeringWheel.angle = 0;
    view.operateSteeringWheelTouch = null;
  }
}

/** Drives the whole course of the second driving test, in the yard. */
export async function driveOverYard(play: Play, driver: SteadyDriver): Promise<void> {
  await play.tap('buttonSafetyBelt');
  await driver.shift('D');
  driver.signal('right');
  await driver.drive('760,60 757,-60 700,-155 600,-157 480,-155');
  await driver.drive('230,-152');
  await driver.shift('R');
  await driver.turn(-487, 147);
  await driver.turn(487, 90);
  await driver.stop();
  await driver.shift('D');
  driver.signal('left');
  await driver.turn(540, 135);
  await driver.drive('230,-185 120,-190 -20,-190 -197,-190');
  await driver.shift('R');
  await driver.turn(-487, 180);
  await driver.drive('-90,18', 4);
  await driver.stop();
  await driver.shift('D');
  driver.signal('right');
  await driver.drive('-92,-100 -140,-190 -250,-200 -480,-176');
  const bends = [-100, -120, -140, -160, -180, -200, -215].map((turn) => {
    const angle = (turn * Math.PI) / 180;
    return `${-480 + 190 * Math.cos(angle)},${15 + 190 * Math.sin(angle)}`;
  });
  await driver.drive(`${bends.join(' ')} -590,200 -582,290 -581,360`);
  await driver.stop();
}

/** In the third driving test: drives round the clock tower and back. */
export async function turnBack(driver: SteadyDriver): Promise<void> {
  await driver.drive('7260,-126', 26);
  driver.signal('left');
  await driver.drive('7520,-132', 14);
  await driver.turn(490, 84, 12);
  driver.signal('none');
  await driver.drive('7260,50 7110,90 6910,122', 20);
}
/** In the third driving test: turns into 学院路, and stops in the marked box. */
export async function comeIn(play: Play, driver: SteadyDriver): Promise<void> {
  driver.signal('right');
  await driver.drive('3275,126', 26);
  await play.tap('nodeBrakePedal');
  await driver.drive('2960,120', 12);
  await driver.turn(-470, 4, 10);
  driver.signal('none');
  await driver.drive('2855,420 2855,700', 12);
  await driver.stop();
}
/** Drives the whole course of the third driving test, in the streets: to the clock tower, back, and into 学院路. */
export async function driveOverRoad(play: Play, driver: SteadyDriver): Promise<void> {
  await play.tap('buttonSafetyBelt');
  await driver.shift('D');
  driver.signal('left');
  await driver.drive('330,-126', 26);
  driver.signal('none');
  for (const [way, speed] of [
    ['480,-126', 26],
    ['1090,-126', 26],
    ['1640,-126', 26],
    ['2430,-126', 26],
  ] as const) {
    await driver.drive(way, speed);
    await play.tap('nodeBrakePedal');
  }
  await driver.drive('3000,-126', 26);
  driver.signal('left');
  await driver.drive('3750,-126 3950,-100 4150,-58 4500,-42', 26);
  driver.signal('right');
  await driver.drive('5520,-42 5640,-70 5760,-108 5880,-124 6060,-126', 26);
  driver.signal('none');
  await turnBack(driver);
  driver.signal('left');
  await driver.drive('6500,126 6080,126', 26);
  await driver.drive('5900,104 5720,62 5500,45 5200,42', 26);
  driver.signal('right');
  await driver.drive('4420,42 4250,80 4130,116 4020,126', 26);
  driver.signal('none');
  await driver.drive('3780,126', 26);
  await play.tap('nodeBrakePedal');
  await driver.drive('3360,126', 26);
  await comeIn(play, driver);
}
