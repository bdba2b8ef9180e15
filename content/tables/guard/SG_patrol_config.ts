/*
 * Holds the single row of patrol settings: rewards, short task descriptions, the bribe and its
 * fine.
 */
import { rows } from '@/cfg';

export default rows('SG_patrol_config', 'common', [
  {
    id: 1,
    baseTaskReward: 30,
    normalTaskReward: 10,
    normalTaskDescShort: '违停、乱扔、占道',
    normalTaskMost: 8,
    stealTaskReward: 40,
    stealTaskDescShort: '抓住偷东西的人',
    bribe: 15,
    bribeFine: 20,
  },
]);
