import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { clamp } from '@/zvframework/tools/data';
import type { DrivingTest2Car } from './DrivingTest2Car';

/** Seconds in which the body swings back on its springs. */
const SPRING_TIME = 0.12;
/** Farthest that the body tilts or leans, in units of the ground. */
const MAX_TILT = 4;
const BLINK = 0.9;

/** The look of a moving car: it tilts on its springs, and has brake, reversing and signal lights. */
export class CarBody extends Component {
  car!: DrivingTest2Car;
  seen!: Node;
  /** The sign on the roof. It turns only in quarters, so that it stays readable. */
  roof!: Node;
  brakeLights!: Node;
  reversingLights!: Node;
  signalLeft!: Node;
  signalRight!: Node;
  /** Forces of the last frame. 1 is the hardest braking, or a bend at full speed. */
  readonly pull = { ahead: 0, aside: 0 };
  private lastSpeed = 0;
  private lastAngle = 0;
  private time = 0;

  override lateUpdate(dt: number): void {
    const { car, seen, pull } = this;
    if (dt <= 0) return;
    this.time += dt;
    const turning = (car.body.angle - this.lastAngle) / dt;
    pull.ahead = clamp((car.curSpeed - this.lastSpeed) / dt / 260, -1.5, 1.5);
    pull.aside = clamp((turning * car.curSpeed) / 16_000, -1.5, 1.5);
    this.lastSpeed = car.curSpeed;
    this.lastAngle = car.body.angle;
    const share = Math.min(1, dt / SPRING_TIME);
    seen.y += (-pull.ahead * MAX_TILT - seen.y) * share;
    seen.x += (pull.aside * MAX_TILT - seen.x) * share;
    this.roof.angle = -90 * Math.round(car.body.angle / 90);
    this.brakeLights.active = car.bBrakes;
    this.reversingLights.active = car.gearState === 'R';
    const bLit = this.time % BLINK < BLINK / 2;
    this.signalLeft.active = bLit && car.turnSingleState === 'left';
    this.signalRight.active = bLit && car.turnSingleState === 'right';
  }
}
