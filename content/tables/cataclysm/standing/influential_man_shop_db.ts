import { GIFT } from '#content/goods/standing';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const ANY = -1;
const SEED = Item.ITEM_ID_MONEY_TREE_SEED;
/** Sold only to players who have a manor. */
const MANOR = 'MANOR==1';

// A coin is worth 5 元, and nothing that is bought here can be sold again. Goods without a limit come first, then those that are sold once.
const shelf: readonly (readonly [itemId: number, amount: number, coins: number, most: number, when?: string])[] = [
  [Item.ITEM_ID_MANOR_SHOVEL, 1, 6, ANY],
  [Item.ITEM_ID_HOUSE_COIN, 10, 5, ANY, MANOR],
  [Item.ITEM_ID_BUILD_SPEDD_ADD_ITEM, 1, 5, ANY],
  [Item.ITEM_ID_TRUST_CARD, 1, 7, ANY],
  [GIFT.sugar, 1, 30, 1],
  [GIFT.chess, 1, 40, 1],
  [GIFT.plate, 1, 60, 1],
  [GIFT.photo, 1, 80, 1],
  [GIFT.helmet, 1, 100, 1],
  [GIFT.cloak, 1, 160, 1],
  [SEED, 1, 60, 1, `MONEYTREE==0&&OWNED(${SEED})==0`],
];

export default rows(
  'influential_man_shop_db',
  'slot1',
  shelf.map(([itemId, amount, coins, maxBuyCount, showCondition = ''], i) => ({
    id: i + 1,
    showCondition,
    maxBuyCount,
    price: [Item.ITEM_ID_FENGYU_COIN, coins] as [number, number],
    rewardItemIds: [[itemId, amount]] as [number, number][],
  })),
);
