import type { Node } from '@/engine/node';

interface Show {
  owner: Node;
  time: number;
  seconds: number;
  each: ((part: number) => void) | null;
  then: (() => void) | null;
}

/**
 * All that happens in the ring waits by this clock, and by nothing else: no animation that is missing, no picture that never comes and no
 * callback that is lost can hold up a fight. It stands still when the fight does.
 */
export class RingClock {
  private shows: Show[] = [];
  /** Seconds since the fight was set up. */
  time = 0;

  /** `each` hears how much of the time is over, 0 to 1. Nothing is called once `owner` is gone. */
  during(owner: Node, seconds: number, each: ((part: number) => void) | null, then: (() => void) | null = null): void {
    each?.(0);
    this.shows.push({ owner, time: 0, seconds: Math.max(0, seconds), each, then });
  }
  after(owner: Node, seconds: number, then: () => void): void {
    this.during(owner, seconds, null, then);
  }
  /** The same for a sign that may be shown again before it has gone: what it was doing ends. */
  anew(owner: Node, seconds: number, each: ((part: number) => void) | null, then: (() => void) | null = null): void {
    this.stop(owner);
    this.during(owner, seconds, each, then);
  }
  stop(owner: Node): void {
    this.shows = this.shows.filter((show) => show.owner !== owner);
  }

  clear(): void {
    this.shows = [];
    this.time = 0;
  }

  tick(dt: number): void {
    this.time += dt;
    for (const show of [...this.shows]) {
      if (!this.shows.includes(show)) continue;
      if (!show.owner.isValid) {
        this.end(show);
        continue;
      }
      show.time += dt;
      const bOver = show.time >= show.seconds;
      show.each?.(bOver ? 1 : show.time / show.seconds);
      if (!bOver) continue;
      this.end(show);
      show.then?.();
    }
  }
  private end(show: Show): void {
    this.shows = this.shows.filter((other) => other !== show);
  }
}
