import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { lookTo, type Pose } from '@/world/driving/pose';
import { pDistance } from '@/zvframework/tools/geometry';
import {
  alongStreet,
  crossingAt,
  crossingBehind,
  isAlong,
  type Lane,
  LEFT,
  lanesAt,
  laneTo,
  leadsBack,
  nearestTo,
  turnTo,
  wayTo,
} from '../streets/lanes';
import { HALF } from '../streets/plan';
import { LaneKeeper, type Side } from './LaneKeeper';

/** Degrees of the steering wheel from which on a hand on it means to turn, and after which a key on the left means to turn round. */
const [MEANS, ROUNDS] = [50, 400] as const;
/** How long before a crossing, and behind it, a driver who turns means that one: seconds of his way, and units at least. */
const BEFORE = { seconds: 4, least: 1500 } as const;
const BEHIND = { seconds: 2.5, least: 500 } as const;
/** Units before a crossing at which a car that stands waits for its light. */
const WAITS = 600;
/** Units behind the middle of a crossing at which a corner has to end, and up to which a slow car still gets into the street on the left. */
const [MISSED, LATEST] = [180, 150] as const;
/** Where a street ends, the car turns so far before its last crossing. */
const ENDS = 260;

/**
 * What a driver means who says only once that he wants to turn, with a key or a pull at the wheel. `LaneKeeper` does the turn.
 * - Before a crossing he means that one, also if it is still far.
 * - Just behind a crossing he means that one all the same: the car comes back to it.
 * - Where the arrows on the road lead back, either side means to turn round.
 * - Far from any crossing only the left means that, and if somebody waits ahead, only a key that he holds.
 * - While the car stands somewhere on the way, he only means what the arrows say.
 */
