import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import type { Pose } from '@/world/driving/pose';
import { clamp } from '@/zvframework/tools/data';
import { crossingBehind, isAlong, LANE, type Lane, LEFT, lanesAt, leadsBack, turnTo, wayTo } from '../streets/lanes';

const RADIAN = Math.PI / 180;
/** Degrees of the steering wheel from which on a driver means to turn, however fast he is. */
const MEANS = 50;
/** How far a turn counts for the next direction: one that he has only just touched the wheel for, one that is under way, and where the way leads back. */
const LEANS = { touched: 75, on: 45, back: 150 } as const;
/** Degrees by which a car may be off that still goes along its street, and after which a turn is under way. */
const [STRAIGHT, TURNED] = [10, 30] as const;
/** Units before a crossing at which one may begin to turn, at least, and seconds. */
const EARLY = { least: 600, seconds: 1.5 } as const;
/** Where a street ends, the car turns so far before its last crossing. */
const ENDS = 260;
/** Of a corner, in units; at speed it is wider, by this many degrees a second. */
const CORNER = 118;
const TURNS = 122;
/** Degrees at which a car comes back into its lane, at most. */
const SLANTS = 24;
/** Degrees from which on a turn leads back. */
const ABOUT = 120;
/** Seconds in which it comes round to where it wants to look. */
const SOON = 0.22;
/** Of the sine of its road wheels. */
const MOST = 0.6;
/** There is just room to turn round in a street, so slowly, in units a second, and with the road wheels so far round. */
const ROUND = { speed: 180, most: 0.8 } as const;
/** Seconds after a crossing, and units at least, in which whoever turns still means that one. */
const LATE = { least: 500, seconds: 2.5 } as const;
/** Units behind the middle of a crossing that a turn may need, and from which on only whoever turns round comes into the street at that side. */
const WIDE = 180;
const TOO_FAR = { left: 150, right: 20 } as const;

