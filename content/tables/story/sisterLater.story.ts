/*
 * Carries the main story from day 15 to day 54: the last debts to the aunt, the brother's lost
 * afternoon and the purchase of the parents' house. Tasks come in three series, with the hat story
 * spread into the second. A task built on theCall has its partner in sisterLaterDebts, joined by
 * baseTaskId, and the debt supplies the sum and the words of the call. Tasks built on talkAt name
 * one of the stories below, whose choices may point to the two option rows in the default export.
 */
import { LOOK } from '#content/goods/oldHouse';
import { sumInSpeech } from '#content/goods/series/bills';
import type { Debt } from '#content/goods/series/debts';
import { MAIN, save, series, storyIds, type Told, talkAt, theCall, work } from '#content/goods/series/series';
import { story } from '#content/goods/talk';
import { hatDays } from '#content/tables/story/sisterHat.story';
import { wayIn } from '#content/wayIn';

/**
 * The KEY comes as the reward of the task in which the house is paid for, so the player holds it
 * before the next task sends the two of them to the village.
 */
const [GOLD, NOTEBOOK, KEY] = [2, 104002405, 106022001];
/**
 * These strings are passed on as they stand, and sisterList.story.ts repeats some of them,
 * 'Buildinglinic' among them, so a changed spelling has to be carried over there. BUS also serves
 * as the first half of sight in lookThere.
 */
const [CLINIC, SCHOOL, PARK, POSTBOX, BUS] = ['Buildinglinic', 'BuildingSchool', 'BuildingPark', 'BuildingPostbox', 'BuildingBusStop'];
/**
 * Ids go by position, not by the order of telling: OURS stands last here but is told before DOOR.
 * Moving it to its place in the plot would swap the ids of the two.
 */
const [ESSAY, TOOTH, EMPTY, FOUND, SALE, DOOR, OURS] = storyIds(306_201_310);
/** Sums in 元 that the aunt asks for, one after the other. */
const [MEALS, LATER_MEALS, WORRY, LAST] = [2240, 3240, 3660, 5600] as const;
/** Effects on the sister: of owning the parents' house again, and of standing before it. */
const [HAS_IT, IS_THERE] = [506_022_010, 506_022_011];

/** 元 and minutes for two to go to the village and back. */
export const THERE_AND_BACK = { price: 12, minutes: 90 } as const;

/** Days 15 to 28: two debts to the aunt, and a parents' evening at the brother's school. */
const counted = series(606_201_310, MAIN, [
  {
    id: 30_000_400,
    preTitle: '一笔一笔：',
    title: '小满的账',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '小满在本子中间画了条线，左边写“婶婶的”，右边写“我们的”。右边只有一行：半块橡皮。',
    ...save(1200),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 30_000_410,
    preTitle: '一笔一笔：',
    title: '头三年的饭',
    shortDesc: '%evening20接婶婶的电话',
    desc: `头三年的饭钱，婶婶算出来${sumInSpeech(MEALS)}。小满说他记得有两顿没吃，要不要减掉。`,
    ...theCall,
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 30_000_420,
    preTitle: '一笔一笔：',
    title: '家长会',
    shortDesc: '去永兴学校坐小满的座位',
    desc: '通知上写：请家长准时到。小满在“家长”两个字旁边用铅笔写了个“姐”，怕老师不认。',
    ...talkAt(SCHOOL, '我来开家长会', ESSAY),
    rewardItems: [[NOTEBOOK, 1]],
  },
  {
    id: 30_000_430,
    preTitle: '一笔一笔：',
    title: '手上的活',
    shortDesc: '还债：干活 %c/%m班，哪样都行',
    desc: '你的手现在有三种茧：砖的，盘子的，包裹的。小满能闭着眼睛摸出来哪块是哪块。',
    ...work(8),
    rewardItems: [[GOLD, 320]],
  },
  {
    id: 30_000_440,
    preTitle: '一笔一笔：',
    title: '短一点的电话',
    shortDesc: '%evening28接婶婶的电话',
    desc: `${sumInSpeech(LATER_MEALS)}。上回那个电话打了四分钟，小满掐着表。他说这回争取三分钟。`,
    ...theCall,
    rewardItems: [[GOLD, 60]],
  },
]);

