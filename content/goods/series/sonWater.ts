/*
 * Carries the son's main line from buying a home to the first signs of high water, with the talks
 * that belong to it. Three series hold the steps, and `sonWaterStories` holds the lines that are
 * spoken in them. The two halves meet only in the talk ids: `talkAt` writes an id into both the
 * step's deed and its `executeTaskStoryId`, and `story` gets the same id with the text. The second
 * and third series add a `when` with their first day, which `follow` joins to the end of the
 * series before.
 */
import { asked, story } from '../talk';
import { MAIN, save, series, storyIds, type Told, talkAt, work } from './series';

/**
 * Unpacked by position, so names and ids must stay in the same order on both sides. The ids for
 * money, buns and noodles are the same as in the openings of the son's and the sister's lines, and
 * must agree with them for the rewards to be the same things.
 */
const [GOLD, BUN, NOODLES, POTATO] = [2, 104001001, 104001014, 104001008];
/**
 * Ten places, matched by position like the items above. `talkAt` uses such a string twice, as the
 * path point the player is led to and as the tag where the talk is offered, so one wrong letter
 * would miss both. The spelling has to be kept exactly as it is: 'Buildinglinic', for instance,
 * also stands as a `place` in shutDoors.ts.
 */
const [HOMES, BRICKS, MATERIALS, RESTAURANT, CLOCK, PARK, PIER, CLINIC, SCHOOL, RECYCLE] = [
  'BuildingYongxingXiaoqu',
  'BuildingConstrabutionSite',
  'BuildingMaterialsShop',
  'BuildingRestaurantChina',
  'BuildingZhongLou',
  'BuildingPark',
  'NPCFishMan',
  'Buildinglinic',
  'BuildingSchool',
  'BuildingRecycle',
];
/**
 * Talk ids lie 20 apart: WINDOWS is 306_101_610, WALL 306_101_630, and TABLE, the tenth,
 * 306_101_610 + 9 * 20 = 306_101_790. The position of a name decides its id, so a name put in the
 * middle would renumber all talks behind it. `storyIds` returns exactly ten, and all are used
 * here; another talk needs an id from elsewhere. These ids are separate from the base task ids
 * passed to `series`, which grow by 10.
 */
const [WINDOWS, WALL, SAND, MARK, TALL, LEAD, LIST, SUMS, SHOVELS, TABLE] = storyIds(306_101_610);

/** Days 50 to 60: who owes nobody begins to want something. */
const settle = series(606_101_610, MAIN, [
  {
    id: 20_510,
    preTitle: '安家：',
    title: '数窗户',
    shortDesc: '到永兴小区楼下看看',
    desc: '星期天，爸爸说出去走走。走着走着，四个人都站在永兴小区楼下，谁也没说是谁带的路。',
    ...talkAt(HOMES, '我们就数数', WINDOWS),
    rewardItems: [[BUN, 4]],
  },
  {
    id: 20_512,
    preTitle: '安家：',
    title: '一扇门多少砖',
    shortDesc: '再干完十五份活 %c/%m',
    desc: '小禾算过了：一扇门等于三千块砖。她又算了一遍，说不含门铃。',
    ...work(15),
    rewardItems: [[GOLD, 100]],
  },
  {
    id: 20_514,
    preTitle: '安家：',
    title: '雷叔砌的墙',
    shortDesc: '去永兴工地问问房子的事',
    desc: '买房要看地段、朝向、价钱。雷叔说都不对，买房要看是谁砌的。',
    ...talkAt(BRICKS, '怎么看一面墙？', WALL),
    rewardItems: [[NOODLES, 2]],
  },
  {
    id: 20_516,
    preTitle: '安家：',
    title: '钱也要睡觉',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '妈妈说，钱不能天天花，也得让它在兜里睡一觉，睡醒了会生小的。她说的是鸡蛋，道理一样。',
    tip: '想买房子的话，银行只看一件事：连着五天，每天剩三百。',
    ...save(10_000),
    rewardItems: [[GOLD, 200]],
  },
  {
    id: 20_518,
    preTitle: '安家：',
    title: '爸爸的水泥',
    shortDesc: '去建材店替爸爸问一袋水泥',
    desc: '爸爸要一袋水泥，不说干什么。他已经三天没修东西了，手闲得把筷子都磨齐了。',
    ...talkAt(MATERIALS, '就要一袋', SAND),
    rewardItems: [[POTATO, 4]],
  },
]);

