/*
 * Holds the single settings row of the ball lottery; `medalWeights` add up to 100, and the three
 * shares to 0.6.
 */
import { rows } from '@/cfg';

export default rows('lottery3_base_config_db', 'common', [
  {
    id: 1,
    minBallNum: 1,
    maxBallNum: 36,
    dailyNum: 3,
    basePool: 200,
    shareRatio: [
      [1, 5, 0.2],
      [2, 3, 0.2],
      [3, 2, 0.2],
    ],
    goldRatio: 0.01,
    goldMoney: 25,
    medalWeights: [
      [0, 93],
      [1, 1],
      [2, 2],
      [3, 4],
    ],
  },
]);
