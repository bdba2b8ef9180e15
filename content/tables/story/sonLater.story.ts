/*
 * Carries the family from the father's operation to the last repayment, in three chapters of tasks
 * with their debts and talks. A task with theCall shares its base id with a Debt, which holds the
 * sum and the mother's words for that evening. The last chapter spreads henDays and sumDays in
 * while this module is being evaluated, so neither of their tables may import from it in return.
 * Chapters and debts leave as named exports, the talks through the default one.
 */
import type { Debt } from '#content/goods/series/debts';
import { MAIN, nights, save, series, storyIds, type Told, talkAt, theCall, work } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { henDays, whereIsTheHen } from '#content/tables/story/sonHen.story';
import { sumDays } from '#content/tables/story/sonSums.story';
import { wayIn } from '#content/wayIn';

/**
 * Stands in the first place of a reward pair, before the amount. save and the debts take a bare
 * amount without it.
 */
const GOLD = 2;
/** Furniture for the family's rooms: the mother's jar, a certificate for 小禾's wall, and a rocking chair. */
const [PICKLE_JAR, CERTIFICATE, ROCKING_CHAIR] = [104004041, 104004058, 104004030];
/**
 * Paired by position with the strings below. 'Buildinglinic' is spelled the same in sonWater, and
 * NEW_FLAT is the place that sonHen and sonWater call FLAT, so a key that changes has to change in
 * each of these tables.
 */
const [CLINIC, POSTBOX, NEW_FLAT, STATION, SCHOOL, CLOCK] = [
  'Buildinglinic',
  'BuildingPostbox',
  'BuildingRentNew',
  'BuildingTrainStation',
  'BuildingSchool',
  'BuildingZhongLou',
];
/**
 * Eight of these ids are opened by a talkAt task. CORRIDOR is the exception: the debt for the
 * operation names it in follows, so the night of the operation hangs on that debt and not on a
 * task. By time it comes third, after PHOTO, but its last place here leaves the ids of the others
 * as they are.
 */
const [PRICE, PHOTO, TOES, ROOMS, COME, ARRIVAL, GATE, FREE, CORRIDOR] = storyIds(306_101_310);
/** Days 16 to 28: what the father's operation costs, and three ways to pay for it. */
const operation = series(606_101_310, MAIN, [
  {
    id: 20_000_100,
    preTitle: '爸爸的手术：',
    title: '五千六',
    shortDesc: '去街坊诊所问问陆医生',
    desc: '妈妈在电话里说“小手术”。小手术三个字，她说得很小声，后面那个数，声音更小。',
    ...talkAt(CLINIC, '腿上的手术要多少钱？', PRICE),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 20_000_102,
    preTitle: '爸爸的手术：',
    title: '一天当两天用',
    shortDesc: '手术费：干活 %c/%m班，哪样都行',
    desc: '五千六，除以今天能挣的，等于……你算了两遍，决定先不算了，先干活。',
    ...work(8),
    rewardItems: [[GOLD, 320]],
  },
  {
    id: 20_000_104,
    preTitle: '爸爸的手术：',
    title: '挖泥的钱',
    shortDesc: '%evening21接家里电话',
    desc: '村里请了台机器，把老屋门口的泥挖开了。门还在，门后面是半屋子泥。机器两千九。',
    ...theCall,
    rewardItems: [[GOLD, 30]],
  },
  {
    id: 20_000_110,
    preTitle: '爸爸的手术：',
    title: '攒到一半',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '一半是个好数。站在一半上，往前看和往后看一样远，可是腿已经知道路了。',
    ...save(2900),
    rewardItems: [[GOLD, 60]],
  },
  {
    id: 20_000_120,
    preTitle: '爸爸的手术：',
    title: '给爸爸寄张照片',
    shortDesc: '到邮筒寄信',
    desc: '妈妈说爸爸老问你瘦了没有。你对着橱窗照了照：瘦了一点，结实了两点。',
    ...talkAt(POSTBOX, '寄张照片', PHOTO),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 20_000_130,
    preTitle: '爸爸的手术：',
    title: '还差一千五',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '石大勇说他有五十，高老三说他有三十，柳小顺说他有一首诗。你都谢了，一样没收。',
    ...save(4100),
    rewardItems: [[GOLD, 60]],
  },
  {
    id: 20_000_150,
    preTitle: '爸爸的手术：',
    title: '手术那天晚上',
    shortDesc: '%evening28接妈妈的电话',
    desc: '五千六，县医院，晚上八点进去。妈妈说不用守着电话。你说好，然后守着电话。',
    ...theCall,
    rewardItems: [[GOLD, 20]],
  },
]);