/** Days 61 to 80: a yellow line on a wall, and everybody remembers it at another height. */
const mark: Told = {
  ...series(606_101_710, MAIN, [
    {
      id: 20_520,
      preTitle: '高水位：',
      title: '墙上那道黄印子',
      shortDesc: '去钟楼下问问老七',
      desc: '钟楼的墙上有一道黄印子，比你高一个头。你天天从它下面走，今天才看见它。',
      ...talkAt(CLOCK, '这印子谁画的？', MARK),
      rewardItems: [[GOLD, 60]],
    },
    {
      id: 20_522,
      preTitle: '高水位：',
      title: '照常干活',
      shortDesc: '再干完三十份活 %c/%m',
      desc: '老七说，知道了以后该干什么？该干什么还干什么。就是走路的时候，多看一眼哪儿高。',
      ...work(30),
      rewardItems: [[GOLD, 120]],
    },
    {
      id: 20_524,
      preTitle: '高水位：',
      title: '到底有多高',
      shortDesc: '去街心公园问问老人家',
      desc: '花爷说水到腰，唐老爹说到脖子，柴叔说他没看见，他在屋顶上。三个人那年都是一样高。',
      ...talkAt(PARK, '那年水到哪儿？', TALL),
      rewardItems: [[BUN, 6]],
    },
    {
      id: 20_526,
      preTitle: '高水位：',
      title: '鲁伯的铅坠',
      shortDesc: '去永河码头找鲁伯量一量',
      desc: '鲁伯吹牛论斤，量水不吹牛。他有一根绳子，上面打了九个结，一个结一年。',
      ...talkAt(PIER, '今年水深吗？', LEAD),
      rewardItems: [[GOLD, 80]],
    },
    {
      id: 20_528,
      preTitle: '高水位：',
      title: '听着雨睡',
      shortDesc: '再过五个晚上 %c/%m',
      desc: '夜里下雨，爸爸起来了三回。第三回你也起来了。两个人坐着，把雨听完，回去睡了。',
      deed: ['MSG_START_NEW_DAY', '', 'ACCUMULATE', 5],
      rewardItems: [[NOODLES, 2]],
    },
    {
      id: 20_530,
      preTitle: '高水位：',
      title: '陆医生的单子',
      shortDesc: '去街坊诊所拿一张单子',
      desc: '陆医生在给每家写一张单子。他的字没人认得，所以他写了两遍，第二遍画的是图。',
      ...talkAt(CLINIC, '单子上写的啥？', LIST),
      rewardItems: [[POTATO, 4]],
    },
  ]),
  when: 'DAY>=61',
};

/** Days 81 to 100: what one keeps at home so that nothing has to happen. */
const ready: Told = {
  ...series(606_101_810, MAIN, [
    {
      id: 20_540,
      preTitle: '有备：',
      title: '柜子要响得闷',
      shortDesc: '去满满超市买吃的 %c/%m 样',
      desc: '妈妈敲敲柜子：声音脆，是空的；声音闷，是满的。今天它脆得像锣。',
      tip: '满满超市，点“逛超市”，厨房那一架上的都算。',
      deed: ['MSG_SUPERMARKET_BUY_ANY_MATERIAL', '', 'ACCUMULATE', 12],
      receiveTaskPathPointId: 'BuildingSuperMarket',
      rewardItems: [[GOLD, 100]],
    },
    {
      id: 20_542,
      preTitle: '有备：',
      title: '小禾量河',
      shortDesc: '去永兴学校听她讲题',
      desc: '自然课布置了作业：每天放学量一次永河。全班三十八个人，量出来三十八条河。',
      ...talkAt(SCHOOL, '谁量得对？', SUMS),
      rewardItems: [[GOLD, 80]],
    },
    {
      id: 20_544,
      preTitle: '有备：',
      title: '力气先存着',
      shortDesc: '再干完三十份活 %c/%m',
      desc: '爸爸说，东西要备，力气也要备。力气怎么备？天天用一点，它就知道自己住在哪儿。',
      ...work(30),
      rewardItems: [[GOLD, 200]],
    },
    {
      id: 20_546,
      preTitle: '有备：',
      title: '十二把铲子',
      shortDesc: '去老柴废品站搬铲子',
      desc: '柴叔攒了十二把铲子，说是收来的废铁。每一把的把儿都是新的。',
      ...talkAt(RECYCLE, '废铁怎么换新把？', SHOVELS),
      rewardItems: [[BUN, 6]],
    },
    {
      id: 20_548,
      preTitle: '有备：',
      title: '一张大桌子',
      shortDesc: '去一锅永兴订一桌',
      desc: '一百天了。妈妈说该请人家吃顿饭。你问请谁，她开始数，数到第二只手还没停。',
      ...talkAt(RESTAURANT, '订最大的那张', TABLE),
      rewardItems: [[GOLD, 300]],
    },
  ]),
  when: 'DAY>=81',
};

