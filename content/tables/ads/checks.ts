import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { wants: [Item.ITEM_ID_FREE_AD_TICKET] },
  ad_event_db: { wants: ['remainCountItemId'] },
});
