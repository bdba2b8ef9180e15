import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows(
  'item_template_db',
  'common',
  goods('tool', '江滨', [
    [Item.ITEM_ID_MAGNET, '打捞磁铁', 'magnet', 80, '河底什么都有，就是没有你掉的那把。'],
    [Item.ITEM_ID_IRON_BOX, '铁盒', 'tin-can', 0, '锈得打不开，所以更想打开。'],
  ]),
);
