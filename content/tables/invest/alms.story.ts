/*
 * Runs the beggar's story: a small task to give him a coin, a talk that ends with the investment
 * app, and thanks that depend on the sum. The sums and their talks stand together in `thanks`,
 * from which both the range rows and the story rows are made. `storyOf` gives both the same id, so
 * a range leads to its own talk. The task is offered to him and to her, but only while
 * PARTNERS==0.
 */
import { asks, BRANCH, series } from '#content/goods/series/series';
import { story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const AT = 'NPCBeggar';
/**
 * The thanks at the end of the `wayIn` call repeat this id as a bare number, so the two have to
 * change together.
 */
const FIRST = 212_012_210;
/**
 * The talks for the sums take the ids between these two, in steps of ten. Five are used, up to
 * 312_012_250; a ninth would land on PURSE_SHUT.
 */
export const [ADVICE, PURSE_SHUT] = [312_012_200, 312_012_290];
/** Puts the investment app 合伙人 onto the phone. */
const GET_APP = 512_012_110;

/** 老七, the beggar under the clock tower, takes a coin and gives good advice for it. */
const alms = series(612_012_210, BRANCH, [
  {
    id: FIRST,
    preTitle: '钟楼下：',
    title: '一块钱的学问',
    shortDesc: '给老七一块钱',
    desc: '钟楼下坐着个人，只戴一只红手套。听说他以前有家店，还听说他给的主意，比他的店结实。',
    tip: '走到钟楼下跟老七说话，选“施舍”。一块就行，他不挑。',
    deed: ['MSG_GIVE_ALMS_TO_BEGGAR', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: AT,
  },
]);
/** Only for players who don't have the app yet. */
const almsBegin = asks(FIRST, [7, 18], 'PARTNERS==0');

/** 老七's lines, by the 元 that he got. */
const thanks = [
  [
    [1, 1],
    [
      ['laoqi/smile', '一块。一块好，一块不欠人情。'],
      ['laoqi', '拿它当个种子说给你听：钱生钱，靠的不是钱，是别动它。'],
      ['role/talk', '您动了吗？'],
      ['laoqi/sad', '动了。所以我在这儿。'],
    ],
  ],
  [
    [2, 9],
    [
      ['laoqi/happy', '哟，够一碗面了。加个蛋还差一点，差一点最香。'],
      ['laoqi', '听好：新闻写的是昨天，生意做的是明天。中间那晚上，多想想。'],
    ],
  ],
  [
    [10, 49],
    [
      ['laoqi/wow', '你今天发工资？'],
      ['role/smile', '嗯。'],
      ['laoqi', '那先藏房租，再藏饭钱，剩下的才是你的。给我的这份……算学费。'],
      [null, '他把钱折成四折，放进没戴手套的那只手里，握了很久。'],
    ],
  ],
  [
    [50, 199],
    [
      ['laoqi', '太多了。我拿着它，今晚睡不着。'],
      ['laoqi/smile', '这样，我替你记着。哪天你的店开张，我去坐第一桌，把它吃回来。'],
    ],
  ],
  [
    [200, 1000],
    [
      ['laoqi/sad', '孩子，我当年就是这么没的。一高兴，手就松。'],
      ['laoqi', '钱我收下，转头就给前面的小学买本子。你要记住的是这句：大方可以，别在高兴的时候。'],
      ['role/shy', '……那什么时候？'],
      ['laoqi/smile', '第二天早上。还想给，就给。'],
    ],
  ],
] as const satisfies readonly (readonly [readonly [number, number], Parameters<typeof story>[1]])[];
/**
 * Adds one to the index so that the first talk doesn't take the id of ADVICE itself: index 0 gives
 * 312_012_210, and index 4 gives 312_012_250.
 */
const storyOf = (i: number): number => ADVICE + 10 * (i + 1);

/**
 * The ranges meet without gap or overlap for whole sums from 1 to 1000. A gift of 37 falls into 10
 * to 49, the third range, and so leads to story 312_012_230. Sums outside match no row. Each pair
 * is copied because `thanks` is read-only and the rows need a tuple that can be changed.
 */
export const almsRanges = thanks.map(([range], i) => ({ id: i + 1, range: [range[0], range[1]] as [number, number], storyId: storyOf(i) }));
/**
 * The last loop uses the same index as `almsRanges`, so ranges can be reordered or added without
 * parting a sum from its talk. In the advice talk, GET_APP is the fourth element of the answer,
 * and the `undefined` before it only keeps that place.
 */
const almsStories = [
  ...story(ADVICE, [
    [null, '硬币落进碗里，响了一声。他听完那一声，才抬头。'],
    ['laoqi', '第一次有人蹲下来给。'],
    ['role/talk', '站着给，怕扔偏了。'],
    ['laoqi/smile', '那我也蹲着还你。你知道我以前那家店，是怎么开起来的？'],
    ['role/wow', '攒钱？'],
    ['laoqi', '合伙。一个人的钱是石头，几个人的钱是台阶。我输就输在，后来想一个人搬走整座楼梯。'],
    [null, '他从怀里掏出一部碎了屏的手机。有个图标，是两只手握在一起。'],
    [
      'laoqi/happy',
      '“合伙人”。早点铺、服装街、养殖社、家具坊，都缺股东。每天早上看新闻，想想该怎么办。别全投。',
      [['装上', '（他替你按了“同意”，用的是戴手套的那根手指。按了三次才按上。）', undefined, GET_APP]],
    ],
  ]),
  ...story(PURSE_SHUT, [
    ['laoqi/smile', '不给？好习惯。'],
    ['laoqi', '会掏钱的人多，会放回去的人少。'],
  ]),
  ...thanks.flatMap(([, turns], i) => story(storyOf(i), turns)),
];

/**
 * Both players share one series and one condition, but `almsBegin` gets a different number for
 * each. The option has to keep the id GET_APP, because the answer in the advice talk points to it.
 * `thanks` here is a field of `wayIn`, not the list of sums above.
 */
export default wayIn({
  asksHim: [almsBegin(35)],
  asksHer: [almsBegin(28)],
  series: [alms],
  stories: almsStories,
  options: [{ id: GET_APP, name: '装上合伙人', effects: [{ do: 'act', verb: 'invest.app' }] }],
  thanks: [[212_012_210, 'laoqi/smile', '一块钱，还你一句：钱分三处放，人往一处站。']],
});
