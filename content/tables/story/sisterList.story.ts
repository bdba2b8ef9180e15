/*
 * Carries the story from day 55 to day 100 through the wishes on the brother's new page, numbers
 * 31 to 42. Three series follow one another, the later two held back by a day in when, and their
 * tasks mix visits, work and a wait of five nights. A visit names its story by id through talkAt,
 * and the story's text is in sisterListStories. THERE_AND_BACK is read while this module loads, so
 * sisterLater.story.ts must not import from here in turn: in such a cycle the constant could be
 * read before it is set.
 */
import { cropOf } from '#content/goods/crops';
import { DRIED_FISH } from '#content/goods/pets';
import { MAIN, nights, series, storyIds, type Told, talkAt, work } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { THERE_AND_BACK } from '#content/tables/story/sisterLater.story';
import { wayIn } from '#content/wayIn';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Paid for two tasks here, both of them work, at 40 for each shift: 6 shifts give 240 and 7 give
 * 280. The 8 shifts in sisterLater.story.ts give 320 at the same rate, so a changed number of
 * shifts calls for a changed reward.
 */
const GOLD = 2;
/** Gifts from neighbours whom the sister and her brother visit: items, because so late in the game 20 元 mean little to her. */
const [CHRYSANTHEMUM_TEA, VITAMINS, CAKE, SQUID] = [104_001_901, 104_001_806, 104_001_307, 104_001_205];
/**
 * PORRIDGE and SUGAR are each given twice, so a new id here changes two rewards. The dried fish,
 * the cabbage seed and the loyalty item are read from the modules that define them instead, which
 * spares this list a second copy of their ids.
 */
const [PORRIDGE, POPCORN, CANDIED_HAWS, SUGAR] = [104_001_104, 104_001_202, 104_001_203, 104_001_201];
/**
 * Names and strings are matched by position alone, so a place added or removed on one side must be
 * added or removed at the same position on the other; otherwise the tasks after it would send the
 * player to the wrong door. PIER, SOUP and SUGAR_MAN stand for a person, the others for a
 * building.
 */
const [CATS, ROOM, CLINIC, SCHOOL, BUS, PIER, RECYCLE, SOUP, POSTBOX, CLOCK, SUGAR_MAN] = [
  'BuildingPetHouse',
  'BuildingRentedhouse',
  'Buildinglinic',
  'BuildingSchool',
  'BuildingBusStop',
  'NPCFishMan',
  'BuildingRecycle',
  'NPCNoodles',
  'BuildingPostbox',
  'BuildingZhongLou',
  'NPCTangRen',
];
/**
 * In the order of telling, from the cats in the first series to the clock tower in the third. The
 * ids follow from that position, so dropping a name from the middle would give each later story
 * the id of the one before it.
 */
const [CAT, NAIL, HEIGHT, TREE, REPORT, SEA, NAME, NOODLE, ROW, LAST] = storyIds(306_201_610);
/**
 * Told fourth, between NAIL and HEIGHT, but numbered apart from the list above. Placed there in
 * its order of telling, it would move HEIGHT and the six names behind it on by one position and so
 * change their ids.
 */
const UNCOUNTED = 306_201_810;

