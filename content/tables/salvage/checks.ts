/*
 * Names the item ids that salvage gives and those it wants, in code and in tables.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { gives: [Item.ITEM_ID_RING], wants: [Item.ITEM_ID_MAGNET, Item.ITEM_ID_IRON_BOX] },
  salvage_river_db: { gives: ['items[].0'] },
  salvage_task_item_db: { gives: ['id'] },
  salvage_item_drop_db: { wants: ['id'] },
});
