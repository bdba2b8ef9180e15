import type { Point } from '@/engine/geometry';
import { wayTo } from '@/game/ridehailing/streets/lanes';
import type { vDiDiMapDialog } from '@/game/ridehailing/views/vDiDiMapDialog';
import type { Play } from '@/headless';
import type { DrivingDialog } from '@/world/driving/DrivingDialog';
import { aheadAt } from '@/world/driving/pose';

const LANE = 62;
const BASE = 69.5;
const FULL = 540;
const LOOKS = 170;
/** Speeds in km/h, on the straight and round a corner. */
const [STRAIGHT_KMH, CORNER_KMH] = [72, 24];
/** Speed in km/h that the brake takes off in a second, with some reserve. */
const BRAKE_KMH = 26;

interface Stop extends Point {
  speed: number;
}
interface Streets {
  along: readonly number[];
  up: readonly number[];
}

/** A taxi driver who knows the streets, keeps to the right, brakes before corners and expects red lights. */
export class Cabbie {
  constructor(
    private readonly play: Play,
    readonly view: DrivingDialog,
    private readonly streets: Streets,
  ) {}
  private get car() {
    return this.view.car;
  }

  /** Drives to a place beside a street that runs from west to east. */
  async goTo({ x, y }: Point): Promise<void> {
    const { body } = this.car;
    const near = (list: readonly number[], value: number) =>
      list.reduce((best, one) => (Math.abs(one - value) < Math.abs(best - value) ? one : best));
    const row = near(this.streets.along, body.y);
    const way: Stop[] = [];
    let from = body.x;
    let first = Math.sign(x - from) || 1;
    if (row !== y) {
      const u = [...this.streets.up].sort((a, b) => Math.abs(a - from) + Math.abs(a - x) - Math.abs(b - from) - Math.abs(b - x))[0]!;
      first = Math.sign(u - from) || 1;
      const up = Math.sign(y - row);
      const last = Math.sign(x - u) || 1;
      way.push({ x: u - first * 210, y: row - first * LANE, speed: CORNER_KMH }, { x: u + up * LANE, y: row + up * 190, speed: CORNER_KMH });
      way.push({ x: u + up * LANE, y: y - up * 210, speed: CORNER_KMH }, { x: u + last * 190, y: y - last * LANE, speed: CORNER_KMH });
      from = u;
    }
    const last = Math.sign(x - from) || 1;
    way.push({ x: x - last * 40, y: y - last * LANE, speed: 0 });
    await this.face(first > 0 ? -90 : 90);
    let before: Point = { x: body.x, y: way[0]!.y };
    for (const stop of way) {
      await this.drive(before, stop);
      before = stop;
    }
    await this.halt();
  }

  private async frame(): Promise<void> {
    await this.play.step(1 / 30);
  }
  async halt(): Promise<void> {
    const { car } = this;
    car.bActiveAccelerate = false;
    car.bActiveBrake = true;
    while (car.curSpeed !== 0) await this.frame();
    car.bActiveBrake = false;
  }
  private hold(speed: number): void {
    const { car } = this;
    car.bActiveAccelerate = car.speedPerHour < speed - 1;
    car.bActiveBrake = car.speedPerHour > speed + 2;
  }
  private steer(degrees: number): void {
    this.view.operateSteeringWheelTouch = 1;
    this.view.nodeSteeringWheel.angle = Math.max(-FULL, Math.min(FULL, degrees * this.car.steeringRatio));
  }

