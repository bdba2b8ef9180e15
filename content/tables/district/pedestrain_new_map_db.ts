import { routes } from '#content/city/plan';
import { strollers } from '#content/goods/strollers';
import { rows } from '@/cfg';

/** Added to the ids of these visitors. The town stores the places of all walkers by id, so no two may have the same. */
const OWN = 1000;
/** The two visitors who may get into a fight. */
const QUARREL = [7, 8];

export default rows(
  'pedestrain_new_map_db',
  'common',
  routes
    .filter(({ table }) => table === 'pedestrain_new_map_db')
    .map(({ id, points }) => ({ id: OWN + id, ...strollers[id - 1]!, pathPoints: points, fight: QUARREL.includes(id) })),
);