/** Days 55 to 66: the thirty wishes on the brother's list have come true, and he begins a new page. */
const wishes = series(606_201_610, MAIN, [
  {
    id: 30_000_600,
    preTitle: '第三十一条：',
    title: '小满想养动物',
    shortDesc: '去小叶猫舍让他看看猫',
    desc: '小满的愿望单子写到第三十条，全打了勾。他翻过一页，手心在裤子上擦了擦，写：三十一，一种动物。',
    ...talkAt(CATS, '我弟弟就看看', CAT),
    rewardItems: [[DRIED_FISH, 2]],
  },
  {
    id: 30_000_610,
    preTitle: '第三十二条：',
    title: '姐姐不着急',
    shortDesc: '干活 %c/%m班，哪样都行',
    desc: '第三十二条很难做到。小满说可以先练：活照干，就是回来的路上不许跑。他在后面给你数步子。',
    ...work(3),
    onTheWay: [
      '小满：“第一份。回来走了一百六十步，上回是一百一十。”',
      '小满：“第二份。你停下来看了一朵云。云也算一步。”',
      '小满：“第三份。我追上你了，姐。以前追不上的。”',
    ],
    rewardItems: [[PORRIDGE, 1]],
  },
  {
    id: 30_000_620,
    preTitle: '第三十三条：',
    title: '照片要有墙',
    shortDesc: '回家问问能不能钉钉子',
    bAtHome: true,
    waits: [['ROOM>0||OWNHOUSE()>0', '先租间出租屋，才有墙']],
    desc: '全家福在抽屉里躺了两个月。小满说照片躺着会困，站着才精神。',
    ...talkAt(ROOM, '能钉颗钉子吗？', NAIL),
    rewardItems: [[CHRYSANTHEMUM_TEA, 1]],
    event: '全家福上了墙。',
  },
  {
    id: 30_000_630,
    preTitle: '第三十四条：',
    title: '不用算的一天',
    shortDesc: '去唐老爹那儿，不问价钱',
    desc: '不用算的一天怎么过？小满想了一早上，说先从糖人开始：不问价钱，也不数零头。',
    ...talkAt(SUGAR_MAN, '来两个，不问价', UNCOUNTED),
    rewardItems: [[SUGAR, 2]],
    event: '小满把算账的铅笔收了起来。',
  },
  {
    id: 30_000_640,
    preTitle: '第三十五条：',
    title: '长高',
    shortDesc: '去街坊诊所量一量',
    desc: '他的裤子短了一截。宋姐说是裤子缩水，小满说是腿涨水。得有个大夫来断一断。',
    ...talkAt(CLINIC, '给他量量身高', HEIGHT),
    rewardItems: [[VITAMINS, 1]],
    event: '小满一米三八，帽子不算。',
  },
]);

/** Days 67 to 82: things that cannot be bought, and have to be visited. */
const visits: Told = {
  ...series(606_201_710, MAIN, [
    {
      id: 30_000_650,
      preTitle: '第三十六条：',
      title: '看看枣树',
      shortDesc: '到白马村班车站',
      desc: '院子里什么都绿了。马村长的堂弟打电话来，支支吾吾：那棵枣树，好像……不太好。',
      ...THERE_AND_BACK,
      ...talkAt(BUS, '两张，看一棵树', TREE),
      rewardItems: [[cropOf('白菜').seedId, 4]],
    },
    {
      id: 30_000_660,
      condition: 'DAY>=70',
      preTitle: '第三十七条：',
      title: '成绩单',
      shortDesc: '去永兴学校拿成绩单',
      desc: '小满说成绩单要大人领。他说“大人”两个字的时候，看了你一眼，很放心。',
      ...talkAt(SCHOOL, '我来领小满的', REPORT),
      rewardItems: [[CAKE, 1]],
    },
    {
      id: 30_000_670,
      condition: 'DAY>=73',
      preTitle: '第三十八条：',
      title: '攒一个星期天',
      shortDesc: '干活 %c/%m班，一班涂一格',
      desc: '星期天不是自己来的，是前面六天一天一天攒出来的。小满在纸上画了七个格子，你干完一份活，他涂一格。',
      ...work(6),
      onTheWay: [
        '小满涂了星期一。涂出去一点，他说星期一就是这样的。',
        '星期二涂好了。小满说它夹在中间，最老实。',
        '星期三。蓝铅笔短了一截，小满给它戴了个笔帽。',
        '星期四。他涂得很慢，说快了星期五会害怕。',
        '星期五。小满把橡皮收起来了，说后面不会错了。',
        '星期六也满了。最后那一格，他给你留着红的。',
      ],
      rewardItems: [[GOLD, 240]],
    },
    {
      id: 30_000_680,
      condition: 'DAY>=77',
      preTitle: '第三十八条：',
      title: '看海',
      shortDesc: '和他约在永河码头',
      desc: '河走到码头就不叫河了。小满想知道是谁通知它的。',
      ...talkAt(PIER, '海从哪儿算起？', SEA),
      rewardItems: [[SQUID, 1]],
    },
    {
      id: 30_000_690,
      condition: 'DAY>=80',
      preTitle: '第三十九条：',
      title: '教会一个人',
      shortDesc: '去老柴废品站接小满下课',
      desc: '这三天小满放学就往废品站跑，兜里揣着粉笔。他说他有个学生，不能说是谁，学生害羞。',
      seeksBrother: 'there',
      ...talkAt(RECYCLE, '我来接小老师', NAME),
      rewardItems: [[PORRIDGE, 1]],
    },
  ]),
  when: 'DAY>=67',
};

