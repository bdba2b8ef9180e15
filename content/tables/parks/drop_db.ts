import { pool } from '#content/goods/drops';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

/** What falls out of the money tree. */
export const SHAKEN = 715_005_000;
const [TANGERINE, PEACH, CLOVER] = [104001703, 104001705, 104002010];

// A draw is worth about 4 元.
export default rows('drop_db', 'common', [
  pool(SHAKEN, SHAKEN, [
    [ItemConst.ITEM_ID_GOLD, 3, 6, 60],
    [TANGERINE, 1, 2, 20],
    [PEACH, 1, 1, 16],
    [CLOVER, 1, 1, 4],
  ]),
]);
