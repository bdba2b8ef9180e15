/*
 * Declares both boat props as items that code has a use for.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { wants: [Item.ITEM_ID_FROZEN_BOMB, Item.ITEM_ID_SUPER_ULTRASOUND] },
});
