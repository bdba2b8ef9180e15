import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('farming', '婷儿', [
    [9111, '婷儿的薄荷籽', 'seeds-herb', 0, '装在她口袋里太久，有点暖。'],
    [9115, '婷儿的雏菊籽', 'seeds-blossom', 0, '她说哪儿都能活，像你。'],
  ]),
  ...goods('tool', '助农中心', [
    // Comes back by itself at each start: it must not be laid down anywhere.
    [9317, '基因提取器', 'test-tube', 0, '谷技术员叫它小吸管，菜叫它大夫。', { flag: Item.ITEM_FLAG_NO_SHOW }],
  ]),
]);
