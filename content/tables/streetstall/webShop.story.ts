/*
 * Tells how a player with a stall comes to an online shop. The first step is a talk that ends with
 * an item for renting the shop, and the second asks the player to fill two places in it. Unlike
 * the stall, one series serves both lives; only the number given to webShopBegins differs.
 */
import { asks, BRANCH, series } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = 2;
/**
 * Shared by the first step and by webShopBegins, so the condition always points at the step that
 * opens the series.
 */
const FIRST = 212_007_010;
/**
 * The first step opens this talk and waits for the same number in its deed, so both must match the
 * id of webShopMeeting.
 */
const MEETING = 312_007_010;
const STATION = 'BuildingExpress';

/** The way to the online shop: 冯站长 has a parcel for the player. */
const webShop = series(612_007_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '网店：',
    title: '没声音的快递',
    shortDesc: '到飞鸟驿站找冯站长',
    desc: '冯站长把一个薄薄的信封贴在耳边听了三天，说里头装的不是东西，是一扇门。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
    receiveTaskPathPointId: STATION,
    executeTaskNpcTag: STATION,
    executeTitle: '是我的件吗？',
    executeTaskStoryId: MEETING,
    rewardItems: [[ItemConst.ITEM_ID_STALL_ONLINE_RENT, 1]],
  },
  {
    id: 212_007_020,
    preTitle: '网店：',
    title: '两格先摆上',
    shortDesc: '在网店上架 %c/%m 格',
    desc: '租约七天。店开在网上，没有墙，也没有风。你搬你的砖，它卖它的货。',
    tip: '在飞鸟驿站点“看看网店”，把包里的货拖进格子。卖掉的点“收钱”，再摆新的。',
    deed: ['MSG_STALL_ONLINE_UP_GRID', '', 'ACCUMULATE', 2, 'early'],
    receiveTaskPathPointId: STATION,
    rewardItems: [[GOLD, 100]],
  },
]);

const webShopMeeting = story(MEETING, [
  ['feng', '嘘。……听见没有？'],
  ['role/talk', '没声音啊。'],
  ['feng/smile', '对。没声音的件，最值钱。合同，情书，录取通知书。'],
  ['role/wow', '那这封是？'],
  ['feng/happy', '网店租约，七天。收件人写的是“江南路会做买卖的那个”。'],
  [
    'role/shy',
    '也许是别人？',
    [asked('会不会寄错了？', '我问过猫了，猫不识字。那就是你。'), asked('那我签收！', '按手印。别按这儿，这儿是我的茶。')],
  ],
  ['feng', '摆摊要人站着，网店不用。你睡觉，它醒着；你搬砖，它数钱。'],
  ['feng/smile', '价别定太高。隔着手机，人家不好意思跟你还，就直接走了。'],
]);

/** Only for a player who has a stall, and no online shop yet. */
const webShopBegins = asks(FIRST, [8, 18], 'STALL>0&&WEBSHOP==0');

/**
 * The thanks hang on 212_007_020, the second and last step.
 */
export default wayIn({
  asksHim: [webShopBegins(63)],
  asksHer: [webShopBegins(53)],
  series: [webShop],
  stories: webShopMeeting,
  thanks: [[212_007_020, 'feng/happy', '店开了，没有门，可是我听见门铃响了一声。']],
});
