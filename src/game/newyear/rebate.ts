import { cfg } from '@/cfg';

/** Tolerance for rounding errors in the sum. */
const ROUNDING = 1e-6;

/** Returns the dragon wood for a change of money. Each row pays for the part of the sum between its two bounds. */
export function rebateFor(change: number): number {
  const amount = Math.abs(change);
  const parts = Object.values(cfg.get_year2024_dragon_cloud_rebate_db_map())
    .filter(({ bAddMoney }) => Boolean(bAddMoney) === change > 0)
    .map(({ rebateRange: [from, to], ratio }) => Math.max(0, Math.min(amount, to) - from) * ratio);
  return Math.floor(parts.reduce((sum, part) => sum + part, 0) + ROUNDING);
}