/** Days 83 to 100: the last wishes on the brother's list, and one that was left open. */
const last: Told = {
  ...series(606_201_810, MAIN, [
    {
      id: 30_000_700,
      preTitle: '第四十条：',
      title: '生日当天过',
      shortDesc: '去面摊要一碗长寿面',
      desc: '你的十八岁晚过了八天。小满说他的十一岁，一天也不许晚，一天也不许早，早了算偷。',
      price: 8,
      minutes: 20,
      fills: 30,
      ...talkAt(SOUP, '要一根的那种', NOODLE),
      rewardItems: [[POPCORN, 2]],
    },
    {
      id: 30_000_710,
      preTitle: '小满的单子：',
      title: '平常的日子',
      shortDesc: '平常干活 %c/%m班，哪样都行',
      desc: '单子上没有这一条。小满说平常的日子不用写，写了就不平常了。',
      ...work(7),
      onTheWay: ['小满：“平常。”', '小满：“也平常。”', '小满：“今天的云有点像锅盔。……还是平常。”'],
      rewardItems: [[GOLD, 280]],
    },
    {
      id: 30_000_720,
      condition: 'DAY>=90',
      preTitle: '第四十一条：',
      title: '给她写封信',
      shortDesc: '到邮筒给婶婶寄封信',
      desc: '小满要给婶婶写信。你问写什么，他说就写一句，她问过的，还没人答她。',
      ...talkAt(POSTBOX, '寄到县城', ROW),
      rewardItems: [[CANDIED_HAWS, 2]],
    },
    {
      id: 30_000_730,
      condition: 'DAY>=94',
      preTitle: '小满的单子：',
      title: '再攒五个晚上',
      shortDesc: '再过五个晚上 %c/%m',
      desc: '还剩最后一条。小满把本子压在枕头底下，说要让它先想一想。',
      ...nights(5),
      rewardItems: [[ItemConst.ITEM_ID_LOYALTY, 30]],
    },
    {
      id: 30_000_740,
      preTitle: '第四十二条：',
      title: '空着',
      shortDesc: '到钟楼下看最后一条',
      desc: '四十二块招牌，四十二条。小满把本子递给你，最后一行只有一个号码，后面什么也没写。',
      ...talkAt(CLOCK, '怎么是空的？', LAST),
      rewardItems: [[SUGAR, 2]],
    },
  ]),
  when: 'DAY>=83',
};

/**
 * The first series has no day of its own here; the others wait for day 67 and day 83. Their first
 * tasks need no condition, since when already holds them back, and later ones add days to spread
 * the story out. The five nights can begin on day 94 at the earliest, which puts the last wish on
 * day 99 or later. The order also matters to the text: in LAST the brother quotes the school
 * report he got in the second series.
 */
export const sisterList: readonly Told[] = [wishes, visits, last];

/**
 * Choices here are built with asked and carry no option id, so they change the reply and not the
 * course of the story. A third argument names who answers: in NAME one question goes to 'chaishen'
 * and the other to 'brother'. NAIL switches to the room with a turn of its own, because it begins
 * downstairs, while SEA sets its place for the whole story. ROW answers the question about the
 * school bench that the aunt asks in the paid text of her fourth debt.
 */
