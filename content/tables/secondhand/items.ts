import { goods } from '#content/goods/goods';
import { oldThings } from '#content/goods/secondhand';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows(
  'item_template_db',
  'common',
  goods(
    'daily',
    '街坊',
    oldThings.map(({ id, name, icon, desc }) => [id, name, `pale-${icon}`, 0, desc, { flag: Item.ITEM_FLAG_SECOND_HAND }]),
  ),
);
