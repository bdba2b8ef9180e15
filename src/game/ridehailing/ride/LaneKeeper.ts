import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import type { Pose } from '@/world/driving/pose';
import { clamp } from '@/zvframework/tools/data';
import { alongStreet, crossingBehind, isAlong, LANE, type Lane, LEFT, lanesAt, laneTo, turnTo } from '../streets/lanes';
import { patienceOf } from './OwnFoot';

/** 1 is left, −1 is right. */
export type Side = 1 | -1;

const RADIAN = Math.PI / 180;
/** `TURNS`: most degrees that the car turns in a second. `CORNER`: smallest radius of a corner; a fast car needs a larger one. */
const TURNS = 122;
const CORNER = 118;
/** `SOON`: seconds in which the car takes up a new direction. `SLANTS`: most degrees at which it comes back into its lane. */
const SOON = 0.22;
const SLANTS = 24;
/** Degrees between car and lane. `TURNED`: from here on it turns into another street. `ABOUT`: from here on it turns round. */
const [TURNED, ABOUT] = [30, 120] as const;
/** Map units that a turn may lack before the car brakes for it by itself. */
const SPARE = 30;
/** Map units a second at which there is just room to turn round in a street. */
const SLOW = 180;
/** Map units a second at which no passenger slides aside in a bend. */
const EASY = 300;
/** How far the road wheels turn, as a sine: `USUAL` in a corner, `FULL` where the car turns round. */
const [USUAL, FULL] = [0.6, 0.8] as const;
/** Map units behind a crossing at which the car turns round, so that it can still stop at the line on its way back. */
const BEYOND = 480;

/** Steers the car into a lane, of its own street or of another one, and keeps it there. */
export class LaneKeeper {
  lane: Lane | null = null;
  /** Whether the car turns round where there is hardly room: slowly, with its wheels far over, and to the left, where the rest of the street is. */
  bRound = false;
  /** Map units by which the car drives to the left of its lane, to overtake another one. */
  passes = 0;

  constructor(private readonly car: DrivingTest2Car) {}

  go(lane: Lane | null, bRound = lane !== null && Math.abs(turnTo(this.pose.angle, lane.angle)) > ABOUT): void {
    this.lane = lane;
    this.bRound = bRound;
  }
  get pose(): Pose {
    const { position, angle } = this.car.body;
    return { ...position, angle };
  }
  /** The side to which the car turns now, or will at the next crossing; 0 for none. */
  get turning(): Side | 0 {
    const rest = this.lane ? turnTo(this.car.body.angle, this.lane.angle) : 0;
    if (Math.abs(rest) < TURNED) return 0;
    return rest > 0 || (this.bRound && rest < -ABOUT) ? 1 : -1;
  }
  /** Radius of a corner at the present speed, in map units. */
  get corner(): number {
    return Math.max(CORNER, this.car.curSpeed / (TURNS * RADIAN));
  }
  /** Units until the car is slow enough to turn round. */
  get slowsFor(): number {
    const { curSpeed, brakesBy } = this.car;
    return Math.max(0, curSpeed ** 2 - SLOW ** 2) / (2 * brakesBy);
  }
  /** Whether the car brakes by itself, because it is too fast for its turn. */
  get bSlows(): boolean {
    const { lane, car } = this;
    if (!lane || car.curSpeed < SLOW) return false;
    if (this.bRound) return this.slowsFor > this.roomBefore(lane);
    const rest = turnTo(car.body.angle, lane.angle);
    return Math.abs(rest) > TURNED && (1 - Math.cos(rest * RADIAN)) * this.corner > Math.abs(this.asideOf(lane)) + SPARE;
  }

  /** Whether the car stands across its street while it turns round: it must not stop there. */
  get bSwings(): boolean {
    const { pose } = this;
    return this.bRound && Math.abs(turnTo(pose.angle, alongStreet(pose))) > SLANTS;
  }
  /** Whether the car brakes gently before a corner, because the player has left the gas. So passengers don't mind the bend. */
  get bEases(): boolean {
    const { lane, car, turning } = this;
    if (!lane || !turning || this.bRound || car.bActiveAccelerate || car.curSpeed < EASY) return false;
    const needs = ((car.curSpeed ** 2 - EASY ** 2) / (2 * car.brakesBy)) * patienceOf(car);
    return needs > -turning * this.asideOf(lane) - CORNER;
  }

  /** Returns how many map units to the left of the car a lane lies, seen along the lane; negative to the right. */
  private asideOf(lane: Lane): number {
    const { body } = this.car;
    const gap = lane.at - (isAlong(lane) ? body.y : body.x);
    return lane.angle === 0 || lane.angle === LEFT ? -gap : gap;
  }
  /** Returns the map units that the car still drives on before it turns round; 0 where its street ends. */
  private roomBefore(lane: Lane): number {
    const { pose } = this;
    const passed = crossingBehind(pose, BEYOND);
    if (!passed || passed.far <= 0 || Math.abs(turnTo(passed.angle, lane.angle)) !== 2 * LEFT) return 0;
    const room = BEYOND - passed.far;
    return laneTo(lanesAt(pose, room, 0), passed.angle) ? room : 0;
  }
  /** Whether the turn has not begun yet. */
  private isBefore(lane: Lane): boolean {
    if (this.bRound) return this.car.curSpeed > 1.1 * SLOW || this.roomBefore(lane) > 0;
    return -this.turning * this.asideOf(lane) > this.corner;
  }
  /** Returns the angle of the road wheels in degrees. */
  steer(): number {
    const { pose, car } = this;
    if (!this.lane) return 0;
    // Once the car has turned round, it drives on as usual.
    if (this.turning === 0 && Math.abs(this.asideOf(this.lane)) < LANE) this.bRound = false;
    const own = this.isBefore(this.lane) ? laneTo(lanesAt(pose, 0, 0), alongStreet(pose)) : undefined;
    const lane = own ?? this.lane;
    // The farther away the lane is, the more directly the car drives towards it.
    const bTurns = Math.abs(turnTo(pose.angle, lane.angle)) > TURNED;
    const aside = this.asideOf(lane) + (bTurns ? 0 : this.passes);
    const most = bTurns ? 90 : SLANTS;
    const slant = Math.min(most, 90 * Math.min(1, Math.abs(aside) / this.corner) ** 0.75);
    const short = turnTo(pose.angle, lane.angle + Math.sign(aside) * slant);
    const bRound = this.bRound && !own;
    const off = bRound && short < -ABOUT ? short + 360 : short;
    const turns = clamp(off / SOON, -TURNS, TURNS) * RADIAN;
    const lock = bRound ? FULL : USUAL;
    return Math.asin(clamp((turns * (car.axle.front - car.axle.back)) / car.curSpeed, -lock, lock)) / RADIAN;
  }
}
