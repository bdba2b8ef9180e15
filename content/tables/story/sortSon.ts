import { son } from '#content/goods/series/son';
import { rows } from '@/cfg';

// The main line stands above its branches.
export default rows(
  'plot_task_sort_db',
  'slot1',
  son.plot.map(({ id }) => ({ id, sort: 1 })),
);
