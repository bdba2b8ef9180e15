/*
 * Describes the things used and found in digging: the detector, a tool with a price of 120, and
 * the buried things as keepsakes.
 */
import { buriedThings } from '#content/goods/buried';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('tool', '有福杂货', [[Item.ITEM_ID_DETECTOR, '寻宝探测器', 'detector', 120, '滴滴滴。瓶盖。滴滴滴。还是瓶盖。']]),
  ...goods('keepsake', '城里的土', buriedThings),
]);
