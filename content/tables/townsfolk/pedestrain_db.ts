import { routes } from '#content/city/plan';
import { passerbyTag, passersBy } from '#content/goods/passersBy';
import { rows } from '@/cfg';
import type { PedestrainRow } from '@/game/townsfolk/rows';

const types = ['simple', 'sand', 'stone'] as const;
/** Figures for nameless passers-by. Each of them belongs to a person who is at home elsewhere, so that no two alike meet in a street. */
const unknown = [6, 8, 9, 10, 11, 12, 13, 14, 16, 17, 18];
/** Map units a second. Young people walk quickly, the others look at the shops. */
const speeds = [90, 110, 75, 100, 85];

// A piece is worth 4 to 6 元, twice what picking it up costs. Bottles and cardboard are twice as common as scrap and old radios.
const litter: PedestrainRow['throwGarbageItems'] = [
  [101, 9, 11],
  [101, 9, 11],
  [102, 6, 7],
  [102, 6, 7],
  [103, 4, 4],
  [104, 2, 3],
];
// Litter by kind: building workers lose bricks and screws, others sand or stones.
const thrown: Record<PedestrainRow['type'], PedestrainRow['throwGarbageItems']> = {
  simple: litter,
  sand: [
    [104003301, 2, 4],
    [104003201, 2, 4],
    [104003310, 1, 1],
  ],
  stone: [[104003303, 2, 4]],
};

export default rows(
  'pedestrain_db',
  'common',
  routes
    .filter(({ table }) => table === 'pedestrain_db')
    .map(({ id, type = 0, points }) => ({
      id,
      type: types[type]!,
      spineId: `p${id <= passersBy.length ? id : unknown[id % unknown.length]}`,
      pathPoints: points,
      npcTag: id <= passersBy.length ? passerbyTag(id) : '',
      moveSpeed: speeds[id % speeds.length]!,
      throwGarbageIntervals: [1, 1.5, 2, 3],
      throwGarbageRatio: 0.6,
      maxGarbageCount: 14,
      throwGarbageItems: thrown[types[type]!],
      secondRaito: 0.35,
    })),
);
