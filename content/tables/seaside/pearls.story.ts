import { MUSSEL, PEARL } from '#content/goods/mussels';
import { asks, BRANCH, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const SHOP = 'BuildingMussel';
const [FIRST, MOONLIGHT] = [226_003_010, 226_003_110];
const [KNOCK, KNOCK_FOR_TWO, FOUND, NIGHT_SHIFT] = [326_003_010, 326_003_030, 326_003_050, 326_003_070];
const GOLD = 2;
/** The base task for finding the second pearl of a pair. */
const lookedFor = (baseId: number): number => baseId + 10;
const [FOR_HIM, FOR_HER] = [626_003_010, 626_003_110];
export const EARRING_TASKS = [lookedFor(FOR_HIM), lookedFor(FOR_HER)];

const steps = (talk: number): Step[] => [
  {
    id: FIRST,
    preTitle: '贝行：',
    title: '谁在里面',
    shortDesc: '去珍珠贝行看看',
    desc: '珍珠贝行的柜台上摆着一只蚌。贝婆婆敲它三下，它也不吭声。看样子两边都不急。',
    ...talkAt(SHOP, '它怎么不说话？', talk),
    rewardItems: [[MUSSEL.river, 2]],
  },
  {
    id: 226_003_020,
    preTitle: '贝行：',
    title: '缺了一角',
    shortDesc: '开河蚌，找缺角珠',
    desc: '五十年前，贝婆婆把一只耳环掉进了河里。珠子缺了一个角，她说，这么多年，总有哪只蚌捡着了。',
    tip: '在珍珠贝行买河蚌、开河蚌。这只没有，下一只就更有可能。',
    deed: ['MSG_GOT_ITEM', String(PEARL.chipped), 'ACCUMULATE', 1],
    receiveTaskPathPointId: SHOP,
  },
  {
    id: 226_003_030,
    preTitle: '贝行：',
    title: '凑成一对',
    shortDesc: '把缺角珠拿给贝婆婆',
    desc: '它躺在手心里，缺的那一角，正好是一粒沙的大小。',
    ...talkAt(SHOP, '您看看这颗', FOUND),
    rewardItems: [[GOLD, 40]],
  },
];
const pearlsForHim: Told = series(FOR_HIM, BRANCH, steps(KNOCK));
const pearlsForHer: Told = series(FOR_HER, BRANCH, steps(KNOCK_FOR_TWO));
const moonlight: Step[] = [
  {
    id: MOONLIGHT,
    preTitle: '贝行：',
    title: '上夜班的蚌',
    shortDesc: '去找贝婆婆',
    desc: '贝婆婆托人带话：有只蚌白天睡觉，晚上发光，她年纪大了，陪不住它。',
    ...talkAt(SHOP, '哪只上夜班？', NIGHT_SHIFT),
    rewardItems: [[MUSSEL.moon, 1]],
  },
];
const moonlightMussel: Told = series(626_003_210, BRANCH, moonlight);

const pearlsBegin = asks(FIRST, [7, 18]);
const moonlightBegins = asks(MOONLIGHT, [7, 18], 'PLOTTASK(226003030)>2');

const pearlMeetings: StoryRow[] = [
  ...story(KNOCK, [
    ['beipo/talk', '嘘。……（她敲了三下。）听见没有？'],
    ['role/talk', '没有。'],
    ['beipo/happy', '对喽。空的才响，有货的都不吭声。跟人一样。'],
    [
      'role/smile',
      '那里面有什么？',
      [asked('珍珠？', '打开之前都是珍珠，打开之后都是缘分。'), asked('一只害羞的蚌？', '（她又敲了一下。）它说你说对了。')],
    ],
    ['beipo/smile', '送你两只河蚌。一只拿来学手艺，一只拿来怪自己手气。'],
    ['beipo/sad', '对了，要是见着一颗缺了角的……算了，五十年了。'],
  ]),
  ...story(KNOCK_FOR_TWO, [
    ['beipo/talk', '嘘。……（她敲了三下。）小朋友，听见没有？'],
    ['brother/talk', '没有。'],
    ['beipo/happy', '对喽。空的才响，有货的都不吭声。'],
    ['brother/wow', '姐，你也经常不吭声。'],
    ['role/shy', '……', [asked('我那是在想事。', '（小满点点头。）那就是有货。'), asked('吃你的馒头。', '（贝婆婆笑得把蚌都放下了。）')]],
    ['beipo/smile', '送你们两只河蚌。要是见着一颗缺了角的珠子……算了，五十年了。'],
    ['brother/happy', '不算！我写下来了。'],
  ]),
  ...story(FOUND, [
    [null, '贝婆婆没有接。她先把手在围裙上擦了两遍。'],
    ['beipo/cry', '……是它。这个角，是我拿它跟人打赌的时候磕的。'],
    ['role/talk', '赌什么？'],
    ['beipo/happy', '赌他会不会下河去捞。他下去了，捞上来一只鞋。'],
    ['role/smile', '后来呢？', [asked('后来您嫁给他了？', '嫁了。鞋是他自己的。'), asked('鞋还在吗？', '在。鞋比他听话。')]],
    ['beipo/smile', '行了，凑成一对了。以后你来买蚌，我替你多敲两下。'],
  ]),
  ...story(NIGHT_SHIFT, [
    ['beipo/tired', '你看它，白天怎么叫都不醒。一到晚上，亮得我睡不着。'],
    ['role/wow', '它在发光？'],
    ['beipo/smile', '七天开一回口。开了还能合上，不伤它。我老了，你年轻，你陪它熬。'],
    [
      'role/smile',
      '它吃什么？',
      [asked('吃月亮？', '（她认真想了想。）阴天也没见它饿着。'), asked('我不熬夜。', '它熬它的，你睡你的。记得别把它放枕头边上。')],
    ],
  ]),
];

export default wayIn({
  asksHim: [pearlsBegin(67), moonlightBegins(89)],
  asksHer: [pearlsBegin(35), moonlightBegins(82)],
  series: [moonlightMussel],
  seriesForHim: [pearlsForHim],
  seriesForHer: [pearlsForHer],
  stories: pearlMeetings,
});
