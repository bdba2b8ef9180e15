import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import type { Pose } from '@/world/driving/pose';
import { clamp } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';
import { alongStreet, crossingAt, crossingBehind, isAlong, LANE, type Lane, LEFT, lanesAt, leadsBack, turnTo, wayTo } from '../streets/lanes';

type Side = 1 | -1;

const RADIAN = Math.PI / 180;
/** Degrees of the steering wheel from which on a hand on it means to turn, and after which a key on the left means to turn round. */
const [MEANS, ROUNDS] = [50, 400] as const;
/** Degrees by which a car may be off that still goes along its street, and after which a turn is under way. */
const [STRAIGHT, TURNED] = [10, 30] as const;
/** Units before a crossing at which the car takes the lane behind it, at least, and seconds; and from where on a driver means that crossing. */
const EARLY = { least: 600, seconds: 1.5 } as const;
const SEEN = { least: 1500, seconds: 4 } as const;
/** Where a street ends, the car turns so far before its last crossing. */
const ENDS = 260;
/** Of a corner, in units; at speed it is wider, by this many degrees a second. */
const CORNER = 118;
const TURNS = 122;
/** Units that a turn may lack before the foot helps. */
const SPARE = 30;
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
/** So far behind a crossing the car turns round: on its way back it can still stop at the line. */
const BEYOND = 480;

const nearestTo = (lanes: readonly Lane[], angle: number): Lane | null =>
  [...lanes].sort((a, b) => Math.abs(turnTo(angle, a.angle)) - Math.abs(turnTo(angle, b.angle)))[0] ?? null;

/** The car keeps to its lane, and takes the turn that the driver has asked for: with a key, however long he holds it, or with a hand on the wheel. */
export class OwnWay {
  private lane: Lane | null = null;
  /** To which side he wants to turn, and whether he has only just said so: 1 is left. */
  private asked: Side | 0 = 0;
  private bNew = false;
  /** There was nothing to turn to. */
  private bIdle = false;
  private bHeld = false;
  /** Where the car looked as he took the wheel, if that was along a street. */
  private from: number | null = null;
  /** It turns in a narrow place, and then into the street that it has gone by. */
  private bNarrow = false;
  private missed: Lane | null = null;
  /** In which direction it drives, and where it has last left another one. */
  private along: number | null = null;
  private came: Pose | null = null;
  private bSignals = false;

  constructor(
    private readonly car: DrivingTest2Car,
    private readonly isHeld: () => boolean,
    private readonly goal: () => Point | null,
  ) {}

  /** He has pressed a key. */
  turn(side: Side): void {
    this.asked = side;
    this.bNew = true;
    this.bIdle = false;
  }
  /** The driver's foot helps: at speed there is no room for such a turn. */
  get bSlows(): boolean {
    const { lane, car } = this;
    if (!lane || car.curSpeed < ROUND.speed) return false;
    if (this.bNarrow) return car.curSpeed ** 2 > ROUND.speed ** 2 + 2 * car.brakesBy * this.roomBefore(lane);
    const rest = turnTo(car.body.angle, lane.angle);
    return Math.abs(rest) > TURNED && (1 - Math.cos(rest * RADIAN)) * this.corner > Math.abs(this.asideOf(lane)) + SPARE;
  }
  /** Units that a corner takes at this speed. */
  private get corner(): number {
    return Math.max(CORNER, this.car.curSpeed / (TURNS * RADIAN));
  }

