/*
 * Holds one settings row; its multiplier weights total 100 and average 1.28.
 */
import { rows } from '@/cfg';

export default rows('lottery_base_config_db', 'common', [
  {
    id: 1,
    goldRatio: 0.01,
    goldMoney: 10,
    magnifications: [
      [1, 80],
      [2, 14],
      [3, 5],
      [5, 1],
    ],
  },
]);
