import { rows } from '@/cfg';

const names = ['新来的', '摸清门路', '站里熟手', '半个站长', '镇店之宝'];

export default rows(
  'express_staff_level_db',
  'common',
  names.map((name, i) => ({
    id: i + 1,
    name,
    icon: `icon/${['seedling', 'herb', 'sunflower', 'star', 'crown'][i]}`,
    // A beginner hardly earns the wage. Three employees who were kept and trained bring a third more than working alone.
    effect: 10 * (i + 1),
    loafCount: 5 + 2 * i,
  })),
);
