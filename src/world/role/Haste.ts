import { clamp } from '@/zvframework/tools/data';

/** Seconds that nobody watches a way for, whatever he rides, and how many more it may be the slower he is: 400 for a map unit a second. */
const LONGEST = 6;
const ON_FOOT = 400;
/** Map units before the goal in which he slows down to his usual step. */
const BRAKES = 400;
/** Seconds of steering after which he runs, and how much quicker he is then. */
const SETTLED = 2.5;
const BY_HAND = 1.5;
/** Seconds of standing after which he sets out anew: between two keys, two touches of the stick or two taps he runs on. */
const BLINK = 0.4;
/** Seconds in which he gets as quick again as he usually is. */
const PICKS_UP = 0.4;
/** From here on one sees him run. */
const RUNS = 1.3;

/** How much quicker than usual he gets on, so that a way of so many seconds ends before they are over. Up to half the limit a way takes its time. */
function needed(seconds: number, speed: number): number {
  const limit = LONGEST + ON_FOOT / speed;
  return seconds <= limit / 2 ? 1 : seconds / (limit - (limit / 2) ** 2 / seconds);
}

/**
 * On long ways through the town he runs, and whatever he rides rolls quicker; the town's clock keeps up with him. So each way takes the minutes that
 * it always takes, but nobody has to watch them.
 */
export class Haste {
  /** How many times as quickly as usual he gets on. */
  now = 1;
  private steered = 0;
  private stood = 0;

  get bRuns(): boolean {
    return this.now > RUNS;
  }
  /** On a way of that length, of which so much is left. */
  led(dt: number, speed: number, length: number, left: number): void {
    const most = needed(length / speed, speed);
    this.now = Math.min(this.now + dt / PICKS_UP, 1 + (most - 1) * clamp(left / BRAKES, 0, 1));
  }
  /** By stick, key or tap. Whoever runs already runs on. */
  steer(dt: number): void {
    this.stood = 0;
    this.steered += dt;
    if (this.steered > SETTLED || this.bRuns) this.now = Math.min(this.now + dt / PICKS_UP, BY_HAND);
  }
  stand(dt: number): void {
    this.stood += dt;
    if (this.stood > BLINK) this.rest();
  }
  rest(): void {
    this.now = 1;
    this.steered = 0;
  }
}
