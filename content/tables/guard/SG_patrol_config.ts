import { rows } from '@/cfg';

export default rows('SG_patrol_config', 'common', [
  {
    id: 1,
    baseTaskReward: 50,
    normalTaskReward: 10,
    normalTaskDescShort: '管好街上的小事',
    normalTaskMost: 8,
    stealTaskReward: 40,
    stealTaskDescShort: '抓住偷东西的人',
  },
]);
