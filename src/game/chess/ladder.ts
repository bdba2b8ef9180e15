/** `STEP`: design units between two prizes in a row of prizes. `EDGE`: before the first prize and after the last. */
export const STEP = 150;
export const EDGE = 100;
/** Games or boards beyond the number for the last prize at which the bar is full. */
const STEPS_BEYOND = 5;

export const ladderLength = (rungs: number): number => 2 * EDGE + STEP * (rungs - 1);

/**
 * Returns how full the bar is, from 0 to 1. The prizes stand at equal distances, but the numbers that they need don't rise evenly, so each stretch
 * has its own scale.
 */
export function ladderProgress(thresholds: readonly number[], count: number): number {
  let [sum, last] = [0, 0];
  for (const [i, threshold] of [...thresholds, (thresholds.at(-1) ?? 0) + STEPS_BEYOND].entries()) {
    const length = i === 0 || i === thresholds.length ? EDGE : STEP;
    sum += length * Math.max(0, Math.min(1, (count - last) / (threshold - last)));
    last = threshold;
  }
  return sum / ladderLength(thresholds.length);
}
