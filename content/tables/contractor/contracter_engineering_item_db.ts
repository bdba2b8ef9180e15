import { rows } from '@/cfg';

// Each of the three workers moves 50 to 90 bricks, at 6 元 a brick. After wages, tools and the money put in, six hours bring the player 500 元 in the
// first shifts, and 1,000 元 in the best.
export default rows('contracter_engineering_item_db', 'common', [
  {
    id: 1,
    startWorkTime: 7,
    endWorkTime: 15,
    bond: 300,
    estimatedIncome: '每小时40到160元，本钱已经扣了',
    workTime: 6,
    full: -12,
    health: -5,
    NpcId: 8,
    intervalDays: [2, 4],
  },
]);
