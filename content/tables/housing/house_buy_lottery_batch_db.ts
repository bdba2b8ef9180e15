import { rows } from '@/cfg';

/** Fewer come each time. From the last draw on everybody gets a flat. */
const highest = [103, 77, 62, 51, 44, 38, 34, 30];

export default rows(
  'house_buy_lottery_batch_db',
  'common',
  highest.map((high, i) => ({ id: i + 1, numRange: [1, high] as [number, number] })),
);
