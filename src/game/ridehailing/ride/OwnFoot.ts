import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { aheadAt } from '@/world/driving/pose';
import { lengthOf } from '@/zvframework/tools/geometry';
import { isAt, leadsBack, wayTo } from '../streets/lanes';
import { HALF, STOP_LINE } from '../streets/plan';
import type { trafficLight } from '../streets/trafficLight';

/** Between the front bumper and a stop line, and from the middle of the car to that bumper. */
const GAP = 26;
const NOSE = 60;
/** Units before the middle of a bay at which nobody rolls on any more. */
const SOON = 160;
/** A foot that has only so much of the way left before a red light brakes as much harder; with less it does not brake at all. */
const TOO_LATE = 0.45;
/** Seconds that somebody needs to hear that he has to lift his foot. */
const HEARS = 2.5;
/** Units a second that a car has soon after it has driven off. */
const SPEEDS_UP = 150;

/** Whose foot has left the gas stops by himself: at a red light, and where somebody gets in or out. */
export class OwnFoot {
  /** Of the car, where nothing hurries. */
  private readonly hundredBrake: number;
  private readonly brakesBy: number;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly lights: readonly trafficLight[],
    private readonly stops: () => readonly Point[],
  ) {
    this.hundredBrake = car.hundredBrake;
    this.brakesBy = car.brakesBy;
  }

  brakes(): boolean {
    const { car } = this;
    car.hundredBrake = this.hundredBrake;
    if (car.bActiveAccelerate || car.curSpeed === 0) return false;
    // Nobody rolls on backwards.
    if (car.curSpeed < 0) return true;
    const { body } = car;
    const { way } = this;
    const bBay = this.stops().some((place) => {
      const to = wayTo(body, place);
      // Also before a corner, or a fast car would not stand in time behind it.
      return leadsBack(to, body) ? isAt(place, body) : lengthOf(to) < Math.max(way, SOON);
    });
    const ahead = aheadAt(body.angle);
    return bBay || this.lights.some((light) => light.isRedFor(ahead) && this.mustStop(this.roomBefore(light), way));
  }
  /** The light that a foot on the gas will take him past at red, while there is still time to lift it. To the right he may go. */
  get runsRed(): trafficLight | undefined {
    const { car, way } = this;
    if (!car.bActiveAccelerate || car.curSpeed <= 0 || car.turnSingleState === 'right') return undefined;
    const ahead = aheadAt(car.body.angle);
    return this.lights.find((light) => {
      const room = this.roomBefore(light);
      const bInTime = room > TOO_LATE * way - GAP && room < way + HEARS * car.curSpeed;
      return bInTime && light.isRedAfter(ahead, Math.max(0, room) / Math.max(SPEEDS_UP, car.curSpeed));
    });
  }
  /** Units that the car needs until it stands. */
  private get way(): number {
    return this.car.curSpeed ** 2 / (2 * this.brakesBy);
  }
  /** Units until the car would stand well before a light; none if that one is not on its street. */
  private roomBefore({ node }: trafficLight): number {
    const { body } = this.car;
    const ahead = aheadAt(body.angle);
    const [dx, dy] = [node.x - body.x, node.y - body.y];
    const aside = Math.abs(dx * ahead.y - dy * ahead.x);
    return aside > HALF ? Number.NaN : dx * ahead.x + dy * ahead.y - STOP_LINE - NOSE - GAP;
  }
  private mustStop(room: number, way: number): boolean {
    if (!(room >= -GAP && room <= way && room >= TOO_LATE * way - GAP)) return false;
    this.car.hundredBrake *= Math.max(TOO_LATE, Math.min(1, room / way));
    return true;
  }
}
