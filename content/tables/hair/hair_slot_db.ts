/*
 * Makes one slot for each pair of hair style and dye, with the name and picture of that
 * combination.
 */
import { dyes, styles } from '#content/goods/hair';
import { rows } from '@/cfg';

/**
 * The dyes run fastest: all dyes of the first style come first, then all of the second.
 */
const pairs = styles.flatMap(([hairId, piece]) => dyes.map(([hairDyeId, color]) => ({ hairId, hairDyeId, attName: `${piece}-${color}` })));

/**
 * Ids follow the position. With 5 dyes, the second dye of the third style is 2 * 5 + 1 + 1 = 12.
 * One more dye therefore moves the ids of all styles after the first.
 */
export default rows(
  'hair_slot_db',
  'common',
  pairs.map((pair, i) => ({ id: i + 1, ...pair, icon: `figures/hair/${pair.attName}` })),
);
