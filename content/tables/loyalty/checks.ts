/*
 * Declares that the shop gives items, while recycling and code take them.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { wants: [Item.ITEM_ID_LOYALTY] },
  loyalty_shop_db: { gives: ['itemId'] },
  loyalty_recycle_db: { wants: ['id'] },
});
