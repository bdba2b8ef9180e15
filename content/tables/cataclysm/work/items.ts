/*
 * Defines the items for the two washing props and for the medals. A medal's id comes from
 * `medalId` with the method and a place counted from 1, exactly as in medal_db, so that an item
 * and its effect share one id.
 */
import { goods } from '#content/goods/goods';
import { medalId, medals } from '#content/goods/medals';
import { rows } from '@/cfg';
import { clean_prop } from '@/game/cataclysm/work/cleanProps';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  // Props that are found and used while washing, and never get into the bag.
  ...goods('tool', '清洁街道', [
    [clean_prop.supplement, '一桶清水', 'pale-bucket', 0, '谁家接的雨水，放在路边，写着“请用”。'],
    [clean_prop.cleanDouble, '小太阳', 'gold-sun', 0, '照一下，颜色就敢出来了。'],
  ]),
  ...goods(
    'keepsake',
    '便民中心',
    Object.entries(medals).flatMap(([method, list]) =>
      list.map(([name, icon, desc], i) => [medalId(Number(method), i + 1), name, icon, 0, desc, { flag: Item.ITEM_FLAG_MEDAL }] as const),
    ),
  ),
]);
