/*
 * Fills the time between the last debt and the flood with three chapters of tasks: a home to wish
 * for, an old water mark, and stores laid in. settle has no day condition, while mark and ready
 * get a when for day 61 and day 81, written after the spread so that it replaces one the series
 * might bring. The chapters pass through untilFlood and leave as sonWater; the talks and one
 * option row leave through the default export. A task finds its talk by the story id they share.
 */
import { eatables } from '#content/goods/groceries';
import { MAIN, nights, save, series, storyIds, type Told, talkAt, untilFlood, work } from '#content/goods/series/series';
import { asked, type Reply, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/**
 * FAMILY_PHOTO is given once, by the last task of settle, after the picture has been taken in ONE
 * and three nights have passed, so these three tasks have to stay in that order. GOLD and POTATO
 * repeat the numbers in sonHen.
 */
const [GOLD, POTATO, FAMILY_PHOTO] = [2, 104001008, 104004061];
/** Gifts for a wealthy player: things for the home, worth no more money than the usual food. */
const forHome = {
  cactus: 104004048,
  brickPaper: 104004069,
  bedside: 104004044,
  chair: 104004003,
  shoeCabinet: 104004036,
  wallLamp: 104004062,
  coatStand: 104004050,
  paperCut: 104004059,
  wallClock: 104004057,
  plant: 104004014,
  armchair: 104004028,
  painting: 104004056,
  aquarium: 104004013,
  radio: 104004045,
  sideboard: 104004035,
  globe: 104004016,
  springBed: 104004002,
  coalStove: 104004042,
} as const;
/**
 * Thirteen names meet thirteen strings by position alone, so a new entry goes in at the same place
 * on both sides; otherwise the later names slide to their neighbours' places. BRICKS is the
 * building site that sonHen and sonSums call SITE, and PIER holds an NPC key, not that of a
 * building. The shopping task in ready writes 'BuildingSuperMarket' out instead of using MARKET,
 * so that key stands twice in this table.
 */
const [HOMES, FLAT, MARKET, PICTURES, BRICKS, MATERIALS, RESTAURANT, CLOCK, PARK, PIER, CLINIC, SCHOOL, RECYCLE] = [
  'BuildingYongxingXiaoqu',
  'BuildingRentNew',
  'BuildingSuperMarket',
  'BuildingMarriage',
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
 * The first three ids are for settle, the next four for mark and the last three for ready. A name
 * put in after SAND would therefore change the ids of the talks in both later chapters. The second
 * list lets settle have more talks without that.
 */
const [WINDOWS, WALL, SAND, MARK, TALL, LEAD, LIST, SUMS, SHOVELS, TABLE] = storyIds(306_101_610);
/**
 * These four belong to settle as well, although their base ends in the same digits as the first
 * number of ready. Story ids begin with 306 and task bases with 606, so the two don't meet. WINDOW
 * is the shop window in which the family's picture hangs, and is easily confused with WINDOWS, the
 * talk in which they count those of a house.
 */
const [STEP, COLLAR, ONE, WINDOW] = storyIds(306_101_810);

/** Days 50 to 60: the first wishes after the last debt. */
const settle = series(606_101_610, MAIN, [
  {
    id: 20_510,
    preTitle: '安家：',
    title: '数窗户',
    shortDesc: '到永兴小区楼下看看',
    desc: '早饭吃完，爸爸说出去走走。走着走着，四个人都站在永兴小区楼下，谁也没说是谁带的路。',
    ...talkAt(HOMES, '我们就数数', WINDOWS),
    rewardItems: [[forHome.cactus, 1]],
  },
  {
    id: 20_512,
    preTitle: '安家：',
    title: '一扇门多少砖',
    shortDesc: '一扇门：哪样活都算 %c/%m',
    desc: '小禾算过了：一扇门等于三千块砖。她又算了一遍，说不含门铃。',
    ...work(15),
    rewardItems: [[GOLD, 320]],
  },
  {
    id: 20_514,
    preTitle: '安家：',
    title: '雷叔砌的墙',
    shortDesc: '去永兴工地问问房子的事',
    desc: '买房要看地段、朝向、价钱。雷叔说都不对，买房要看是谁砌的。',
    ...talkAt(BRICKS, '怎么看一面墙？', WALL),
    rewardItems: [[forHome.brickPaper, 1]],
  },
  {
    id: 20_516,
    preTitle: '安家：',
    title: '钱也要睡觉',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '妈妈说，钱不能天天花，也得让它在兜里睡一觉，睡醒了会生小的。她说的是鸡蛋，道理一样。',
    tip: '想买房子的话，银行只看一件事：连着五天，每天剩三百。',
    ...save(10_000),
    rewardItems: [[forHome.bedside, 1]],
  },
  {
    id: 20_518,
    preTitle: '安家：',
    title: '爸爸的水泥',
    shortDesc: '去建材店替爸爸问一袋水泥',
    desc: '爸爸要一袋水泥，不说干什么。他已经三天没修东西了，手闲得把筷子都磨齐了。',
    ...talkAt(MATERIALS, '就要一袋', SAND),
    rewardItems: [[forHome.chair, 1]],
  },
  {
    id: 20_550,
    preTitle: '安家：',
    title: '抬脚',
    shortDesc: '去幸福公寓看爸爸砌什么',
    desc: '水泥不见了，爸爸也不见了。楼门口有个桶，桶里插着把抹子，抹子还在晃。',
    ...talkAt(FLAT, '爸，砌什么呢？', STEP),
    rewardItems: [[forHome.shoeCabinet, 1]],
  },
  {
    id: 20_552,
    preTitle: '安家：',
    title: '四十八盏灯',
    shortDesc: '哪样活都亮一扇 %c/%m',
    desc: '小禾把那四十八扇窗画在本子上。你干完一份活，她就涂亮一扇。她说这个比存折好看。',
    ...work(20),
    rewardItems: [[forHome.wallLamp, 1]],
  },
  {
    id: 20_554,
    preTitle: '安家：',
    title: '别穿有洞的',
    shortDesc: '去满满超市找妈妈',
    desc: '妈妈托人捎话，让你下班去超市一趟，别穿有洞的那件。她没说是哪件，因为没洞的就一件。',
    ...talkAt(MARKET, '妈，您找我？', COLLAR),
    rewardItems: [[forHome.coatStand, 1]],
  },
  {
    id: 20_556,
    preTitle: '安家：',
    title: '爸爸说一',
    shortDesc: '去找苏姐拍一张全家福',
    desc: '妈妈把你的领子翻好，把爸爸的领子翻好，然后把你的又翻了一遍。',
    ...talkAt(PICTURES, '拍一张全家福', ONE),
    rewardItems: [[forHome.paperCut, 1]],
  },
  {
    id: 20_557,
    preTitle: '安家：',
    title: '洗三天',
    shortDesc: '再过三个晚上 %c/%m',
    desc: '照片要洗三天。小禾每天放学去门口看一眼，说是顺路。不顺。',
    ...nights(3),
    rewardItems: [[forHome.wallClock, 1]],
  },
  {
    id: 20_558,
    baseTaskId: 606_101_705,
    preTitle: '安家：',
    title: '橱窗里的四个人',
    shortDesc: '去苏姐那儿取照片',
    desc: '小禾跑着回来的。她说照片洗好了，还说了一句：我们家上街了。',
    ...talkAt(PICTURES, '我来取照片', WINDOW),
    rewardItems: [[FAMILY_PHOTO, 1]],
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
      rewardItems: [[forHome.plant, 1]],
    },
    {
      id: 20_522,
      preTitle: '高水位：',
      title: '照常干活',
      shortDesc: '照常干活，哪样都算 %c/%m',
      desc: '老七说，知道了以后该干什么？该干什么还干什么。就是走路的时候，多看一眼哪儿高。',
      ...work(30),
      rewardItems: [[forHome.armchair, 1]],
    },
    {
      id: 20_524,
      preTitle: '高水位：',
      title: '到底有多高',
      shortDesc: '去街心公园问问老人家',
      desc: '花爷说水到腰，唐老爹说到脖子，柴叔说他没看见，他在屋顶上。三个人那年都是一样高。',
      ...talkAt(PARK, '那年水到哪儿？', TALL),
      rewardItems: [[forHome.painting, 1]],
    },
    {
      id: 20_526,
      preTitle: '高水位：',
      title: '鲁伯的铅坠',
      shortDesc: '去永河码头找鲁伯量一量',
      desc: '鲁伯吹牛论斤，量水不吹牛。他有一根绳子，上面打了九个结，一个结一年。',
      ...talkAt(PIER, '今年水深吗？', LEAD),
      rewardItems: [[forHome.aquarium, 1]],
    },
    {
      id: 20_528,
      preTitle: '高水位：',
      title: '听着雨睡',
      shortDesc: '再过五个晚上 %c/%m',
      desc: '夜里下雨，爸爸起来了三回。第三回你也起来了。两个人坐着，把雨听完，回去睡了。',
      ...nights(5),
      rewardItems: [[forHome.radio, 1]],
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
      tip: '满满超市，点“逛超市”。吃的喝的都行，要不一样的：米、面、罐头，一样一份就够。',
      deed: ['MSG_SUPERMARKET_BUY_ANY_MATERIAL', '', 'ACCUMULATE', 12, eatables.map(String)],
      receiveTaskPathPointId: 'BuildingSuperMarket',
      rewardItems: [[forHome.sideboard, 1]],
    },
    {
      id: 20_542,
      preTitle: '有备：',
      title: '小禾量河',
      shortDesc: '去永兴学校听她讲题',
      desc: '自然课布置了作业：每天放学量一次永河。全班三十八个人，量出来三十八条河。',
      ...talkAt(SCHOOL, '谁量得对？', SUMS),
      rewardItems: [[forHome.globe, 1]],
    },
    {
      id: 20_544,
      preTitle: '有备：',
      title: '力气先存着',
      shortDesc: '攒力气：哪样活都算 %c/%m',
      desc: '爸爸说，东西要备，力气也要备。力气怎么备？天天用一点，它就知道自己住在哪儿。',
      ...work(30),
      rewardItems: [[forHome.springBed, 1]],
    },
    {
      id: 20_546,
      preTitle: '有备：',
      title: '十二把铲子',
      shortDesc: '去老柴废品站搬铲子',
      desc: '柴叔攒了十二把铲子，说是收来的废铁。每一把的把儿都是新的。',
      ...talkAt(RECYCLE, '废铁怎么换新把？', SHOVELS),
      rewardItems: [[forHome.coalStove, 1]],
    },
    {
      id: 20_548,
      preTitle: '有备：',
      title: '一张大桌子',
      shortDesc: '去一锅永兴订一桌',
      desc: '快一百天了。妈妈说该请人家吃顿饭。你问请谁，她开始数，数到第二只手还没停。',
      ...talkAt(RESTAURANT, '订最大的那张', TABLE),
      rewardItems: [[GOLD, 40]],
    },
  ]),
  when: 'DAY>=81',
};

/**
 * map keeps the order of the chapters. It also passes the index and the array, so a second
 * parameter added to untilFlood would receive the index here. The chapters' base ids lie close
 * together: settle has eleven tasks, and counted in tens from 606101610 the eleventh would come to
 * 606101710, where mark begins. That task has 606101705 written out for this reason, and a further
 * one in settle needs a free number too.
 */
export const sonWater: readonly Told[] = [settle, mark, ready].map(untilFlood);

/** Nineteen people, and a full bowl for everybody. */
const FEAST = 506_004_900;
/**
 * Puts the meal's option row on a reply and leaves the rest alone. The blank in the pattern skips
 * the fourth element, and FEAST goes in at its place; without the blank, hears would take the old
 * option and the fifth element would be lost. The result is a new tuple, so the reply passed in
 * stays unchanged. Both replies in TABLE go through this, so the meal counts the same whichever is
 * chosen. FEAST is an option id here, while sonHen uses that name for a story id.
 */
const eats = ([title, says, jump, , hears]: Reply): Reply => [title, says, jump, FEAST, hears];

/**
 * Numbers in the talks have to fit the tasks and each other. Six floors of eight windows make the
 * 48 that the lamp task repeats and from which ONE takes 47, so that the father says one. Twelve
 * shovels of twelve 斤 make 144 in SHOVELS, set against the rounded 150. The order of tasks counts
 * as well: the cement from SAND becomes the step in STEP, and the picture planned in COLLAR is
 * taken in ONE and hangs in WINDOW. The list follows the story, not the ids.
 */
const sonWaterStories = [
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
  ...story(
    STEP,
    [
      [null, '楼门口多了一道坎，一块砖那么高，抹得比桌面还平。爸爸蹲在旁边，看着它干。'],
      ['role/wow', '爸，这是什么？'],
      ['father', '门槛。'],
      [null, '楼上的大姐下来，绊了一下。送水的师傅上去，绊了一下。'],
      ['sister/happy', '第七个！'],
      [
        'role/shy',
        '……爸，要不要贴张纸？',
        [asked('贴“小心脚下”', '字太多。等他看完，已经躺下了。', 'father'), asked('贴“欢迎回家”', '那他更不看脚了。', 'father')],
      ],
      [null, '爸爸写了两个字：抬脚。到了晚上，整栋楼都学会了。有两个人走到马路上，也抬了一下。'],
    ],
    { place: '' },
  ),
  ...story(COLLAR, [
    ['mother/happy', '来，站直。别动。'],
    [null, '她拿一根香葱在你肩膀上比了比，又蹲下去比了比腿。'],
    ['role/wow', '妈，您量什么呢？'],
    ['mother/smile', '量你站哪儿。苏姐说，四个人照一张，第四个不要钱。'],
    ['role/talk', '咱家……没照过吧？'],
    [
      'mother/smile',
      '照过。你满月那天。你爸把你抱反了，照片上就一双脚。',
      [
        asked('那张还在吗', '山下来那晚，它在我兜里。脚还是那么胖。', 'mother'),
        asked('这回我站着照', '站中间。你爸站边上，他笑得慢，边上的可以晚一点。', 'mother'),
      ],
    ],
    ['mother', '葱拿回去，晚上炒蛋。它今天也算干过活了。'],
  ]),
  ...story(ONE, [
    ['su/happy', '看镜头！都想一件高兴的事！'],
    [null, '爸爸想得很认真，眉头都皱起来了。'],
    ['su', '大叔！高兴的！'],
    ['father', '……在想。'],
    ['sister/talk', '爸，四十八减四十七，等于几？'],
    ['father', '一。'],
    [null, '“一”字还没说完，嘴还咧着。咔嚓。'],
    ['su/wow', '这招我干了十年都没想到。谁教你的？'],
    ['sister/happy', '没人教。他不会笑，可是他会算。'],
    [null, '照片上，妈妈在看你，你在看小禾，小禾在看镜头。爸爸闭着眼，在说一。'],
  ]),
  ...story(
    WINDOW,
    [
      ['su/happy', '多洗了一张，挂橱窗里了。不收你们钱！'],
      [null, '橱窗左边是新娘，右边是新郎，中间是你们四个。'],
      ['role/shy', '……挂这儿合适吗？'],
      [
        'su/smile',
        '合适。来登记的两口子都要看一眼，看完就不吵了。',
        [
          asked('给我爸也看看', '他早上来过了，在外头站了一刻钟，没进门。', 'su'),
          asked('能洗张小的吗', '放兜里的？早切好了。你妈量过你的兜。', 'su'),
        ],
      ],
      [null, '你把小的那张放进兜里，走两步，摸一下。还在。'],
    ],
    { place: '' },
  ),
  ...story(MARK, [
    ['laoqi/smile', '画的？那是水写的。'],
    [null, '他站到墙根，背贴着墙。印子在他头顶上面，还空着一巴掌。'],
    ['laoqi>sad', '那年我铺子就在这儿。头天晚上我还在算账，算到第二天早上，账本漂走了。'],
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
      'lubo>wow',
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
      '（从头一天起，每个人都叫过你吃饭。）',
      [eats(asked('我敬大家', '坐下吃！凉了！', 'tang')), eats(asked('我去添饭', '添满！你那碗也添满！', 'tang'))],
    ],
    ['laoqi/smile', '我带了酒。……不是，我带了瓶子。酒你们倒。'],
    [null, '外面下着小雨。谁也没往窗外看。门开着。'],
  ]),
];

/**
 * Both replies in TABLE point to this one row, so it is passed along with the talks. It has 60 and
 * 25 where the dinner for seven in sonHen has 50 and 20, and with empty effects it starts no task
 * and changes no relation. The chapters aren't given here, as they leave through sonWater.
 */
export default wayIn({
  stories: sonWaterStories,
  options: [{ id: FEAST, name: '大桌子', fullNum: 60, feelNum: 25, effects: [] }],
});
