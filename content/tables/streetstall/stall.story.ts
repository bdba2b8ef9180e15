/*
 * Tells how the player comes to a street stall, in a version for each life. Only the first step
 * differs: another person gives away another cloth. After it both series run through the same
 * steps in afterwards, so a change there reaches both lives. The talks, the conditions for
 * beginning and the closing thanks are handed to wayIn together with the series.
 */
import { asks, BRANCH, type Step, series, type Told } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

/**
 * First value of the reward pairs; the second is 20 for the sales step and 30 for the order step.
 */
const GOLD = 2;
/**
 * Both series open with this id, and stallBegins asks for the same one, so a single condition
 * serves both lives.
 */
const FIRST = 212_003_010;
/**
 * Each number appears three times: as the talk that the first step opens, as the value its deed
 * compares with, and as the id of the talk itself. If they differ, finishing the talk no longer
 * completes the step.
 */
const [SHEET, CLOTH] = [312_003_010, 312_003_030];
/**
 * Place to which the steps for laying out the cloth and for selling lead the player.
 */
const STALL = 'BuildingStall';

/** The steps after the player got the cloth, the same in both lives: lay it out, sell, and buy new goods. */
const afterwards: Step[] = [
  {
    id: 212_003_020,
    preTitle: '地摊：',
    title: '铺上就是店',
    shortDesc: '去摆摊处把布铺开',
    desc: '江南路夜市边上有块空地，地上用粉笔画着格子。张三一格，李四一格，猫一格，剩下那格没写名字。',
    tip: '早上七点到晚上八点，在摆摊处点“摆地摊”。头一回的货已经在布里包着了。',
    deed: ['MSG_JOIN_STALL', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: STALL,
  },
  {
    id: 212_003_030,
    preTitle: '地摊：',
    title: '五样小东西',
    shortDesc: '卖出 %c/%m 件',
    desc: '头一天别想发财，先学会听人说价。牌子上写着进价，离它近的时候，多问一句不亏；离它远了，见好就收。',
    tip: '点路过的人招呼他。他要哪一类，就点哪一样；他出价，你来答。',
    deed: ['MSG_STALL_SELL_ITEM', '', 'ACCUMULATE', 5, 'early'],
    receiveTaskPathPointId: STALL,
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 212_003_040,
    preTitle: '地摊：',
    title: '货从哪儿来',
    shortDesc: '%taobao在爱淘进货 %c/%m 件',
    desc: '布上空了，心里也空了。飞鸟驿站的冯站长能往手机里装个爱淘，那儿的东西比街上便宜两三成。',
    tip: '到飞鸟驿站点“装个爱淘”。上午十一点前下单，下午四点到；晚了就等明天十一点。取了快递就能摆。',
    deed: ['MSG_BUY_IN_TAOBAO', '', 'ACCUMULATE', 3, 'early'],
    receiveTaskPathPointId: 'taobao',
    rewardItems: [[GOLD, 30]],
  },
];

/** In the son's life 宋姐 gives away a sheet of the hotel. */
const stallForHim: Told = series(612_003_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '地摊：',
    title: '一条退休的床单',
    shortDesc: '去好再来宾馆找宋姐',
    desc: '宋姐在晾床单。有一条她举着看了半天，没往绳子上搭，冲你这边招了招手。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', SHEET],
    receiveTaskPathPointId: 'BuildingHotel',
    executeTaskNpcTag: 'BuildingHotel',
    executeTitle: '您叫我？',
    executeTaskStoryId: SHEET,
  },
  ...afterwards,
]);
/** In the sister's life 柴婶 gives away a cloth with flowers. */
const stallForHer: Told = series(612_003_110, BRANCH, [
  {
    id: FIRST,
    preTitle: '地摊：',
    title: '一块花布',
    shortDesc: '去老柴废品站找柴婶',
    desc: '柴婶站在秤边上，手里一块花布，对着太阳照来照去。她看看布，又看看你，像在给你们俩配对。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', CLOTH],
    receiveTaskPathPointId: 'BuildingRecycle',
    executeTaskNpcTag: 'BuildingRecycle',
    executeTitle: '柴婶，这布真好看',
    executeTaskStoryId: CLOTH,
  },
  ...afterwards,
]);

/**
 * Both talks stand in one list, because each step picks its own by id. Where a line has a third
 * value, it holds the player's possible answers, each with the reply that it gets.
 */
const stallMeetings: StoryRow[] = [
  ...story(SHEET, [
    ['song/smile', '你来看看这床单。中间那个洞，几岁了你猜。'],
    ['role/talk', '……比我早来永兴？'],
    ['song', '早两年。客人嫌它，我舍不得扔。你拿去，铺在夜市边上，就是个摊。'],
    ['role/wow', '铺上就是摊？那洞呢？'],
    ['song/happy', '洞上放个大件。做买卖就这点学问。'],
    [
      'role/shy',
      '可我没货呀。',
      [asked('卖我自己？', '（宋姐上下看了你一眼。）那你得再便宜点。'), asked('卖这个洞？', '（宋姐笑得把夹子都掉了。）有人出价你就卖！')],
    ],
    ['song/smile', '客人落下的小东西，放一年没人认的，我都包里头了。卖了算你的。'],
    ['song', '记住，人家出头一口价，是在试你。第三口价，是在试他自己。'],
  ]),
  ...story(CLOTH, [
    ['chaishen/happy', '别动！……嗯。花的，衬你。'],
    ['role/wow', '给我做衣裳？'],
    ['chaishen/smile', '给你做老板。铺地上，往后一坐，谁路过都得低头看你。'],
    ['brother/talk', '我也低头看吗？'],
    ['chaishen/happy', '你抬头看，你收钱。'],
    ['role/shy', '可我没有货。', [asked('我先攒攒钱', '攒什么攒，布里头早包好了！'), asked('要不卖点废品？', '那是老头子的生意，别跟他抢！')]],
    ['chaishen', '收来的东西里头，有几样是新的，标签都在。老头子按斤算，我按件给你留着。'],
    ['chaishen/smile', '人家说价，你看牌子上的进价。进价三块八，他出四块，你就问他：五块行不行？我都这么问。'],
  ]),
];

/** Only for a player who has never had a stall. */
const stallBegins = asks(FIRST, [7, 18], 'STALL==0');

/**
 * The series are kept apart for him and her, but the talks are shared. The thanks belong to
 * 212_003_040, the last step in afterwards, so they must move along if another step becomes the
 * last.
 */
export default wayIn({
  asksHim: [stallBegins(4)],
  asksHer: [stallBegins(6)],
  seriesForHim: [stallForHim],
  seriesForHer: [stallForHer],
  stories: stallMeetings,
  thanks: [[212_003_040, 'feng/smile', '包裹我都听过了。里头那几样，一听就想上街。']],
});
