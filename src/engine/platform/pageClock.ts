/** `passed`: milliseconds for which the whole page was covered so far. `since`: when something began to cover it now; null if nothing does. */
const covered = { passed: 0, since: null as number | null };

/** A clock that stands while something covers the whole page, because frames stop then as well. */
export const pageClock = {
  /** Stops the clock, or starts it again. Called in each frame. */
  cover(bCovered: boolean): void {
    if (bCovered === (covered.since !== null)) return;
    if (covered.since !== null) covered.passed += performance.now() - covered.since;
    covered.since = bCovered ? performance.now() : null;
  },
  ticks: (): number => (covered.since ?? performance.now()) - covered.passed,
  after(milliseconds: number, call: () => void): () => void {
    const due = pageClock.ticks() + milliseconds;
    const ring = () => {
      const left = due - pageClock.ticks();
      // Browsers call timers up to 2 ms early.
      if (covered.since === null && left < 2) call();
      else timer = setTimeout(ring, Math.max(50, left));
    };
    let timer = setTimeout(ring, milliseconds);
    return () => clearTimeout(timer);
  },
  every(milliseconds: number, call: () => void): () => void {
    const timer = setInterval(() => covered.since === null && call(), milliseconds);
    return () => clearInterval(timer);
  },
};