/** Days 29 to 44: the brother's bad tooth, an afternoon on which the sister has to look for him, and the aunt's last call. */
const found = series(606_201_410, MAIN, [
  {
    id: 30_000_450,
    preTitle: '长大：',
    title: '捂着半边脸',
    shortDesc: '和小满约在街坊诊所',
    desc: '小满说不疼。他说不疼的时候，只用一边嘴说。',
    ...talkAt(CLINIC, '他牙疼，他说不疼', TOOTH),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 30_000_460,
    preTitle: '长大：',
    title: '零头和整数',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '小满发现钱有个毛病：零头自己会跑，整数不会。他建议都攒成整数。',
    ...save(2500),
    rewardItems: [[GOLD, 30]],
  },
  {
    id: 30_000_470,
    preTitle: '长大：',
    title: '婶婶的第四笔',
    shortDesc: '%evening36接婶婶的电话',
    desc: `${sumInSpeech(WORRY)}。婶婶说这是“操心费”。小满查了字典，操心后面没有写价钱。`,
    ...theCall,
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 30_000_480,
    preTitle: '长大：',
    title: '四点一刻',
    shortDesc: '去永兴学校接小满',
    desc: '他从来不迟到。他等人也从来不迟到。今天楼梯上没有人。',
    seeksBrother: 'late',
    ...talkAt(SCHOOL, '小满走了吗？', EMPTY),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 30_000_490,
    preTitle: '长大：',
    title: '第七块招牌',
    shortDesc: '去街心公园找小满',
    desc: '他认识的招牌，你也跟着认识了。第七块最远，从公园的长椅上正好看得见。',
    minutes: 45,
    seeksBrother: 'lost',
    ...talkAt(PARK, '小满！', FOUND),
    rewardItems: [[GOLD, 10]],
  },
  ...hatDays,
  {
    id: 30_000_500,
    baseTaskId: 606_201_460,
    preTitle: '长大：',
    title: '最后一个电话',
    shortDesc: '%evening44接婶婶的电话',
    desc: `${sumInSpeech(LAST)}。小满把本子翻到中间那条线，左边只剩一行了。他把铅笔削好，放在旁边。`,
    ...theCall,
    rewardItems: [[GOLD, 100]],
  },
]);

/**
 * Shared by the two tasks that save for the house, at 12_000 and 24_000, so that both point to the
 * bus stop and give the same advice. The payment task takes over just the sight, because it needs
 * a tip of its own about keeping the money together. The const assertion keeps sight a fixed pair
 * instead of a plain array of mixed values.
 */
