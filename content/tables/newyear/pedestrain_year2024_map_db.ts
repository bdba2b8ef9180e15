import { routes } from '#content/city/plan';
import { folkTag, yearFolk } from '#content/goods/newyear/folk';
import { rows } from '@/cfg';

/** Added to the ids of these visitors. The town stores the places of all walkers by id, so no two may have the same. */
const OWN = 1100;

export default rows(
  'pedestrain_year2024_map_db',
  'common',
  routes
    .filter(({ table }) => table === 'pedestrain_year2024_map_db')
    .map(({ id, points }) => ({
      id: OWN + id,
      spineId: folkTag(id - 1),
      npcTag: folkTag(id - 1),
      pathPoints: points,
      moveSpeed: yearFolk[id - 1]!.moveSpeed,
    })),
);
