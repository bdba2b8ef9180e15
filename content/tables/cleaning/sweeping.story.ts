/*
 * Tells a short story about planning routes for a sweeping truck, once for him and once for her.
 * One function makes both series, each with a talk at the office, a first reward to collect and
 * then five. The opening dialogue is what differs, because in hers the brother joins in. `wayIn`
 * at the end receives both series with their requests, dialogues and a shared thanks.
 */
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
const OFFICE = 'BuildingSanitation';
const [HIS, HERS] = [323_111_010, 323_111_030];
const FIRST = 223_111_010;

/**
 * Step ids are the same in both series, which is why they are handed over separately below; only
 * the base id and the story of the first talk vary.
 */
const sweepingFor = (baseId: number, storyId: number): Told =>
  series(baseId, BRANCH, [
    {
      id: FIRST,
      preTitle: '清扫：',
      title: '一笔画',
      shortDesc: '去环卫所看看告示',
      desc: '环卫所门口贴着：“本车会扫地，会转弯，会刹车。不会认路。”落款是一个轮胎印。',
      ...talkAt(OFFICE, '车自己写的？', storyId),
    },
    {
      id: 223_111_020,
      preTitle: '清扫：',
      title: '够分才发车',
      shortDesc: '画一条路线，领一次奖励',
      desc: '翟姨说，扫地跟写字一样，一笔能写完的，别写两笔。',
      tip: '在环卫所点“规划路线”。按住车车往外拉，凑够分数点“完成规划”。它要扫上一天一夜，你忙你的，第二天来领东西。',
      deed: ['MSG_RECEIVE_JINREN_REWARD', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: OFFICE,
      rewardItems: [[GOLD, 40]],
    },
    {
      id: 223_111_030,
      preTitle: '清扫：',
      title: '全城都走过',
      shortDesc: '跑完 %c/%m 条路线',
      desc: '扫过的街，第二天又有叶子。叶子说，昨天那些，是我哥。',
      tip: '先拿星星，再拿路上的钱袋；绕路不超过四格的闪电，都值得绕。',
      deed: ['MSG_RECEIVE_JINREN_REWARD', '', 'ACCUMULATE', 5, 'early'],
      receiveTaskPathPointId: OFFICE,
      rewardItems: [[GOLD, 100]],
    },
  ]);
const sweepingForHim = sweepingFor(623_111_010, HIS);
const sweepingForHer = sweepingFor(623_111_110, HERS);
/**
 * Works for both players, since each series opens with the step `FIRST`.
 */
const sweepingBegins = asks(FIRST, [7, 18]);

/**
 * Each dialogue stands under the id that `sweepingFor` got as `storyId`; a changed id would leave
 * the first talk without its words.
 */
const sweepingStories: StoryRow[] = [
  ...story(HIS, [
    ['zhai/angry', '别踩！刚扫的！……哦，踩吧，反正要刮风。'],
    ['role/talk', '告示上那辆车，真会自己开？'],
    ['zhai', '会。昨天自己开出去，在一个路口转了四十圈。那个路口，干净得能照镜子。'],
    ['role/wow', '别的路口呢？', [asked('没扫？', '没扫。它说它没空。'), asked('电呢？', '转没了。我推回来的。一块钱一米，没人给。')]],
    ['zhai/smile', '你年轻，眼睛好。给它画条线：一笔，不回头，别撞上自己。'],
  ]),
  ...story(HERS, [
    ['zhai/angry', '别踩！刚扫的！……小朋友，你在地上画什么？'],
    ['brother/talk', '路线。从这里到这里，一笔，不回头。'],
    ['zhai/wow', '昨天那车在一个路口转了四十圈，就是缺个你这样的。'],
    ['brother/smile', '我画，我姐开。我有表格。'],
    [
      'role/happy',
      '……我什么时候说我会开了？',
      [asked('它自己会开', '对，它自己会开。你坐着就行。', 'zhai'), asked('他七岁就画地图', '那时候画的是逃跑路线。', 'brother')],
    ],
    ['zhai/smile', '行，一个画，一个坐。没电了，一个推。'],
  ]),
];

/**
 * One thanks is enough, because step 223_111_030 ends both series.
 */
export default wayIn({
  asksHim: [sweepingBegins(46)],
  asksHer: [sweepingBegins(34)],
  seriesForHim: [sweepingForHim],
  seriesForHer: [sweepingForHer],
  stories: sweepingStories,
  thanks: [[223_111_030, 'zhai/happy', '五条街，都是一笔画完的。哪片叶子是谁家的，我都替你记着。']],
});
