interface Due {
  at: number;
  order: number;
  /** Milliseconds between two calls; 0 for a call that comes once. */
  every: number;
  call: () => void;
}

/** Date on the clock at the start: a Monday at 8 in the morning, without any festival. */
const FIRST_DATE = Date.UTC(2024, 4, 6, 0);

/** A clock that stands until `pass` is called, and random numbers that are seeded or forced, so that the same play ends the same way twice. */
export class TurnedClock {
  private clock = 0;
  private passing = false;
  private orders = 0;
  private due: Due[] = [];
  private forced: number[] = [];
  /** State of the random numbers since their seed. */
  private drawn = 0;

  constructor(
    private date = FIRST_DATE,
    private readonly seed = 1,
  ) {}

  // ——— time

  now(): number {
    return this.date + this.clock;
  }
  ticks(): number {
    return this.clock;
  }
  /** Sets the device's clock, as players do. No call becomes due by that. */
  setDate(now: number): void {
    this.date = now - this.clock;
  }
  after(milliseconds: number, call: () => void): () => void {
    return this.plan({ at: this.clock + Math.max(0, milliseconds), order: 0, every: 0, call });
  }
  every(milliseconds: number, call: () => void): () => void {
    const every = Math.max(1, milliseconds);
    return this.plan({ at: this.clock + every, order: 0, every, call });
  }
  /** Lets time pass, and makes the calls that become due, in their order. */
  pass(milliseconds: number): void {
    if (this.passing) throw new Error('time is passing already: a call that became due can not turn the clock itself');
    const end = this.clock + milliseconds;
    this.passing = true;
    try {
      for (let next = this.due[0]; next && next.at <= end; next = this.due[0]) {
        this.due.shift();
        this.clock = Math.max(this.clock, next.at);
        if (next.every) this.insert(next, next.at + next.every);
        next.call();
      }
      this.clock = end;
    } finally {
      this.passing = false;
    }
  }

  private plan(due: Due): () => void {
    this.insert(due, due.at);
    return () => {
      const at = this.due.indexOf(due);
      if (at >= 0) this.due.splice(at, 1);
    };
  }
  private insert(due: Due, at: number): void {
    due.at = at;
    due.order = ++this.orders;
    let i = this.due.length;
    while (i > 0 && this.due[i - 1]!.at > at) i--;
    this.due.splice(i, 0, due);
  }

  // ——— chance

  random(): number {
    const forced = this.forced.shift();
    if (forced !== undefined) return forced;
    this.drawn = (this.drawn + 0x6d2b79f5) | 0;
    const at = (this.seed + this.drawn) | 0;
    let bits = Math.imul(at ^ (at >>> 15), 1 | at);
    bits ^= bits + Math.imul(bits ^ (bits >>> 7), 61 | bits);
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  }
  /** Draws the same numbers again as from the beginning, however many were drawn before. */
  beginAnew(): void {
    this.drawn = 0;
  }
  /** Sets the next numbers to be drawn, in this order. Without arguments they are random again. */
  force(...draws: number[]): void {
    this.forced = draws;
  }
}
