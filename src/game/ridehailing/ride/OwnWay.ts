import type { Point } from '@/engine/geometry';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { clamp } from '@/zvframework/tools/data';
import { isAlong, type Lane, LEFT, lanesAt, leadsBack, turnTo, wayTo } from '../streets/lanes';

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
/** Seconds in which it comes round to where it wants to look. */
const SOON = 0.22;
/** Of the sine of its road wheels. */
const MOST = 0.6;

/** A wheel that nobody holds: the car finishes the turn that was begun, and then keeps to its lane. */
export class OwnWay {
  private lane: Lane | null = null;
  /** To which side the driver has last turned: 1 is left. */
  private turned = 0;
  private bHeld = false;
  /** Where the car looked as he took the wheel, if that was along a street. */
  private from: number | null = null;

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
    this.lane = null;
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
    if (!this.lane || !this.goesOn(this.lane)) this.lane = this.choose();
    return this.lane ? this.towards(this.lane) - steering : 0;
  }
  private goesOn({ angle, at }: Lane): boolean {
    return lanesAt({ ...this.car.body.position, angle }, ENDS, 0).some((lane) => lane.angle === angle && lane.at === at) || this.isTurning;
  }
  private get isTurning(): boolean {
    return this.lane !== null && Math.abs(turnTo(this.car.body.angle, this.lane.angle)) > TURNED;
  }
  private choose(): Lane | null {
    const { body, curSpeed } = this.car;
    const pose = { ...body.position, angle: body.angle };
    const goal = this.goal();
    const { turned } = this;
    this.turned = 0;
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
    return lanes.sort((a, b) => off(a) - off(b))[0] ?? null;
  }
  private towards(lane: Lane): number {
    const { body, curSpeed: speed, axle } = this.car;
    const corner = Math.max(CORNER, speed / (TURNS * RADIAN));
    // How far to the left of the car its lane lies, for somebody who looks along it.
    const gap = lane.at - (isAlong(lane) ? body.y : body.x);
    const aside = lane.angle === 0 || lane.angle === LEFT ? -gap : gap;
    const bTurns = Math.abs(turnTo(body.angle, lane.angle)) > 40;
    const slant = Math.min(bTurns ? 90 : SLANTS, 90 * Math.min(1, Math.abs(aside) / corner) ** 0.75);
    const off = turnTo(body.angle, lane.angle + Math.sign(aside) * slant);
    const turning = clamp(off / SOON, -TURNS, TURNS) * RADIAN;
    return Math.asin(clamp((turning * (axle.front - axle.back)) / speed, -MOST, MOST)) / RADIAN;
  }
}
