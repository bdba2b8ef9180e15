import { clamp } from '@/zvframework/tools/data';

/**
 * Seconds that a long way takes at most, whatever the player rides. `ON_FOOT` divided by the speed is added, so that slow players may take longer.
 */
const LONGEST = 6;
const ON_FOOT = 400;
/** Map units before the goal in which the player slows down to the usual speed. */
const BRAKING_DISTANCE = 400;
/** Seconds of steering after which the player runs, and the speed factor then. */
const SECONDS_TO_RUN = 2.5;
const STEERED_FACTOR = 1.5;
/** Seconds of standing after which the player starts at the usual speed again. Shorter breaks, between two keys or taps, don't count. */
const MAX_BREAK = 0.4;
/** Seconds in which the speed factor grows by 1. */
const SPEED_UP_SECONDS = 0.4;
/** Speed factor from which the player is seen running. */
const RUNNING_FACTOR = 1.3;

/** Returns the speed factor at which a way of these usual seconds stays within the limit. Ways up to half the limit aren't hurried. */
function needed(seconds: number, speed: number): number {
  const limit = LONGEST + ON_FOOT / speed;
  return seconds <= limit / 2 ? 1 : seconds / (limit - (limit / 2) ** 2 / seconds);
}

/**
 * Makes the player and their vehicle quicker on long ways through the town, and the town's clock with them. So each way takes its usual game minutes,
 * but fewer real seconds.
 */
export class Haste {
  /** Speed factor now. */
  now = 1;
  private steered = 0;
  private stood = 0;

  get bRuns(): boolean {
    return this.now > RUNNING_FACTOR;
  }
  /** Called in each frame in which a task leads the player. `length`: of the whole way; `left`: what remains of it. */
  led(dt: number, speed: number, length: number, left: number): void {
    const most = needed(length / speed, speed);
    this.now = Math.min(this.now + dt / SPEED_UP_SECONDS, 1 + (most - 1) * clamp(left / BRAKING_DISTANCE, 0, 1));
  }
  /** Called in each frame of steering by stick, key or tap. A player who already runs goes on running. */
  steer(dt: number): void {
    this.stood = 0;
    this.steered += dt;
    if (this.steered > SECONDS_TO_RUN || this.bRuns) this.now = Math.min(this.now + dt / SPEED_UP_SECONDS, STEERED_FACTOR);
  }
  stand(dt: number): void {
    this.stood += dt;
    if (this.stood > MAX_BREAK) this.rest();
  }
  rest(): void {
    this.now = 1;
    this.steered = 0;
  }
}
