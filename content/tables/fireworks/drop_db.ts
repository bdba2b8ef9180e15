import { pool } from '#content/goods/drops';
import { BAOZI, CAT, FISH, RABBIT, SPARKLER, STARS } from '#content/goods/fireworks';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const BOX = 729_011_001;

// The gift box after a secret order: 福结 worth almost as much as the fireworks of the order, and some fireworks for the next one.
export default rows('drop_db', 'common', [
  pool(BOX, BOX, [
    [Item.ITEM_ID_YEAR2024_FU_JIE, 6, 12, 40],
    [Item.ITEM_ID_YEAR2024_RED_ENVELOPE, 1, 1, 25],
    [Item.ITEM_ID_BLESS_FLOWER, 1, 1, 10],
  ]),
  pool(BOX + 1, BOX, [
    [CAT, 1, 3, 20],
    [BAOZI, 1, 2, 20],
    [SPARKLER, 2, 4, 20],
    [STARS, 1, 1, 15],
    [FISH, 1, 1, 10],
    [RABBIT, 1, 1, 8],
  ]),
]);
