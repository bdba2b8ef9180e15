/*
 * Tells how the player becomes a rider in two steps: a talk with 小飞, then three delivered orders.
 * One series and one talk serve both lives, and `wayIn` receives them with an invitation for each.
 * `FIRST` is exported because the job's condition is built from it.
 */
import { asks, BRANCH, series } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/** The step with 小飞's talk. Before it the player can't take the riders' test. */
export const FIRST = 222_001_010;
/**
 * Id of the talk. The step opens it, waits for it in `deed`, and `story` gives it to the rows; if
 * one differed, the step would wait for another talk.
 */
const MEETING = 322_001_010;
const AT = 'BuildingExpress';

/** The story of 小飞, who has too many orders and needs help. */
const rider = series(622_001_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '骑手：',
    title: '汤比人急',
    shortDesc: '去飞鸟驿站门口找小飞',
    desc: '一个黄头盔从你身边飞过去，又飞回来：“你腿长！想不想头上顶碗汤？”话没说完，人又没了。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
    receiveTaskPathPointId: AT,
    executeTaskNpcTag: AT,
    executeTitle: '是谁喊我？',
    executeTaskStoryId: MEETING,
  },
  {
    id: 222_001_020,
    preTitle: '骑手：',
    title: '一滴不许洒',
    shortDesc: '送到外卖 %c/%m 份',
    desc: '打开手机里的骑手台，先考一张卷子，五十块，跑两个钟头就回来了。考过了点“开始接单”，单子自己会来敲门。',
    tip: '接单以后先去取，锅开了跟老板说话就能拿到；再顶着跑到客人那儿。按时到、一口没洒，就有三颗星，星多了，好单子才肯跟你走。',
    deed: ['MSG_FINISH_DELIVERY_ORDER_ANY', '', 'ACCUMULATE', 3],
    receiveTaskPathPointId: 'riderApp',
    rewardItems: [[2, 40]],
  },
]);
/**
 * `asks` returns a function that still needs the day, so one invitation can begin at different
 * times.
 */
const riderBegins = asks(FIRST, [7, 17], 'RIDER==0');

/**
 * Turns with null in place of a speaker are narration. Each `asked` pairs a question that the
 * player can pick with 小飞's answer.
 */
const riderMeeting = story(
  MEETING,
  [
    [null, '黄头盔停了下来。第一次看清，里面是个比你大不了几岁的人。'],
    ['xiaofei/happy', '小飞。我只有四十秒，这碗面坨得快。'],
    ['role/wow', '您说。'],
    ['xiaofei', '永兴有六口锅，三百张嘴，中间就差一个跑的。我一个人跑不过来，我跑出来过，鞋没跟上。'],
    [
      'xiaofei/smile',
      '要求就一条：汤没有盖子，不许洒。',
      [asked('那颠一下怎么办？', '颠一下它就飞起来。你端稳了，它就落回去。'), asked('为什么没有盖子？', '有盖子，那叫快递。')],
    ],
    ['xiaofei', '手机里有个骑手台，一天能跑两百，跑熟了五百。考试五十块，题我给你透一道：先送热的。'],
    [null, '他看了眼表，又看了眼面，人已经在街那头了。声音晚到半秒：“早到——有三颗星——！”'],
  ],
  { place: '' },
);

/**
 * He is invited from day 6 and she from day 11. The thanks belong to the second step, after the
 * three orders.
 */
export default wayIn({
  asksHim: [riderBegins(6)],
  asksHer: [riderBegins(11)],
  series: [rider],
  stories: riderMeeting,
  thanks: [[222_001_020, 'xiaofei/happy', '三碗汤，一滴没……我走了！……没洒！']],
});
