import { routes } from '#content/city/plan';
import { strollers } from '#content/goods/strollers';
import { rows } from '@/cfg';

/** Where the town remembers its walkers, they must not be taken for those of the old streets. */
const OWN = 1000;
/** Two who are always in the right. */
const QUARREL = [7, 8];

export default rows(
  'pedestrain_new_map_db',
  'common',
  routes
    .filter(({ table }) => table === 'pedestrain_new_map_db')
    .map(({ id, points }) => ({ id: OWN + id, ...strollers[id - 1]!, pathPoints: points, fight: QUARREL.includes(id) })),
);