  /** Turns round on the spot, as far as there is room, if the way lies behind the car. */
  private async face(angle: number): Promise<void> {
    const { car } = this;
    const off = () => ((((angle - car.body.angle) % 360) + 540) % 360) - 180;
    if (Math.abs(off()) < 60) return;
    while (Math.abs(off()) > 12) {
      this.steer(FULL);
      this.hold(12);
      await this.frame();
    }
  }
  private async drive(from: Point, to: Stop): Promise<void> {
    const { car } = this;
    const length = Math.hypot(to.x - from.x, to.y - from.y);
    const along = { x: (to.x - from.x) / length, y: (to.y - from.y) / length };
    for (let frames = 0; ; frames++) {
      if (frames > 30 * 90) throw new Error(`never comes to ${to.x}, ${to.y}: stands at ${Math.round(car.body.x)}, ${Math.round(car.body.y)}`);
      const ahead = aheadAt(car.body.angle);
      const axle = { x: car.body.x + ahead.x * car.axle.back, y: car.body.y + ahead.y * car.axle.back };
      const [dx, dy] = [to.x - axle.x, to.y - axle.y];
      const distance = Math.hypot(dx, dy);
      if (distance < 60 || dx * ahead.x + dy * ahead.y < 10) break;
      // The point of the lane towards which the driver steers, a little ahead of the car.
      const gone = (axle.x - from.x) * along.x + (axle.y - from.y) * along.y + LOOKS;
      const [lookX, lookY] = [from.x + along.x * gone - axle.x, from.y + along.y * gone - axle.y];
      const aside = -lookX * ahead.y + lookY * ahead.x;
      this.steer((Math.atan((2 * BASE * aside) / (lookX ** 2 + lookY ** 2)) * 180) / Math.PI);
      const metres = distance * 0.0368;
      // The highest speed from which the brake still stops in time.
      this.hold(Math.min(STRAIGHT_KMH, Math.max(Math.max(to.speed, 8), Math.sqrt(to.speed ** 2 + 2 * BRAKE_KMH * metres * 3.6))));
      await this.frame();
    }
  }
}

/** Speeds in km/h. `EASY`: safe in every bend. `CREEPS`: from here down the car rolls to a stop without the brake. */
const [EASY, CREEPS] = [34, 8];
/** Whether a careful driver takes the foot off the gas now: for a stop, a red light or a corner. */
function isTimeToRoll({ car, rides, streets, nextStep }: vDiDiMapDialog): boolean {
  const { body, curSpeed } = car;
  const ahead = aheadAt(body.angle);
  const isNear = (at: Point, room: number) => {
    const far = (at.x - body.x) * ahead.x + (at.y - body.y) * ahead.y;
    return far > 0 && far < room && Math.hypot(at.x - body.x, at.y - body.y) < room + 150;
  };
  // Stopping distance, plus the way of the half second until the driver looks again.
  const way = (0.9 * curSpeed ** 2) / car.brakesBy + 0.6 * curSpeed;
  const corner = nextStep.bStraight ? undefined : rides.goal && wayTo(body, rides.goal.node)[1];
  if (corner && car.speedPerHour > EASY && isNear(corner, 0.7 * way + 130)) return true;
  const stops = [
    ...rides.stops.map((at) => ({ at, before: 0 })),
    ...streets.lights.filter((light) => light.isRedFor(ahead)).map(({ node }) => ({ at: node, before: 260 })),
  ];
  return car.speedPerHour > CREEPS && stops.some(({ at, before }) => isNear(at, way + before));
}
/** Drives until `isSo`. Twice a second the driver looks at the arrows and holds the key that they show; on the straight only below `cruises` km/h. */
export async function holdAsTold(play: Play, view: vDiDiMapDialog, cruises: number, isSo: () => boolean, bMinds = false): Promise<void> {
  const keys = view as unknown as Record<'onKeyDown' | 'onKeyUp', (key: string) => void>;
  let held = '';
  const hold = (key: string) => {
    if (key === held) return;
    if (held) keys.onKeyUp(held);
    if (key) keys.onKeyDown(key);
    held = key;
  };
  for (let looks = 0; !isSo(); looks++) {
    if (looks > 400) throw new Error(`never comes there: ${view.labelStep.string}`);
    const { nextStep, traffic, car, foot } = view;
    // To pass a slower car, the driver has to press the gas again.
    if (traffic.bHeld && !foot.bMinds) hold('');
    if (bMinds && view.rides.wish.includes('稳') && isTimeToRoll(view)) {
      // Presses the key for the direction once, and lets the car roll there.
      if (!nextStep.bStraight && car.turnSingleState === 'none') {
        hold(nextStep.key.toLowerCase());
        await play.step(0.05);
      }
      hold('');
    } else hold(nextStep.bStraight && car.speedPerHour > cruises ? '' : nextStep.key.toLowerCase());
    await play.step(0.5);
  }
  hold('');
}

