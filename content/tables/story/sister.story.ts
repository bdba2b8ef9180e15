import { oddJobIds } from '#content/goods/oddHours';
import type { Debt } from '#content/goods/series/debts';
import { join, MAIN, series, talkAt, untilDay } from '#content/goods/series/series';
import { FIRST_DEBT } from '#content/tables/story/firstDebt.story';
import { neighbourhood } from '#content/tables/story/neighbours.story';
import { sisterLater, sisterLaterDebts } from '#content/tables/story/sisterLater.story';
import { sisterList } from '#content/tables/story/sisterList.story';
import { wayIn } from '#content/wayIn';
import { E_JOB_ID } from '@/zvframework/Const';

const [EGG, NOODLES, LOLLIPOP] = [104001010, 104001014, 104001303];
const NOTEBOOK = 104002405;
const GOLD = 2;
/** 暂住证, for which the player needs a room. */
const PERMIT = 2001;

/** Day on whose evening the aunt calls, whatever the player has done until then. */
const TICKET_DAY = 6;

/** The evening of arrival, and the first day for two. */
const arrival = series(
  606_201_010,
  MAIN,
  untilDay(TICKET_DAY - 1, [
    {
      id: 30_000_000,
      preTitle: '姐弟：',
      title: '两个人两张床',
      shortDesc: '在好再来宾馆落脚',
      desc: '街灯一盏一盏亮了，小满一盏一盏地数。得在他数完之前，找个能睡觉的地方。',
      tip: '晚上九点，街上的店就关门了。',
      deed: ['MSG_SELECT_HOTEL', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'BuildingHotel',
      rewardItems: [[EGG, 2]],
    },
    {
      id: 30_000_010,
      preTitle: '姐弟：',
      title: '找个姓苗的',
      // On the evening of arrival nobody is sent to work.
      condition: 'DAY>=2',
      shortDesc: '去人才市场问苗姐要份活',
      desc: '宋姐说，找活就找人才市场的苗姐，她看人只看一眼。小满问，那我们两个人，是不是看两眼？',
      tip: '点一下这条，脚自己会认路。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_201_010],
      receiveTaskPathPointId: 'BuildingTalentMarket',
      executeTaskNpcTag: 'BuildingTalentMarket',
      executeTitle: '我来找活',
      executeTaskStoryId: 306_201_010,
      rewardItems: [[LOLLIPOP, 1]],
    },
    {
      id: 30_000_020,
      preTitle: '姐弟：',
      title: '第一班砖',
      shortDesc: '给雷叔搬一班砖 %c/%m',
      desc: '雷叔的条子上写着“只要有力气的”，没写只要男的。小满检查了两遍。',
      tip: '在人才市场看招聘板，或者直接去永兴工地。',
      deed: ['MSG_FINISH_JOB', '2', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'NPCGongtou',
      rewardItems: [[GOLD, 4]],
    },
    {
      id: 30_000_030,
      preTitle: '姐弟：',
      title: '先把肚子哄好',
      shortDesc: '%food，饱腹%c/%m',
      desc: '小满的本子上写着：姐姐今天说“不饿”，一共五次。袁嫂的包子两块一个，破了皮的她送。',
      tip: '买来的吃的在背包里，点开就能吃。',
      // 65 is more fullness than a newcomer has on arrival, so the player has to eat for this step.
      deed: ['MSG_PLAYER_STATE', '2', 'GREATOREQUAL', 65],
      receiveTaskPathPointId: 'NPCBaozi',
      rewardItems: [[GOLD, 2]],
      ...neighbourhood,
    },
    {
      id: 30_000_100,
      baseTaskId: 606_201_110,
      preTitle: '姐弟：',
      title: '多找几份活',
      shortDesc: '%jobs，\n苗姐多给10块',
      desc: '小满把街上不用胳膊的活都抄下来了：网吧、澡堂、发传单。苗姐看完，在底下添了一行：多学一样，我另加十块。',
      tip: '挑一样试试，看合不合适。连苗姐那10块，不比搬砖少，胳膊还能歇着。',
      deed: ['MSG_FINISH_JOB', '*', 'ACCUMULATE', 1, 'early', oddJobIds],
      receiveTaskPathPointId: 'work',
      rewardItems: [[GOLD, 10]],
    },
    {
      id: 206_201_040,
      baseTaskId: 606_201_111,
      preTitle: '姐弟：',
      title: '瓶子不认生',
      // From the next morning on, paid work comes first.
      over: 'DAY>=3',
      shortDesc: '搬砖路上捡废品 %c/%m 次',
      desc: '小满发现街上躺着好些瓶子，谁捡都肯走。柴叔论斤收，小满论个数，数出来总比柴叔的多。',
      tip: '捡一次饱腹-3，健康-2。攒一包，路过老柴废品站再卖，不用专门跑。',
      deed: ['MSG_TAKE_GARBAGE', '', 'ACCUMULATE', 2, 'early'],
      rewardItems: [[GOLD, 3]],
    },
  ]),
);

/** Days 3 to 7, one step each: a new job, savings, a tin for the savings, the aunt's first call, and a room of their own. */
const week = series(606_201_110, MAIN, [
  ...untilDay(TICKET_DAY, [
    {
      id: 206_201_020,
      baseTaskId: 606_201_180,
      preTitle: '第一周：',
      title: '半碗水',
      shortDesc: '去一锅永兴跑一班堂 %c/%m',
      desc: '一锅永兴招跑堂。小满先替你试了试：端一碗水绕桌子走三圈，洒了半碗，剩下半碗他喝了。他说，姐，还是你来。',
      tip: '上午十点到晚上七点，进门点“跑堂打工”。',
      deed: ['MSG_FINISH_JOB', String(E_JOB_ID.waiter), 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'BuildingRestaurantChina',
      rewardItems: [[GOLD, 10]],
    },
    {
      id: 30_000_110,
      preTitle: '第一周：',
      title: '攒下车票钱',
      condition: 'DAY>=4',
      shortDesc: '为车票干活 %c/%m班，哪样都行',
      desc: '两张车票，婶婶算了六百。小满说他是半票，婶婶说半票也占一个座。',
      tip: '从今天算起。挣来的先留着，别在夜市花掉。',
      deed: ['MSG_FINISH_SHIFT', '', 'ACCUMULATE', 2],
      receiveTaskPathPointId: 'work',
      rewardItems: [[GOLD, 30]],
    },
    {
      id: 206_201_010,
      baseTaskId: 606_201_170,
      preTitle: '第一周：',
      title: '会响的罐头',
      condition: 'DAY>=5',
      shortDesc: '去有福杂货找个存钱罐',
      desc: '小满说，钱放在口袋里不出声，所以花掉的时候也不出声。得找个会响的东西装。',
      ...talkAt('NPCStore', '有会响的吗', 306_201_150),
      rewardItems: [[GOLD, 2]],
    },
  ]),
  {
    id: 30_000_120,
    baseTaskId: 606_201_130,
    preTitle: '欠账：',
    title: '婶婶的第一笔',
    condition: `DAY>=${TICKET_DAY}`,
    shortDesc: `%evening${TICKET_DAY}接婶婶的电话`,
    desc: '婶婶每笔都数两遍。没关系，我们也会数，而且有一个人专门数。',
    tip: '钱不够能宽限七天，头一回她要多数出一成：60块。',
    deed: ['MSG_PAY_LOAN', '', 'NONE', 1],
    rewardItems: [[NOODLES, 2]],
  },
  {
    id: 30_000_130,
    baseTaskId: 606_201_140,
    preTitle: '姐弟：',
    title: '有门的房子',
    condition: 'DAY>=7',
    shortDesc: '租下一间房，%short625',
    desc: '小满在楼梯上坐着背招牌，背到第七块，问：姐，我们家的招牌是什么？',
    tip: '出租屋在江南路夜市。房东唱戏的时候不要还价。',
    deed: ['MSG_RENT_HOUSE', '', 'GREATOREQUAL', 1],
    receiveTaskPathPointId: 'BuildingRentedhouse',
    rewardItems: [
      [GOLD, 20],
      [PERMIT, 1],
    ],
  },
]);

/** Days 9 to 14: the brother goes to school. */
const school = series(606_201_210, MAIN, [
  {
    id: 30_000_340,
    preTitle: '上学：',
    title: '校门口',
    shortDesc: '去永兴学校找文老师',
    desc: '小满路过学校会走得特别慢，说是鞋带松了。他那双鞋没有鞋带。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_201_210],
    receiveTaskPathPointId: 'BuildingSchool',
    executeTaskNpcTag: 'BuildingSchool',
    executeTitle: '弟弟想上学',
    executeTaskStoryId: 306_201_210,
    rewardItems: [[NOTEBOOK, 1]],
  },
  {
    id: 30_000_351,
    preTitle: '上学：',
    title: '试读第一天',
    condition: 'DAY>=9',
    shortDesc: '送小满到文老师那儿',
    desc: '本子、铅笔、两个馒头。小满检查了三遍书包，其实书包是宋姐的买菜袋。',
    tip: '从今往后，星期一到星期五他白天上学。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_201_220],
    receiveTaskPathPointId: 'BuildingSchool',
    executeTaskNpcTag: 'BuildingSchool',
    executeTitle: '小满来报到',
    executeTaskStoryId: 306_201_220,
    rewardItems: [[GOLD, 10]],
  },
  {
    id: 30_000_360,
    preTitle: '上学：',
    title: '借读费',
    shortDesc: '%evening12接学校电话',
    desc: '试读不收钱，借读收。八百五，文老师说的时候比我们还不好意思。',
    tip: '先攒到八百五，电话响的时候心里不慌。',
    deed: ['MSG_PAY_LOAN', '', 'NONE', 1],
    rewardItems: [[NOODLES, 2]],
  },
  {
    id: 30_000_370,
    preTitle: '上学：',
    title: '雷叔不吼了',
    shortDesc: '搬砖升到 %m 级',
    desc: '作文题目是《我的姐姐》。小满写：我姐姐搬的砖，能盖一间教室。雷叔听说以后，今天没吼人。',
    deed: ['MSG_MOVE_BRICK_LEVEL', '', 'GREATOREQUAL', 3],
    receiveTaskPathPointId: 'BuildingConstrabutionSite',
    rewardItems: [[GOLD, 60]],
  },
]);

export const sister = join(arrival, week, school, ...sisterLater, ...sisterList);
export const sisterLines = [arrival, week, school, ...sisterLater, ...sisterList];

export const sisterDebts: readonly Debt[] = [
  {
    chatId: 406_201_010,
    optionId: 506_201_010,
    rowId: 706_201_010,
    baseTaskId: 606_201_130,
    who: 'aunt',
    amount: 600,
    day: TICKET_DAY,
    called: '还婶婶',
    bFirst: true,
    says: '两张车票，%m块。我数过两遍，你要不要听我数第三遍？',
    again: '还是那两张车票，%m块。这七天我又数了七遍，一遍比一遍多。',
    paid: '到了。……怎么没多给？行，下回接着数。',
    waits: '拖一天，我多数一天。',
    follows: FIRST_DEBT.hers.paid,
    consoles: FIRST_DEBT.hers.waits,
  },
  {
    chatId: 406_201_020,
    optionId: 506_201_020,
    rowId: 706_201_020,
    baseTaskId: 606_201_230,
    who: 'teacher',
    amount: 850,
    called: '借读费',
    bNew: true,
    day: 12,
    says: '小满今天当了一天值日生，没人让他当。……借读费是%m块，你什么时候方便？',
    again: '他这礼拜又当了五天值日生，黑板薄了一层。借读费%m块，方便了吗？',
    paid: '收到了。座位给他留在窗边，他说能看见工地。',
    waits: '不要紧，座位先坐着，学校那边我去说。',
  },
  ...sisterLaterDebts,
];

export default wayIn({
  seriesForHer: [sister],
  thanks: [
    [30_000_000, 'song/smile', '两个鸡蛋，吃一个，留一个。小的那个早饿了，嘴硬。'],
    [30_000_030, 'brother/happy', '姐姐今天说“饱了”，一次。我写下来了，还画了个圈。'],
    [206_201_040, 'brother/happy', '三样，都画了勾！苗姐说你是三个人。我说不是，我数过，一个。'],
    [206_201_020, 'brother/talk', '有人等急了没有？……反正一碗没洒。你教教我，不用真汤，用水就行。'],
    [30_000_130, 'brother/happy', '我们家的招牌想好了，就两个字：有人。'],
    [30_000_370, 'lei/shy', '……听说你盖了间教室？给我留个座。走，搬砖去！'],
  ],
});
