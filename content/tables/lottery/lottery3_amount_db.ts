/*
 * Lists six prize amounts whose weights add up to 1000, so 500 has one part in a thousand.
 */
import { rows } from '@/cfg';
import type { Lottery3AmountRow } from '@/game/lottery/rows';

const amounts: readonly [amount: number, weight: number][] = [
  [4, 560],
  [8, 300],
  [16, 100],
  [40, 30],
  [100, 9],
  [500, 1],
];
/**
 * Repeats one weight eight times, so an amount is equally likely at all eight positions.
 */
const each = (weight: number) => Array<number>(8).fill(weight) as unknown as Lottery3AmountRow['weights'];

export default rows(
  'lottery3_amount_db',
  'common',
  amounts.map(([amount, weight], i) => ({ id: i + 1, amount, weights: each(weight), weights2: each(weight) })),
);
