import { rows } from '@/cfg';

// One piece of wood for each 20 元 earned or 33 元 spent. Above 1000 元 it is a tenth of that.
export default rows('year2024_dragon_cloud_rebate_db', 'common', [
  { id: 1, bAddMoney: 1, rebateRange: [0, 1000], ratio: 0.05 },
  { id: 2, bAddMoney: 1, rebateRange: [1000, 100_000], ratio: 0.005 },
  { id: 3, bAddMoney: 0, rebateRange: [0, 1000], ratio: 0.03 },
  { id: 4, bAddMoney: 0, rebateRange: [1000, 100_000], ratio: 0.003 },
]);
