import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_recover_db', 'common', [
  // Energy: one every six real minutes, so all 20 in two hours.
  { id: Item.ITEM_ID_ENERGY, mode: 1, interval: 360, step: 1, ceiling: 20 },
  // Help with repairs of old things: one every two real hours, at most three.
  { id: Item.ITEM_ID_REPAIR_AD_COUNT, mode: 1, interval: 7200, step: 1, ceiling: 3 },
]);