/** Days 29 to 37: the father has moved his toes, and the family is coming. */
const reunion = series(606_101_410, MAIN, [
  {
    id: 20_000_152,
    preTitle: '接他们来：',
    title: '他动了动脚趾',
    shortDesc: '到邮筒取家里的信',
    desc: '信封上是爸爸的字。他一年写一次字，都是写欠条。这次不是。',
    ...talkAt(POSTBOX, '有我的信吗？', TOES),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 20_000_153,
    preTitle: '接他们来：',
    title: '先还表叔',
    shortDesc: '%evening35接电话',
    desc: '表叔说不急，他的钱可以等。等字后面有个数：两千三。',
    ...theCall,
    rewardItems: [[GOLD, 30]],
  },
  {
    id: 20_000_154,
    preTitle: '接他们来：',
    title: '住得下四个人',
    shortDesc: '去幸福公寓看房',
    desc: '两张床变四张床，一个碗变四个碗。宋姐说：床好办，难办的是谁睡靠窗那张。',
    ...talkAt(NEW_FLAT, '有四个人住的吗？', ROOMS),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 20_000_151,
    preTitle: '接他们来：',
    title: '来吧',
    shortDesc: '到邮筒写信叫他们来',
    desc: '只用写两个字。你写坏了三张纸。',
    ...talkAt(POSTBOX, '写信：来吧', COME),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 20_000_155,
    baseTaskId: 606_101_445,
    preTitle: '接他们来：',
    title: '明早的火车',
    shortDesc: '睡一觉，天亮去接站',
    desc: '妈妈回了条消息：“票买了，明早到。你别来太早。”过了一会儿又来一条：“也别来晚。”',
    tip: '天黑以后找张床，睡到天亮。',
    ...nights(1),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 20_500,
    baseTaskId: 606_101_450,
    preTitle: '接他们来：',
    title: '接站',
    shortDesc: '去永兴站接爸爸妈妈',
    desc: '火车晚点十分钟。你提前两个钟头到，跟站台上的鸽子已经很熟了。',
    ...talkAt(STATION, '车进站了', ARRIVAL),
    rewardItems: [[GOLD, 40]],
  },
]);

/** Days 38 to 49: the family lives in town, works there too, and pays its last debts. */
const together = series(606_101_510, MAIN, [
  ...henDays,
  {
    id: 20_502,
    baseTaskId: 606_101_520,
    preTitle: '一家人：',
    title: '信用社第一笔',
    shortDesc: '%evening42还信用社',
    desc: '盖老屋那年跟信用社借的钱。老屋没了，借条还在，字迹比房子结实。三千五。',
    ...theCall,
    rewardItems: [[PICKLE_JAR, 1]],
  },
  {
    id: 20_503,
    baseTaskId: 606_101_530,
    preTitle: '一家人：',
    title: '小禾的座位',
    shortDesc: '送小禾去永兴学校',
    desc: '小禾坐火车来的，一个人，脖子上挂着书包和一张纸条：“此人找她哥。”',
    ...talkAt(SCHOOL, '我妹妹想上学', GATE),
    rewardItems: [[CERTIFICATE, 1]],
  },
  ...sumDays,
  {
    id: 20_504,
    baseTaskId: 606_101_540,
    preTitle: '一家人：',
    title: '最后一笔',
    shortDesc: '%evening49还清信用社',
    desc: '五千。爸爸把借条从箱底翻出来，摊平，压在桌子玻璃下面，每天吃饭都能看见。',
    ...theCall,
    rewardItems: [[GOLD, 100]],
  },
  {
    id: 20_505,
    baseTaskId: 606_101_550,
    preTitle: '一家人：',
    title: '谁也不欠',
    shortDesc: '到钟楼下站一会儿',
    desc: '七笔，两万一千四百块。你走在街上，觉得口袋很轻，脚也很轻，风可以随便吹。',
    ...talkAt(CLOCK, '站一会儿', FREE),
    rewardItems: [[ROCKING_CHAIR, 1]],
  },
]);

