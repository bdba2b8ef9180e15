import { platform } from '@/engine/platform/platform';
import { random } from '@/zvframework/tools/random';

/** Seconds in which the first half of a wave comes, and the second. */
const [QUICK, SLOW] = [5, 15] as const;

/** The street in the morning: people come in waves of six to ten, half of them in a hurry. */
export class Rush {
  private size = 0;
  private come = 0;
  private last = 0;

  /** Whether it is time for the next one. */
  next(): boolean {
    if (this.come >= this.size) {
      this.come = 0;
      this.size = random(6, 10);
    }
    const half = Math.ceil(this.size / 2);
    const gap = this.come <= half ? QUICK / half : SLOW / (this.size - half);
    const now = platform.ticks() / 1000;
    if (this.last && now - this.last < gap) return false;
    this.last = now;
    this.come++;
    return true;
  }
}
