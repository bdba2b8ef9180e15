import { pool } from '#content/goods/drops';
import { HELPED } from '#content/goods/postbox';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

// Thanks for a helper, worth some 5 元, often with the envelope for the next letter.
export default rows('drop_db', 'common', [
  pool(HELPED, HELPED, [
    [ItemConst.ITEM_ID_POST_ENVELOPE, 1, 1, 40],
    [104001304, 1, 2, 22],
    [104001203, 1, 2, 18],
    [104001303, 2, 3, 12],
    [104001307, 1, 1, 8],
  ]),
]);
