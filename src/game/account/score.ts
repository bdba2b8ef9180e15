/** Unit of time in a score, in ms: of two equal sums the earlier one ranks higher. */
const STEP_MS = 30_000;
const EARLIEST = 999_999;

/** Writes "1", nine digits of money and six that are higher for an earlier time, so that scores can be sorted as texts. Times in milliseconds. */
export function scoreText(assets: number, seasonStart: number, now: number): string {
  const money = String(assets).length > 9 ? '999999999' : String(assets).padStart(9, '0');
  const early = 1_000_000 - Math.ceil((now - seasonStart) / STEP_MS);
  return `1${money}${String(Math.max(0, Math.min(EARLIEST, early))).padStart(6, '0')}`;
}
export const assetsOf = (score: string): number => Number.parseInt(score.slice(1, 10), 10) || 0;
