import { chaseForHer, chaseForHim } from '#content/goods/series/chase';
import { catForHer, catForHim, dogForHer, dogForHim } from '#content/goods/series/strays';
import { rows } from '@/cfg';

export default rows(
  'base_task_db',
  'common',
  [dogForHim, dogForHer, catForHim, catForHer, chaseForHim, chaseForHer].flatMap(({ base }) => base),
);