const lookThere = {
  sight: [BUS, LOOK],
  pictured: 'oldHouse',
  tip: '挣得多的活，苗姐的招工栏上贴在前头。惦记了，就去看看老屋：去一趟，要盖猪圈的多等一天。',
} as const;
/** Days 45 to 54: the parents' house. */
const home = series(606_201_510, MAIN, [
  {
    id: 30_000_510,
    preTitle: '老屋：',
    title: '白马村的信',
    shortDesc: '到邮筒取信',
    desc: '有封信到了，写着“小满 收”。他第一次有自己的信，还没拆，先把回信的铅笔削好了。',
    ...talkAt(POSTBOX, '有小满的信吗？', SALE),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 30_000_520,
    preTitle: '爸妈的：',
    title: '半座老屋',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '两万四。小满照着老屋的照片画了一座，分成四份，一份六千：门、墙、屋顶、枣树。攒到哪份，他就涂到哪份。',
    ...save(12_000),
    ...lookThere,
    brings: '攒齐了，老屋就有一半是你们的。',
  },
  {
    id: 30_000_530,
    preTitle: '爸妈的：',
    title: '老屋',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '墙涂完了，今天开始涂屋顶。小满问屋顶能不能先涂漏雨的那块，那块他最熟。',
    ...save(24_000),
    ...lookThere,
    brings: '攒齐了，爸妈的老屋就能买回来。',
  },
  {
    id: 30_000_540,
    preTitle: '老屋：',
    title: '枣树不要钱',
    shortDesc: '%evening54马村长来收钱',
    desc: '马村长说房子两万四，枣树是你爸种的，不算。钱到日子才收，早收了他睡不着。',
    ...theCall,
    sight: lookThere.sight,
    tip: '两万四要一次付清，电话响之前别花散了。不够能宽限七天，就是会涨一成。',
    rewardItems: [[KEY, 1]],
  },
  {
    id: 30_000_550,
    preTitle: '老屋：',
    title: '回去看一眼',
    shortDesc: '到白马村班车站',
    desc: '钥匙比记得的小。小满说不是钥匙小，是手大了。',
    tip: '来回要一个半钟头。老屋租给了马村长的堂弟，房租一天六十，每天早上到。',
    ...THERE_AND_BACK,
    ...talkAt(BUS, '两张，白马村', DOOR),
    rewardItems: [[GOLD, 60]],
  },
]);

/**
 * Listed in the order of the days: 15 to 28, 29 to 44, 45 to 54. In found, the task after hatDays
 * states its baseTaskId, 606_201_460, outright. The debt for LAST names that same number, so the
 * link holds however many tasks the hat story puts in front of it.
 */
export const sisterLater: readonly Told[] = [counted, found, home];

/**
 * Builds the three row ids from one number: debt(2) gets chat 406_201_030, option 506_201_030 and
 * row 706_201_030. Two debts with the same n would therefore collide in all three. The creditor
 * defaults to the aunt, and the Omit type keeps callers from passing who or the ids, which the
 * spread of more at the end would otherwise overwrite.
 */
const debt = (n: number, more: Omit<Debt, 'chatId' | 'optionId' | 'rowId' | 'who'>): Debt => ({
  chatId: 406_201_010 + 10 * n,
  optionId: 506_201_010 + 10 * n,
  rowId: 706_201_010 + 10 * n,
  who: 'aunt',
  ...more,
});
/**
 * Each day must agree with the evening named in its task's shortDesc: 20, 28, 36, 44 and 54. Each
 * baseTaskId must be that of its theCall task; counted in tens from 606_201_310, for instance,
 * 606_201_350 is the fifth task of counted. The aunt's amounts are the constants that the task
 * texts also speak, but the 24_000 for the house is written out here and again in save. The last
 * debt sets who after the spread, since before it 'aunt' would win.
 */
export const sisterLaterDebts: readonly Debt[] = [
  debt(2, {
    baseTaskId: 606_201_320,
    amount: MEALS,
    called: '还婶婶',
    day: 20,
    says: '头三年的饭，我算便宜了，%m块。他吃得不多，就是吃得慢，费灯。',
    again: '头三年的饭，%m块。我又想了想，他是吃得慢，没多吃。',
    paid: '到了。一张不少。……他现在吃饭还那么慢？',
    waits: '行，灯钱我先不算。',
  }),
  debt(3, {
    baseTaskId: 606_201_350,
    amount: LATER_MEALS,
    called: '还婶婶',
    day: 28,
    says: '后三年的饭，%m块。收据我写好了，你要不要听？……不听？不听也行。',
    again: '后三年的饭，%m块。收据上日期还空着，我天天看见它。',
    paid: '到了。没别的事。',
    waits: '那我把收据先收着，日期空着。',
  }),
  debt(4, {
    baseTaskId: 606_201_430,
    amount: WORRY,
    called: '还婶婶',
    day: 36,
    says: '操心费，%m块。你别笑，操心也累人。',
    again: '操心费，%m块。又操心了七天，操心出来一成。',
    paid: '到了。他……在学校坐第几排？算了，不用说。',
    waits: '那我接着操心。这几天不另外算。',
  }),
  debt(5, {
    baseTaskId: 606_201_460,
    amount: LAST,
    called: '还婶婶',
    day: 44,
    says: '最后一笔，学费和那颗牙，%m块。付完你们姐弟俩跟我就没有数了。',
    again: '最后一笔，%m块。算盘我收起来了，又拿出来了。',
    paid: '到了。我念收据：“今收到……两清。”你听……（是你先挂的，头一回。）',
    waits: '不急。反正也就剩这一笔了，多留两天也行。',
  }),
  {
    ...debt(6, {
      baseTaskId: 606_201_540,
      amount: 24_000,
      called: '老屋',
      day: 54,
      bNew: true,
      hears: 'wow',
      says: '丫头，我是马村长。字都签了，房本在我手里。%m块，钥匙就归你们。',
      again: '丫头，又是我。堂弟替你们数过枣树了，还是一棵。%m块，钥匙在我兜里焐着。',
      paid: '好！……听见没有？村里给你家放炮呢。钥匙包了红纸，明早头班车捎来。',
      follows: OURS,
      waits: '房子又不会走。我让堂弟先给你们看着，枣子他不敢吃。',
    }),
    who: 'village',
  },
];

