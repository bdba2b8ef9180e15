import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

// Help with mending old things: one more each half hour, five at most.
export default rows('item_recover_db', 'common', [{ id: Item.ITEM_ID_REPAIR_AD_COUNT, mode: 1, interval: 1800, step: 1, ceiling: 5 }]);
