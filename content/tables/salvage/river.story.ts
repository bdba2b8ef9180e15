/*
 * Tells the river story for both players as two series that differ in their first conversation and
 * share the steps after it. 小贾 gives the magnet, the player salvages with it, finds his medal,
 * brings it back and has the jar he gives in return identified. `wayIn` receives the series
 * together with their conversations, the conditions that begin them and a closing line of thanks.
 */
import { asks, BRANCH, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Names both the first step and the step that `riverBegins` asks for, so the two can't drift
 * apart.
 */
const FIRST = 223_001_010;
const BANK = 'SalvagePos';
const STORE = 'NPCStore';
/**
 * Each id links a `talkAt` step to the `story` below that has the same id; change it in one place
 * only and the step loses its conversation.
 */
const [MAGNET, MAGNET_FOR_TWO, GIVEN_BACK] = [323_001_010, 323_001_030, 323_001_050];
const GOLD = 2;
/** A jar whose worth isn't known yet. */
const JAR = 123_002_009;
/** `MEDAL`: lies in the river as long as its owner misses it. `SWIMMER`: the step in which the player looks for it. */
export const [MEDAL, SWIMMER] = [123_001_901, 223_001_030];

/**
 * The order carries the plot: the medal has to be caught before it can be shown, and the jar to be
 * identified is the reward of the step before.
 */
const afterwards: Step[] = [
  {
    id: 223_001_020,
    preTitle: '河边：',
    title: '扔下去，拉上来',
    shortDesc: '去江滨捞一回',
    desc: '小贾说，河是永兴最大的抽屉。谁家找不着的东西，最后都收在那儿。',
    tip: '走到江边橙色的圈里，点“打捞”。拖着磁铁上下走，满得快。',
    deed: ['MSG_SALVAGE', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: BANK,
  },
  {
    id: SWIMMER,
    preTitle: '河边：',
    title: '第三名',
    shortDesc: '捞到一块游泳奖牌',
    desc: '小贾十二岁那年游过江，得了第三名，回来的路上太高兴，从桥上一甩。他说不要紧。他说了三遍。',
    tip: '它就在河里。想再捞，先走出圈再进来。大件压着小件，先把上面的挪开。别的东西，老柴废品站收；老物件，鉴宝阁收。',
    deed: ['MSG_GOT_ITEM', String(MEDAL), 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: BANK,
  },
  {
    id: 223_001_040,
    preTitle: '河边：',
    title: '物归原主',
    shortDesc: '把奖牌拿给小贾看',
    desc: '晒干了，绳子还系着。一个死结，很牢，可惜系在自己身上。',
    ...talkAt(STORE, '这是不是你的？', GIVEN_BACK),
    rewardItems: [
      [GOLD, 40],
      [JAR, 1],
    ],
  },
  {
    id: 223_001_050,
    preTitle: '河边：',
    title: '一罐子泥',
    shortDesc: '拿去鉴宝阁鉴定',
    desc: '小贾拿它接了三年的雨。也许是只好罐子，也许只是只有耐心的罐子。七月看三眼就有数。',
    tip: '老街鉴宝阁，点“鉴定宝物”，再点那只罐子。看一次一两块钱。看完能卖，也能留着。',
    deed: ['MSG_FINISH_TREASURE_IDENTIFY', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'Buildingjianbaoge',
  },
];
/**
 * Only the conversation differs between the players. The reward is the magnet, which the next step
 * needs for salvaging.
 */
const begins = (executeTaskStoryId: number): Step => ({
  id: FIRST,
  preTitle: '河边：',
  title: '一块会咬人的铁',
  shortDesc: '去有福杂货找小贾',
  desc: '小贾蹲在柜台后面，跟一块磁铁较劲。磁铁咬着秤，秤咬着剪刀，剪刀咬着他的钥匙。',
  ...talkAt(STORE, '要帮忙吗？', executeTaskStoryId),
  rewardItems: [[ItemConst.ITEM_ID_MAGNET, 1]],
});
/**
 * The two series have their own ids but the same step ids, so `SWIMMER` and the thanks for the
 * last step hold for either player.
 */
const riverForHim: Told = series(623_001_010, BRANCH, [begins(MAGNET), ...afterwards]);
const riverForHer: Told = series(623_001_110, BRANCH, [begins(MAGNET_FOR_TWO), ...afterwards]);
/**
 * Still a function: it is called below with 13 for him and 21 for her.
 */
const riverBegins = asks(FIRST, [7, 18]);

/**
 * `GIVEN_BACK` is played in both series, so the brother has no lines in it.
 */
const riverMeetings: StoryRow[] = [
  ...story(MAGNET, [
    ['jia/wow', '别过来！身上有铁没有？'],
    ['role/talk', '……裤子拉链算吗？'],
    ['jia/wow', '算！退后！'],
    [null, '一把剪刀从货架上飞过来，啪地贴在磁铁上。'],
    ['jia/happy', '看见没有？好东西！卖不出去，上个客人连自行车一起吸走了。'],
    ['jia/smile', '拿去，咱俩谁跟谁。系根绳子扔江里，捞着啥算你的。'],
    [
      'role/smile',
      '真有东西？',
      [asked('那捞着你的呢？', '（他不笑了。）……那也算你的。给我看一眼就行。'), asked('绳子送不送？', '（他心疼地看了看绳子。）送！……借你！')],
    ],
  ]),
  ...story(MAGNET_FOR_TWO, [
    ['jia/wow', '别过来！身上有铁没有？'],
    ['brother/talk', '我有两颗牙是松的。'],
    ['jia/smile', '牙不算。……给你们看个厉害的。'],
    [null, '一把剪刀从货架上飞过来，啪地贴在磁铁上。小满鼓了掌。'],
    ['brother/wow', '姐，河里有没有铁？'],
    ['jia/happy', '河里什么没有！拿去，系根绳子，你姐扔，你拉。'],
    [
      'role/smile',
      '多少钱？',
      [asked('先记账', '记什么账！捞着啥，让这小子画一张贴我墙上。'), asked('捞着的分你一半', '一半？那要是捞着我前年那双鞋呢？')],
    ],
    ['brother/happy', '记一条：河是抽屉。'],
  ]),
  ...story(GIVEN_BACK, [
    ['jia/smile', '随便看，看上的都是缘……'],
    [null, '他看见了那根绳子。'],
    ['jia/sad', '……这个结，是我妈系的。她说系紧点，别丢了。'],
    ['role/smile', '挺紧的。'],
    ['jia/happy', '第三名！知道那年多少人下水吗？'],
    ['role/talk', '多少？', [asked('三个？', '……三个。可是水特别凉！'), asked('三百个？', '（他想了很久要不要点头。）……三个。')]],
    ['jia/smile', '挂这儿，正对门。谁进来都得先看它一眼，再看价钱。'],
    ['jia/talk', '这罐子你拿走。也是河里的，我拿它接了三年雨。'],
    ['role/talk', '值钱吗？'],
    ['jia/wow', '我哪儿知道！老街鉴宝阁有个七月，看三眼就有数。她看我那次，第二眼就笑了。'],
  ]),
];

export default wayIn({
  asksHim: [riverBegins(13)],
  asksHer: [riverBegins(21)],
  seriesForHim: [riverForHim],
  seriesForHer: [riverForHer],
  stories: riverMeetings,
  thanks: [[223_001_050, 'jia/wow', '它还真是个罐子？！……我拿它接了三年的雨！雨也该涨价了！']],
});
