/*
 * Checks the item and level ids of the digging tables, and reports a level to which no buried item
 * belongs.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { wants: [Item.ITEM_ID_DETECTOR] },
  dig_treasure_item_db: { gives: ['id'], level: 'dig_treasure_level_db' },
  dig_treasure_pos_db: { itemId: 'dig_treasure_item_db' },
  dig_treasure_level_db: { rule: ({ id }, { rows }) => !rows('dig_treasure_item_db').some(({ level }) => level === id) && 'has nothing to be found' },
});
