import { cast } from '#art/people/cast';
import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

const passersBy = Object.keys(cast).filter((name) => /^p\d+$/.test(name));
const types = ['simple', 'sand', 'stone'] as const;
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
      spineId: passersBy[(id - 1) % passersBy.length]!,
      pathPoints: points,
      npcTag: '',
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
