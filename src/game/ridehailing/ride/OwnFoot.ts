import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { aheadAt, type Pose, seenFrom } from '@/world/driving/pose';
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
  /** The light at which it stops, when he has stepped on the gas there, and whether he means it. */
  private red: trafficLight | undefined;
  private pressedAt = Number.NEGATIVE_INFINITY;
  private bInsists = false;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly lights: readonly trafficLight[],
    private readonly stops: () => readonly Point[],
  ) {
    this.hundredBrake = car.hundredBrake;
    this.brakesBy = car.brakesBy;
  }

  /** Red holds the car. */
  get bWaits(): boolean {
    return this.red !== undefined;
  }
  /** He steps on the gas, at that second. Answers whether he has to be told of the light. */
  press(at: number): boolean {
    if (!this.red) return false;
    this.bInsists ||= at - this.pressedAt < TWICE;
    this.pressedAt = at;
    return !this.bInsists;
  }

  brakes(): boolean {
    const { car } = this;
    car.hundredBrake = this.hundredBrake;
    const { way } = this;
    const ahead = aheadAt(car.body.angle);
    // To the right he may go.
    const red = car.curSpeed < 0 || car.turnSingleState === 'right' ? undefined : this.lights.find((light) => this.isRed(light, ahead, way));
    if (red !== this.red) this.bInsists = false;
    this.red = red;
    // Nobody rolls on backwards.
    if (car.curSpeed < 0) return !car.bActiveAccelerate;
    if (red && !this.bInsists) {
      this.brakeFor(red, way);
      return true;
    }
    return this.isAtStop(way);
  }
  private isAtStop(way: number): boolean {
    const { body, curSpeed } = this.car;
    return (
      curSpeed > 0 &&
      this.stops().some((place) => {
        const to = wayTo(body, place);
        // Also before a corner, or a fast car would not stand in time behind it.
        return leadsBack(to, body) ? isAt(place, body) : lengthOf(to) < Math.max(way, SOON);
      })
    );
  }
  /** Units that the car needs until it stands. */
  private get way(): number {
    return this.car.curSpeed ** 2 / (2 * this.brakesBy);
  }
  private isRed(light: trafficLight, ahead: Point, way: number): boolean {
    const room = roomBefore(light, this.car.body);
    return light.isRedFor(ahead) && room >= Math.max(-GAP, TOO_LATE * way - GAP) && room <= Math.max(way, WAITS);
  }
  private brakeFor(light: trafficLight, way: number): void {
    if (way > 0) this.car.hundredBrake *= Math.max(TOO_LATE, Math.min(1, roomBefore(light, this.car.body) / way));
  }
}
