/*
 * Sets how much use ten items stand, from 50 to 300. Each id must also be an item in
 * `item_template_db`, or the check on this table fails.
 */
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_durability_db', 'common', [
  { id: Item.ITEM_ID_MAGNET, durability: 100 },
  { id: Item.ITEM_ID_MANOR_SHOVEL, durability: 50 },
  { id: Item.ITEM_ID_DETECTOR, durability: 100 },
  { id: 9301, durability: 120 },
  { id: 9314, durability: 300 },
  { id: 9316, durability: 300 },
  { id: 10040, durability: 300 },
  { id: 10002540, durability: 50 },
  { id: 10002541, durability: 50 },
  { id: 10002542, durability: 50 },
]);