/** Speed in km/h up to which an ordinary driver accelerates. */
const USUAL = 75;
const END = 15;
/**
 * Plays a shift until three o'clock, or `until`, and returns the 元 earned an hour, less rent and petrol. The driver takes every order, and with
 * `bMinds` drives smoothly for passengers who ask for it.
 */
export async function driveCab(play: Play, carId: 1 | 2, bMinds = false, cruises = USUAL, until = END): Promise<number> {
  const { mgrDirector, mgrGameTimer } = play.game;
  mgrDirector.openDialog('vDiDiMapDialog', { carId });
  await play.appears('buttonReceiveOrder');
  const view = play.view('vDiDiMapDialog');
  const { rides, tank } = view;
  view.bKeys = true;
  const from = mgrGameTimer.getHour();
  const isOver = () => mgrGameTimer.getHour() >= until;
  while (!isOver()) {
    rides.take();
    if (tank.curFuel < 12) tank.addFuelFillUp();
    const { goal } = rides;
    if (!goal || goal.which === 'Home') await play.step(0.2);
    else await holdAsTold(play, view, cruises, () => isOver() || rides.bShowOrder || rides.goal?.node !== goal.node, bMinds);
  }
  return (rides.income - tank.fuelCost - view.fine - play.table('rent_car_db')[carId]!.rentPrice) / (until - from);
}

const ROLLS = 12;
/** A driver who follows the arrows. `looks`: seconds before each action. `cruises`: km/h from which the driver no longer presses the gas. */
interface Beginner {
  looks: number;
  cruises: number;
}
export const slowHands: Beginner = { looks: 2.5, cruises: 30 };
/**
 * Plays a shift and returns the 元 earned an hour. The driver takes each order that the phone offers, follows the arrows, and drives home after
 * `hours`.
 */
export async function driveAsTold(play: Play, carId: 1 | 2, { looks, cruises }: Beginner, hours: number): Promise<number> {
  play.game.mgrDirector.openDialog('vDiDiMapDialog', { carId, shift: { ...play.game.mgrDiDi.freshShift, carId } });
  await play.appears('buttonReceiveOrder');
  const view = play.view('vDiDiMapDialog');
  const { car, rides, tank } = view;
  view.bKeys = true;
  const from = play.game.mgrGameTimer.getHour();
  const gone = () => play.game.mgrGameTimer.getHour() - from;
  const isAsked = () => play.shows('vStoryDialog') && !play.texts().includes('加满');
  while (!isAsked()) {
    await play.step(looks);
    if (gone() > hours + 4) throw new Error(`does not come home: ${Math.round(car.body.x)}, ${Math.round(car.body.y)}`);
    if (isAsked()) break;
    if (play.shows('vStoryDialog')) await play.tap('vStoryDialog/加满');
    else if (play.shows('vPromptDialog')) await play.tap('vPromptDialog/确定');
    else if (rides.bShowOrder) await play.tap(gone() < hours ? 'buttonReceiveOrder' : 'buttonCloseOrder');
    else if (tank.curFuel <= 0 && car.curSpeed === 0) await play.tap('buttonCostFuel');
    else if (rides.goal && (rides.goal.which !== 'Home' || gone() >= hours)) {
      const { key, bStraight } = view.nextStep;
      const bSpeeds = car.speedPerHour < cruises;
      // Whether the car has to wait, or is already turning.
      const bGoes = /上车|到了|红灯/.test(view.labelStep.string) || (!bStraight && car.turnSingleState !== 'none' && car.speedPerHour > ROLLS);
      if (!bGoes && (bSpeeds || !bStraight)) await play.key(key.toLowerCase(), bSpeeds ? 1.5 : 0.2);
    }
  }
  return (rides.income - tank.fuelCost - view.fine - play.table('rent_car_db')[carId]!.rentPrice) / gone();
}
