import { rows } from '@/cfg';

// The parents pay for their own food and rent, and have something left. Only the player's work can make the family rich.
export default rows('parents_work_db', 'common', [
  { id: 1, name: '零活', salaryRange: [35, 50], extraSalaryRange: [10, 15] },
  { id: 2, name: '修理铺', salaryRange: [45, 65], extraSalaryRange: [10, 20] },
  { id: 3, name: '菜市场', salaryRange: [35, 55], extraSalaryRange: [10, 20] },
]);
