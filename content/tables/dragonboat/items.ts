import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows(
  'item_template_db',
  'common',
  goods('money', '端午', [[Item.ITEM_ID_PADDLE, '船桨', 'canoe', 0, '一起划，船才走直线。', { flag: Item.ITEM_FLAG_SEASON }]]),
);