/**
 * OURS is the one story here that no task opens through talkAt; the village's debt names it in
 * follows. In OURS and DOOR both answers carry the same option id, so the player's choice changes
 * the reply but not the effect. EMPTY has to come before FOUND, because the teacher's last line
 * there tells the player where to search.
 */
const sisterLaterStories = [
  ...story(ESSAY, [
    [null, '小满的座位在窗边。你坐下去，膝盖顶着桌子。别的家长头发都是灰的。'],
    ['teacher/smile', '今天念一篇作文，《我家的门》。'],
    ['teacher/talk', '“我们家换过四扇门。第一扇是我爸做的。第四扇是我姐租的。租的门也会响，可是响的时候，是她回来了。”'],
    [null, '旁边一个阿姨问你，这是谁家的孩子。'],
    [
      'role/cry',
      '……',
      [
        ['我家的', '我家的。'],
        ['我弟弟', '我弟弟。他字写得不好，您多担待。'],
      ],
    ],
    ['teacher/happy', '有一个错别字。我没改，改了就不像他了。'],
  ]),
  ...story(TOOTH, [
    ['lu/smile', '张嘴。……这颗要走了，后面那颗在排队呢。'],
    ['brother/sad', '它走了还回来吗？'],
    ['lu/talk', '它不回来，来的是大的那个。'],
    [null, '小满想了很久。'],
    ['brother/talk', '那姐姐的牙，也都走过一遍？'],
    [
      'role/smile',
      '走过。',
      [
        ['妈妈收着', '那时候妈妈收着，收在一个扣子盒里。'],
        ['你这颗我收着', '你这颗，我收着。'],
      ],
    ],
    ['brother/smile', '第二十九条：牙。姐姐收。'],
    ['lu', '不收钱。牙是它自己掉的，我就站旁边看了看。'],
  ]),
  ...story(EMPTY, [
    ['teacher/wow>sad', '他三点半就走了，说今天要早一点。……他没回家？'],
    ['role/sad', '楼梯上没有。'],
    ['teacher/sad', '今天上的课是“我的爸爸妈妈”。他没举手，一直在画招牌。我以为……是我没想到。'],
    ['role/sad', '画的哪一块？'],
    ['teacher', '第七块。他说那块最远，往那边走，能走到车站。'],
  ]),
  ...story(FOUND, [
    ['@park', '路灯底下的长椅上坐着一个很小的人，旁边摆着书包，书包旁边摆着一个馒头，掰成了两半。'],
    ['brother/sad>cry', '姐。我算了一下，车站来的人里，这个钟头有四十一个。都不是。'],
    ['role/cry', '……'],
    [
      'role/sad',
      '他们不坐车来。',
      [
        ['可是我来了', '可是我来了。四十二个。'],
        ['坐一会儿', '咱们坐一会儿。你数，我看。'],
      ],
    ],
    ['brother/talk', '那半个是你的。我没动。'],
    [null, '他接着数。数到第五十一个，靠着你睡着了。'],
    ['@', '回家的路上他醒了一下，说：第三十条，走丢了，要在亮的地方等。'],
  ]),
  ...story(SALE, [
    ['brother/wow', '“小满：你家老屋要卖。有人出两万四，要拆了盖猪圈。我说等等。马。”'],
    ['role/wow', '……'],
    ['brother/talk', '姐，两万四是几个婶婶？'],
    ['role/shy', '一个半吧。'],
    [
      'brother/smile',
      '那我们还过一个了。',
      [
        ['就差半个', '还得起一个，就还得起半个。'],
        ['猪圈不行', '猪圈不行。枣树底下不能养猪。'],
      ],
    ],
    ['brother/happy', '回信我写！两个字：别卖！……加一个：马爷爷，您好。'],
  ]),
  ...story(OURS, [
    ['@ownRoom', '电话挂了，炮仗还在耳朵里响。小满坐在床上，被子披着，本子已经翻开了。'],
    ['brother/shy', '我没偷听。是炮太响了。……是我们的了？'],
    [
      'role/cry',
      '是我们的了。',
      [
        ['门也是', '门也是。你四岁那道印子也是。', undefined, HAS_IT, { words: '那我四岁，找着了。' }],
        ['枣树也是', '枣树也是。爸种的，马村长没算钱。', undefined, HAS_IT, { words: '它等了这么久，一步都没走。' }],
      ],
    ],
    ['brother/talk>smile', '那晚上谁给它开灯？'],
    ['role/smile', '马村长的堂弟一家。从明天起租，一天六十。放假归我们。'],
    [null, '他想了想，在画好的门口点了一盏灯，又在灯底下画了四个人。'],
    ['brother/cry>cry', '这样爸妈要是回来，就不会走错门了。'],
    [null, '他把铅笔给你，让你打最后那个勾。你打歪了。他说歪的好，一看就是真的。'],
  ]),
  ...story(DOOR, [
    ['@bus', '班车颠了四十分钟。小满把钥匙攥在手里，下车的时候手心里印着一把钥匙。'],
    ['@oldHouse', '门是新漆的，屋顶有一块瓦特别红。马村长的堂弟一家下地去了，桌上给你们扣着两碗枣茶。'],
    ['brother/talk', '门上那道印子，是我四岁。'],
    ['role/smile', '上面那道是我十一岁。'],
    [null, '他站到门框边上。现在的他，在两道印子中间，离你的近一点。'],
    ['role/talk', '画上吗？'],
    ['brother/smile', '画。……姐，我们住哪儿？'],
    [
      'role/smile',
      '学校在永兴。',
      [
        ['放假回来住', '放假就回来。里屋给我们留着。', undefined, IS_THERE, { words: '那我把枕头放下。它先替我住着。' }],
        ['平时租出去', '平时租给他们，一天六十，够咱俩吃面。', undefined, IS_THERE, { words: '枣子不租。枣子回来一起吃。' }],
      ],
    ],
    ['@bus', '回来的车上，他一路看着窗外，替枣树数电线杆。'],
    ['brother/happy>smile', '（数到十一，靠着你睡着了。嘴张着，那颗新牙已经长出来一半。）'],
  ]),
];

/**
 * Series and debts leave through the named exports above, so they are not repeated here. The two
 * options have no effects list to run and give just their feelNum, 20 and 25. The thanks row is
 * tied to 30_000_540, the task that hands over the key its words ask about.
 */
export default wayIn({
  stories: sisterLaterStories,
  options: [
    { id: HAS_IT, name: '是我们的了', feelNum: 20, effects: [] },
    { id: IS_THERE, name: '回家看看', feelNum: 25, effects: [] },
  ],
  thanks: [[30_000_540, 'ma/happy', '钥匙到了吧？红纸别扔，压在枕头底下，睡得香。']],
});
