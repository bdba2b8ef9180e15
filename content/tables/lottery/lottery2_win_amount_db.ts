import { rows } from '@/cfg';
import type { Lottery2WinAmountRow } from '@/game/lottery/rows';

/** 元 on a card, with the weights for a winning card and for a losing one. Losing cards show larger amounts. */
const amounts: readonly [amount: number, wins: number, loses: number][] = [
  [2, 340, 120],
  [5, 330, 160],
  [10, 200, 200],
  [20, 90, 200],
  [50, 30, 160],
  [100, 9, 100],
  [500, 1, 60],
  // Only for testers.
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
