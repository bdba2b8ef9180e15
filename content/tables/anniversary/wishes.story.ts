/*
 * Tells the balloon story: one task in which the player fetches the slingshot, then a wish from
 * each neighbour in a list. Every wish is turned into three things, a series with its task, a
 * short talk and a call to the player, which find each other through the task id and the position
 * in the list. The calls wait for the slingshot task, so its id ties both halves together.
 */
import { BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story, tellWith, type Who } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow, TaskTriggerConditionRow } from '@/game/story/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const { ITEM_ID_SLINGSHOT: SLINGSHOT, ITEM_ID_SLINGSHOT_BULLET: BULLET, ITEM_ID_ANNIVERSARY_2024_TICKET: TICKET } = Item;
/**
 * Id of the slingshot task. The neighbours' calls test its state by this number, so task and calls
 * must go on sharing it.
 */
const FIRST = 19_020_001;
/**
 * Links the slingshot task to the talk with 方主任 that is told at the end.
 */
const SLINGSHOT_TALK = 329_031_010;

/** The player fetches a slingshot, because 方主任's gifts have flown off on their balloons. */
const slingshot: Told = series(629_031_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '气球：',
    title: '礼物都上天了',
    shortDesc: '去便民中心领弹弓',
    desc: '便民中心给每条街都准备了礼物，拴在气球上，省得占地方。气球没拴住。',
    ...talkAt('BuildingConvenienceCenter', '气球怎么都飞了？', SLINGSHOT_TALK),
    rewardItems: [
      [SLINGSHOT, 1],
      [BULLET, 15],
    ],
  },
]);

/**
 * One neighbour's wish, from which the task, the talk and the call are made. Its place in the list
 * matters as much as its fields: it sets the day of the call and the ids of series and talk.
 */
interface Wish {
  /**
   * Id of the task, written out by hand and used again by the call. It does not follow from the
   * position, unlike the other ids.
   */
  id: number;
  /** The neighbour's name on the map and in stories. */
  tag: string;
  /**
   * Speaker of the first and last line in the talk; tag names the same neighbour for the task and
   * the call.
   */
  who: Who;
  title: string;
  desc: string;
  /**
   * Title under which the talk that brings the wish is offered.
   */
  ask: string;
  /**
   * The middle line is the player's, the other two are the neighbour's.
   */
  says: readonly [first: string, mine: string, last: string];
  /**
   * How many must be shot down, which also raises the reward. Several of the spoken lines name the
   * number in words, such as 两只 for 2, so change them together.
   */
  balloons: number;
}

