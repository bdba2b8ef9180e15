import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { lookTo, type Pose } from '@/world/driving/pose';
import { alongStreet, crossingBehind, type Lane, LEFT, lanesAt, laneTo, leadsBack, nearestTo, turnTo, wayTo } from '../streets/lanes';
import { LaneKeeper, type Side } from './LaneKeeper';
import { patienceOf } from './OwnFoot';

/** Degrees of the steering wheel from which on the player means to turn. */
const MEANS = 50;
/** How long before a crossing a turn is meant for it, and how long behind it still: seconds of driving, but at least `least` map units. */
const BEFORE = { seconds: 4, least: 2000 } as const;
const BEHIND = { seconds: 2.5, least: 500 } as const;
/**
 * Map units behind the middle of a crossing. `MISSED`: a corner has to end before that. `LATEST`: up to here a slow car still gets into the street on
 * the left.
 */
const [MISSED, LATEST] = [180, 150] as const;
/** Map units that a street must go on for the car to stay in it; otherwise the car turns at the last crossing. */
const ENDS = 260;

/**
 * Works out where the player wants to go; `LaneKeeper` drives the turns.
 * - A key names a direction on the screen. While it is held, the car takes the next street that leads there; after a tap only one in sight.
 * - A key for the direction in which the car drives or turns already changes nothing, so it can't be pressed too late.
 * - Only the key for the opposite direction turns the car round.
 * - A pull at the wheel means the next street on that side, or turning round where the arrows on the road lead back.
 */
export class OwnWay {
  readonly keeper: LaneKeeper;
  /** The direction in which the car drives; just behind a corner still the one before the corner. */
  private came = Number.NaN;
  /** The direction that the player wants. It is kept while the key is held, and else until the car can look for a street. */
  private wish: { angle: number; bHeld: boolean } | null = null;
  /** While the player holds the wheel. `from`: the car's direction when they took it. `side`: the side to which they have pulled. */
  private hand: { from: number; side: Side | 0 } | null = null;
  /** Whether the steering wheel is turned. */
  private bPulled = false;
  private bSignals = false;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly isHeld: () => boolean,
    private readonly goal: () => Point | null,
    /** Returns the x of the cross street that the arrows on the road take. */
    private readonly up: () => number | undefined = () => undefined,
  ) {
    this.keeper = new LaneKeeper(car);
  }

  /** Whether the car brakes by itself, because it is too fast for its turn. */
  get bSlows(): boolean {
    return this.keeper.bSlows;
  }
  /** Brakes gently before a corner if the car has to. Returns whether it does. */
  eases(): boolean {
    const { bEases } = this.keeper;
    if (bEases) this.car.hundredBrake *= patienceOf(this.car);
    return bEases;
  }
  /** Returns by how many degrees the road wheels turn in addition to what the steering wheel says. */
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
    // In reverse gear the player steers alone.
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

  // ——— keys

  /** Called when the player presses the key for this direction on the screen. */
  head(angle: number): void {
    this.wish = { angle, bHeld: true };
    this.towards(this.keeper.pose, angle);
  }
  release(): void {
    if (this.wish) this.wish.bHeld = false;
  }
  private follow(pose: Pose, { angle, bHeld }: { angle: number; bHeld: boolean }): void {
    // A key that is pressed while the car turns round counts as soon as it has.
    if (this.keeper.bRound) return;
    this.towards(pose, angle);
    if (!bHeld) this.wish = null;
  }

  // ——— steering by hand

  /** Notes a pull at the wheel, even one that was over between two frames. */
  private notePull(pose: Pose): void {
    const degrees = this.car.curSteeringWheelAngle * this.car.steeringRatio;
    const bWasPulled = this.bPulled;
    this.bPulled = Math.abs(degrees) > MEANS;
    if (this.isHeld() || (this.bPulled && !bWasPulled)) this.hand ??= { from: alongStreet(pose), side: 0 };
    if (this.hand && this.bPulled) this.hand.side = degrees > 0 ? 1 : -1;
  }
  /** Carries out the pull when the player lets go of the wheel. A car that is in another street by now has turned already. */
  private letGo(pose: Pose, { from, side }: { from: number; side: Side | 0 }): void {
    this.hand = null;
    const along = alongStreet(pose);
    if (!side || along !== from) return;
    const goal = this.goal();
    const car = { ...pose, angle: along };
    if (goal && leadsBack(wayTo(car, goal, this.up()), car)) this.turnRound(car);
    // The pull may be meant for the corner that the car has just taken by itself.
    else if (Math.abs(turnTo(along, this.came + side * LEFT)) > 1) this.towards(pose, along + side * LEFT);
  }

  // ——— turning off and turning round

  private towards(pose: Pose, angle: number): void {
    const { keeper } = this;
    const goes = keeper.lane?.angle ?? alongStreet(pose);
    // The car turns there already.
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
  /** Turns into a street that crosses this one: the next, or the one just reached if the car can still get into it. */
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

  // ——— the way without a command

  private isBefore(pose: Pose, lane: Lane | null): boolean {
    return lane !== null && laneTo(lanesAt({ ...pose, angle: lane.angle }, ENDS, 0), lane.angle)?.at === lane.at;
  }
  /** Returns the lane straight on, or at the end of a street the one to which the arrows lead. */
  private straightOn(pose: Pose): Lane | null {
    const lane = nearestTo(lanesAt(pose, ENDS, 0), pose.angle);
    if (lane && Math.abs(turnTo(pose.angle, lane.angle)) < 60) return lane;
    const goal = this.goal();
    const [, corner, after] = goal ? wayTo(pose, goal, this.up()) : [];
    const shown = after ? lookTo(corner!, after) : goal ? lookTo(pose, goal) : pose.angle + LEFT;
    // Left and right are equally near, so a single degree decides.
    return nearestTo(lanesAt(pose, ENDS, this.reach(BEFORE)), pose.angle + Math.sign(turnTo(pose.angle, shown)));
  }
}
