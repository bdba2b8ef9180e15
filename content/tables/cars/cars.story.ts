/*
 * Tells how the player comes to cars in three series: borrowing and buying one, having it rebuilt,
 * and learning of the legendary one. A step leads either to a talk or to a deed that counts a
 * message. The talks stand apart in `carStories` and are tied to their steps by shared ids. An ask
 * for each series says when it may begin, and `wayIn` receives everything, with separate starts
 * for him and for her.
 */
import { COUPON, PROP, paintPart } from '#content/goods/cars';
import { asks, BRANCH, join, series, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/**
 * An item given as a reward: one after the borrowed round and two after the purchase.
 */
const TANK = 118000002;
/**
 * Points of the town: the steps of buying lead to the first, those of rebuilding and of the legend
 * to the second.
 */
const [SHOP, WORKSHOP] = ['BuildingXingHuo', 'BuildingRepair'];
/**
 * First steps of the three series. The asks below name the same ids, so that each one opens its
 * own series.
 */
const [FIRST, REBUILD, ZERO] = [218_002_010, 218_002_110, 218_002_210];
/**
 * Ids of the talks that open the series. `talkAt` in a step and `story` below must use the same
 * one, or the step would lead to no talk of this story.
 */
const [HORSES, KNOCK, DRAWING] = [318_003_010, 318_003_110, 318_003_210];
/** Id of the step during which the car dealer 程哥 lends the player a car. */
export const ROUND = 218_002_020;

/** The player drives round the town in a borrowed car, and then buys one. */
const buying = series(618_002_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '汽车：',
    title: '马厩的钥匙',
    shortDesc: '去星火汽车找程哥',
    desc: '手机响了，是个不认识的号码。那头先嘀嘀了两声，才说：“听见没有？它在叫你。”',
    ...talkAt(SHOP, '是谁在叫？', HORSES),
  },
  {
    id: ROUND,
    preTitle: '汽车：',
    title: '绕城一圈',
    shortDesc: '开车绕城 %c/%m 公里',
    desc: '程哥把钥匙放在你手里，又拿回去，又放下。“就一圈。油我加的，风不要钱。”',
    tip: '在星火汽车点“借车试驾”。推一下就跑，松手就停，别逆着车头拐。累了点“自动”。',
    deed: ['MSG_DRIVE_CAR', '', 'ACCUMULATE', 14],
    receiveTaskPathPointId: SHOP,
    rewardItems: [
      [COUPON.nine, 1],
      [TANK, 1],
    ],
  },
  {
    id: 218_002_030,
    preTitle: '汽车：',
    title: '自己的一辆',
    shortDesc: '买一辆车，%short36000',
    desc: '三万六。程哥说不急，它又不会自己跑。……它会，但它会等你。',
    tip: '在星火汽车点“看车”，付了钱再点“提车”。以后在背包里点“叫车”，它自己来。',
    deed: ['MSG_HAVE_ANY_CAR', '', 'GREATOREQUAL', 1],
    receiveTaskPathPointId: SHOP,
    rewardItems: [[TANK, 2]],
  },
]);

