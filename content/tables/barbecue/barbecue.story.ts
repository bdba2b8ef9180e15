/*
 * Brings the player to the grill at the night market in two tasks. The first is done when the talk
 * with 麦麦提 has finished, the second when 15 servings are sold. An invitation opens the series in
 * the early evening, and a word of thanks belongs to its last task.
 */
import { asks, BRANCH, series } from '#content/goods/series/series';
import { story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const GOLD = 2;
const SKEWER = 104001204;
/**
 * Where both tasks send the player, and in the first one also the tag of the character to talk to.
 */
const AT = 'BuildingNightMarket';
/**
 * The invitation below begins with this task, so it must stay the first of the series.
 */
const FIRST = 210_003_010;
const MEETING = 310_003_010;

/** The story in which 麦麦提 lends the player a grill. */
const barbecue = series(610_003_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '夜市：',
    title: '炭缺个听众',
    shortDesc: '去老街夜市找麦麦提',
    desc: '天黑以后，老街有人对着一炉炭唱歌。炭红一下，他点一下头，好像对面有人鼓掌。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
    receiveTaskPathPointId: AT,
    executeTaskNpcTag: AT,
    executeTitle: '您唱给谁听呢',
    executeTaskStoryId: MEETING,
    rewardItems: [[SKEWER, 2]],
  },
  {
    id: 210_003_020,
    preTitle: '夜市：',
    title: '对着炭唱一遍',
    shortDesc: '晚上卖出烤串 %c/%m 份',
    desc: '麦麦提说，学会没学会，炭知道。炭不说话，排队的人会说。',
    tip: '晚上六点到九点，在老街夜市点“摆烧烤摊”。铺满一排再刷油，亮一圈就熟了，拖给要它的人。',
    deed: ['MSG_ACCUMULATED_SELL_BBQ', '', 'ACCUMULATE', 15],
    receiveTaskPathPointId: AT,
    rewardItems: [[GOLD, 60]],
  },
]);

/**
 * Both songs lead back into the same talk. It also explains the hammer, which the player needs
 * against guests who throw eggs.
 */
const barbecueMeeting = story(MEETING, [
  ['maimaiti', '嘘。第二段快到了。'],
  [null, '炭噼啪响了一声。他满意地点点头。'],
  ['role/talk', '您在跟炭说话？'],
  ['maimaiti/smile', '唱歌。说话它不听。你来一句。'],
  [
    'role/shy',
    '（清了清嗓子。）',
    [
      ['唱家乡的', '（你唱了两句家里插秧的歌。炭真的红了一下。）'],
      ['随便哼', '（你哼了个不知道哪儿来的调。炭噼啪笑了。）'],
    ],
  ],
  ['maimaiti/happy', '它喜欢你！朋友，我两只手，这条街有一百张嘴。旁边那个烤架，晚上归你。'],
  ['role/wow', '多少钱一晚？'],
  ['maimaiti', '不收钱。卖多少，拿多少。学会了，也教别人。'],
  ['maimaiti/smile', '哦，还有这把锤子。有人饿急了会扔鸡蛋，你就请他……念一下上面的字。'],
  ['role/talk', '冷，静。'],
  ['maimaiti/happy', '对。念得越响，越管用。'],
]);

/** The grill can be opened only until 21:00, so nobody is invited after 18:30, nor are players who know the grill already. */
const barbecueBegins = asks(FIRST, [17, 18.5], 'BARBECUE==0');

/**
 * `thanks` names the second task by its id, which must match the one in the series.
 */
export default wayIn({
  asksHim: [barbecueBegins(23)],
  asksHer: [barbecueBegins(18)],
  series: [barbecue],
  stories: barbecueMeeting,
  thanks: [[210_003_020, 'maimaiti/happy', '炭听完了，没灭。它说你高音稳，低音再烤两分钟。']],
});
