import { pool } from '#content/goods/drops';
import { DRAGON_DROP } from '#content/goods/newyear/wishes';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const {
  ITEM_ID_GOLD: GOLD,
  ITEM_ID_YEAR2024_FU_JIE: KNOTS,
  ITEM_ID_BLESS_FLOWER: LAMP,
  ITEM_ID_NEW_YEAR_RED_BAG: RED,
  ITEM_ID_DRAGON_WOOD: WOOD,
} = Item;
const [FIREWORK, SPARKLER, COLOURED] = [10_000_260, 10_000_268, 10_000_269];

export default rows('drop_db', 'common', [
  // Extra gifts inside the dragon lantern. A full lantern holds at least four, so the player gets a lantern for the wishing pool about every other
  // day.
  pool(DRAGON_DROP.belly, DRAGON_DROP.belly, [
    [RED, 20, 40, 34],
    [KNOTS, 2, 5, 26],
    [SPARKLER, 1, 3, 20],
    [FIREWORK, 1, 1, 10],
    [LAMP, 1, 1, 10],
  ]),
  // Gifts that lie in the street.
  pool(DRAGON_DROP.street, DRAGON_DROP.street, [
    [RED, 10, 20, 40],
    [KNOTS, 1, 3, 30],
    [WOOD, 3, 6, 20],
    [GOLD, 2, 6, 10],
  ]),
  pool(
    DRAGON_DROP.street + 1,
    DRAGON_DROP.street,
    [
      [SPARKLER, 1, 1, 60],
      [COLOURED, 1, 1, 30],
      [LAMP, 1, 1, 10],
    ],
    { dropProbability: 25 },
  ),
]);