/**
 * The chapters stand in the order of their days. Base ids within them fit a count in tens from the
 * chapter's first number. In reunion, which begins at 606101410, the fourth task comes to 440 and
 * the fifth would come to 450; 明早的火车 has 445 written out, and so 接站 can have 450. A new task in
 * the middle should likewise get a number of its own, so that the calls still meet their debts.
 */
export const sonLater: readonly Told[] = [operation, reunion, together];

/**
 * Fills in the ids from the debt's number: debt(2) gets chatId 406101030, optionId 506101030 and
 * rowId 706101030, and for debt(6) all three end in 070. A number used twice would give two debts
 * the same ids. Omit keeps callers from writing the four fields set here, which matters because
 * more is spread last and would win.
 */
const debt = (n: number, more: Omit<Debt, 'chatId' | 'optionId' | 'rowId' | 'who'>): Debt => ({
  chatId: 406_101_010 + 10 * n,
  optionId: 506_101_010 + 10 * n,
  rowId: 706_101_010 + 10 * n,
  who: 'mother',
  ...more,
});
/**
 * A baseTaskId names the task whose call brings the debt up: 330 is the third task of operation,
 * 310 plus two tens, and 370 the seventh. day repeats the number in that task's %evening text, and
 * the task texts also tell the amount in words, so these change together. The five sums make
 * 19300; the closing task speaks of seven debts and 21400, which leaves 2100 for the other two. By
 * day 42 the family shares a home, hence the atHome lines of debts 5 and 6.
 */
export const sonLaterDebts: readonly Debt[] = [
  debt(2, {
    baseTaskId: 606_101_330,
    amount: 2900,
    called: '挖泥钱',
    day: 21,
    says: '泥挖开了，门框还是直的，你爸看了半天。机器钱%m块，师傅等着呢。',
    again: '师傅的机器还停在咱家门口，鸡都在上头下蛋了。%m块，凑手了没？',
    paid: '收到了。师傅抹了零，你爸又给人塞回去了。',
    waits: '师傅说行，他把机器停在咱家门口，说这样放心。',
  }),
  debt(3, {
    baseTaskId: 606_101_370,
    amount: 5600,
    called: '手术费',
    day: 28,
    says: '前头那台做完，就轮到他了。他让我跟你说，他不疼。要先交%m块。',
    again: '又轮到他了。他还是说不疼，说得比上回快。要先交%m块。',
    paid: '交上了，人推进去了。走廊的椅子比家里的新。你先睡，别守着电话。',
    follows: CORRIDOR,
    waits: '医生说可以先排着。你爸说正好，他还没想好跟你说什么。',
  }),
  debt(4, {
    baseTaskId: 606_101_420,
    amount: 2300,
    called: '还表叔',
    day: 35,
    says: '你表叔来送鸡蛋，坐下就夸你，夸了一个钟头。我听明白了，是那%m块的事。',
    again: '你表叔又送鸡蛋来了。这回没夸你，光数鸡蛋。那%m块，凑手了没？',
    paid: '给他了。他不好意思，又把鸡蛋拿回去六个，说是借的。',
    waits: '他说等得起，就是明天还来送鸡蛋。',
  }),
  debt(5, {
    baseTaskId: 606_101_520,
    amount: 3500,
    called: '还信用社',
    day: 42,
    says: '你爸睡了，我小点声。信用社来信了，第一笔%m块。',
    again: '信用社又来了封信，纸比上回薄。第一笔，%m块。',
    paid: '好。……锅里给你留了饭，回来别开灯，我听得见你。',
    waits: '那我明天去跟人家说说。饭照样给你留着。',
    atHome: {
      says: '坐。趁你爸睡了，跟你说个事。……信用社来信了，第一笔%m块。',
      paid: '好。……这个苹果，一人一半。',
      waits: '那我明天去跟人家说说。苹果照样一人一半。',
    },
  }),
  debt(6, {
    baseTaskId: 606_101_540,
    amount: 5000,
    called: '还信用社',
    day: 49,
    says: '最后一笔了，%m块。你爸把借条拿出来了，他说想看着它没。',
    again: '借条又拿出来了，你爸先拿袖子擦了擦。最后一笔，%m块。',
    paid: '撕了。……没舍得撕碎，就撕成两半，一人一半收着。',
    waits: '那张纸又放回去了。它等了九年，不差这几天。',
    atHome: { says: '最后一笔了，%m块。你爸把借条从玻璃底下抽出来了，他说想看着它没。' },
  }),
];