/** The mechanic 谢师傅 offers to rebuild the new car. */
const rebuilding = series(618_002_110, BRANCH, [
  {
    id: REBUILD,
    preTitle: '改装：',
    title: '咚咚，空的',
    shortDesc: '把车开给谢师傅听听',
    desc: '谢师傅路过你的车，停下来，敲了三下引擎盖。他听了一会儿，摇摇头，留下一张纸：“里头还能住。”',
    ...talkAt(WORKSHOP, '里头还能住？', KNOCK),
    rewardItems: [
      [PROP.windUp, 1],
      [PROP.tyres, 1],
      [paintPart.peach, 1],
    ],
  },
  {
    id: 218_002_120,
    preTitle: '改装：',
    title: '保证安上',
    shortDesc: '给车装上 %c/%m 件',
    desc: '谢师傅装零件从来不看，他说看了就不准。安上是一定的，安在哪儿，得问零件。',
    tip: '在老板来修点“组装”。先填空的格子；格子满了再上安全锁，不然白锁。',
    deed: ['MSG_MODIFY_CAR', '', 'ACCUMULATE', 2, 'early'],
    receiveTaskPathPointId: WORKSHOP,
    rewardItems: [
      [10001924, 1],
      [10001925, 1],
      [PROP.tyres, 1],
    ],
  },
  {
    id: 218_002_130,
    preTitle: '改装：',
    title: '两个变一个',
    shortDesc: '合成一件新配件',
    desc: '谢师傅的炉子不大，一次放两件，出来一件。少的那件去哪儿了？他说：“在里头，撑着呢。”',
    tip: '在老板来修点“合成”，放两件进去，看看能变成什么。',
    deed: ['MSG_COMPOUND_CAR_PART', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: WORKSHOP,
    rewardItems: [[118000001, 2]],
  },
]);

/** The player hears of the legendary car and builds it. */
const legend = series(618_002_210, BRANCH, [
  {
    id: ZERO,
    preTitle: '传说：',
    title: '零号图纸',
    shortDesc: '去老板来修看一张图纸',
    desc: '谢师傅扫地，从柜子底下扫出一张纸。他看了半天，第一次没有敲，只是坐下了。',
    ...talkAt(WORKSHOP, '您怎么坐下了？', DRAWING),
    rewardItems: [[118005005, 1]],
  },
]);
/**
 * Joined into one entry for `wayIn`, though each of the three still has its own ask.
 */
const cars = join(buying, rebuilding, legend);

/**
 * The number is left open, because he and she get different ones. The driving story uses
 * DRIVING==4 for a player who has passed all tests but not fetched the licence, so 5 waits until
 * that is done.
 */
const carsBegin = asks(FIRST, [7, 18], 'DRIVING==5');
/**
 * Asks for a car, not for a finished step, so it also holds for a player who bought one outside
 * the first series.
 */
const rebuildingBegins = asks(REBUILD, [7, 18], 'CARS>0');
/**
 * 218002130 is the last step of the rebuilding. The id stands inside a text, so it must be changed
 * by hand if that step gets another one.
 */
const legendBegins = asks(ZERO, [7, 18], 'PLOTTASK(218002130)>2');

/**
 * The speaker comes before the slash and the expression after it, and null stands for the
 * narrator. A third element holds the answers that the player can choose, each with its reply.
 */
const carStories = [
  ...story(HORSES, [
    ['cheng/happy', '来了！听见没有？一百二十匹，一匹都没睡！'],
    ['role/wow', '马呢？'],
    ['cheng', '在槽里。……引擎盖底下。你别掀，掀了它们要看你。'],
    [
      'cheng',
      '有驾照不开车，像有翅膀的鸡。你打算等到什么时候？',
      [asked('等到有钱', '钱也在等你。你们俩，得有一个先开动。'), asked('我喜欢慢慢来', '我也喜欢。坐着慢慢来。')],
    ],
    ['cheng/shy', '这样，借你一辆。就一圈。回来的时候，你要是还舍得还，我请你吃面。'],
    ['role/happy', '要是舍不得呢？'],
    ['cheng/happy', '那我请你签字。'],
  ]),
  ...story(KNOCK, [
    ['xie', '（咚咚，咚。）听见没有？中间那一下，是空的。'],
    ['role/wow', '少了什么？'],
    ['xie', '什么都不少。就是太老实了。老实的车，路都替它着急。'],
    ['xie/smile', '我给你装。保证安上。安哪儿，咱就不知道了。'],
    [null, '他从围裙里掏出三样东西，看也没看，往身后一扔。三声，都接住了。'],
    ['xie', '拿着。头一回，不收你的。第二回收五百，第三回也收五百，我不会算别的。'],
  ]),
  ...story(DRAWING, [
    ['xie/sad', '这是我师傅画的。造出来一辆，开出去试，没回来。'],
    ['role/sad', '人呢？'],
    ['xie', '人第二天走回来的。说车太快了，先到了一个地方，他还没到。'],
    ['xie', '后来每辆车拆开，里头都有一点点它。一颗活塞，一块表。我一直没凑齐。也没舍得拆。'],
    ['xie/smile', '钥匙倒是在我这儿。给你。先有钥匙，慢慢找车。不急。……它急，它等了三十年了。'],
  ]),
];

/**
 * Steps and talks are the same for both players, and only the numbers of the asks differ. The
 * tables beginsForHim and beginsForHer repeat them in the same order, as 70, 75, 91 for him, so
 * they must be changed together. The thanks belong to the last steps of buying and rebuilding.
 */
export default wayIn({
  asksHim: [carsBegin(70), rebuildingBegins(75), legendBegins(91)],
  asksHer: [carsBegin(66), rebuildingBegins(72), legendBegins(83)],
  series: [cars],
  stories: carStories,
  thanks: [
    [218_002_030, 'cheng/happy', '听见没有？它刚才嘀了一声。一匹马认主，就这么一声！'],
    [218_002_130, 'xie/smile', '（咚咚）听。里头有人住了。'],
  ],
});
