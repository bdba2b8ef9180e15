import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('tool', '松树林', [
    [9314, '伐木斧', 'axe', 45, '举高，吸气，放下。树比你沉得住气。'],
    [9316, '备用斧', 'pale-axe', 45, '好斧子总在最后一棵树前卷刃。'],
    // The first axe is a gift that comes back by itself, so the player must not be able to put it down.
    [10040, '新手斧', 'green-axe', 0, '闵师傅给的，柄上刻了七个人的名字。', { flag: Item.ITEM_FLAG_NO_SHOW }],
  ]),
  ...goods('wild', '松树林', [
    [10200, '木头', 'wood', 6, '数了数年轮，它比你大。'],
    [10201, '优质木头', 'gold-wood', 9, '敲起来像在答应你什么。'],
  ]),
]);
