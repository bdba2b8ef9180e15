import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [BUN, FILLED] = [104001001, 104001002];

/** Prizes of a box: food, a little money, or a ticket. A box takes a minute, so it is worth a lunch and not a wage. */
const pool: readonly (readonly [group: number, weight: number, itemId: number, amount: number])[] = [
  [1, 60, BUN, 2],
  [1, 40, FILLED, 2],
  [2, 60, Item.ITEM_ID_GOLD, 5],
  [2, 30, Item.ITEM_ID_GOLD, 10],
  [2, 10, Item.ITEM_ID_GOLD, 25],
  [3, 70, Item.ITEM_ID_LOYALTY, 10],
  [3, 30, Item.ITEM_ID_FREE_AD_TICKET, 1],
];

export default rows(
  'inertial_click_reward_pool',
  'common',
  pool.map(([group, weight, itemId, amount], i) => ({ id: i + 1, group, weight, itemId, amount })),
);
