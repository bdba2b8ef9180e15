/*
 * Tells the New Year story in five tasks: see 方主任, hand in dragon wood, greet five people, give a
 * neighbour a red packet and launch three fireworks. The first is a talk that plays
 * `DIRECTOR_TELLS`, and the others count game messages. Rewards supply what later tasks use: 30
 * wood comes before the wood is due, and two red packets before one is given away.
 */
import { LUCK } from '#content/goods/fireworks';
import { asksAtFeast, BRANCH, series, type Told, talkAt, whileIn } from '#content/goods/series/series';
import { asked, tellWith } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * The first task and `tellWith` both use this id, which joins the task to its lines.
 */
const DIRECTOR_TELLS = 329_001_010;
/**
 * Also the task that `newYearBegins` starts. The ids of the other four count on from it, up to
 * 19_000_105.
 */
const FIRST = 19_000_101;

/** The story in which 方主任 builds a dragon and opens the New Year street. The street stays open for six weeks. */
export const newYear: Told = series(629_001_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '新春：',
    title: '龙差一副骨头',
    shortDesc: '去便民中心找方主任',
    desc: '方主任抱着一个纸糊的龙头站在风里。龙头很神气，脖子以下，是她自己。',
    ...talkAt('BuildingConvenienceCenter', '方主任，龙的身子呢？', DIRECTOR_TELLS),
    rewardItems: [
      [VEHICLE_ID.WUSHI_HUABAN, 1],
      [Item.ITEM_ID_DRAGON_WOOD, 30],
    ],
  },
  {
    id: 19_000_102,
    preTitle: '新春：',
    title: '第一根龙骨',
    shortDesc: '在新年街花灯摊上交龙木',
    desc: '花灯摊的师傅说，龙一共要五亿五千万块木头。你有三十块。他很认真地数了两遍。',
    tip: '新年街的门在老街，博物馆前面。花灯摊上点“看龙扎到哪了”。',
    deed: ['MSG_SUBMIT_DRAGON_CLOUD', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'BuildingYearLantern',
    rewardItems: [[Item.ITEM_ID_YEAR2024_FU_JIE, 10]],
  },
  {
    id: 19_000_103,
    preTitle: '新春：',
    title: '见人就拜',
    shortDesc: '给 %c/%m 个人拜年',
    desc: '方主任的本子上写着：拜年，越多越好，不用押韵。后面画了个圈，圈里是你。',
    tip: '镇上的人跟谁说话都能拜年。头一回拜，对方多半要往你手里塞点什么。',
    deed: ['MSG_YEAR_GREET_NPC', '', 'ACCUMULATE', 5, 'early', 'each'],
    rewardItems: [[Item.ITEM_ID_YEAR2024_RED_ENVELOPE, 2]],
  },
  {
    id: 19_000_104,
    preTitle: '新春：',
    title: '推三个来回',
    shortDesc: '给新年街上的街坊送一个红包',
    desc: '街上的人都说不要。方主任说，手往外推，口袋往里张，看口袋。',
    tip: '在新年街走近一位街坊，点他的名字。',
    deed: ['MSG_GIVE_PLAYER_RED_PACKET', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'yearNeighbour',
    rewardItems: [
      [Item.ITEM_ID_YEAR2024_FU_JIE, 20],
      [10_000_268, 5],
    ],
  },
  {
    id: 19_000_105,
    preTitle: '新春：',
    title: '替老轰看一眼',
    shortDesc: '在新年街放 %c/%m 支烟花',
    desc: '老轰卖了三十年烟花，每一支响的时候，他都在摊子底下。他想托个人问问：到底是什么样的？',
    tip: '烟花摊在新年街西头的广场上。站在广场里，点一支就放。',
    deed: ['MSG_YEAR2024_FIREWORKS_PLAY', '', 'ACCUMULATE', 3, 'early'],
    receiveTaskPathPointId: 'BuildingFireworksSaler',
    // Two of these fireworks, launched one after the other, are one of the secret orders, which bring a reward.
    rewardItems: [[LUCK, 2]],
  },
]);
/**
 * Takes the name of a feast, where `asks` in the moving and museum stories takes a pair of
 * numbers.
 */
const newYearBegins = asksAtFeast(FIRST, 'newYear');

/**
 * `whileIn` ties the series to `NEWYEAR`. `tellWith` introduces the speaker `director` for this
 * story, and the lines then use that key before the slash, as in `director/tired`. A key that
 * differs from it would leave those lines without their speaker.
 */
export default wayIn({
  asksHim: [newYearBegins(8)],
  series: [whileIn('NEWYEAR', newYear)],
  stories: tellWith({ director: ['方主任', 'Director'] })(DIRECTOR_TELLS, [
    ['director/tired', '……劳驾，替我托一下下巴。它的。我的我自己托。'],
    ['role/wow', '方主任，这龙怎么只有头？'],
    ['director/talk', '身子要龙木。全镇一起捡，一起交。我算过了，每人一点，准够。我写下来了。'],
    [null, '她腾出一只手去翻本子，龙头咔的一声，张开了嘴。'],
    [
      'director/smile',
      '龙木这东西怪，专长在钱走过的地方。你挣一笔，花一笔，脚边就有一根。新年街的花灯摊收。',
      [
        asked('新年街在哪儿？', '老街，博物馆前头那道门。一年就开六个礼拜，别等锁上了才想起来。'),
        asked('扎好了呢？', '扎好了，过年就有戏看。要是没扎好，戏里那条龙，就还是我。'),
      ],
    ],
    ['director/happy', '对了，这块滑板你拿去。狮子头的，去年舞狮队的，他们说踩着它，狮子就不用人背了。'],
    ['role/happy', '新年好，方主任。'],
    ['director/smile', '新年好。……这句我也写下来。'],
  ]),
});