/**
 * GATE depends on another table: two of its replies carry the hen's option ids, whose conditions
 * stand in henOptions, and 好着呢 carries 0, so one answer is free of them. Other talks depend on
 * each other through their words. The hen leaves the train in ARRIVAL before henDays loses it, the
 * note on its leg in HELMET is recalled in GATE, and FREE repeats the total of 21400 from its
 * task.
 */
const sonLaterStories = [
  ...story(PRICE, [
    ['lu/talk>sad', '谁的腿？'],
    ['role/sad', '我爸的。砸的。……他说是崴的。'],
    ['lu', '片子我看了，你妈妈寄来的。要打两根钉子，县医院能做，做完能走，慢一点。'],
    ['role/talk', '多少钱？'],
    ['lu/sad', '五千六。'],
    [null, '他把笔盖打开，又盖上。'],
    [
      'lu',
      '我有个同学在县医院，能给你排上，钱齐了就做。够不够？',
      [
        ['够', '（你说够。说完才开始想怎么够。）'],
        ['能分两次交吗', '（“不能。但我可以替你催他们慢一点。”）'],
      ],
    ],
    ['lu/smile', '还有，你自己也得睡。这句不收钱。'],
  ]),
  ...story(CORRIDOR, [
    [null, '九点半。手机放在手边，屏幕朝上。你拿起来看了一眼，是不是没电了。有电。'],
    [
      'role/sad',
      '（给妈发一句什么呢……）',
      [
        ['好了没有？', '（写好，又删了。她的手这会儿攥着别的东西。）'],
        ['我没睡。', '（发出去了。过了很久，回来一个字：“嗯。”）'],
      ],
    ],
    [null, '两百里外，走廊上有十一把椅子。妈妈数了四遍，每一遍都从门口那把数起。'],
    [null, '十一点五十。楼上有人咳了一声，你坐了起来。不是手机。'],
    [null, '十一点五十二。'],
    ['role/wow', '……喂？'],
    ['motherCalls/cry>wow', '成了！医生说成了！'],
    ['motherCalls/smile>cry', '他醒了，头一句话是，走廊那盏灯老闪，明天他给看看。'],
    ['@', '你说了好几个“嗯”。挂了电话，你把灯关上，又打开，就那么亮着躺了一会儿。'],
  ]),
  ...story(PHOTO, [
    [null, '照片是在超市门口照的。阮姐说，往左站，把“特价”挡住。'],
    ['role/smile', '（爸：我没瘦。脸上那块黑的是灰，不是影子。）'],
    [
      'role/talk',
      '（后面站着的是我们工地的人……）',
      [
        ['写石大勇', '（左边那个没说话就先笑的叫石大勇，他说您一看就是好人。他看的是我。）'],
        ['写雷叔', '（中间那个瞪眼的是雷叔。他平时不瞪，那天风大。）'],
      ],
    ],
    [null, '信掉下去，比上次响了一点。里面有张照片的信，是有分量的。'],
  ]),
  ...story(TOES, [
    [null, '信很短，爸爸的字一笔一笔的，像在砌墙。'],
    [null, '“儿：脚趾动了。大的动了两下，小的动了一下。你妈哭了，我没哭。钱别再寄了，留着吃饭。”'],
    ['role/cry', '……'],
    [null, '翻过来，背面还有一行，铅笔写的，擦过，没擦干净。'],
    [null, '“我也哭了。就一下。”'],
  ]),
  ...story(ROOMS, [
    [null, '三楼，朝南，四张床，一个灶。墙上有前一家孩子量身高的铅笔印。'],
    ['song/smile', '我表姐的房子。四十五一晚，按天算，不押金。她就一个条件：别把那些铅笔印刷掉。'],
    ['role/talk', '我妹妹也能接着往上画吗？'],
    ['song/happy', '那她得长快点，上面那个后来长到一米八。'],
    [null, '你在四张床上各坐了一下。靠窗那张会叫。你想，这张给爸爸，他会修。'],
  ]),
  ...story(COME, [
    [null, '第一张纸写了：爸妈，我想了想，要不……'],
    [null, '第二张纸写了：这边什么都贵，但是……'],
    [
      'role/smile',
      '第三张纸写了：',
      [
        ['来吧。', '（来吧。）'],
        ['来吧，有汤。', '（来吧，有汤。）'],
      ],
    ],
    [null, '邮筒咽下那封信，安静了一会儿，像在替你高兴。'],
  ]),
  ...story(ARRIVAL, [
    ['@platform', '车门开了。先下来的是一只鸡，后面是拎着鸡的妈妈，再后面是一根拐杖。'],
    ['role/happy', '爸！妈！'],
    ['mother/cry>smile', '吃了没？'],
    ['father', '……高了。'],
    ['role/smile', '爸，我二十了，不长了。'],
    ['father/smile', '我说楼。这楼高了。'],
    [null, '他把拐杖换到左手，右手伸过来，要拿你的包。你没给。两个人站在那儿，抢一个空包。'],
    ['mother/happy', '行了行了，都别抢，拿着鸡！'],
    ['@homeFlat', '那天晚上，幸福公寓三楼的灯亮到很晚。靠窗那张床，不叫了。'],
  ]),
  ...story(GATE, [
    ['teacher/smile', '你叫小禾？喜欢什么课？'],
    [null, '小禾指着黑板：“老师，第三行少进了一位。”'],
    ['teacher/wow', '……还真是。'],
    ['role/shy', '她不是故意的。她对谁都这样，对菜场也这样。'],
    ['teacher/happy', '窗边有个座位。坐那儿能看见工地，工地上有人的哥哥。'],
    [
      'sister/talk',
      '哥，小数点呢？',
      [
        ['在工地上班', '在工地，管四十个人的安全。', undefined, whereIsTheHen.site, { words: '四十一个。雷叔不算人吗？' }],
        ['在阳台上', '在阳台上，天天五点喊人起床。', undefined, whereIsTheHen.home, { words: '四点五十九。我教的，差一分钟，它不肯改。' }],
        ['好着呢', '好着呢。没炖。', undefined, 0, { words: '我知道。我写了纸条。' }],
      ],
    ],
    [null, '她走进去，又跑出来，把挂在脖子上的纸条摘下来给你：“找到了，不用了。”'],
  ]),
  ...story(FREE, [
    [null, '钟敲了。你第一次从头数到尾，一下也没少。'],
    ['laoqi/smile', '你今天走路的声音不一样。'],
    ['role/smile', '还完了。两万一千四。'],
    ['laoqi', '那你现在有多少？'],
    ['role/shy', '……够请你吃碗面。'],
    ['laoqi/happy', '比我当年强！我当年还完账，欠了一顿饭。'],
    ['laoqi', '往后呢？', [asked('想要一扇自己的门', '门好。先有门，再有门后面那些乱七八糟的。'), asked('先睡一觉', '对。不欠钱的觉，一个顶俩。')]],
  ]),
];

/**
 * No options are passed although GATE uses two, because their rows are listed in sonHen. The
 * chapters and the debts aren't part of this call either; they leave as sonLater and
 * sonLaterDebts.
 */
export default wayIn({
  stories: sonLaterStories,
});
