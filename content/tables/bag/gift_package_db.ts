import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

// Each package is worth one to three hours' pay in the first week.
export default rows('gift_package_db', 'common', [
  {
    id: 999,
    items: [
      [Item.ITEM_ID_GOLD, 20],
      [104001002, 2],
      [Item.ITEM_ID_LOYALTY, 10],
    ],
  },
  {
    id: 6100,
    items: [
      [4001, 5],
      [104001501, 1],
    ],
  },
  {
    id: 10002710,
    items: [
      [Item.ITEM_ID_GOLD, 60],
      [104001014, 2],
      [104001703, 3],
    ],
  },
  {
    id: 10002711,
    items: [
      [Item.ITEM_ID_GOLD, 120],
      [1002, 10],
      [104001804, 1],
    ],
  },
]);