/**
 * The order is part of the data. `follow` looks at the last step of the entry before: `mark` gets
 * the start condition `PLOTTASK(20518)>2&&DAY>=61`, so a player who is slow with `settle` begins
 * it later than day 61. `settle` has no `when` and waits for no day of its own. `onLine` numbers
 * the lines by position too. The base ids of the three series start 100 apart, which leaves room
 * for ten steps each: an eleventh in `settle` would get 606_101_710, the first id of `mark`.
 */
export const sonWater: readonly Told[] = [settle, mark, ready];

/**
 * Each call of `story` returns a list, and the spreads make one flat list of them. There is one
 * talk for each id from `storyIds`, so each `talkAt` step above finds its text here; without it
 * the step could not be finished by its talk. A line is a speaker with an optional mood, then the
 * text; null stands for narration without a speaker. A third element holds the replies the player
 * can choose from, each with the answer it brings.
 */
export const sonWaterStories = [
  ...story(WINDOWS, [
    [null, '六层，每层八扇窗。有一扇晾着被子，有一扇养着葱，有一扇里面在吵架，吵的是谁去关窗。'],
    ['sister/talk', '四十八扇。我要有葱的那扇。'],
    ['mother/smile', '葱可以自己种。我要能看见你们放学下班的那扇。'],
    [
      'role/smile',
      '爸，你呢？',
      [asked('爸，选一扇', '我不选。你们选完，剩下的那扇门归我修。', 'father'), asked('爸要一楼', '……一楼好。上楼的事，省给你们。', 'father')],
    ],
    [null, '楼上有人推开窗，看见你们四个仰着头，以为天上有什么，也抬头看了半天。'],
  ]),
  ...story(WALL, [
    ['lei/angry>wow', '看墙？你搬了两个月砖，问我怎么看墙？'],
    ['lei', '闭上眼。手放上去。……凉不凉？'],
    ['role/talk', '凉。'],
    ['lei', '匀不匀？'],
    ['role/talk', '……左边有一块，往外凸一点点。'],
    [null, '雷叔没吼。他把自己的手放在那块砖上，放了一会儿。'],
    ['lei/smile', '那块是我砌的。那年我媳妇生孩子，我跑神了。孩子都上班了，它还凸着。'],
    ['lei/angry', '永兴小区三号楼！去摸四楼！哪块不平，回来告诉我是谁，我去吼他！'],
  ]),
  ...story(SAND, [
    ['xiaosheng/happy', '一袋？买十袋送一袋！我猜您家要盖房！'],
    ['xiaolan/smile', '他猜谁都要盖房。上回有个阿姨来借厕所，他也给人画了张图。'],
    ['role/talk', '我爸要的。他不说干什么。'],
    [
      'xiaolan',
      '一袋水泥，三桶沙。够砌一道门槛，这么高。',
      [asked('门槛要那么高？', '……我爷爷家也砌过一道。他说，宁可天天抬脚。', 'xiaolan'), asked('够不够厚？', '够。厚的那面朝河。', 'xiaolan')],
    ],
    [null, '她在收据上写：水泥一袋。想了想，又在后面写了两个字：结实。'],
  ]),
  ...story(MARK, [
    ['laoqi/smile', '画的？那是水写的。'],
    [null, '他站到墙根，背贴着墙。印子在他头顶上面，还空着一巴掌。'],
    ['laoqi', '那年我铺子就在这儿。头天晚上我还在算账，算到第二天早上，账本漂走了。'],
    ['role/sad', '……铺子呢？'],
    [
      'laoqi',
      '跟着账本走的。',
      [
        asked('所以你天天坐这儿', '哪儿高我知道。有人来问，我好指给他看。', 'laoqi'),
        asked('会再来吗？', '水认得路。可是人也认得了，这就不一样。', 'laoqi'),
      ],
    ],
    ['laoqi/happy', '喏，往那边走，学校后面，三十七级台阶。上去。今天不用，今天去吃饭。'],
  ]),
  ...story(TALL, [
    ['ge/talk', '到这儿！'],
    [null, '葛老爷子把手举过头顶。段老师把他的手往下按了按。'],
    ['duan', '到这儿。我当时拿着粉笔，在门框上画了线。'],
    ['ge/angry', '你那门框是歪的！要不起！'],
    ['ping/talk', '那时候我还没出生，可是我奶奶说，水到她养的那盆花的花盆底，花没事。'],
    [null, '三个人争了一刻钟。有一件事他们说得一样：那天晚上，谁家高，谁家的门就开着。'],
    ['duan/smile', '我家进来了十一个人，一只羊。羊吃了我半本棋谱。后来我下棋，总记不起那半本。'],
  ]),
  ...story(LEAD, [
    ['lubo/talk', '抓着。放。……别抢，它自己会到底。'],
    [null, '绳子从你手里滑下去，一个结，两个结，第七个结停在水面上。'],
    ['role/wow', '七个？'],
    [
      'lubo',
      '去年是六个半。河底没变，水高了。',
      [
        asked('那怎么办？', '我又不是水。我能办的，就是把船绳放长一点。', 'lubo'),
        asked('您跟人说了吗？', '说了。他们问我，这回论斤还是论两。', 'lubo'),
      ],
    ],
    ['lubo/sad', '小伙子，我这辈子吹了一船的牛。这一回，你替我说。你说他们信。'],
  ]),
  ...story(LIST, [
    ['lu/talk', '水，每人三桶。吃的，三天。蜡烛、药、绳子。还有一样，写在最下面。'],
    ['role/talk', '……“叫门”？'],
    ['lu', '你楼上住着谁？'],
    ['role/shy', '一个奶奶。耳朵不好。'],
    [
      'lu/smile',
      '对。她听不见喇叭。这张单子，前面几样超市有卖，最后这样，没有。',
      [asked('我去叫她', '好。写上你的名字。她那栏空了两个礼拜了。'), asked('我让我爸去', '也行。他敲门轻，可是他会一直敲。')],
    ],
    [null, '你在“叫门”后面签了名。整张单子上，只有这一行的字，谁都认得。'],
  ]),
  ...story(SUMS, [
    ['sister/happy', '哥！他们都量错了！他们量的是河边，我量的是桥墩！'],
    ['teacher/smile', '桥墩上有刻度，是政府画的。小禾说，刻度也错了。'],
    ['role/wow', '……政府画的也错了？'],
    ['sister', '第三格比第二格矮两厘米。我写了信。他们回信了，说谢谢小朋友，下个月来重画。'],
    ['teacher', '来画的人带了尺子，也带了个问题：这两厘米，别人看了三年，你怎么看见的？'],
    ['sister/smile', '我哥说的，砖要码齐。不齐的我看着难受。'],
  ]),
  ...story(SHOVELS, [
    ['chai/talk', '废铁。九毛一斤。不卖。'],
    ['chaishen/smile', '他夜里起来安把儿，说是睡不着。十二个晚上，十二把。'],
    ['role/talk', '柴叔，要这么多铲子干什么？'],
    [
      'chai',
      '清淤。那年全街就两把，一把是我的，一把是借我的。',
      [asked('我帮您搬', '搬。每条巷子口放一把，靠墙，别挡道。', 'chai'), asked('丢了怎么办？', '丢了就丢了。谁拿去，谁也得铲。', 'chai')],
    ],
    ['chaishen', '一把十二斤，十二把，算一百五十斤！'],
    ['chai/smile', '……一百四十四。这回让她多算。'],
  ]),
  ...story(TABLE, [
    [null, '最大的那张桌子坐十二个人。来了十九个。'],
    ['miao/happy', '当初你站我门口，说什么来着？会饿！你看，这手艺没丢！'],
    ['song/smile', '住不住？不住也坐。……哎，这回是你请我坐。'],
    ['lei/angry', '谁把我的椅子搬走了！……哦，给大爷坐的。坐，坐！'],
    ['mother/happy', '都别客气！不够再炒！老林，你往那边挪挪，给人家腾个腿！'],
    [null, '爸爸站起来，端着杯子，半天没说话。满桌子都等着。'],
    ['father', '……谢谢大家。叫他吃饭。'],
    [
      'role/cry',
      '（这一百天，每个人都叫过你吃饭。）',
      [asked('我敬大家', '坐下吃！凉了！', 'tang'), asked('我去添饭', '添满！你那碗也添满！', 'tang')],
    ],
    ['laoqi/smile', '我带了酒。……不是，我带了瓶子。酒你们倒。'],
    [null, '外面下着小雨。谁也没往窗外看。门开着。'],
  ]),
];
