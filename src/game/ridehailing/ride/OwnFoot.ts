import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { aheadAt, type Pose, seenFrom } from '@/world/driving/pose';
import { clamp } from '@/zvframework/tools/data';
import { lengthOf } from '@/zvframework/tools/geometry';
import { isAt, leadsBack, wayTo } from '../streets/lanes';
import { HALF, STOP_LINE } from '../streets/plan';
import type { trafficLight } from '../streets/trafficLight';

/** Between the front bumper and a stop line, and from the middle of the car to that bumper. */
const GAP = 26;
const NOSE = 60;
/** Units before the middle of a bay at which nobody rolls on any more. */
const SOON = 160;
/** Units before a red light at which a car that stands has come to its line. */
const WAITS = 60;
/** A foot that has only so much of the way left before a red light brakes as much harder; with less it does not brake at all. */
const TOO_LATE = 0.45;
/** With no foot on the gas the car begins to brake so many times earlier, and as much more gently. */
const GENTLE = 2;
export const patienceOf = ({ bActiveAccelerate }: DrivingTest2Car): number => (bActiveAccelerate ? 1 : GENTLE);
/** Units before a red light in which a step on the gas is meant for it by somebody who creeps there, also behind others, and how fast that is. */
const [MINDS, CREEPS] = [450, 100] as const;
/** Units from which on a driver sees that a light is red, at least. */
const SIGHT = 1000;
/** Seconds between two steps on the gas that mean: at red all the same. */
const TWICE = 0.7;

/** Units until a car would stand well before a light; none if that one is not on its street. */
export function roomBefore({ node }: trafficLight, car: Pose): number {
  const { along, aside } = seenFrom(car, node);
  return aside > HALF ? Number.NaN : along - STOP_LINE - NOSE - GAP;
}

/** The driver stops by himself: at a red light, and where somebody gets in or out. Only who steps on the gas twice drives on at red. */
export class OwnFoot {
  /** Of the car, where nothing hurries. */
  private readonly hundredBrake: number;
  private readonly brakesBy: number;
  /** The red light ahead, whether a step on the gas is meant for it, when there was one, and at which he insists. */
  private red: trafficLight | undefined;
  private bNear = false;
  private pressedAt = Number.NEGATIVE_INFINITY;
  private insistsAt: trafficLight | undefined;
  private get bInsists(): boolean {
    return this.red !== undefined && this.red === this.insistsAt;
  }
  /** A red light is in sight: nobody goes past others who will stop there. */
  get bMinds(): boolean {
    return this.red !== undefined && !this.bInsists;
  }
  /** He stands there, at the line or behind others. */
  get bStands(): boolean {
    return this.bMinds && this.bNear && this.car.curSpeed === 0;
  }
  /** Red holds the car. */
  bWaits = false;
  /** Seconds of the last frame: so much later a key may be heard. */
  private hearsAfter = 0;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly lights: readonly trafficLight[],
    private readonly stops: () => readonly Point[],
  ) {
    this.hundredBrake = car.hundredBrake;
    this.brakesBy = car.brakesBy;
  }

  /** He steps on the gas, at that second. Answers whether he has to be told of the light. */
  press(at: number): boolean {
    if (!this.bNear) return false;
    if (at - this.pressedAt < TWICE + this.hearsAfter) this.insist(this.red);
    this.pressedAt = at;
    return !this.bInsists;
  }

  private insist(light: trafficLight | undefined): void {
    if (this.insistsAt) this.insistsAt.bDefied = false;
    this.insistsAt = light;
    if (light) light.bDefied = true;
  }

  brakes(dt: number): boolean {
    this.hearsAfter = dt;
    const { car } = this;
    car.hundredBrake = this.hundredBrake;
    const { way } = this;
    const reach = way * patienceOf(car);
    const ahead = aheadAt(car.body.angle);
    // To the right he may go.
    const red = car.curSpeed < 0 || car.turnSingleState === 'right' ? undefined : this.lights.find((light) => this.isRed(light, ahead, way));
    this.red = red;
    if (this.insistsAt && (!this.insistsAt.isRedFor(ahead) || roomBefore(this.insistsAt, car.body) < -STOP_LINE)) this.insist(undefined);
    const room = red ? roomBefore(red, car.body) : Number.NaN;
    this.bNear = room <= Math.max(way, car.curSpeed < CREEPS ? MINDS : WAITS);
    this.bWaits = !this.bInsists && room <= Math.max(reach, WAITS);
    // Nobody rolls on backwards.
    if (car.curSpeed < 0) return !car.bActiveAccelerate;
    if (this.bWaits) this.brakeFor(room, way, TOO_LATE);
    return this.bWaits || this.isAtStop(way, reach);
  }
  private isAtStop(way: number, reach: number): boolean {
    const { body, curSpeed } = this.car;
    if (curSpeed <= 0) return false;
    for (const place of this.stops()) {
      const to = wayTo(body, place);
      if (leadsBack(to, body)) {
        if (isAt(place, body)) return true;
        continue;
      }
      // Also before a corner, or a fast car would not stand in time behind it.
      const room = lengthOf(to);
      if (room >= Math.max(reach, SOON)) continue;
      this.brakeFor(room, way);
      return true;
    }
    return false;
  }
  /** Units that the car needs until it stands. */
  get way(): number {
    return this.car.curSpeed ** 2 / (2 * this.brakesBy);
  }
  private isRed(light: trafficLight, ahead: Point, way: number): boolean {
    const room = roomBefore(light, this.car.body);
    return light.isRedFor(ahead) && room >= Math.max(-GAP, TOO_LATE * way - GAP) && room <= Math.max(GENTLE * way, SIGHT);
  }
  /** As hard as it has to be, and as gently as there is room for it. */
  private brakeFor(room: number, way: number, hardest = 1): void {
    if (way > 0) this.car.hundredBrake *= clamp(room / way, hardest, patienceOf(this.car));
  }
}
