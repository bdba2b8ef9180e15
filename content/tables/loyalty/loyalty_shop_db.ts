import { CROWN, POINT_CAP, SITE_HAT, TOP_HAT } from '#content/goods/loyalty';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const always = [1, 2, 3];

// A point is worth about 1 元, but can't be changed into money.
export default rows('loyalty_shop_db', 'common', [
  { id: 1, itemId: Item.ITEM_ID_FREE_AD_TICKET, price: 40, limit: 3, turns: always },
  { id: 2, itemId: Item.ITEM_ID_TRUST_CARD, price: 30, limit: 3, turns: always },
  { id: 3, itemId: Item.ITEM_ID_STALL_ONLINE_RENT, price: 400, limit: 0, turns: always },
  { id: 4, itemId: Item.ITEM_ID_STALL_ONLINE_RENT_1, price: 70, limit: 0, turns: always },
  { id: 5, itemId: Item.ITEM_ID_DISCOUNT_COUPON, price: 35, limit: 2, turns: [1, 3] },
  { id: 6, itemId: Item.ITEM_ID_CAR_PART_SAFE_LOCK, price: 60, limit: 3, turns: [2, 3] },
  { id: 7, itemId: POINT_CAP, price: 90, limit: 1, turns: [1, 2] },
  { id: 8, itemId: SITE_HAT, price: 120, limit: 1, turns: [2, 3] },
  { id: 9, itemId: TOP_HAT, price: 260, limit: 1, turns: [1, 3] },
  { id: 10, itemId: CROWN, price: 999, limit: 1, turns: [2] },
  { id: 11, itemId: Item.ITEM_ID_POST_ENVELOPE, price: 10, limit: 0, turns: always },
  // The voucher that founds a help group. There are no help groups in the sister's life.
  { id: 45, itemId: 10000411, price: 120, limit: 1, turns: always, life: 1 },
]);
