/*
 * Fills the four pools behind the wishes: money, clothes, things and vehicles.
 * `year2024_bless_pool_db` refers to them through the same keys of `BLESS_DROP`. The pools for
 * clothes and vehicles add `missing`, since a second copy of those would be of no use.
 */
import { pool } from '#content/goods/drops';
import { BLESS_DROP, MELON_BOARD, SKATEBOARD } from '#content/goods/newyear/wishes';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const { ITEM_ID_GOLD: GOLD, ITEM_ID_YEAR2024_FU_JIE: KNOTS, ITEM_ID_NEW_YEAR_RED_BAG: RED, ITEM_ID_YEAR2024_RED_ENVELOPE: ENVELOPE } = Item;
/** Draws only things that the player doesn't have yet. */
const missing = { noneRepeatMode: 'G' } as const;

/**
 * An entry holds an item, its least and greatest amount, and a weight. The weights in each of
 * these pools add up to 100, so 66 to 88 gold has a weight of 25 in 100. Keep the sum when adding
 * an entry, and weights stay readable as percentages.
 */
export default rows('drop_db', 'common', [
  pool(BLESS_DROP.money, BLESS_DROP.money, [
    [GOLD, 30, 60, 70],
    [GOLD, 66, 88, 25],
    [GOLD, 188, 188, 5],
  ]),
  pool(
    BLESS_DROP.clothes,
    BLESS_DROP.clothes,
    [
      [104_005_002, 1, 1, 20],
      [104_005_005, 1, 1, 20],
      [104_005_007, 1, 1, 18],
      [104_005_101, 1, 1, 16],
      [104_005_102, 1, 1, 12],
      [104_005_010, 1, 1, 7],
      [104_005_011, 1, 1, 5],
      [104_005_013, 1, 1, 2],
    ],
    missing,
  ),
  pool(BLESS_DROP.things, BLESS_DROP.things, [
    [KNOTS, 12, 20, 24],
    [RED, 80, 120, 20],
    [ENVELOPE, 2, 3, 16],
    [10_000_261, 3, 5, 16],
    [10_000_267, 2, 3, 12],
    [10_000_272, 3, 4, 12],
  ]),
  pool(
    BLESS_DROP.vehicles,
    BLESS_DROP.vehicles,
    [
      [Item.ITEM_ID_BICYCLE, 1, 1, 40],
      [SKATEBOARD, 1, 1, 28],
      [Item.ITEM_ID_PHC, 1, 1, 18],
      [MELON_BOARD, 1, 1, 10],
      [Item.ITEM_ID_DPC, 1, 1, 4],
    ],
    missing,
  ),
]);
