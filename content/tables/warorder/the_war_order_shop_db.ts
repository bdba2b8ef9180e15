/*
 * Fills the shop on the train, where things cost item pieces and clothes cost skin pieces. `hat`
 * builds on `thing`, and both take the level from which a row can be bought.
 */
import { rows } from '@/cfg';
import type { TheWarOrderShopRow } from '@/game/warorder/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const { ITEM_ID_ITEM_FRAGMENT: PIECE, ITEM_ID_SKIN_FRAGMENT: PATCH } = Item;
const [THINGS, CLOTHES] = [1, 2] as const;
const [ALL, , ONCE_EACH] = [1, 2, 3] as const;

const thing = (id: number, itemId: number, amount: number, price: number, levelLimit = 1, maxBuyCount = -1): TheWarOrderShopRow => ({
  id,
  bShow: 1,
  type: THINGS,
  levelLimit,
  price: [PIECE, price],
  extractType: [ALL, 1],
  rewardItemIds: [[itemId, amount, 1]],
  ownItems: [],
  tagRewardIndex: [],
  maxBuyCount,
});
/**
 * The order matters: what follows the spread replaces the type and the price in item pieces.
 * `hat(6, 104002216, 10, 4)` becomes one hat for 10 skin pieces from level 4, to be bought once.
 * `ownItems` names the hat itself, so that owning it can count.
 */
const hat = (id: number, itemId: number, price: number, levelLimit: number): TheWarOrderShopRow => ({
  ...thing(id, itemId, 1, price, levelLimit, 1),
  type: CLOTHES,
  price: [PATCH, price],
  ownItems: [[itemId, 1]],
});

export default rows('the_war_order_shop_db', 'common', [
  thing(1, 104001004, 6, 2),
  thing(2, 104002101, 1, 3),
  // A sack with one of four toys, until the player has all of them.
  {
    ...thing(3, 104002103, 1, 8, 3),
    extractType: [ONCE_EACH, 1],
    rewardItemIds: [
      [104002102, 1, 4],
      [104002103, 1, 3],
      [104002109, 1, 2],
      [104002110, 1, 2],
    ],
    tagRewardIndex: [0, 1, 2, 3],
  },
  thing(4, 104002208, 1, 12, 5, 2),
  thing(5, 104002217, 1, 30, 12, 1),
  hat(6, 104002216, 10, 4),
  hat(7, 104002213, 14, 9),
]);
