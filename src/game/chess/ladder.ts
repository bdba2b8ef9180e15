/** Between two prizes on the ladder; before the first and behind the last there is a little less. */
export const STEP = 150;
export const EDGE = 100;
/** Steps beyond the last prize that fill the bar. */
const BEYOND = 5;

export const ladderLength = (rungs: number): number => 2 * EDGE + STEP * (rungs - 1);

/** How far the bar is filled, so that it reaches each prize just when its number is reached; the prizes stand evenly, their numbers don't. */
export function ladderProgress(thresholds: readonly number[], count: number): number {
  let [sum, last] = [0, 0];
  for (const [i, threshold] of [...thresholds, (thresholds.at(-1) ?? 0) + BEYOND].entries()) {
    const length = i === 0 || i === thresholds.length ? EDGE : STEP;
    sum += length * Math.max(0, Math.min(1, (count - last) / (threshold - last)));
    last = threshold;
  }
  return sum / ladderLength(thresholds.length);
}
