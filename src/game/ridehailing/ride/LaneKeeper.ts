import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import type { Pose } from '@/world/driving/pose';
import { clamp } from '@/zvframework/tools/data';
import { alongStreet, crossingBehind, isAlong, LANE, type Lane, LEFT, lanesAt, laneTo, turnTo } from '../streets/lanes';
import { patienceOf } from './OwnFoot';

/** 1 is to the left. */
export type Side = 1 | -1;

const RADIAN = Math.PI / 180;
/** Degrees a second that the car turns at most, and units that a corner takes at least: at speed it takes more. */
const TURNS = 122;
const CORNER = 118;
/** Seconds in which it comes round to where it wants to look, and degrees at which it comes back into its lane, at most. */
const SOON = 0.22;
const SLANTS = 24;
/** Degrees between car and lane from which on it turns into another street, and from which on it turns round. */
const [TURNED, ABOUT] = [30, 120] as const;
/** Units that a turn may lack before the foot helps. */
const SPARE = 30;
/** Units a second at which there is just room to turn round in a street. */
const SLOW = 180;
/** And at which nobody slides aside in a bend. */
const EASY = 300;
/** How far the road wheels turn, as a sine: in a corner, and where the car turns round. */
const [USUAL, FULL] = [0.6, 0.8] as const;
/** So far behind a crossing the car turns round: on its way back it can still stop at the line. */
const BEYOND = 480;

/** Brings the car into a lane, of its own street or of another one, and keeps it there. */
export class LaneKeeper {
  lane: Lane | null = null;
  /** It turns where there is hardly room: slowly, with its wheels far round, and to the left, where the rest of the street is. */
  bRound = false;
  /** So far to the left of its lane it drives, to go past somebody. */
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
  /** To which side the car turns, or will at the crossing before it. */
  get turning(): Side | 0 {
    const rest = this.lane ? turnTo(this.car.body.angle, this.lane.angle) : 0;
    if (Math.abs(rest) < TURNED) return 0;
    return rest > 0 || (this.bRound && rest < -ABOUT) ? 1 : -1;
  }
  /** Units that a corner takes at this speed. */
  get corner(): number {
    return Math.max(CORNER, this.car.curSpeed / (TURNS * RADIAN));
  }
  /** Units until the car is slow enough to turn round. */
  get slowsFor(): number {
    const { curSpeed, brakesBy } = this.car;
    return Math.max(0, curSpeed ** 2 - SLOW ** 2) / (2 * brakesBy);
  }
  /** The driver's foot helps: at speed there is no room for such a turn. */
  get bSlows(): boolean {
    const { lane, car } = this;
    if (!lane || car.curSpeed < SLOW) return false;
    if (this.bRound) return this.slowsFor > this.roomBefore(lane);
    const rest = turnTo(car.body.angle, lane.angle);
    return Math.abs(rest) > TURNED && (1 - Math.cos(rest * RADIAN)) * this.corner > Math.abs(this.asideOf(lane)) + SPARE;
  }

  /** It stands across its street, on its way round: there nobody stops. */
  get bSwings(): boolean {
    const { pose } = this;
    return this.bRound && Math.abs(turnTo(pose.angle, alongStreet(pose))) > SLANTS;
  }
  /** With no foot on the gas the car comes to a corner at a speed that nobody minds. */
  get bEases(): boolean {
    const { lane, car, turning } = this;
    if (!lane || !turning || this.bRound || car.bActiveAccelerate || car.curSpeed < EASY) return false;
    const needs = ((car.curSpeed ** 2 - EASY ** 2) / (2 * car.brakesBy)) * patienceOf(car);
    return needs > -turning * this.asideOf(lane) - CORNER;
  }

  /** How far to the left of the car a lane lies, for somebody who looks along it. */
  private asideOf(lane: Lane): number {
    const { body } = this.car;
    const gap = lane.at - (isAlong(lane) ? body.y : body.x);
    return lane.angle === 0 || lane.angle === LEFT ? -gap : gap;
  }
  /** Units for which it still drives on before it turns round, where its street goes on. */
  private roomBefore(lane: Lane): number {
    const { pose } = this;
    const passed = crossingBehind(pose, BEYOND);
    if (!passed || passed.far <= 0 || Math.abs(turnTo(passed.angle, lane.angle)) !== 2 * LEFT) return 0;
    const room = BEYOND - passed.far;
    return laneTo(lanesAt(pose, room, 0), passed.angle) ? room : 0;
  }
  /** The turn has not begun yet. */
  private isBefore(lane: Lane): boolean {
    if (this.bRound) return this.car.curSpeed > 1.1 * SLOW || this.roomBefore(lane) > 0;
    return -this.turning * this.asideOf(lane) > this.corner;
  }
  /** Degrees of the road wheels. */
  steer(): number {
    const { pose, car } = this;
    if (!this.lane) return 0;
    // Once it is round, it drives on as always.
    if (this.turning === 0 && Math.abs(this.asideOf(this.lane)) < LANE) this.bRound = false;
    const own = this.isBefore(this.lane) ? laneTo(lanesAt(pose, 0, 0), alongStreet(pose)) : undefined;
    const lane = own ?? this.lane;
    // The farther away its lane is, the more the car drives straight at it.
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
