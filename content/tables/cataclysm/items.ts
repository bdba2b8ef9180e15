/*
 * Builds the shared item rows for medals, thank-you gifts, building materials, port tools and boat
 * pieces. Each call to goods takes a kind, a text for the whole group and a list of tuples, and
 * the results are spread into one flat list. Several brick, steel and wood ids from here are
 * written again as constants in the contribution stage tables and the buildings table, so a change
 * of id must be made there too.
 */
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Sixth element of a tuple. Only the two medals pass it, so the other tuples set no flag.
 */
const badge = { flag: Item.ITEM_FLAG_MEDAL };

/**
 * The number after the icon is above 0 only for bricks, steel and wood, and it rises with the
 * grade: 2, 3 and 5 for bricks, 4, 6 and 9 for steel.
 */
export default rows('item_template_db', 'common', [
  ...goods('keepsake', '便民中心', [
    [Item.ITEM_ID_AMBASSADOR, '慈善大使', 'military-medal', 0, '方主任别上去的，别针有点歪。', badge],
    [Item.ITEM_ID_REBUILDING_MEDAL, '重建荣誉', 'medal-hammer', 0, '背面刻着水到过的高度。', badge],
    [116103010, '方主任的条子', 'pale-page-with-curl', 0, '“按八折收。”章是萝卜刻的，字是真的。'],
    [10002710, '街坊的谢礼', 'box-handshake', 0, '没写名字，包得像每一家。'],
    [10002711, '一篮子谢礼', 'gold-basket', 0, '鸡蛋在上面，心意在下面。'],
  ]),
  ...goods('building', '永兴工地', [
    [10002115, '普通砖', 'brick-red', 2, '重新开始，从一块普通的砖开始。'],
    [10002116, '好砖', 'brick-good', 3, '四个角都在。要普通砖的人家，见了它也不退。'],
    [10002117, '上等砖', 'gold-brick-good', 5, '砌在门口那一排，让人看见。'],
  ]),
  ...goods('building', '建材厂', [
    [10002118, '普通钢材', 'steel-bars', 4, '弯过，又直了。'],
    [10002119, '好钢材', 'steel-beam', 6, '祁厂长拍了拍，手疼。'],
    [10002120, '上等钢材', 'iron-bar', 9, '留给桥，桥等着它。'],
    [10002121, '普通木材', 'logs', 3, '泡过水，晒干了还是木头。'],
    [10002122, '优质木材', 'good-planks', 5, '西山送下来的，带着松香。'],
  ]),
  ...goods('tool', '新港码头', [
    [Item.ITEM_ID_FROZEN_BOMB, '冰冻弹', 'ice', 0, '海面安静三秒，够喘口气。'],
    [Item.ITEM_ID_SUPER_ULTRASOUND, '超级声波器', 'loudspeaker', 0, '鱼听不见的，它都说了。'],
    [10002519, '鱼钩', 'gold-hook', 0, '弯得很有诚意。'],
    [10002537, '免手术券', 'stethoscope', 0, '陆医生说，这次睡一觉就行。'],
  ]),
  ...goods('part', '新港码头', [
    [10002525, '船体碎片1', 'piece-sailboat', 0, '船头的一角，漆还是蓝的。'],
    [10002526, '船体碎片2', 'piece-anchor', 0, '有半个字，像“永”。'],
    [10002527, '船体碎片3', 'piece-wheel', 0, '有半个字，像“兴”。'],
    [10002528, '船体碎片4', 'piece-compass', 0, '上面有个脚印，不大。'],
    [10002529, '船体碎片5', 'piece-ship', 0, '钉子还在，很倔。'],
    [10002530, '船体碎片6', 'piece-canoe', 0, '最后一块，海员们不说话了。'],
  ]),
]);
