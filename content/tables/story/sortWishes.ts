/*
 * Builds the sort rows for wishes: everyday ids get -1, the shared plot rows get 1.
 */
import { everybodys } from '#content/goods/pages/all';
import { everyday } from '#content/tables/story/smallWishes.story';
import { rows } from '@/cfg';

export default rows('plot_task_sort_db', 'slots', [
  ...everyday.map((id) => ({ id, sort: -1 })),
  ...everybodys.told.plot.map(({ id }) => ({ id, sort: 1 })),
]);
