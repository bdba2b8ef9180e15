import type { Node } from '@/engine/node';

interface Show {
  owner: Node;
  time: number;
  seconds: number;
  each: ((part: number) => void) | null;
  then: (() => void) | null;
}

/** The only clock in the ring. No missing animation, late picture or lost callback can hold up a fight, and everything stops when the fight does. */
export class RingClock {
  private shows: Show[] = [];
  /** Seconds since the fight was prepared. */
  time = 0;

  /** Calls `each` with the part of the time that has passed, 0 to 1, then `then`. Calls nothing once `owner` is gone. */
  during(owner: Node, seconds: number, each: ((part: number) => void) | null, then: (() => void) | null = null): void {
    each?.(0);
    this.shows.push({ owner, time: 0, seconds: Math.max(0, seconds), each, then });
  }
  after(owner: Node, seconds: number, then: () => void): void {
    this.during(owner, seconds, null, then);
  }
  /** Like `during`, but first ends what `owner` was doing: for effects that may be shown again before they are over. */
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
