import { cfg } from '@/cfg';

/** So that a hundred threes are three hundred. */
const ROUNDING = 1e-6;

/** Dragon wood for a change of money: each row pays for the part of the sum that lies between its bounds. */
export function rebateFor(change: number): number {
  const amount = Math.abs(change);
  const parts = Object.values(cfg.get_year2024_dragon_cloud_rebate_db_map())
    .filter(({ bAddMoney }) => Boolean(bAddMoney) === change > 0)
    .map(({ rebateRange: [from, to], ratio }) => Math.max(0, Math.min(amount, to) - from) * ratio);
  return Math.floor(parts.reduce((sum, part) => sum + part, 0) + ROUNDING);
}
