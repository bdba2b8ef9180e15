import { sister } from '#content/goods/series/sister';
import { rows } from '@/cfg';

// The main line stands above its branches.
export default rows(
  'plot_task_sort_db',
  'slot2',
  sister.plot.map(({ id }) => ({ id, sort: 1 })),
);
