import { hers } from '#content/goods/pages/all';
import { sister } from '#content/tables/story/sister.story';
import { rows } from '@/cfg';

// The main line and the pages between its steps stand above all branches.
export default rows(
  'plot_task_sort_db',
  'slot2',
  [...sister.plot, ...hers.told.plot].map(({ id }) => ({ id, sort: 1 })),
);
