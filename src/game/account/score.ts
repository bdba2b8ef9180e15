/** Half a minute, the unit of time in a score: of two equal sums the earlier one ranks higher. */
const STEP = 30_000;
const EARLIEST = 999_999;

/** "1", nine digits of money, six of earliness: compared as texts, scores stand in their order. Times in milliseconds. */
export function scoreText(assets: number, seasonStart: number, now: number): string {
  const money = String(assets).length > 9 ? '999999999' : String(assets).padStart(9, '0');
  const early = 1_000_000 - Math.ceil((now - seasonStart) / STEP);
  return `1${money}${String(Math.max(0, Math.min(EARLIEST, early))).padStart(6, '0')}`;
}
export const assetsOf = (score: string): number => Number.parseInt(score.slice(1, 10), 10) || 0;
