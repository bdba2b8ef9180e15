import { rows } from '@/cfg';

// Three men move 50 to 90 bricks each at 6 元. Wages, tools and what one puts in leave 500 元 for six hours of the first shifts and 1,000 for the best.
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
