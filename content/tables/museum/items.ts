import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows(
  'item_template_db',
  'common',
  goods('tool', '永兴博物馆', [
    [Item.ITEM_ID_CULTURAL_RELIC_DETECTOR, '文物探测器', 'gold-detector', 40, '它响，是有；它不响，是你没开。'],
    [Item.ITEM_ID_FLASH_LIGHT, '手电筒', 'flashlight', 16, '停电那晚，全楼最受欢迎的东西。'],
  ]),
);
