import { his } from '#content/goods/pages/all';
import { dreams, rebuilding, star } from '#content/tables/cataclysm/flood.story';
import { manor } from '#content/tables/manor/manor.story';
import { son } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

/** When the river rises, that is his own story too. Without the last bag the flood never comes, and life goes on. */
const water = [dreams, rebuilding, star, manor];

// The main line and the pages between its steps stand above all branches.
export default rows(
  'plot_task_sort_db',
  'slot1',
  [...son.plot, ...his.told.plot, ...water.flatMap(({ plot }) => plot)].map(({ id }) => ({ id, sort: 1 })),
);
