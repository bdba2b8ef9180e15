import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('wild', '珍珠贝行', [[Item.ITEM_ID_MOONLIGHT_MUSSEL, '月光蚌', 'oyster', 0, '七天才开一次口，说的都是值钱话。']]),
  ...goods('hat', '赶海驿', [[10003391, '潜水镜', 'diving-mask', 0, '戴上它，鱼就不认得你了。']]),
]);
