import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_recover_db', 'common', [
  // From nothing to all of it in two hours.
  { id: Item.ITEM_ID_ENERGY, mode: 1, interval: 360, step: 1, ceiling: 20 },
  // Help with mending old things: one more in two hours, three at most.
  { id: Item.ITEM_ID_REPAIR_AD_COUNT, mode: 1, interval: 7200, step: 1, ceiling: 3 },
]);
