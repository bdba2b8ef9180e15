import { his } from '#content/goods/pages/all';
import { dreams, rebuilding, star } from '#content/tables/cataclysm/flood.story';
import { manor } from '#content/tables/manor/manor.story';
import { son } from '#content/tables/story/son.story';
import { rows } from '@/cfg';

/** The flood belongs to the son's own story, too. For a player who never brings the last sandbag it doesn't come, and life goes on. */
const water = [dreams, rebuilding, star, manor];

// On the task card, the main story and the daily stories between its steps stand above all side stories.
export default rows(
  'plot_task_sort_db',
  'slot1',
  [...son.plot, ...his.told.plot, ...water.flatMap(({ plot }) => plot)].map(({ id }) => ({ id, sort: 1 })),
);
