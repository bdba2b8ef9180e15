import { rows } from '@/cfg';
import type { Lottery2WinAmountRow } from '@/game/lottery/rows';

/** 元, how often a card that wins has it, and how often one that doesn't: regrets are larger than joys. */
const amounts: readonly [amount: number, wins: number, loses: number][] = [
  [2, 340, 120],
  [5, 330, 160],
  [10, 200, 200],
  [20, 90, 200],
  [50, 30, 160],
  [100, 9, 100],
  [500, 1, 60],
  // Only for who tests.
  [30_000, 0, 0],
];
const each = (weight: number) => Array<number>(10).fill(weight) as unknown as Lottery2WinAmountRow['winCountWeights'];

export default rows(
  'lottery2_win_amount_db',
  'common',
  amounts.map(([winAmount, wins, loses], i) => ({
    id: i + 1,
    winAmount,
    goldRatio: 0.04,
    winCountWeights: each(wins),
    notWinCountWeights: each(loses),
  })),
);