/** Neighbours who want a balloon shot down. One more of them asks on each day of the festival. */
const wishes: readonly Wish[] = [
  {
    id: 19_019_901,
    tag: 'NPCBaozi',
    who: 'yuan',
    title: '笼屉上天',
    desc: '袁嫂的笼屉盖上拴了只气球，图个喜庆。现在包子摊上空飘着一股肉香。',
    ask: '您抬头看什么？',
    says: ['/wow 我的笼屉盖！你看，还冒气呢！', '要不要打下来？', '/happy 打！打下来先别吃，那是盖子！'],
    balloons: 1,
  },
  {
    id: 19_019_940,
    tag: 'NPCGongtou',
    who: 'lei',
    title: '不戴帽子的气球',
    desc: '雷叔发现工地上空有七只气球，没有一只戴安全帽。',
    ask: '您跟天上喊什么？',
    says: ['/angry 下来！没戴帽子不许进工地！', '它们……听不见吧。', '/angry 那你去请！请两只下来，我当面说！'],
    balloons: 2,
  },
  {
    id: 19_019_950,
    tag: 'NPCTony',
    who: 'tony',
    title: '没剪完的刘海',
    desc: '托尼老师给一只气球画了刘海，画到一半，客人走了。',
    ask: '您等谁呢？',
    says: ['一位客人。圆脸，话少，剪到一半飘走了。', '那是气球吧。', '/smile 相信我，它需要收尾。请它下来。'],
    balloons: 1,
  },
  {
    id: 19_019_960,
    tag: 'NPCRecycle',
    who: 'chai',
    title: '天上的废品',
    desc: '柴叔抬着秤等了半天。他说，气球早晚是要下来的，下来就归废品站。',
    ask: '您抬着秤干什么？',
    says: ['等。橡胶，一斤八毛。', '它不往下掉啊。', '所以我等的是你。三只，凑够一两。'],
    balloons: 3,
  },
  {
    id: 19_019_970,
    tag: 'NPCHotel',
    who: 'song',
    title: '顶楼的客人',
    desc: '宋姐的顶楼窗外停了只气球，两天没动。她问要不要加床。',
    ask: '顶楼住人了？',
    says: ['一只气球，趴在窗外看电视。看到半夜。', '收它钱了吗？', '/smile 它没带包。你把它接下来吧，晚上凉。'],
    balloons: 1,
  },
  {
    id: 19_019_980,
    tag: 'NPCYiSheng',
    who: 'lu',
    title: '脖子病',
    desc: '街坊诊所这几天全是同一种病：抬头太久。',
    ask: '今天人真多。',
    says: ['/tired 都是脖子。看气球看的。我开了药方：少看天。', '管用吗？', '不管用，我自己也看。你把病根打下来两个。'],
    balloons: 2,
  },
  {
    id: 19_019_990,
    tag: 'NPCGuokui',
    who: 'qiu',
    title: '别瞄邱师傅',
    desc: '有人往天上打弹珠，落下来掉进了邱师傅的面里。今天的锅盔特别硬。',
    ask: '您这锅盔硌牙。',
    says: ['/angry （啪！）谁打的！瞄准点！（啪！）', '……我打准一点。', '/angry 准不准，打一只我看看！（啪！）'],
    balloons: 1,
  },
  {
    id: 19_020_050,
    tag: 'NPCRecycleWife',
    who: 'chaishen',
    title: '被子',
    desc: '柴婶晒被子，夹子不够，拿气球的线捆了捆。被子晒得非常透，在三楼那么高。',
    ask: '您家被子呢？',
    says: ['/wow 在那儿！你别说，那儿风好！', '晚上盖什么？', '/happy 盖天上晒过的！就是得先下来。打两只，线就松了！'],
    balloons: 2,
  },
  {
    id: 19_020_060,
    tag: 'NPCTangRen',
    who: 'tangdie',
    title: '糖做的气球',
    desc: '唐老爹吹了只糖气球，真飞了。他说是风好，不是他吹得好。',
    ask: '糖也能飞？',
    says: ['/smile 吹大了，它自己就想走。孩子也这样。', '要留住它吗？', '问它下不下来。它要是响了，就是愿意。'],
    balloons: 1,
  },
  {
    id: 19_020_070,
    tag: 'NPCBeggar',
    who: 'laoqi',
    title: '一笔空中投资',
    desc: '老七在一只气球上押了一块钱。他说这叫长线，线确实很长。',
    ask: '您的钱呢？',
    says: ['在涨。你看，比早上高了半米。', '那什么时候卖？', '/smile 响的时候。你帮我平个仓，三只，分散风险。'],
    balloons: 3,
  },
  {
    id: 19_020_080,
    tag: 'NPCStore',
    who: 'jia',
    title: '广告飞走了',
    desc: '小贾在气球上写了“全场半价”。现在全镇都看见了，他够不着，擦不掉。',
    ask: '今天全场半价？',
    says: ['/wow 贵客别看天！别看！那是去年的！', '字还没干呢。', '/cry 您行行好，打下来，我给您……给您原价！'],
    balloons: 2,
  },
  {
    id: 19_020_090,
    tag: 'NPCFishMan',
    who: 'lubo',
    title: '钓上来一片天',
    desc: '鲁伯甩竿，钩住了一只气球。他跟它拉了半天，谁也不服。',
    ask: '您往天上钓？',
    says: ['八斤！你看这劲！……三两。没有三两。', '它是往上拉的。', '/tired 我松手，它就把竿带走。我不松，它就把我带走。打吧。'],
    balloons: 1,
  },
  {
    id: 19_020_100,
    tag: 'NPCNoodles',
    who: 'tang',
    title: '面有点飘',
    desc: '汤婶的筷子筒上拴了气球，客人夹面，筷子往上走。',
    ask: '这筷子怎么往上跑？',
    says: ['加不加辣？', '我问筷子……', '气球拴的。它不吃辣，不肯下来。你去劝两只。'],
    balloons: 2,
  },
  {
    id: 19_020_110,
    tag: 'NPCBadmintonBoy',
    who: 'xiaoyu',
    title: '世界上最慢的球',
    desc: '小羽跟一只气球打羽毛球。一个球打了四十分钟，还没落地。',
    ask: '几比几了？',
    says: ['/happy 零比零！第一球！它一直在想！', '要不要换个对手？', '它要是响了，就算出界！你来当裁判，判三个！'],
    balloons: 3,
  },
  {
    id: 19_020_120,
    tag: 'NPCxiaoye',
    who: 'xiaoye',
    title: '猫想要那个',
    desc: '小叶猫舍的猫排成一排坐在窗台上，一起看天。看了三天，谁也没说话。',
    ask: '它们在看什么？',
    says: ['/smile 都想要。又都不好意思第一个说。', '那我打几只下来？', '打两只。一只它们玩，一只它们假装不想玩。'],
    balloons: 2,
  },
];