  /** Degrees of the road wheels beside what the steering wheel says. */
  lead(): number {
    const { car } = this;
    const { curSteeringWheelAngle: steering, curSpeed: speed } = car;
    const pose = { ...car.body.position, angle: car.body.angle };
    this.noteCorner(pose);
    if (this.isHeld()) {
      this.holdWheel(pose.angle, steering * car.steeringRatio);
      return 0;
    }
    if (speed < 5 || car.gearState === 'R') return 0;
    if (this.bHeld) this.leaveWheel(pose);
    if (this.bNarrow && this.lane) this.endNarrow(this.lane);
    if (this.asked) this.answer(pose, this.asked);
    else if (this.bIdle && steering * car.steeringRatio > ROUNDS) this.bIdle = !this.turnRound(pose);
    if (!this.lane || !(this.bNarrow || this.goesOn(this.lane))) this.lane = this.choose(pose);
    this.signal();
    return this.lane ? this.towards(this.lane) - steering : 0;
  }
  private holdWheel(angle: number, degrees: number): void {
    if (!this.bHeld) this.from = Math.abs(angle - LEFT * Math.round(angle / LEFT)) < STRAIGHT ? angle : null;
    this.bHeld = true;
    this.bNarrow = false;
    this.lane = this.missed = null;
    if (Math.abs(degrees) > MEANS) this.turn(degrees > 0 ? 1 : -1);
  }
  /** The car finishes a turn that the hand has begun. */
  private leaveWheel(pose: Pose): void {
    this.bHeld = false;
    if (!this.asked || (this.from !== null && Math.abs(turnTo(this.from, pose.angle)) < TURNED)) return;
    this.lane = nearestTo(lanesAt(pose, ENDS, this.early), pose.angle + (this.asked * LEFT) / 2);
    this.asked = 0;
  }
  /** Remembers from where the car has come into its street. */
  private noteCorner(pose: Pose): void {
    const along = alongStreet(pose);
    if (this.along !== null && along !== this.along)
      this.came = Math.abs(turnTo(this.along, along)) === LEFT ? { ...crossingAt(pose), angle: this.along } : null;
    this.along = along;
  }
  /** In which direction it came to the crossing where it is, also when it has turned there. */
  private cameTo(pose: Pose): number {
    const { x, y } = crossingAt(pose);
    return this.came?.x === x && this.came.y === y ? this.came.angle : alongStreet(pose);
  }
  private signal(): void {
    const side = this.asked || this.turning;
    if (side) this.car.turnSingleState = side > 0 ? 'left' : 'right';
    else if (this.bSignals) this.car.turnSingleState = 'none';
    this.bSignals = side !== 0;
  }
  private goesOn({ angle, at }: Lane): boolean {
    const lanes = lanesAt({ ...this.car.body.position, angle }, ENDS, 0);
    return lanes.some((lane) => lane.angle === angle && lane.at === at) || this.turning !== 0;
  }
  /** To which side the car turns, or will at the crossing before it. Round it goes to the left, where the rest of the street is. */
  private get turning(): Side | 0 {
    const rest = this.lane ? turnTo(this.car.body.angle, this.lane.angle) : 0;
    if (Math.abs(rest) < TURNED) return 0;
    return rest > 0 || (this.bNarrow && rest < -ABOUT) ? 1 : -1;
  }
  /** Once the car has come into its lane, it goes on as always, or into the street that was meant. */
  private endNarrow(lane: Lane): void {
    if (this.turning || Math.abs(this.asideOf(lane)) > LANE) return;
    this.lane = this.missed ?? lane;
    this.bNarrow = this.missed !== null;
    this.missed = null;
  }

