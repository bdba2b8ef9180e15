import type { OptionRow } from '@/game/options/rows';

/** Sums that the player may pay for somebody: a repair, a meal, two tickets. Offered only with the money in hand. */
const AMOUNTS = [6, 10, 15, 18, 20, 30, 40, 60, 80] as const;
const FIRST = 514_001_000;

/** The effect of an answer that costs so many 元. */
export const pays = (amount: (typeof AMOUNTS)[number]): number => FIRST + amount;
export const payments: readonly OptionRow[] = AMOUNTS.map((amount) => ({
  id: FIRST + amount,
  name: `出${amount}块`,
  Condition: `GOLD>=${amount}`,
  needCoin: amount,
  effects: [],
}));
