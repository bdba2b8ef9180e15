/*
 * Lays out the first two weeks of one life as three lists of steps, with the debts and thanks that
 * belong to them. A step names the deed that completes it; some also wait for a day through
 * condition or end early through over. The steps of arrival are bounded by day 6 and the first
 * four of week by day 7, while the debt step sits outside that bound with its own condition. The
 * lists are joined for wayIn, and the debts written here point back to their steps by baseTaskId.
 * Many amounts are also spelled out in the Chinese texts, so numbers and words must change
 * together.
 */
import { oddJobIds } from '#content/goods/oddHours';
import type { Debt } from '#content/goods/series/debts';
import { join, MAIN, series, talkAt, untilDay } from '#content/goods/series/series';
import { FIRST_DEBT } from '#content/tables/story/firstDebt.story';
import { neighbourhood } from '#content/tables/story/neighbours.story';
import { sonLater, sonLaterDebts } from '#content/tables/story/sonLater.story';
import { sonWater } from '#content/tables/story/sonWater.story';
import { wayIn } from '#content/wayIn';
import { E_JOB_ID } from '@/zvframework/Const';

/**
 * Goods are given as pairs of item id and count in rewardItems, so [MANTOU, 2] on the first step
 * hands over two.
 */
const MANTOU = 104001001;
/**
 * Both steps that finish with MSG_PAY_LOAN give two of these. The thanks for step 1058 mention the
 * noodles and the voucher, so a change to that reward needs new words there too.
 */
const NOODLES = 104001014;
/**
 * Comes from the early talk of the second day. That step waits for DAY>=2 and ends with
 * MORNING_OVER, where && binds before ||: day 2 at 10 is still in time, day 2 at 11 is over, and
 * so is day 3 at any hour.
 */
const GUOKUI = 104001007;
const POTATO = 104001008;
/**
 * Given for the bed in step 1054. That step spreads neighbourhood last, so a field of the same
 * name in neighbourhood would replace the one written above it, this reward included.
 */
const BANDAGE = 104001803;
/**
 * For money the second number of the pair is the amount. Step 1055 promises its 10 in shortDesc,
 * desc and tip as well, so all of them change together. The GOLD written into arrival and week
 * comes to 4+2+10+2+10+10+6+10 = 54, a small part of the 900 due on day 7.
 */
const GOLD = 2;
/** 暂住证, for which the player needs a room. */
const PERMIT = 2001;
/** 出租屋十日券 */
const TEN_NIGHTS = 113000010;

/** Day on whose evening the first debt is due, whatever the player has done until then. */
const FARE_DAY = 7;

/** Ends the steps of the second morning: from eleven on it isn't early any more, and the restaurant is open. */
const MORNING_OVER = 'DAY>2||DAY==2&&HOUR>=11';

