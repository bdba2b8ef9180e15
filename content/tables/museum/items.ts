/*
 * Builds the item rows of the museum: two tools, the lumps, the relics and the souvenirs. Lumps
 * and relics come from the same lists that fill their own museum tables, so an id, name or picture
 * changed there changes in both places.
 */
import { souvenirThings } from '#content/goods/furniture';
import { goods } from '#content/goods/goods';
import { lumps, relics } from '#content/goods/relics';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('tool', '永兴博物馆', [
    [Item.ITEM_ID_CULTURAL_RELIC_DETECTOR, '文物探测器', 'gold-detector', 40, '它响，是有；它不响，是你没开。'],
    [Item.ITEM_ID_FLASH_LIGHT, '手电筒', 'flashlight', 16, '停电那晚，全楼最受欢迎的东西。'],
  ]),
  ...goods(
    'keepsake',
    '博物馆地下',
    lumps.map(({ id, name, drawn, desc }) => [id, name, `relic-${drawn}`, 0, desc]),
  ),
  ...goods(
    'keepsake',
    '永兴博物馆，鉴定泥块',
    relics.map(({ id, name, drawn, desc }) => [id, name, `relic-${drawn}`, 0, desc]),
  ),
  ...goods('furniture', '永兴博物馆，积分兑换', souvenirThings),
]);
