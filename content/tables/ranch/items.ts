/*
 * Defines the items of the ranch: tools, papers and produce written out here, and props, pairs and
 * animals derived from the shared ranch lists. Deriving them keeps their ids and names equal to
 * those in the ranch tables built from the same lists.
 */
import { goods } from '#content/goods/goods';
import { herdKinds, MILK, pairs, producePrices, props, WOOL } from '#content/goods/ranch';
import { LEASE } from '#content/tables/ranch/ranch.story';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Extra fields for pairs and herd animals, which exist as items without being shown.
 */
const alive = { flag: ItemConst.ITEM_FLAG_NO_SHOW };
/**
 * The tuples run id, name, icon, price, description, then optional extras. Icons go without the
 * `icon/` prefix here, so it is cut from iconAdult. Pairs and animals get price 0. The three tools
 * appear again in ranch_tool_db with the same ids and the same price of 30.
 */
export default rows('item_template_db', 'common', [
  ...goods('farming', '青草牧场', [
    [10002540, '除虫网', 'insect-net', 30, '请虫子搬远一点。草场添颗星，奶还那么多。'],
    [10002541, '施肥铲', 'green-shovel', 30, '臭是臭了点，草说香。添的是星，不是奶。'],
    [10002542, '长嘴水壶', 'watering-can', 30, '草喝了水，牌子上多颗星。牛产奶照旧。'],
  ]),
  ...goods('ticket', '青草牧场', [[10000181, '兑换卷', 'ticket', 0, '找小叶，可换牛一头。牛还不知道这件事。']]),
  ...goods('keepsake', '青草牧场', [[10000185, '宠物牛', 'cow', 0, '穆伯给它起了名字，叫它就回头。']]),
  ...goods('paper', '青草牧场', [[LEASE, '承包合同', 'gold-scroll', 0, '上面有两个手印，一个是穆伯的，一个是花花的。']]),
  ...goods('wild', '青草牧场', [
    [MILK, '鲜牛奶', 'milk-can', producePrices[MILK]!, '还是热的。热的是它，不是炉子。'],
    [WOOL, '羊毛', 'fleece', producePrices[WOOL]!, '一团云，抱着暖和。羊现在有点冷。'],
  ]),
  ...goods(
    'farming',
    '助农中心',
    props.map(([id, name, icon, price, des]) => [id, name, icon, price, `${des}。`]),
  ),
  ...goods(
    'keepsake',
    '助农中心',
    pairs.map(([id, name, icon, , des]) => [id, name, icon, 0, des, alive]),
  ),
  // Each animal of the player is also an item, which the bag doesn't show and no shelf can hold.
  ...goods(
    'keepsake',
    '青草牧场',
    herdKinds.map(({ id, name, iconAdult, des }) => [id, name, iconAdult.replace('icon/', ''), 0, des, alive]),
  ),
]);
