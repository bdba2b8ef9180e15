/*
 * Tells the ranch stories: leasing the ranch and raising a calf, then four side series about
 * breeding, a larger shed, the notebook and the tasting of dishes. Steps name a conversation by
 * its id through talkAt, or wait for a deed reported by a message. The two lives share all side
 * series and differ in the birthday conversation and in the numbers passed to the beginnings. At
 * the end wayIn receives beginnings, series, reply options, conversations and thanks together.
 */
import { MILK, props } from '#content/goods/ranch';
import { asks, BRANCH, join, type Step, series, type Told, talkAt, untilFlood } from '#content/goods/series/series';
import { asked, type Reply, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

/**
 * Rewards are pairs of item id and amount, and this is the id used for money.
 */
const GOLD = 2;
/**
 * Place names used both for conversations through talkAt and as the point to which a task leads.
 */
const PLACE = 'BuildingRanchPlace';
const STATION = 'BuildingRanchBreed';
/** Item of a player who has leased the ranch. */
export const LEASE = 119_007_001;
/**
 * The same id as LOG in ranch_cowshed_db, so the logs given as a reward can pay for a shed.
 */
const LOG = 10_200;
/** Coupon that 小叶 exchanges for a calf as a pet. */
const CALF_COUPON = 10_000_181;

/**
 * Ids under which the conversations below are stored and by which the steps call them. They are
 * matched by position, so names and numbers must keep the same order.
 */
const [BIRTHDAY, BIRTHDAY_FOR_TWO, DOOR, CURTAIN, CROWDED, BOOK, SALAD] = [
  319_001_010, 319_001_050, 319_001_090, 319_002_010, 319_003_010, 319_004_010, 319_005_010,
];
/**
 * First steps of the five series. They have names because the beginnings below refer to them;
 * later steps are mostly written as plain numbers. CALF serves both lives.
 */
const [CALF, MATES, ROOM, NOTES, TABLE] = [219_001_010, 219_002_010, 219_003_010, 219_004_010, 219_005_010];
/** After this step thieves steal cattle at night. */
export const THIEVES = 219_001_060;
/** While this step goes on, cows bear the special calf that the story asks for. */
export const BREEDING = 219_002_020;

/** Holds while the ranch is not in ruins. After the flood it has to be rebuilt first. */
const SHED = 'RUINED(36)==0';
/**
 * Makes the `waits` part of a step: a condition and the text that tells the player to have the
 * ranch repaired first. It is spread into those steps that need the ranch standing.
 */
const whenBuilt = (until: string): Pick<Step, 'waits'> => ({ waits: [[until, '先去便民中心修好牧场']] });
/**
 * For the steps of leasing and of buying a calf, which have no way round the ruins.
 */
const inShed = whenBuilt(SHED);
/** A player with a cow can milk it even while the ranch is in ruins. Players without a cow can only buy one after the ranch is rebuilt. */
const withCow = whenBuilt(`[RANCHANIMALS>0||${SHED}]`);

/**
 * The main series, from the birthday to the thieves. The id of the opening conversation is the
 * only thing that differs between the two lives, so it is the parameter. The order follows what
 * the player owns: the lease, then a calf, then its milk. The price of 1000 for the lease stands
 * in shortDesc, in the tip and in the replies of both birthday conversations, so a new price has
 * to be changed in all of them.
 */
const calf = (talk: number): Step[] => [
  {
    id: CALF,
    preTitle: '牧场：',
    title: '四岁生日快乐',
    shortDesc: '去青草牧场找穆伯',
    desc: '穆伯托人带话：牧场那边有头牛过生日，缺一个唱歌的。唱得不好也行，牛不挑。',
    ...talkAt(PLACE, '生日快乐……花花？', talk),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 219_001_020,
    preTitle: '牧场：',
    title: '一张纸',
    shortDesc: '跟穆伯承包牧场，%short1000',
    desc: '草长到膝盖，没人吃。风进去转一圈，又出来了，说没人。',
    tip: '在青草牧场点“承包牧场”，一千块。往后那片草就认你了。',
    deed: ['MSG_GOT_ITEM', String(LEASE), 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: PLACE,
    ...inShed,
  },
  {
    id: 219_001_030,
    preTitle: '牧场：',
    title: '有名字的牛犊',
    shortDesc: '买头牛犊，%short1200',
    desc: '助农中心的后院站着一头牛犊。它看了你一眼，又看了看路，意思是：走不走？',
    tip: '到助农中心点“买牲口”，起个名字。然后往牧场走就行，它会跟在你后面，车会让它。',
    deed: ['MSG_RANCH_NEW_CATTLE_ENTER', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'newCattle',
    ...inShed,
    rewardItems: [[GOLD, 80]],
  },
  {
    id: 219_001_040,
    preTitle: '牧场：',
    title: '它想要一只手',
    shortDesc: '摸摸新来的牛犊',
    desc: '到了新家，它在门口站了一会儿。没什么事，就是想确认一下你还在。',
    tip: '头上冒出一只手的时候，走过去点一下。早上和下午各有一回。',
    deed: ['MSG_RANCH_TOUCH_CATTLE', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'waitingCattle',
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 219_001_050,
    preTitle: '牧场：',
    title: '第一桶奶',
    shortDesc: '挤奶 %c/%m 罐',
    desc: '牛犊一天一个样。明天它会比你的腰高，后天它会觉得你变矮了。',
    tip: '有牛棚的，在牌子上点“放牧”，让它出去吃饱。长成青年以后，早上八点和下午四点可以挤奶。吃饱了、心情好，奶更多。',
    deed: ['MSG_GOT_ITEM', String(MILK), 'ACCUMULATE', 2, 'early'],
    receiveTaskPathPointId: 'milkCow',
    ...withCow,
    rewardItems: [[GOLD, 120]],
  },
  {
    id: THIEVES,
    // No thieves after the flood: the sheds are gone.
    over: 'SINCEFLOOD>0',
    preTitle: '牧场：',
    title: '门要关好',
    shortDesc: '去问穆伯昨晚的脚印',
    desc: '草场边上有一串脚印。不是牛的，牛不穿四十二码。',
    ...talkAt(PLACE, '昨晚谁来过？', DOOR),
    rewardItems: [[GOLD, 40]],
  },
];
/**
 * Four side series, built once and joined to both lives. Rewards written as `props[0]![0]` take
 * the id of a prop by its place in the list, so reordering props changes what the player gets.
 * ROOM gives 20 logs, the number that a second-level shed takes. The second notebook step hands
 * out the coupon for the calf that its tip promises.
 */
const later: Told = join(
  series(619_002_010, BRANCH, [
    {
      id: MATES,
      preTitle: '育种站：',
      title: '帘子后面',
      shortDesc: '去育种站看看',
      desc: '育种站的帘子后面有个影子在蹦。门口一只猫、一只鸡，都说自己知道那是谁。',
      ...talkAt(STATION, '那是谁的影子？', CURTAIN),
      rewardItems: [[props[0]![0], 1]],
    },
    {
      id: BREEDING,
      preTitle: '育种站：',
      title: '像谁',
      shortDesc: '自己繁育一头小的',
      desc: '一公一母，两头都得长大了，都吃饱了，而且她愿意。她愿意的时候，眼睛会告诉你。',
      tip: '眼睛里有红心的母牛，可以配种。在育种站点“繁育”，选好爹和娘。三天以后，到“待产”去看结果。',
      deed: ['MSG_RANCH_CATTLE_NEW_MAKE_OUT', '', 'ACCUMULATE', 1],
      receiveTaskPathPointId: STATION,
      rewardItems: [[props[2]![0], 1]],
    },
  ]),
  // Only until the flood, because the rebuilt ranch has no sheds.
  untilFlood(
    series(619_003_010, BRANCH, [
      {
        id: ROOM,
        preTitle: '牧场：',
        title: '尾巴夹在门里',
        shortDesc: '去跟穆伯商量扩建',
        desc: '牛棚住满了。最后进去的那头，尾巴还在外面，替大家看天气。',
        ...talkAt(PLACE, '再挤就得叠着睡了', CROWDED),
        rewardItems: [[LOG, 20]],
      },
    ]),
  ),
  series(619_004_010, BRANCH, [
    {
      id: NOTES,
      preTitle: '牧场：',
      title: '穆伯的本子',
      shortDesc: '去看穆伯的本子',
      desc: '穆伯有个本子，记着每头牛的生日。他说该换人记了，他的字只有牛认得。',
      ...talkAt(PLACE, '这写的是什么？', BOOK),
    },
    {
      id: 219_004_020,
      preTitle: '牧场：',
      title: '换人记',
      shortDesc: '翻一翻牧场手册',
      desc: '头一页写着：牛不会忘记你，它只是记性不好。',
      tip: '在青草牧场点“牧场手册”。里面夹着一张兑换卷，拿给小叶，能换一头跟你走的小牛。',
      deed: ['MSG_RANCH_OPEN_BOOK_DIALOG', '', 'ACCUMULATE', 1],
      receiveTaskPathPointId: PLACE,
      rewardItems: [
        [GOLD, 150],
        [CALF_COUPON, 1],
      ],
    },
  ]),
  series(619_005_010, BRANCH, [
    {
      id: TABLE,
      preTitle: '育种站：',
      title: '今天的沙拉',
      shortDesc: '去育种站端盘子',
      desc: '育种站在招人端盘子。客人四条腿，点的是谁也没见过的菜。',
      ...talkAt(STATION, '这道菜能吃吗？', SALAD),
    },
    {
      id: 219_005_020,
      preTitle: '育种站：',
      title: '试菜员',
      shortDesc: '做完一次喂养实验',
      desc: '杂交出来的菜，人不敢先吃，牛敢。牛说：不就是草吗，想得复杂了点。',
      tip: '在地里种出杂交的菜，带到育种站，点“实验”，选一头成年的。',
      deed: ['MSG_FINISH_RANCH_EXPERIMENT', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: STATION,
      rewardItems: [[GOLD, 200]],
    },
  ]),
);
/**
 * His main series and hers have the same step ids but different series ids, 619_001_010 here and
 * 619_001_110 for her.
 */
const ranchForHim: Told = join(series(619_001_010, BRANCH, calf(BIRTHDAY)), later);
/**
 * Hers opens with the conversation in which the brother takes part.
 */
const ranchForHer: Told = join(series(619_001_110, BRANCH, calf(BIRTHDAY_FOR_TWO)), later);

/** Ids of two replies to the offer of the lease. The second is for a player who has leased the ranch before the birthday story. */
const [LEASES, HAS_LEASED] = [519_004_010, 519_004_020] as const;
/**
 * The player's words fill the first two places of the reply, and the answer goes into `words`.
 * LEASES ties the reply to the option below whose condition is `RANCH==0`.
 */
const offered = (says: string, words: string): Reply => [says, says, undefined, LEASES, { words }];
/**
 * The counterpart for `RANCH==1`. Both birthday conversations offer the two replies side by side,
 * so a player has a fitting one whether or not the ranch is leased. The answer is the same in
 * both.
 */
const thanked = (says: string): Reply => [says, says, undefined, HAS_LEASED, { words: '可不。草都听说了，今年长得比哪年都认真。' }];

/**
 * asks returns a function, because the same beginning takes another number in each life: 61 for
 * him, 60 for her. There is no further condition, since this series is what brings the player to
 * the ranch.
 */
const calfBegins = asks(CALF, [7, 18]);
/** The story about a larger shed needs four cows, because four fill the first shed. */
const roomBegins = asks(ROOM, [7, 18], 'RANCHANIMALS(1)>=4');
/**
 * One grown animal is enough to begin, although the breeding step that follows needs two grown
 * parents.
 */
const matesBegin = asks(MATES, [7, 18], 'RANCHGROWN>=1');
/**
 * Needs a grown animal, because the second step has the player choose one for the experiment.
 */
const tableBegins = asks(TABLE, [7, 18], 'RANCHGROWN>=1');
/**
 * An animal of any age will do here, since the series only opens a book about them.
 */
const notesBegin = asks(NOTES, [7, 18], 'RANCHANIMALS>=1');

/**
 * All conversations in one flat list. A line holds the speaker with a mood, the words and, where
 * the player may answer, the replies. Both birthday versions are in it; which one is heard depends
 * on the id that was passed to calf. The lease is offered in the last line of his version, while
 * hers goes on with one more line from the brother.
 */
const ranchMeetings: StoryRow[] = [
  ...story(BIRTHDAY, [
    ['mu/happy', '来了？坐。今天是花花的生日，它四岁了，你说句好听的。'],
    ['role/shy', '……生日快乐？', [asked('眼睛真大。', '（花花把头扭过去了。）它害羞。'), asked('气质真好。', '（花花把头抬高了两寸。）你会说话。')]],
    ['mu/smile', '我养了四十年牛。每一头的生日我都记得，我自己的忘了。'],
    ['role/talk', '这么大的牧场，就您一个人？'],
    [
      'mu/sad',
      '老了，赶不动了。草年年长，没人吃，草也寂寞。',
      [offered('我来？', '你来！一千块，草归你，风归你，夕阳也归你。我就坐这儿，看着。'), thanked('现在有我了')],
    ],
  ]),
  ...story(BIRTHDAY_FOR_TWO, [
    ['mu/happy', '来了？坐。今天是花花的生日，它四岁了，你们说句好听的。'],
    ['brother/happy', '花花生日快乐！……它喜欢什么？'],
    ['mu/smile', '草。'],
    ['brother/wow', '姐，记下来：生日礼物，草。不要钱。'],
    ['role/smile', '这么大的牧场，就您一个人？'],
    [
      'mu/sad',
      '老了，赶不动了。草年年长，没人吃，草也寂寞。',
      [offered('我们来？', '你们来！一千块，草归你，风归你，夕阳也归你们俩。'), thanked('现在有我们了')],
    ],
    ['brother/happy', '姐，再记一条：牛都得有名字。'],
  ]),
  ...story(DOOR, [
    ['mu/angry', '看见了？四十二码，左脚鞋跟磨偏。偷牛的老毛病，走路心虚。'],
    ['role/wow', '他要来偷我的牛？'],
    ['mu/talk', '牛在棚里，他不敢。牛在外头过夜，他就当是捡的。'],
    [
      'role/talk',
      '那我天黑前都赶回去。',
      [asked('要是忘了呢？', '忘了就看运气。十回里头，八九回他也忘。'), asked('养条狗？', '（花花哞了一声。）它说它比狗大声。')],
    ],
    ['mu/smile', '牌子上点一下“收牧”，它们认得路。比你认得。'],
  ]),
  ...story(CURTAIN, [
    ['mu/smile', '嘘。别掀。掀早了，它就不知道长成什么样了。'],
    ['role/talk', '里面是谁？'],
    ['mu/happy', '还没出生呢，那是它的打算。'],
    ['role/wow', '那它像爹还是像娘？'],
    [
      'mu/talk',
      '看毛色。白的配白的，还是白的。一白一黄，多半是花的。要想比爹娘都强，先把两个都挑强了。',
      [asked('要是谁也不像呢？', '（他看了看隔壁。）那也得养。'), asked('一次换几个？', '一次只换一个。换两个，你就不知道该谢谁了。')],
    ],
    ['mu/smile', '这把草你拿着。她吃了，小的随爹。'],
  ]),
  ...story(CROWDED, [
    ['mu/smile', '昨晚我听见棚里在报数。报到最后一头，在门外。'],
    ['role/shy', '它说它喜欢通风。'],
    ['mu/talk', '别听它的。木头我有二十根，剩下的你去松树林想办法。'],
    ['mu/happy', '棚子大一圈，牛的脾气也大一圈。好事。'],
  ]),
  ...story(BOOK, [
    ['mu/talk', '三月初七，豆豆，右边耳朵有个缺。四月十二，铁头，撞过我三回，都是误会。'],
    ['role/smile', '您都记得？'],
    ['mu/sad', '记得是记得，字写得越来越像牛脚印了。'],
    ['mu/happy', '往后你记。养过的，翻开就能看见。没养过的，先空着，给它留个座。'],
  ]),
  ...story(SALAD, [
    ['mu/smile', '谷技术员又送菜来了。他说这叫杂交，我说这叫不知道叫什么。'],
    ['role/wow', '给牛吃？'],
    ['mu/talk', '它们吃了四千年草，也想换换口味。有的吃了长寿，有的吃了长肉，有的……长见识。'],
    ['mu/happy', '一头最多试三回。再多，它就要点菜了。'],
  ]),
];

/**
 * Both lives list the same five beginnings, sorted by number, so the series stand in a different
 * order: the notebook is last for him and third for her. The two options exclude each other by
 * RANCH 0 and 1. Thanks are tied to the last steps of three side series by their plain ids;
 * 219_002_020 is the value of BREEDING, so both must change together.
 */
export default wayIn({
  asksHim: [calfBegins(61), roomBegins(64), matesBegin(72), tableBegins(76), notesBegin(90)],
  asksHer: [calfBegins(60), roomBegins(62), notesBegin(69), matesBegin(71), tableBegins(76)],
  seriesForHim: [ranchForHim],
  seriesForHer: [ranchForHer],
  options: [
    { id: LEASES, name: '承包', Condition: 'RANCH==0', effects: [] },
    { id: HAS_LEASED, name: '承包过了', Condition: 'RANCH==1', effects: [] },
  ],
  stories: ranchMeetings,
  thanks: [
    [219_002_020, 'mu/happy', '今天的生日，我记下了。往后每年这一天，你得来唱。'],
    [219_004_020, 'mu/smile', '你的字，牛都看懂了。本子归你记，生日歌还归我唱。'],
    [219_005_020, 'mu/happy', '它吃完没说话，又要了一盘。牛的好评，就是这个样子。'],
  ],
});
