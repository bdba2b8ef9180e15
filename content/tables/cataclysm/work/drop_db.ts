/*
 * Builds the drop pools that the street-washing tables name by id: 716_111_011 to 014 for the
 * heaps of mud, 021 to 024 for the rewards of a shift, and one for a gift box. An id changed here
 * must change there too.
 */
import { pool } from '#content/goods/drops';
import { rows } from '@/cfg';
import { clean_prop } from '@/game/cataclysm/work/cleanProps';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [BRICK, STEEL, WOOD] = [10_002_115, 10_002_118, 10_002_121];
/** Drops some of each of the three materials. */
const load = (id: number, [bricks, steel, wood]: readonly [number, number, number]) => [
  pool(id, id, [[BRICK, bricks, bricks + 4, 1]]),
  pool(id + 100, id, [[STEEL, steel, steel + 1, 1]]),
  pool(id + 200, id, [[WOOD, wood, wood + 1, 1]]),
];
/**
 * Weights of 60 and 40 choose between the two props, while `dropProbability` differs by heap: 15,
 * 25 and 40.
 */
const prop = (id: number, dropProbability: number) =>
  pool(
    id,
    id,
    [
      [clean_prop.supplement, 1, 1, 60],
      [clean_prop.cleanDouble, 1, 1, 40],
    ],
    { dropProbability },
  );

/**
 * `load` takes three ids, 100 apart: 716_111_021 also uses 716_111_121 and 716_111_221, so keep
 * those free.
 */
export default rows('drop_db', 'common', [
  // A gift box, which players with gloves find between the bricks.
  pool(716_111_001, 716_111_001, [
    [Item.ITEM_ID_GOLD, 20, 40, 60],
    [BRICK, 6, 10, 30],
    [104_001_605, 2, 2, 10],
  ]),
  prop(716_111_011, 15),
  prop(716_111_012, 25),
  prop(716_111_013, 40),
  pool(716_111_014, 716_111_014, [[clean_prop.cleanDouble, 1, 1, 1]]),
  ...load(716_111_021, [6, 1, 1]),
  ...load(716_111_022, [16, 4, 4]),
  ...load(716_111_023, [26, 7, 7]),
  ...load(716_111_024, [34, 9, 9]),
]);
