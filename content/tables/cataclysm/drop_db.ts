import { pool } from '#content/goods/drops';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('drop_db', 'common', [
  // Thanks for a help in the great sale: half an hour's pay, or a bite.
  pool(716_101_001, 716_101_001, [
    [Item.ITEM_ID_GOLD, 8, 20, 70],
    [1007, 1, 2, 30],
  ]),
]);