/** The day of arrival: work, food, a bed, and odd jobs. The next day: a talk at seven, and the restaurant. */
const arrival = series(
  606_101_010,
  MAIN,
  untilDay(FARE_DAY - 1, [
    {
      id: 1051,
      preTitle: '落脚：',
      title: '找个姓苗的',
      shortDesc: '去人才市场问苗姐要份活',
      desc: '妈妈说，人才市场有个姓苗的，给人找活不收钱。姓苗的没说，她看人只看一眼。',
      tip: '点一下这条，脚自己会认路。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_101_010],
      receiveTaskPathPointId: 'BuildingTalentMarket',
      executeTaskNpcTag: 'BuildingTalentMarket',
      executeTitle: '我来找活',
      executeTaskStoryId: 306_101_010,
      rewardItems: [[MANTOU, 2]],
    },
    {
      id: 1052,
      preTitle: '落脚：',
      title: '第一班砖',
      shortDesc: '给雷叔搬一班砖 %c/%m',
      desc: '苗姐的板子上钉着雷叔的条子：两个钟头一班，一块砖一块钱，装满一篮才算。字写得像吼出来的。',
      tip: '在人才市场看招聘板，或者直接去永兴工地。',
      deed: ['MSG_FINISH_JOB', '2', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'NPCGongtou',
      rewardItems: [[GOLD, 4]],
    },
    {
      id: 1053,
      preTitle: '落脚：',
      title: '先把肚子哄好',
      shortDesc: '%food，饱腹%c/%m',
      desc: '搬完砖，肚子比工头还会吼。袁嫂的包子两块一个，破了皮的她不卖，她送。',
      tip: '买来的吃的在背包里，点开就能吃。',
      // 65 is more fullness than a newcomer has on arrival, so the player has to eat for this step.
      deed: ['MSG_PLAYER_STATE', '2', 'GREATOREQUAL', 65],
      receiveTaskPathPointId: 'NPCBaozi',
      rewardItems: [[GOLD, 2]],
    },
    {
      id: 1054,
      preTitle: '落脚：',
      title: '今晚睡哪儿',
      shortDesc: '去好再来宾馆订一张床',
      desc: '“再”字的灯管坏了，远看是“好来宾馆”。宋姐说新来的头一晚不收钱，住不住都可以坐。',
      tip: '第一天的大通铺不要钱。晚上九点以后就只剩长椅了。',
      deed: ['MSG_SELECT_HOTEL', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'BuildingHotel',
      rewardItems: [[BANDAGE, 1]],
      ...neighbourhood,
    },
    {
      id: 1055,
      preTitle: '落脚：',
      title: '天还亮着',
      shortDesc: '%jobs，\n苗姐多给10块',
      desc: '欠老乡的九百块，摊到一个礼拜，一天一百三。街上缺个发传单的，网吧缺人看，澡堂缺人守。苗姐说，多学一样，她另加十块。',
      tip: '挑一样试试，看合不合适。连苗姐那10块，不比搬砖少，胳膊还能歇着。',
      deed: ['MSG_FINISH_JOB', '*', 'ACCUMULATE', 1, 'early', oddJobIds],
      receiveTaskPathPointId: 'work',
      rewardItems: [[GOLD, 10]],
    },
    {
      id: 206_101_030,
      baseTaskId: 606_101_055,
      preTitle: '落脚：',
      title: '比闹钟早',
      condition: 'DAY>=2',
      over: MORNING_OVER,
      shortDesc: '跟宋姐说声早',
      desc: '七点，街上的门都关着，只有一扇开着条缝，缝里往外冒热气。宋姐在里头喊：住不住？不住也喝。',
      ...talkAt('BuildingHotel', '宋姐，早', 306_101_130),
      rewardItems: [[GUOKUI, 1]],
    },
    {
      id: 206_101_050,
      baseTaskId: 606_101_057,
      preTitle: '落脚：',
      title: '十一点以前',
      condition: 'DAY>=2',
      over: MORNING_OVER,
      shortDesc: '%jobs，\n一锅永兴十点招跑堂',
      desc: '一锅永兴十点才缺人。网吧开机了，澡堂的水刚热，发传单的站在路口。砖昨天听过了，今天不算。',
      tip: '挑一样就行，没干过的更新鲜。钱比搬砖少一点，胳膊能歇着。',
      deed: ['MSG_FINISH_JOB', '*', 'ACCUMULATE', 1, oddJobIds],
      receiveTaskPathPointId: 'work',
      rewardItems: [[GOLD, 2]],
    },
    {
      id: 206_101_040,
      baseTaskId: 606_101_056,
      preTitle: '落脚：',
      title: '弯腰不白弯',
      // From the next morning on, paid work comes first.
      over: 'DAY>=3',
      shortDesc: '搬砖路上捡废品 %c/%m 次',
      desc: '嘴累了，该手了。街上躺着瓶子和纸壳，人人绕着走。老柴废品站的柴叔不绕，他上秤。',
      tip: '纸壳当时不换钱，柴叔上了秤才给。攒一包，路过老柴废品站再卖，不用专门跑。',
      deed: ['MSG_TAKE_GARBAGE', '', 'ACCUMULATE', 2, 'early'],
      rewardItems: [[GOLD, 10]],
    },
    {
      id: 206_101_020,
      baseTaskId: 606_101_060,
      preTitle: '落脚：',
      title: '一条腿不够',
      condition: 'DAY>=2',
      shortDesc: '去一锅永兴跑一班堂 %c/%m',
      desc: '雷叔说，砖天天有，人不能天天只有砖。一锅永兴缺两条腿，你正好有一双，还没怎么用过。',
      tip: '上午十点到晚上七点，进门点“跑堂打工”。',
      deed: ['MSG_FINISH_JOB', String(E_JOB_ID.waiter), 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'BuildingRestaurantChina',
      rewardItems: [[GOLD, 10]],
    },
  ]),
);

/** Days 3 to 7, one step each: a favour, savings, a letter, an envelope, and the first debt. */
const week = series(606_101_110, MAIN, [
  ...untilDay(FARE_DAY, [
    {
      id: 1059,
      preTitle: '第一周：',
      title: '替人跑一趟',
      condition: 'DAY>=3',
      shortDesc: '办完一件委托 %c/%m',
      desc: '谁家缺什么、丢了什么，公告栏那儿都有人记着。苗姐说，干活让人记住你的力气，跑腿让人记住你的名字。',
      tip: '在公告栏点“看委托”，挑一件接下。',
      deed: ['MSG_FINISH_TRUST_TASK', '', 'ACCUMULATE', 1],
      receiveTaskPathPointId: 'Bulletinboard',
      rewardItems: [[GOLD, 6]],
    },
    {
      id: 1056,
      preTitle: '第一周：',
      title: '攒下九百块',
      condition: 'DAY>=4',
      shortDesc: '为还老乡干活 %c/%m班，哪样都行',
      desc: '来永兴的车票，还有爸爸头半个月的药，是老乡垫的，九百块。妈妈说不急，说了三遍，第三遍小声了一点。',
      tip: '从今天算起。挣来的先留着，别在夜市花掉。',
      deed: ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 2],
      receiveTaskPathPointId: 'work',
      rewardItems: [[GOLD, 10]],
    },
    {
      id: 1057,
      preTitle: '第一周：',
      title: '报个平安',
      condition: 'DAY>=5',
      shortDesc: '到邮筒寄一封信回家',
      desc: '电话里说的都是“都好”。写在纸上的可以长一点，比如那张床会叫，包子破了不要钱。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_101_110],
      receiveTaskPathPointId: 'BuildingPostbox',
      executeTaskNpcTag: 'BuildingPostbox',
      executeTitle: '寄信回家',
      executeTaskStoryId: 306_101_110,
      rewardItems: [[POTATO, 1]],
    },
    {
      id: 206_101_010,
      baseTaskId: 606_101_170,
      preTitle: '第一周：',
      title: '空信封',
      condition: 'DAY>=6',
      shortDesc: '请宋姐给信封写两个字',
      desc: '妈妈装五十块的那个信封还在，空的，一直没舍得扔。明天晚上，它得装九百。',
      ...talkAt('BuildingHotel', '这信封别扔', 306_101_150),
      rewardItems: [[POTATO, 1]],
    },
  ]),
  {
    id: 1058,
    baseTaskId: 606_101_140,
    preTitle: '欠账：',
    title: '还老乡的钱',
    condition: `DAY>=${FARE_DAY}`,
    shortDesc: `%evening${FARE_DAY}接妈妈的电话`,
    desc: '九百块，从口袋里到老乡手里，中间只隔一个电话。电话里先问吃了没有。',
    tip: '钱不够能宽限七天，头一回人情要涨一成：90块。',
    deed: ['MSG_PAY_LOAN', '', 'NONE', 1],
    rewardItems: [
      [NOODLES, 2],
      [TEN_NIGHTS, 1],
    ],
  },
]);

/** Days 8 to 15: people begin to greet the player. */
const known = series(606_101_210, MAIN, [
  {
    id: 1681,
    preTitle: '混熟：',
    title: '先暖手',
    shortDesc: '找烤红薯的暖叔说说话',
    desc: '街上的人开始叫你“小兄弟”，不叫“哎”了。暖叔说，天冷的时候，认人先认手。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_101_210],
    receiveTaskPathPointId: 'NPCSweetPotate',
    executeTaskNpcTag: 'NPCSweetPotate',
    executeTitle: '暖暖手',
    executeTaskStoryId: 306_101_210,
    rewardItems: [[POTATO, 2]],
  },
  {
    id: 1683,
    preTitle: '混熟：',
    title: '借来的伞',
    condition: 'DAY>=9',
    shortDesc: '把伞还给发传单的姑娘',
    desc: '那天下雨，有人把伞塞给你就跑了。伞柄上贴着名字：雨烟。她说她家近，跑的方向却很远。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_101_230],
    receiveTaskPathPointId: 'NPCGuDaVuz',
    executeTaskNpcTag: 'NPCGuDaVuz',
    executeTitle: '还你的伞',
    executeTaskStoryId: 306_101_230,
    rewardItems: [[POTATO, 2]],
  },
  {
    id: 1684,
    preTitle: '混熟：',
    title: '有门的房子',
    condition: 'DAY>=10',
    shortDesc: '租下一间房，%short625',
    desc: '宾馆的床一天一算，出租屋的床一月一算。算下来，一扇自己能锁的门，并不贵。',
    tip: '出租屋在江南路夜市。房东唱戏的时候不要还价。',
    deed: ['MSG_RENT_HOUSE', '', 'GREATOREQUAL', 1],
    receiveTaskPathPointId: 'BuildingRentedhouse',
    rewardItems: [
      [GOLD, 60],
      [PERMIT, 1],
    ],
  },
  {
    id: 1685,
    preTitle: '混熟：',
    title: '爸爸的药费',
    shortDesc: '%evening14接妈妈的电话',
    desc: '一千二的药，爸爸说是感冒药。谁家感冒打石膏。',
    tip: '先攒到一千二，电话响的时候心里不慌。',
    deed: ['MSG_PAY_LOAN', '', 'NONE', 1],
    rewardItems: [[NOODLES, 2]],
  },
  {
    id: 1682,
    preTitle: '混熟：',
    title: '半个永兴人',
    shortDesc: '搬砖升到 %m 级',
    desc: '雷叔今天没吼你。他看了看你码的砖，走开了，走出去三步又回头看了一眼。',
    deed: ['MSG_MOVE_BRICK_LEVEL', '', 'GREATOREQUAL', 3],
    receiveTaskPathPointId: 'BuildingConstrabutionSite',
    rewardItems: [[GOLD, 20]],
  },
]);

/**
 * The order is the order of the story: the steps up to the first debt, then the greetings, then
 * the later chapters and the water. sonLater and sonWater hold several series and are spread, so
 * that join gets each one as its own argument.
 */
export const son = join(arrival, week, known, ...sonLater, ...sonWater);
/**
 * Keeps the same series unjoined. A series added to son has to be added here at the same place, or
 * the two exports no longer agree.
 */
export const sonLines = [arrival, week, known, ...sonLater, ...sonWater];

/**
 * 606_101_140 is written out on step 1058, so the two must stay equal. 606_101_240 belongs to step
 * 1685, the fourth of known: counting by tens from 606_101_210 gives 210, 220, 230, 240, so check
 * it when steps move. The second debt's day 14 is repeated as %evening14 in that step, whereas the
 * first takes FARE_DAY in both places. The amount is put in for %m in says and again, but the
 * steps spell it out: 900 over seven days is about 130 a day, and a tenth of it is the 90 in the
 * tip of 1058.
 */
export const sonDebts: readonly Debt[] = [
  {
    chatId: 406_101_010,
    optionId: 506_101_010,
    rowId: 706_101_010,
    baseTaskId: 606_101_140,
    who: 'mother',
    amount: 900,
    day: FARE_DAY,
    called: '还老乡',
    bFirst: true,
    says: '吃了没？……老乡来喝茶，没提钱，喝了四杯。你有没有%m块？',
    again: '老乡又来喝茶了，这回自己带的茶叶。……%m块，凑手了没？',
    paid: '收到了。他非说不急，然后数了两遍。你今晚吃点好的。',
    waits: '行，我跟他说你忙。家里茶叶还有。',
    follows: FIRST_DEBT.his.paid,
    consoles: FIRST_DEBT.his.waits,
  },
  {
    chatId: 406_101_020,
    optionId: 506_101_020,
    rowId: 706_101_020,
    baseTaskId: 606_101_240,
    who: 'mother',
    amount: 1200,
    called: '药费',
    day: 14,
    says: '你爸的药吃完了，他说不用再买，说的时候扶着墙。药费要%m块。',
    again: '药房的人见了我就笑，笑得我绕着走。药费%m块。',
    paid: '收到了。他嘴上说浪费，药盒子擦得干干净净。',
    waits: '药房肯先赊着。你别急，也别不吃饭。',
  },
  ...sonLaterDebts,
];

/**
 * Each thanks entry starts with a step id from the lists above and must follow it if the id
 * changes. The words also lean on the order of steps: those for 206_101_040 say the restaurant
 * needs two legs, which leads into 206_101_020, the step right after it. Moving either one would
 * leave that hint pointing at the wrong moment.
 */
export default wayIn({
  seriesForHim: [son],
  thanks: [
    [206_101_040, 'miao/smile', '砖、嘴、腰，都使过了。腿还在吧？在就行，一锅永兴缺两条。'],
    [206_101_020, 'miao/happy', '一锅永兴捎话来，说那两条腿好使，问我还有没有。'],
    [1058, 'song/smile', '还清了？那算盘也歇歇。面趁热吃，券慢慢睡。'],
    [1682, 'lei/smile', '这面墙我量了三遍，挑不出毛病。……别跟人说我笑过。'],
  ],
});
