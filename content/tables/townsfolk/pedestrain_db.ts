import { routes } from '#content/city/plan';
import { passerbyTag, passersBy } from '#content/goods/passersBy';
import { rows } from '@/cfg';

const types = ['simple', 'sand', 'stone'] as const;
/** Figures of passers-by. */
const LOOKS = 22;
/** The young walk quickly, the others look at the shops. */
const speeds = [90, 110, 75, 100, 85];

// An afternoon's walk along the river shows five or six pieces of litter: enough for a bun.
export default rows(
  'pedestrain_db',
  'common',
  routes
    .filter(({ table }) => table === 'pedestrain_db')
    .map(({ id, type = 0, points }) => ({
      id,
      type: types[type]!,
      // Those whom nobody knows must not look like those who are met on the same street.
      spineId: `p${(((id <= LOOKS ? id : id * 5) - 1) % LOOKS) + 1}`,
      pathPoints: points,
      npcTag: id <= passersBy.length ? passerbyTag(id) : '',
      moveSpeed: speeds[id % speeds.length]!,
      throwGarbageIntervals: [1, 1.5, 2, 3],
      throwGarbageRatio: 0.6,
      maxGarbageCount: 3,
      throwGarbageItems: [
        [101, 45],
        [102, 35],
        [103, 15],
        [104, 5],
      ],
      secondRaito: 0.35,
    })),
);
