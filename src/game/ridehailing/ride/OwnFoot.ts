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
    const { body, curSpeed: speed } = car;
    const ahead = aheadAt(body.angle);
    // Along the way, and beside it.
    const seen = ({ x, y }: Point) => {
      const [dx, dy] = [x - body.x, y - body.y];
      return { far: dx * ahead.x + dy * ahead.y, aside: Math.abs(dx * ahead.y - dy * ahead.x) };
    };
    const way = speed ** 2 / (2 * this.brakesBy);
    const bBay = this.stops().some((place) => {
      const to = wayTo(body, place);
      // Also before a corner, or a fast car would not stand in time behind it.
      return leadsBack(to, body) ? isAt(place, body) : lengthOf(to) < Math.max(way, SOON);
    });
    return bBay || this.lights.some((light) => light.isRedFor(ahead) && this.mustStop(seen(light.node), way));
  }
  private mustStop({ far, aside }: { far: number; aside: number }, way: number): boolean {
    const room = far - STOP_LINE - NOSE - GAP;
    if (aside > HALF || room < -GAP || room > way || room < TOO_LATE * way - GAP) return false;
    this.car.hundredBrake *= Math.max(TOO_LATE, Math.min(1, room / way));
    return true;
  }
}
