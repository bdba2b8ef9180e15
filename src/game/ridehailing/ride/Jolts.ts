import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { turnTo } from '../streets/lanes';

/** What shakes the passengers: a hard stop, or a bend taken too fast. */
export type Jolt = 'brake' | 'bend';

/** Seconds over which braking is measured, because one frame alone says too little. */
const FEELS = 0.3;
/** `HARD`: loss of speed, in map units a second per second, from which on braking is hard. `MUCH`: speed that must be lost that way. */
const [HARD, MUCH] = [240, 125] as const;
/** `FAST`: map units a second from which on bends throw passengers aside. `THROWN`: degrees of such a bend until it counts. */
const [FAST, THROWN] = [360, 50] as const;
/** Degrees a second that still count as straight on. */
const STRAIGHT = 20;

/** Notices each hard stop, and each bend taken too fast, once. */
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

  /** Returns the jolt that the passengers begin to feel in this frame, or null. */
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
