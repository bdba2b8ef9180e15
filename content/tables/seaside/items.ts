import { BAIT, fish, ROD } from '#content/goods/fish';
import { goods } from '#content/goods/goods';
import { jewelThings } from '#content/goods/jewels';
import { lostPearl, musselThings, pearlThings } from '#content/goods/mussels';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default rows('item_template_db', 'common', [
  ...goods('tool', '赶海驿、有福杂货', [
    [ROD.bamboo, '竹鱼竿', 'rod-bamboo', 60, '韧，轻，会自己弯腰。大鱼嫌它细。钓位另算，一天一百。'],
    [ROD.glass, '玻璃钢鱼竿', 'rod-glass', 200, '伸开了像句大话。大鱼也拉得动，还耐用。钓位另算，一天一百。'],
    [ROD.carbon, '碳素鱼竿', 'rod-carbon', 420, '鲁伯摸了半天，没说话。最大的鱼也认它。钓位另算，一天一百。'],
  ]),
  ...goods('daily', '赶海驿、有福杂货', [
    [BAIT.worm, '蚯蚓', 'bait', 2, '一条，刚才还在装绳子。有它，鱼来得快。'],
    [BAIT.corn, '老坛玉米', 'good-bait', 5, '泡了三个月，鱼闻见了会排队。'],
  ]),
  // Fish have no price here: it depends on their weight, and on the market of the day.
  ...goods(
    'wild',
    '钓鱼',
    fish.map(([id, name, icon, , , , desc]) => [id, name, icon, 0, desc, { flag: Item.ITEM_FLAG_FISH }]),
  ),
  ...goods('garbage', '钓鱼', [[126002031, '旧靴子', 'hiking-boot', 0.8, '只有一只。另一只大概也在找它。']]),
  ...goods('wild', '珍珠贝行', [[Item.ITEM_ID_MOONLIGHT_MUSSEL, '月光蚌', 'oyster', 0, '七天才开一次口，说的都是值钱话。']]),
  ...goods('wild', '珍珠贝行', [...musselThings, ...pearlThings]),
  ...goods('wild', '珍珠贝行', jewelThings),
  ...goods('keepsake', '珍珠贝行', [lostPearl]),
  ...goods('hat', '赶海驿', [[10003391, '潜水镜', 'diving-mask', 0, '戴上它，鱼就不认得你了。']]),
]);
