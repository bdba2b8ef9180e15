import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

/** `type` of clothes that are won and hang in no shop. */
const WON = 2;

export default rows('role_cloth_db', 'common', [
  { id: ItemConst.ITEM_ID_ANNIVERSARY_2024_CLOTHES, skinName: 'patchwork', type: WON, price: 0, buffIds: [] },
]);
