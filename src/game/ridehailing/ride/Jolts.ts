import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { turnTo } from '../streets/lanes';

/** What shakes whoever sits in the car. */
export type Jolt = 'brake' | 'bend';

/** Seconds over which it is felt how fast the car slows down: one frame alone says little. */
const FEELS = 0.3;
/** Units a second that it may lose in a second before that is hard, and how many have to be lost so. */
const [HARD, MUCH] = [240, 125] as const;
/** Units a second from which on a bend throws people aside, and degrees after which it has. */
const [FAST, THROWN] = [360, 50] as const;
/** Degrees a second that still count as straight on. */
const STRAIGHT = 20;

/** Notices a hard stop, and a bend taken too fast: each once. */
export class Jolts {
  private time = 0;
  private before: number;
  private lost = 0;
  private turned = 0;
  private angle: number;

  constructor(private readonly car: DrivingTest2Car) {
    this.before = car.curSpeed;
    this.angle = car.body.angle;
  }

  /** What has just begun to be felt. */
  update(dt: number): Jolt | null {
    if (dt <= 0) return null;
    return this.bends(dt) ? 'bend' : this.brakes(dt) ? 'brake' : null;
  }
  private brakes(dt: number): boolean {
    this.time += dt;
    if (this.time < FEELS) return false;
    const slower = this.before - this.car.curSpeed;
    const bHard = slower > HARD * this.time;
    this.before = this.car.curSpeed;
    this.time = 0;
    const had = this.lost;
    this.lost = bHard ? had + slower : 0;
    return had < MUCH && this.lost >= MUCH;
  }
  private bends(dt: number): boolean {
    const { body, curSpeed } = this.car;
    const by = turnTo(this.angle, body.angle);
    this.angle = body.angle;
    const had = Math.abs(this.turned);
    if (Math.abs(by) < STRAIGHT * dt) this.turned = 0;
    else if (curSpeed > FAST) this.turned += by;
    return had < THROWN && Math.abs(this.turned) >= THROWN;
  }
}