export class OwnWay {
  private readonly keeper: LaneKeeper;
  /** In which direction the car drives, and just behind a corner: in which it came there. */
  private came = Number.NaN;
  /** To which side it goes at the next crossing, once it has turned round. */
  private next: Side | 0 = 0;
  /** There was nothing to turn to as he pressed the key. */
  private bIdle = false;
  /** While he holds the wheel: along which street the car drove as he took it, and to which side he has pulled. */
  private hand: { from: number; side: Side | 0 } | null = null;
  private bSignals = false;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly isHeld: () => boolean,
    private readonly goal: () => Point | null,
  ) {
    this.keeper = new LaneKeeper(car);
  }

  /** The driver's foot helps: at speed there is no room for such a turn. */
  get bSlows(): boolean {
    return this.keeper.bSlows;
  }
  /** Degrees of the road wheels beside what the steering wheel says. */
  lead(): number {
    const { car, keeper } = this;
    const { pose } = keeper;
    this.noteStreet(pose);
    if (this.isHeld()) {
      this.hold(pose);
      return 0;
    }
    if (car.curSpeed < 5 || car.gearState === 'R') {
      this.signal();
      return 0;
    }
    if (this.hand) this.letGo(pose, this.hand);
    if (this.next && !keeper.bRound && this.turnAhead(pose, this.next)) this.next = 0;
    if (this.bIdle && car.curSteeringWheelAngle * car.steeringRatio > ROUNDS) this.turnRound(pose);
    if (!keeper.turning && !this.isBefore(pose, keeper.lane)) keeper.go(this.straightOn(pose));
    this.signal();
    return keeper.steer() - car.curSteeringWheelAngle;
  }
  private noteStreet(pose: Pose): void {
    const along = alongStreet(pose);
    const bCorner = Math.abs(turnTo(this.came, along)) === LEFT && crossingBehind(pose, this.reach(BEHIND)) !== null;
    if (!bCorner) this.came = along;
  }
  private reach({ seconds, least }: { seconds: number; least: number }): number {
    return Math.max(least, seconds * this.car.curSpeed);
  }
  private signal(): void {
    const side = this.next || this.keeper.turning;
    if (side) this.car.turnSingleState = side > 0 ? 'left' : 'right';
    else if (this.bSignals) this.car.turnSingleState = 'none';
    this.bSignals = side !== 0;
  }

  // ——— a hand on the wheel

  private hold(pose: Pose): void {
    const { car, keeper } = this;
    this.hand ??= { from: alongStreet(pose), side: 0 };
    const degrees = car.curSteeringWheelAngle * car.steeringRatio;
    if (Math.abs(degrees) > MEANS) this.hand.side = degrees > 0 ? 1 : -1;
    keeper.go(null);
    this.next = 0;
  }
  /** If the car is in another street by now, the hand has done what it wanted. */
  private letGo(pose: Pose, { from, side }: { from: number; side: Side | 0 }): void {
    this.hand = null;
    if (side && alongStreet(pose) === from) this.turn(side);
  }

  // ——— a turn

  /** He has pressed a key. */
  turn(side: Side): void {
    const { car, keeper } = this;
    this.bIdle = false;
    // Backwards he only steers. And a turn under way is the answer already.
    if (car.gearState === 'R' || keeper.turning === side) return;
    if (keeper.bRound) {
      // Until the car looks back he says the same once more, and then he speaks of the next corner.
      if (keeper.bLooksBack) this.next ||= side;
      return;
    }
    const pose = { ...keeper.pose, angle: alongStreet(keeper.pose) };
    const goal = this.goal();
    const way = goal ? wayTo(pose, goal) : [];
    if (leadsBack(way, pose)) {
      // If the way turns at the crossing that he has missed, so does he.
      const [, corner, after] = way;
      const bThere = after && pDistance(corner!, crossingAt(pose)) < 2 * HALF;
      if (!bThere || !this.turnBehind(pose, lookTo(corner!, after))) this.turnRound(pose);
    } else if (car.curSpeed === 0 && !this.isTurnShown(way, side) && !this.isCrossingIn(pose, WAITS)) {
      this.bIdle = true;
    } else if (!this.turnBehind(pose, this.came + side * LEFT) && !this.turnAhead(pose, side)) {
      if (side > 0 && !goal) this.turnRound(pose);
      else this.bIdle = true;
    }
  }
  /** The arrows turn to that side at the next corner. */
  private isTurnShown([from, corner, after]: readonly Point[], side: Side): boolean {
    return after !== undefined && Math.abs(turnTo(lookTo(from!, corner!) + side * LEFT, lookTo(corner!, after))) < LEFT / 2;
  }
  /** Into a street of the crossing that he has just missed. Answers whether there is one. */
  private turnBehind(pose: Pose, angle: number): boolean {
    const { keeper } = this;
    const missed = crossingBehind(pose, this.reach(BEHIND));
    const lane = missed && laneTo(missed.lanes, angle);
    if (!lane || missed.far + keeper.corner < MISSED) return false;
    const side = turnTo(pose.angle, lane.angle);
    if (side === LEFT && missed.far + keeper.slowsFor < LATEST) keeper.go(lane, true);
    // On the way back that street lies on the other side. If the car is in it already, he has only been late to say so.
    else if (side !== 0) this.turnRound(pose, side === LEFT ? -1 : side === -LEFT ? 1 : 0);
    return true;
  }
  /** Answers whether a crossing is in sight. */
  private turnAhead(pose: Pose, side: Side): boolean {
    const reach = this.reach(BEFORE);
    const lane = laneTo(lanesAt(pose, ENDS, reach), this.came + side * LEFT);
    if (lane) this.keeper.go(lane);
    return this.isCrossingIn(pose, reach);
  }
  private isCrossingIn(pose: Pose, reach: number): boolean {
    const lanes = lanesAt(pose, ENDS, reach);
    return lanes.some((other) => isAlong(other) !== isAlong(lanes[0]!));
  }
  private turnRound(pose: Pose, next: Side | 0 = 0): void {
    this.bIdle = false;
    this.next = next;
    this.keeper.go(laneTo(lanesAt(pose, 0, 0), alongStreet(pose) + 2 * LEFT) ?? null, true);
  }

  // ——— without his word

  private isBefore(pose: Pose, lane: Lane | null): boolean {
    return lane !== null && laneTo(lanesAt({ ...pose, angle: lane.angle }, ENDS, 0), lane.angle)?.at === lane.at;
  }
  /** The car stays in its street, and at the end of it goes where the arrows lead. */
  private straightOn(pose: Pose): Lane | null {
    const lane = nearestTo(lanesAt(pose, ENDS, 0), pose.angle);
    if (lane && Math.abs(turnTo(pose.angle, lane.angle)) < 60) return lane;
    const goal = this.goal();
    const [, corner, after] = goal ? wayTo(pose, goal) : [];
    const shown = after ? lookTo(corner!, after) : goal ? lookTo(pose, goal) : pose.angle + LEFT;
    // Both sides are as near: a degree decides.
    return nearestTo(lanesAt(pose, ENDS, this.reach(BEFORE)), pose.angle + Math.sign(turnTo(pose.angle, shown)));
  }
}