/** A wheel that nobody holds: the car finishes the turn that was begun, and then keeps to its lane. */
export class OwnWay {
  private lane: Lane | null = null;
  /** To which side the driver has last turned: 1 is left. */
  private turned = 0;
  private bHeld = false;
  /** Where the car looked as he took the wheel, if that was along a street. */
  private from: number | null = null;
  /** It turns in a narrow place, and then into the street that it has gone by. */
  private bNarrow = false;
  private missed: Lane | null = null;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly isHeld: () => boolean,
    private readonly goal: () => Point | null,
  ) {}

  /** He has pressed a key, perhaps so shortly that the wheel has hardly moved. */
  turn(side: 1 | -1): void {
    this.takeWheel();
    this.turned = side;
  }
  private takeWheel(): void {
    const { angle } = this.car.body;
    if (!this.bHeld) this.from = Math.abs(angle - 90 * Math.round(angle / 90)) < STRAIGHT ? angle : null;
    this.bHeld = true;
    this.bNarrow = false;
    this.lane = this.missed = null;
  }
  /** The driver's foot helps: at speed there is no room for such a turn. */
  get bSlows(): boolean {
    return this.bNarrow && this.car.curSpeed > ROUND.speed;
  }

  /** Degrees of the road wheels beside what the steering wheel says. */
  lead(): number {
    const { car } = this;
    const { curSteeringWheelAngle: steering, curSpeed: speed } = car;
    if (this.isHeld()) {
      this.takeWheel();
      if (Math.abs(steering) * car.steeringRatio > MEANS) this.turned = Math.sign(steering);
      return 0;
    }
    this.bHeld = false;
    if (speed < 5 || car.gearState === 'R') return 0;
    if (this.bNarrow && this.lane) this.endNarrow(this.lane);
    if (!this.lane || !(this.bNarrow || this.goesOn(this.lane))) this.lane = this.choose();
    return this.lane ? this.towards(this.lane) - steering : 0;
  }
  private goesOn({ angle, at }: Lane): boolean {
    return lanesAt({ ...this.car.body.position, angle }, ENDS, 0).some((lane) => lane.angle === angle && lane.at === at) || this.isTurning;
  }
  private get isTurning(): boolean {
    return this.lane !== null && Math.abs(turnTo(this.car.body.angle, this.lane.angle)) > TURNED;
  }
  /** Once the car has come into its lane, it goes on as always, or into the street that was meant. */
  private endNarrow(lane: Lane): void {
    if (this.isTurning || Math.abs(this.asideOf(lane)) > LANE) return;
    this.lane = this.missed ?? lane;
    this.bNarrow = this.missed !== null;
    this.missed = null;
  }
  /** Whoever turns a little late means the crossing that he has just gone by, and there the street that the arrows show, if they lead back to it. */
  private turnLate(pose: Pose, turned: number, goal: Point | null): Lane | null {
    const { curSpeed: speed, brakesBy } = this.car;
    const passed = crossingBehind(pose, Math.max(LATE.least, LATE.seconds * speed));
    if (!passed || Math.max(CORNER, speed / (TURNS * RADIAN)) + passed.far < WIDE) return null;
    const way = goal ? wayTo(pose, goal) : [];
    const [, corner, after] = way;
    const bBack = leadsBack(way, pose);
    // Who waits before the crossing is reached by turning round alone.
    if (bBack && !after) return null;
    const shown = bBack ? Math.atan2(after!.y - corner!.y, after!.x - corner!.x) / RADIAN - 90 : passed.angle + turned * LEFT;
    const wanted = passed.lanes.find(({ angle }) => Math.abs(turnTo(shown, angle)) < STRAIGHT);
    if (!wanted) return null;
    this.bNarrow = true;
    const stands = passed.far + Math.max(0, speed ** 2 - ROUND.speed ** 2) / (2 * brakesBy);
    const back = passed.lanes.find(({ angle }) => Math.abs(turnTo(passed.angle, angle)) === 2 * LEFT);
    if (stands < TOO_FAR[turnTo(passed.angle, wanted.angle) > 0 ? 'left' : 'right'] || !back) return wanted;
    this.missed = wanted;
    return back;
  }
  private choose(): Lane | null {
    const { body, curSpeed } = this.car;
    const pose = { ...body.position, angle: body.angle };
    const goal = this.goal();
    const { turned } = this;
    this.turned = 0;
    const late = turned ? this.turnLate(pose, turned, goal) : null;
    if (late) return late;
    const early = Math.max(EARLY.least, EARLY.seconds * curSpeed);
    const straight = lanesAt(pose, ENDS, 0);
    const lanes = turned || !straight.some(({ angle }) => Math.abs(turnTo(pose.angle, angle)) < 60) ? lanesAt(pose, ENDS, early) : straight;
    // At the end of a street without a hand on the wheel, it goes where the passenger wants to.
    const side = goal ? Math.sign(turnTo(pose.angle, Math.atan2(goal.y - pose.y, goal.x - pose.x) / RADIAN - 90)) : 1;
    const bTouched = this.from !== null && Math.abs(turnTo(this.from, pose.angle)) < TURNED;
    // Where nobody waits for him and no street crosses, there is nothing else to turn to the left for.
    const bRound = goal ? leadsBack(wayTo(pose, goal), pose) : turned > 0 && lanes.every((lane) => isAlong(lane) === isAlong(lanes[0]!));
    const leans = bRound ? LEANS.back : bTouched ? LEANS.touched : LEANS.on;
    const wanted = pose.angle + leans * turned + side;
    const off = ({ angle }: Lane) => Math.abs(turnTo(wanted, angle));
    const lane = lanes.sort((a, b) => off(a) - off(b))[0] ?? null;
    this.bNarrow = lane !== null && Math.abs(turnTo(pose.angle, lane.angle)) > ABOUT;
    return lane;
  }
  /** How far to the left of the car a lane lies, for somebody who looks along it. */
  private asideOf(lane: Lane): number {
    const { body } = this.car;
    const gap = lane.at - (isAlong(lane) ? body.y : body.x);
    return lane.angle === 0 || lane.angle === LEFT ? -gap : gap;
  }
  private towards(lane: Lane): number {
    const { body, curSpeed: speed, axle } = this.car;
    // First it slows down.
    if (speed > 1.1 * ROUND.speed && this.bNarrow) return 0;
    const corner = Math.max(CORNER, speed / (TURNS * RADIAN));
    const aside = this.asideOf(lane);
    const bTurns = Math.abs(turnTo(body.angle, lane.angle)) > 40;
    const slant = Math.min(bTurns ? 90 : SLANTS, 90 * Math.min(1, Math.abs(aside) / corner) ** 0.75);
    const short = turnTo(body.angle, lane.angle + Math.sign(aside) * slant);
    // Round it goes to the left, where the rest of the street is.
    const off = this.bNarrow && short < -ABOUT ? short + 360 : short;
    const turning = clamp(off / SOON, -TURNS, TURNS) * RADIAN;
    const most = this.bNarrow ? ROUND.most : MOST;
    return Math.asin(clamp((turning * (axle.front - axle.back)) / speed, -most, most)) / RADIAN;
  }
}
