/** How long something has covered the whole page, and since when it does so now. */
const covered = { passed: 0, since: null as number | null };

/** While something covers the whole page no time passes for whoever plays: what counts on this clock waits, as frames do. */
export const pageClock = {
  /** Said in each frame. */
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
      // Browsers ring a little early.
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
