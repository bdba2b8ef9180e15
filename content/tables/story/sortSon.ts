import { his } from '#content/goods/pages/all';
import { son } from '#content/goods/series/son';
import { rows } from '@/cfg';

// The main line and the pages between its steps stand above all branches.
export default rows(
  'plot_task_sort_db',
  'slot1',
  [...son.plot, ...his.told.plot].map(({ id }) => ({ id, sort: 1 })),
);
