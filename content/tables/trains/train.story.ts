/*
 * Tells how the player gets a train, in two tasks: a talk at the station about the notice, then
 * ten pieces of freight to load. The default export hands the series, its triggers, the talk and
 * the thanks to `wayIn`.
 */
import { asks, BRANCH, series, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const FIRST = 222_014_010;
/**
 * Links the first task to its talk: `talkAt` names this id and `story` builds the talk from it, so
 * both have to use the same one.
 */
const MEETING = 322_014_510;

/** The player finds a notice about a train without an owner. */
const goodsTrain = series(622_014_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '火车：',
    title: '谁的火车',
    shortDesc: '去永兴站看看告示',
    desc: '永兴站贴了张告示：“拾到火车头一个，带一节车厢。失主请于三天内认领。”落款是上个月。',
    ...talkAt('BuildingTrainStation', '这火车是谁的？', MEETING),
    rewardItems: [[2, 40]],
  },
  {
    id: 222_014_020,
    preTitle: '火车：',
    title: '空车不响',
    shortDesc: '给火车装上 %c/%m 件货',
    desc: '空火车跑起来没有声音。安站长说，那不叫火车，那叫散步。',
    tip: '头一节车厢不要钱，装永兴农场收下来的菜。拔了带来，在永兴站点“火车货运”，再点“装货”。',
    deed: ['MSG_LOAD_TRAIN', '', 'ACCUMULATE', 10, 'early'],
    // Leads to the field until the player has something to load.
    receiveTaskPathPointId: 'trainGoods',
    rewardItems: [[2, 40]],
  },
]);
/**
 * A function, since each of the two players needs a trigger of their own: 62 goes to `asksHim` and
 * 61 to `asksHer`.
 */
const trainBegins = asks(FIRST, [7, 17]);

const trainMeeting = story(MEETING, [
  [null, '告示底下坐着安站长。他的帽子很正，他的茶很凉。'],
  ['an/talk', '请站在黄线以内。……好。火车没人认，我不能让它白白停着，停车也要收费。'],
  ['role/wow', '火车也收停车费？'],
  ['an/smile', '收。所以最好让它跑起来。种的、捡的、捞的，你装上，它替你送到别的镇上去，那儿的人价给得高。'],
  [
    'an',
    '给得有多高，要听候车室里怎么说。三句里，有两句是真的。',
    [asked('哪一句是假的？', '知道的那位，坐上一班车走了。'), asked('火车会丢吗？', '已经丢过一次了。它认得路，自己回来的。')],
  ],
  [null, '铁轨上睡着一只橘猫。安站长吹了声哨，猫往旁边挪了半寸，刚好够。'],
]);

export default wayIn({
  asksHim: [trainBegins(62)],
  asksHer: [trainBegins(61)],
  series: [goodsTrain],
  stories: trainMeeting,
  thanks: [[222_014_020, 'an/happy', '响了！这才叫火车！来，往后退一步，再退一步，好，鼓掌。']],
});
