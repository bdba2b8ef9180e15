import { pool } from '#content/goods/drops';
import { nightmares } from '#content/goods/nightmares';
import { rawStones } from '#content/goods/stones';
import { rows } from '@/cfg';
import type { DropItem } from '@/game/bag/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('drop_db', 'common', [
  // Reward for helping in the great sale: the pay for half an hour or some food, and now and then a raw stone.
  pool(716_101_001, 716_101_001, [
    [Item.ITEM_ID_GOLD, 8, 20, 68],
    [1007, 1, 2, 28],
    [rawStones[0]!.itemId, 1, 1, 4],
  ]),
  ...nightmares.flatMap((list, stage) =>
    list.map(([, , , pay], slot) => {
      const id = 716_101_100 + 10 * (stage + 1) + slot + 1;
      const money: DropItem = [Item.ITEM_ID_GOLD, pay, Math.round(pay * 1.2), 92];
      // Now and then the doctor gives a ticket for the great sale in place of money.
      return pool(id, id, pay < 80 ? [money, [Item.ITEM_ID_FLASH_SALE_TICKET, 1, 1, 8]] : [money]);
    }),
  ),
]);