/**
 * Id of a wish's talk, in steps of ten: the first wish has 329031110, the fifteenth 329031250.
 * Task and story both ask here, so they always meet.
 */
const talkOf = (i: number): number => 329_031_110 + 10 * i;
/**
 * The series ids climb in the same steps of ten as the talks. Rewards grow with the work: one
 * balloon brings 7 tickets and 3 bullets, three bring 13 and 5. Moving a wish within the list
 * gives it another series id, talk id and day while its task id stays, so new wishes fit best at
 * the end.
 */
const balloonWishes: Told[] = wishes.map(({ id, tag, title, desc, ask, balloons }, i) =>
  series(629_031_110 + 10 * i, BRANCH, [
    {
      id,
      preTitle: '气球：',
      title,
      shortDesc: '打下气球 %c/%m',
      desc,
      tip: '弹弓在背包里，点“打气球”。干完活就有弹珠。',
      deed: ['MSG_FINISH_BOOM_BALLOON', '', 'ACCUMULATE', balloons],
      firstReceiveTitle: ask,
      firstReceiveStoryId: talkOf(i),
      finisTaskNpcTag: tag,
      finishTaskPathPoint: tag,
      finishTitle: '打下来了！',
      rewardItems: [
        [TICKET, 4 + 3 * balloons],
        [BULLET, 2 + balloons],
      ],
    },
  ]),
);
/**
 * Each wish becomes three lines in turn: neighbour, player, neighbour.
 */
const balloonTalks: StoryRow[] = wishes.flatMap(({ who, says: [first, mine, last] }, i) =>
  story(talkOf(i), [
    [who, first],
    ['role', mine],
    [who, last],
  ]),
);
/** Each neighbour calls the player from within 700 map units, from their day of the festival on. */
const balloonCalls: TaskTriggerConditionRow[] = wishes.map(({ id, tag }, i) => ({
  id,
  type: 1,
  param1: tag,
  param2: '700',
  Condition: `PLOTTASK(${FIRST})>2&&BALLOONDAY>=${i + 1}`,
}));

/**
 * The slingshot series stands before the wishes that depend on it. tellWith adds 方主任 as a speaker
 * for this one talk, under the key director, and its last line leaves the player a choice of two
 * questions with their answers.
 */
export default wayIn({
  asksHim: balloonCalls,
  series: [slingshot, ...balloonWishes],
  stories: [
    ...tellWith({ director: ['方主任', 'Director'] })(SLINGSHOT_TALK, [
      ['director/tired', '二百只气球，二百份礼物。我亲手拴的，拴在了另外二百只气球上。'],
      ['role/wow', '那不是一起飞了？'],
      ['director/talk', '记下来了，明年拴石头。……给，弹弓。瞄气球，别瞄邱师傅。'],
      [
        'director/smile',
        '弹珠干完活就有。打中了不算完，它后头要是还有一只，一颗弹珠能响两回。',
        [
          asked('红的在冲我笑', '那只有引线。它边上的都得跟着响，你挑个热闹的时候打。'),
          asked('黑的那只呢', '抱着仙人掌。别打，它有脾气，你有医药费。'),
        ],
      ],
    ]),
    ...balloonTalks,
  ],
});
