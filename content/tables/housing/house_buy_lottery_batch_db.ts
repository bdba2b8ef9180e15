import { rows } from '@/cfg';

/** Highest number of each draw. It falls each time, and in the last draw every number wins. */
const highest = [103, 77, 62, 51, 44, 38, 34, 30];

export default rows(
  'house_buy_lottery_batch_db',
  'common',
  highest.map((high, i) => ({ id: i + 1, numRange: [1, high] as [number, number] })),
);
