import { hers } from '#content/goods/pages/all';
import { sister } from '#content/tables/story/sister.story';
import { rows } from '@/cfg';

// On the task card, the main story and the daily stories between its steps stand above all side stories.
export default rows(
  'plot_task_sort_db',
  'slot2',
  [...sister.plot, ...hers.told.plot].map(({ id }) => ({ id, sort: 1 })),
);
