/*
 * Weighs ids 1 to 10; the weights add up to 100, and ids 6 to 10 have none.
 */
import { rows } from '@/cfg';

export default rows(
  'lottery2_win_num_db',
  'common',
  [58, 26, 10, 4, 2, 0, 0, 0, 0, 0].map((winWeight, i) => ({ id: i + 1, winWeight })),
);
