import { rows } from '@/cfg';

export default rows('parents_work_db', 'common', [
  { id: 1, name: '零活', salaryRange: [50, 70], extraSalaryRange: [20, 30] },
  { id: 2, name: '修理铺', salaryRange: [60, 90], extraSalaryRange: [25, 40] },
  { id: 3, name: '菜市场', salaryRange: [50, 80], extraSalaryRange: [20, 40] },
]);
