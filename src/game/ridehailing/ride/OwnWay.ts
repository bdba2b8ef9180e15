import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { lookTo, type Pose } from '@/world/driving/pose';
import { alongStreet, crossingBehind, type Lane, LEFT, lanesAt, laneTo, leadsBack, nearestTo, turnTo, wayTo } from '../streets/lanes';
import { LaneKeeper, type Side } from './LaneKeeper';
import { patienceOf } from './OwnFoot';

/** Degrees of the steering wheel from which on a hand on it means to turn. */
const MEANS = 50;
/** How long before a crossing a driver who turns means that one, and how long behind it he still speaks of it: seconds of his way, and units at least. */
const BEFORE = { seconds: 4, least: 2000 } as const;
const BEHIND = { seconds: 2.5, least: 500 } as const;
/** Units behind the middle of a crossing at which a corner has to end, and up to which a slow car still gets into the street on the left. */
const [MISSED, LATEST] = [180, 150] as const;
/** Where a street ends, the car turns so far before its last crossing. */
const ENDS = 260;

/**
 * Where a driver wants to go, who says no more than that. `LaneKeeper` does the turns.
 * - A key names a direction on the screen. The car takes the next street that leads there, as long as the key is held, and at a tap the one in sight.
 * - A key for where it drives or turns already changes nothing, so nobody can press it too late.
 * - Only the key that leads back turns it round.
 * - A pull at the wheel means the next street on that side, or to turn round where the arrows on the road lead back.
 */
export class OwnWay {
  readonly keeper: LaneKeeper;
  /** In which direction the car drives, and just behind a corner: in which it came there. */
  private came = Number.NaN;
  /** Where he wants to go: for as long as he holds that key, or until the car can look there. */
  private wish: { angle: number; bHeld: boolean } | null = null;
  /** While he holds the wheel: along which street the car drove as he took it, and to which side he has pulled. */
  private hand: { from: number; side: Side | 0 } | null = null;
  /** The wheel is turned. */
  private bPulled = false;
  private bSignals = false;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly isHeld: () => boolean,
    private readonly goal: () => Point | null,
    /** The x of the street up which the arrows lead there. */
    private readonly up: () => number | undefined = () => undefined,
  ) {
    this.keeper = new LaneKeeper(car);
  }

  /** The driver's foot helps: at speed there is no room for such a turn. */
  get bSlows(): boolean {
    return this.keeper.bSlows;
  }
  /** Answers whether it brakes before a corner, gently. */
  eases(): boolean {
    const { bEases } = this.keeper;
    if (bEases) this.car.hundredBrake *= patienceOf(this.car);
    return bEases;
  }
  /** Degrees of the road wheels beside what the steering wheel says. */
  lead(): number {
    const { car, keeper } = this;
    const { pose } = keeper;
    this.noteStreet(pose);
    this.notePull(pose);
    if (this.isHeld()) {
      keeper.go(null);
      this.wish = null;
      return 0;
    }
    // Backwards he only steers.
    if (car.gearState === 'R') this.hand = this.wish = null;
    if (car.curSpeed < 5 || car.gearState === 'R') {
      this.signal();
      return 0;
    }
    if (this.hand) this.letGo(pose, this.hand);
    if (this.wish) this.follow(pose, this.wish);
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
    const side = this.keeper.turning;
    if (side) this.car.turnSingleState = side > 0 ? 'left' : 'right';
    else if (this.bSignals) this.car.turnSingleState = 'none';
    this.bSignals = side !== 0;
  }

  // ——— a key

  /** He presses a key that points there on the screen. */
  head(angle: number): void {
    this.wish = { angle, bHeld: true };
    this.towards(this.keeper.pose, angle);
  }
  release(): void {
    if (this.wish) this.wish.bHeld = false;
  }
  private follow(pose: Pose, { angle, bHeld }: { angle: number; bHeld: boolean }): void {
    // What he says while the car turns round is meant for the time when it has.
    if (this.keeper.bRound) return;
    this.towards(pose, angle);
    if (!bHeld) this.wish = null;
  }

  // ——— a hand on the wheel

  /** Also a pull that was over between two frames. */
  private notePull(pose: Pose): void {
    const degrees = this.car.curSteeringWheelAngle * this.car.steeringRatio;
    const bWasPulled = this.bPulled;
    this.bPulled = Math.abs(degrees) > MEANS;
    if (this.isHeld() || (this.bPulled && !bWasPulled)) this.hand ??= { from: alongStreet(pose), side: 0 };
    if (this.hand && this.bPulled) this.hand.side = degrees > 0 ? 1 : -1;
  }
  /** If the car is in another street by now, the hand has done what it wanted. */
  private letGo(pose: Pose, { from, side }: { from: number; side: Side | 0 }): void {
    this.hand = null;
    const along = alongStreet(pose);
    if (!side || along !== from) return;
    const goal = this.goal();
    const car = { ...pose, angle: along };
    if (goal && leadsBack(wayTo(car, goal, this.up()), car)) this.turnRound(car);
    // He may speak of the corner that the car has just taken by itself.
    else if (Math.abs(turnTo(along, this.came + side * LEFT)) > 1) this.towards(pose, along + side * LEFT);
  }

  // ——— a turn

  private towards(pose: Pose, angle: number): void {
    const { keeper } = this;
    const goes = keeper.lane?.angle ?? alongStreet(pose);
    // A turn under way is the answer already.
    if (keeper.bRound || Math.abs(turnTo(goes, angle)) < 1) return;
    const car = { ...pose, angle: alongStreet(pose) };
    const off = Math.abs(turnTo(car.angle, angle));
    if (off < 1) keeper.go(null);
    else if (off > LEFT) this.turnRound(car);
    else this.turnInto(car, angle);
  }
  private turnRound(car: Pose): void {
    this.keeper.go(laneTo(lanesAt(car, 0, 0), car.angle + 2 * LEFT) ?? null, true);
  }
  /** Into a street that crosses this one: the next, or the one under the car while it can still get there. */
  private turnInto(car: Pose, angle: number): void {
    const { keeper } = this;
    const missed = crossingBehind(car, MISSED);
    if (!missed || missed.far + keeper.corner < MISSED) {
      const lane = laneTo(lanesAt(car, ENDS, this.reach(BEFORE)), angle);
      if (lane) keeper.go(lane);
      return;
    }
    const lane = laneTo(missed.lanes, angle);
    if (lane && turnTo(car.angle, angle) > 0 && missed.far + keeper.slowsFor < LATEST) keeper.go(lane, true);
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
    const [, corner, after] = goal ? wayTo(pose, goal, this.up()) : [];
    const shown = after ? lookTo(corner!, after) : goal ? lookTo(pose, goal) : pose.angle + LEFT;
    // Both sides are as near: a degree decides.
    return nearestTo(lanesAt(pose, ENDS, this.reach(BEFORE)), pose.angle + Math.sign(turnTo(pose.angle, shown)));
  }
}