  private get early(): number {
    return Math.max(EARLY.least, EARLY.seconds * this.car.curSpeed);
  }
  private isCrossingSoon(pose: Pose): boolean {
    const lanes = lanesAt(pose, ENDS, Math.max(SEEN.least, SEEN.seconds * this.car.curSpeed));
    return lanes.some((lane) => isAlong(lane) !== isAlong(lanes[0]!));
  }
  /** Takes the turn that was asked for, or waits for its crossing. A turn under way is the answer already. */
  private answer(pose: Pose, side: Side): void {
    const { bNew } = this;
    this.bNew = false;
    if (this.turning === side) {
      this.asked = 0;
      return;
    }
    if (bNew && (this.turnLate(pose, side) || this.turnBack(pose, side))) {
      this.asked = 0;
      return;
    }
    // First it comes round.
    if (this.bNarrow) return;
    const wanted = this.cameTo(pose) + side * LEFT;
    const lane = lanesAt(pose, ENDS, this.early).find(({ angle }) => Math.abs(turnTo(wanted, angle)) < STRAIGHT);
    if (lane) {
      this.lane = lane;
      this.bNarrow = Math.abs(turnTo(pose.angle, lane.angle)) > ABOUT;
    }
    this.bIdle = !lane && !this.isCrossingSoon(pose);
    if (lane || this.bIdle) this.asked = 0;
  }
  /** Whoever turns a little late means the crossing that he has just gone by, and there the street that the arrows show, if they lead back to it. */
  private turnLate(pose: Pose, side: Side): boolean {
    const { curSpeed: speed, brakesBy } = this.car;
    const passed = crossingBehind(pose, Math.max(LATE.least, LATE.seconds * speed));
    if (!passed || this.corner + passed.far < WIDE) return false;
    const goal = this.goal();
    const way = goal ? wayTo(pose, goal) : [];
    const [, corner, after] = way;
    const bBack = leadsBack(way, pose);
    // Who waits before the crossing, or beyond it, is reached by turning round alone.
    if (bBack && (!after || pDistance(corner!, crossingAt(pose)) > WIDE)) return false;
    const shown = bBack ? Math.atan2(after!.y - corner!.y, after!.x - corner!.x) / RADIAN - 90 : this.cameTo(pose) + side * LEFT;
    const wanted = passed.lanes.find(({ angle }) => Math.abs(turnTo(shown, angle)) < STRAIGHT);
    if (!wanted) return false;
    // There it has turned already.
    if (wanted.angle === passed.angle) return true;
    this.bNarrow = true;
    this.lane = wanted;
    this.missed = null;
    const stands = passed.far + Math.max(0, speed ** 2 - ROUND.speed ** 2) / (2 * brakesBy);
    const back = this.backLane(pose);
    if (stands < TOO_FAR[turnTo(passed.angle, wanted.angle) > 0 ? 'left' : 'right'] || !back || back.angle === wanted.angle) return true;
    this.missed = wanted;
    this.lane = back;
    return true;
  }
  /** Where the way leads back, each key turns the car round; and where nobody waits and no street crosses, there is nothing else on the left. */
  private turnBack(pose: Pose, side: Side): boolean {
    const goal = this.goal();
    const bBack = goal ? leadsBack(wayTo(pose, goal), pose) : side > 0 && !this.isCrossingSoon(pose);
    return bBack && this.turnRound(pose);
  }
  private backLane(pose: Pose): Lane | undefined {
    return lanesAt(pose, 0, 0).find(({ angle }) => Math.abs(turnTo(alongStreet(pose), angle)) === 2 * LEFT);
  }
  private turnRound(pose: Pose): boolean {
    const back = this.backLane(pose);
    if (!back) return false;
    this.lane = back;
    this.bNarrow = true;
    return true;
  }
  /** Without a driver's word the car stays in its street, and at the end of it goes where the arrows lead. */
  private choose(pose: Pose): Lane | null {
    const straight = lanesAt(pose, ENDS, 0);
    const bEnds = !straight.some(({ angle }) => Math.abs(turnTo(pose.angle, angle)) < 60);
    const goal = this.goal();
    const [, corner, after] = goal ? wayTo(pose, goal) : [];
    const to = after && corner ? { x: after.x - corner.x, y: after.y - corner.y } : goal && { x: goal.x - pose.x, y: goal.y - pose.y };
    const side = to ? Math.sign(turnTo(pose.angle, Math.atan2(to.y, to.x) / RADIAN - 90)) : 1;
    const lane = nearestTo(bEnds ? lanesAt(pose, ENDS, this.early) : straight, pose.angle + side);
    this.bNarrow = lane !== null && Math.abs(turnTo(pose.angle, lane.angle)) > ABOUT;
    return lane;
  }
  /** How far to the left of the car a lane lies, for somebody who looks along it. */
  private asideOf(lane: Lane): number {
    const { body } = this.car;
    const gap = lane.at - (isAlong(lane) ? body.y : body.x);
    return lane.angle === 0 || lane.angle === LEFT ? -gap : gap;
  }
  /** Units for which it still drives on before it turns round. */
  private roomBefore(lane: Lane): number {
    const { position, angle } = this.car.body;
    const passed = this.bNarrow ? crossingBehind({ ...position, angle }, BEYOND) : null;
    return passed && passed.far > 0 && Math.abs(turnTo(passed.angle, lane.angle)) === 2 * LEFT ? BEYOND - passed.far : 0;
  }
  private towards(goal: Lane): number {
    const { body, curSpeed: speed, axle } = this.car;
    // First it slows down, and drives on.
    const bWaits = this.bNarrow && (speed > 1.1 * ROUND.speed || this.roomBefore(goal) > 0);
    const lane = bWaits ? lanesAt({ ...body.position, angle: body.angle }, 0, 0).find(({ angle }) => angle === this.along) : goal;
    if (!lane) return 0;
    const { corner } = this;
    const aside = this.asideOf(lane);
    const bTurns = Math.abs(turnTo(body.angle, lane.angle)) > 40;
    const slant = Math.min(bTurns ? 90 : SLANTS, 90 * Math.min(1, Math.abs(aside) / corner) ** 0.75);
    const short = turnTo(body.angle, lane.angle + Math.sign(aside) * slant);
    // Round it goes to the left, where the rest of the street is.
    const off = this.bNarrow && !bWaits && short < -ABOUT ? short + 360 : short;
    const turning = clamp(off / SOON, -TURNS, TURNS) * RADIAN;
    const most = this.bNarrow ? ROUND.most : MOST;
    return Math.asin(clamp((turning * (axle.front - axle.back)) / speed, -most, most)) / RADIAN;
  }
}