const sisterListStories = [
  ...story(CAT, [
    ['xiaoye/smile', '看吧。它们也看你们，别介意。'],
    [null, '小满蹲下来，从左到右，一只一只地问：“你会不会走丢？”'],
    ['brother/talk', '这只没听我说完。这只听完了，睡着了。这只……'],
    [null, '第三只把爪子放在他的本子上，正好压住“三十一”。'],
    ['brother/wow', '姐，它签字了。'],
    [
      'xiaoye/happy',
      '它叫账本。以前在粮店上班。',
      [asked('还要再想想', '想。它也在想。想好了，它会在门口等你们。'), asked('它吃什么？', '小鱼干。还有，别人正要坐的椅子。')],
    ],
    ['brother/smile', '三十一先画半个勾。另外半个，等它想好。'],
  ]),
  ...story(NAIL, [
    [null, '楼里有人在唱戏，唱到一半，正在城楼上看风景。你们站在楼下等他看完。'],
    ['role/talk', '叔，墙上能钉颗钉子吗？就一颗。'],
    ['brother/talk', '照片二十厘米，十一两重，钉子要一寸半的。我问过石叔叔。'],
    [
      null,
      '唱戏的把扇子收起来，进屋，拿出一把锤子，柄上缠着红布。',
      [asked('搬走时我们补平', '（“补它干什么！哪个房子没几颗钉子，那是它见过人！”）'), asked('钉他够得着的', '（“对！照片不是给墙看的！”）')],
    ],
    ['@ownRoom', '三锤。照片里四个人站直了。唱戏的退后两步，清清嗓子，把刚才那一句重新唱完了。'],
  ]),
  ...story(UNCOUNTED, [
    ['tangdie/talk', '一只凤凰，一只老虎。凤凰三块……'],
    ['brother/wow', '爷爷别说！今天是不用算的一天！'],
    ['tangdie/smile', '（他把价钱牌翻了过去。）那我也歇一天。'],
    ['brother/talk', '姐，三块加……'],
    ['role/smile', '小满。'],
    ['brother/shy', '没算！就是嘴自己动了一下！'],
    [
      'tangdie/happy',
      '拿着。不算的人，我不收钱。',
      [asked('这怎么行', '行。你一给钱，他就得找零。'), asked('谢谢老爹', '谢什么。回头别告诉我这是几只。')],
    ],
    ['brother/smile', '铅笔给你，姐。今天你替我收着。'],
  ]),
  ...story(HEIGHT, [
    [null, '小满贴着墙站得笔直，毛线帽把尺子顶了起来。'],
    ['lu/talk', '小满，帽子摘了。'],
    ['brother/shy', '不摘。帽子也是我。'],
    ['lu/smile', '那就戴着量。帽子三厘米。你，一米三八。'],
    ['brother/wow', '来的时候是一米三五！'],
    ['role/smile', '三厘米。是馒头，还是面？'],
    [
      'lu',
      '馒头，面，睡觉。还有一样，仪器量不出来。',
      [asked('什么？', '没人再催他快点吃。'), asked('是我做的菜？', '……菜我不评价。他没长歪，就算通过。')],
    ],
    ['brother/smile', '三十五，打勾。姐，你不用量，你早就够高了。'],
  ]),
  ...story(TREE, [
    ['@oldHouse', '满院子的草都绿了。枣树站在中间，半边枝子还空着，像衣服穿了一半。'],
    ['brother/cry', '它是不是……等不及我们了？'],
    [null, '马村长的喇叭从坡上先到，人后到。'],
    [
      'role/sad',
      '马爷爷，它死了吗？',
      [
        asked('还能救吗？', '（“救啥！枣树最懒！别的树都起了，它才翻个身！”）'),
        asked('是没浇水吗？', '（“浇啥！它是在睡！你爸当年也问过我这句！”）'),
      ],
    ],
    [null, '小满把耳朵贴在树皮上，听了很久，又把手指放在嘴上。'],
    ['brother/smile', '嘘。它说，再五分钟。'],
    ['role/smile', '……跟你早上一模一样。'],
  ]),
  ...story(REPORT, [
    ['teacher/smile', '语文八十四，数学九十六。体育……他把跑道数了一遍，说少了一米。'],
    ['role/wow', '数学扣的四分是什么？'],
    ['teacher/talk', '“小明有十二个苹果，吃了四个，还剩几个？”他写：先问小明饿不饿。'],
    ['role/shy', '这……怪我。'],
    [
      'teacher/happy',
      '我给了两分。评语我写了三遍，最后写了一句。',
      [asked('写的什么？', '“这个孩子，很会等人。”'), asked('我能看看吗？', '看吧。“这个孩子，很会等人。”')],
    ],
    [null, '小满在走廊尽头，背着书包，站得笔直，正在等你。'],
  ]),
  ...story(
    SEA,
    [
      ['lubo/smile', '海从哪儿算起？从你觉得脚不够长的地方。'],
      [null, '小满脱了鞋，往前走了七步，停下来，水正好没过脚背。'],
      ['brother/talk', '从这儿。我在这儿画个线。……线没了。'],
      ['lubo/happy', '画不住！我画了四十年！'],
      [
        'role/smile',
        '冷不冷？',
        [asked('回来穿鞋', '再等一个浪。这个浪是跟我一起来的。', 'brother'), asked('我也下来', '姐你站我左边！左边的浪大，给你！', 'brother')],
      ],
      [null, '回去的路上，鞋里有沙。小满没有倒，他说第三十八条带回来一点，算证据。'],
    ],
    { place: 'beach' },
  ),
  ...story(NAME, [
    [null, '废品站的黑板上，歪歪扭扭三个字。柴婶站在前面，手上全是粉笔灰，脸是红的。'],
    ['chaishen/shy', '哎呀你怎么来了！没写完呢！……这个“英”字，它老要倒！'],
    ['brother/happy', '柴奶奶，你把它的脚写开一点，它就站住了。'],
    ['chai/talk', '我跟她过了三十年，收据上一直画的圈。今天我才知道，她名字比我好看。'],
    [
      'role/smile',
      '学费怎么算？',
      [
        asked('该我们付学费', '付！一个字一斤纸壳子！三个字，算五斤！', 'chaishen'),
        asked('小满，收多少？', '不收。她说了，会把我的名字写在秤上。', 'brother'),
      ],
    ],
    [null, '她又写了一遍。这一遍，三个字都站住了。'],
  ]),
  ...story(NOODLE, [
    ['tang/wow', '一根的？那得现拉！谁过生日？'],
    ['brother/shy', '我。今天。就是今天，不是昨天，也不是明天。'],
    [null, '汤婶拉了一根面，从灶台拉到门口，绕过一个客人，绕回来。那个客人端着碗，一动没敢动。'],
    ['tang/happy', '不许咬断！加不加辣！……今天你说了算。'],
    ['brother/wow', '我说了算？……不加！'],
    [
      'role/smile',
      '生日快乐，小满。',
      [asked('许个愿吧', '许过了。它正坐在我对面，让我许愿。', 'brother'), asked('慢慢吃', '嗯。不费灯。天还亮着呢。', 'brother')],
    ],
    [null, '他吃了二十分钟，没有咬断。整条街的人都屏着气，面一进嘴，花爷那边“砰”的一声，爆米花开了。'],
  ]),
  ...story(ROW, [
    [null, '信纸上只有一行，铅笔写的，写得很慢，一个错字也没有。'],
    [null, '“婶婶：第三排，靠窗。小满。”'],
    ['role/talk', '……就这一句？'],
    [
      'brother/talk',
      '她上次问你我坐第几排，又说算了，不用说。',
      [asked('你都听见了', '我没睡着。我在数数。', 'brother'), asked('你不生她的气？', '生。可是她问了。问了就要答，文老师说的。', 'brother')],
    ],
    ['role/cry', '……'],
    [null, '你在后面添了两个字：都好。邮筒“咚”的一声，比上次轻。'],
  ]),
  ...story(LAST, [
    ['brother/smile', '四十二是你的。前面四十一条都是我要的，都有了。该你了。'],
    ['role/wow', '我……没想过。'],
    ['brother/talk', '你现在想。我等着。我很会等人，成绩单上写的。'],
    [null, '钟响了。头一天，你们就在这儿下的车，一个人一个包，他一块一块地数招牌。'],
    [
      'role/cry',
      '四十二……',
      [
        asked('就这样，别变', '“就这样，别变。”……姐，这条我一个人画不了勾，得天天画。', 'brother'),
        asked('我想去上夜校', '“姐姐上学。”好！家长会我去！我坐你的座位！', 'brother'),
      ],
    ],
    ['laoqi/smile', '小家伙，街上新挂了一块招牌，你数了没有？'],
    ['brother/wow', '……四十三！姐！本子还有没有下一页？'],
    [null, '有。还有很厚一沓。'],
  ]),
];

/**
 * Needs no options, as no choice above refers to a row; one that should have an effect would need
 * a list like hatOptions. The tasks leave through sisterList, so a new story takes three steps: an
 * id, an entry in the array and a talkAt that names it.
 */
export default wayIn({
  stories: sisterListStories,
});
