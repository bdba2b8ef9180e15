/*
 * Tells how the player comes to work for the movers. Three tasks follow one another: a talk at the
 * company, one move, and then a count of three moves. The talk plays the story `MEETING`, and its
 * replies carry the option that runs `moving.join`.
 */
import { asks, BRANCH, series, talkAt } from '#content/goods/series/series';
import { type Reply, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const FIRST = 222_013_010;
/**
 * Used by the first task and by `story` below. Both must name the same id, or the talk finds no
 * lines.
 */
const MEETING = 322_012_010;
/** The option with which the player joins the movers. */
const SIGNS_UP = 522_013_030;
/**
 * The other reply in the meeting carries `SIGNS_UP` too, so the player joins whichever is picked.
 * Only the words differ.
 */
const yes: Reply = ['我报名', '我报名。', undefined, SIGNS_UP, { words: '好。口令写在手机里，一家一个。说错了，人家就找别人了。' }];

/** The story in which 庞队 invites the player to work for the movers. */
const moving = series(622_013_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '搬家：',
    title: '沙发有四个角',
    shortDesc: '去稳稳搬家找庞队',
    desc: '街上有张沙发自己在走。走近一看，底下是庞队。他说不急，他只是忘了从哪头出来。',
    ...talkAt('BuildingMoveHouseCompany', '沙发，您还好吗？', MEETING),
  },
  {
    id: 222_013_020,
    preTitle: '搬家：',
    title: '别人的沙发',
    shortDesc: '帮人搬一次家',
    desc: '手机里多了个“搬得动”。谁家要搬、门口口令是什么，都写在上面。有人找就点“一起搬”。',
    tip: '先看口令再上车。一样的箱子叠着搬，放到车前面的黄框里；工钱按每个人搬的斤两分。',
    deed: ['MSG_HOUSE_MOVING', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'moversApp',
    rewardItems: [[2, 40]],
  },
  {
    id: 222_013_030,
    preTitle: '搬家：',
    title: '三家人的楼梯',
    shortDesc: '再搬 %c/%m 家',
    desc: '庞队说，搬过三家，就知道什么东西重了。他说的不是沙发。',
    tip: '搬得多了会升级，力气更大，也有更高的楼找你。',
    deed: ['MSG_HOUSE_MOVING', '', 'ACCUMULATE', 3],
    receiveTaskPathPointId: 'moversApp',
    rewardItems: [[2, 60]],
  },
]);
const movingBegins = asks(FIRST, [7, 17]);

/**
 * `null` in place of a speaker marks narration. Otherwise the speaker comes first, with an
 * optional mood after the slash, as in `pang/happy`.
 */
const moversMeeting = story(MEETING, [
  [null, '沙发停下来，先露出一双鞋，再露出一把胡子。'],
  ['pang/happy', '你这一问，我就知道出口在哪边了。庞，稳稳搬家。'],
  ['role/wow', '您一个人搬？'],
  ['pang', '三个人。一个在二楼歇着，一个在找手套。手套在我手上。'],
  [
    'pang/smile',
    '你肩膀平，搁得住东西。来不来？工钱按斤两分，谁搬得多谁拿得多。',
    [yes, ['最重的是什么？', '最重的是什么？', undefined, SIGNS_UP, { words: '舍不得扔的。没有秤敢称。……给你报上名了啊。' }]],
  ],
  ['pang', '记着，一楼是运气，五楼是缘分。没电梯的那种缘分。'],
  [null, '他钻回沙发底下。沙发往前走了两步，又退回来，朝你点了点头。'],
]);

/**
 * `thanks` is keyed by the id of the last task, so the two have to change together.
 */
export default wayIn({
  asksHim: [movingBegins(25)],
  asksHer: [movingBegins(26)],
  series: [moving],
  stories: moversMeeting,
  options: [{ id: SIGNS_UP, name: '', effects: [{ do: 'act', verb: 'moving.join' }] }],
  thanks: [[222_013_030, 'pang/happy', '三家的楼梯，你的腿都认得了。下回沙发不走，你劝它。']],
});
