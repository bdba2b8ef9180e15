/*
 * Tells a side story of fifteen steps, in which the brother hangs up an envelope and follows the
 * slips people put in it. The steps are written with a day each, then turned into a series with
 * ids and conditions. Steps that are conversations only name a story id through talkAt, and the
 * lines for that id are written further down. The start is kept apart from the steps, because the
 * first one is offered by a trigger and not by a condition. At the end the trigger, the series and
 * the talks are registered together.
 */
import { asks, BRANCH, type Deed, type Step, series, storyIds, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Item ids for the rewards, which are pairs of id and amount: [GOLD, 20] gives twenty of item 2.
 * Names and ids are matched by position, so a new one has to be added at the same place in both
 * lists.
 */
const [GOLD, BUN, NOODLES, POTATO, POPCORN] = [2, 104001002, 104001014, 104001008, 104001202];
/**
 * Both are the reward of day 90, because the step of day 91 asks for a treasure to be dug up and
 * its tip sends the player to the detector in the bag. Moving either step must keep this order.
 */
const [DETECTOR, HOE] = [ItemConst.ITEM_ID_DETECTOR, 9301];
/**
 * Where the talk steps take place. CLOCK serves twice, for the first step and the last, since the
 * envelope is read where it was hung.
 */
const [CLOCK, STOVE, SCHOOL, JOBS, HOTEL, LAOQI] = [
  'BuildingZhongLou',
  'NPCSweetPotate',
  'BuildingSchool',
  'BuildingTalentMarket',
  'BuildingHotel',
  'NPCBeggar',
];
/**
 * Each id is used twice: by the step that starts the talk and by the story that holds its lines.
 * They are handed out by position, so a name put in the middle changes the ids of those after it.
 */
const [HUNG, SMELL, CAP, STAMP, CHAIR, SUN, PEOPLE] = storyIds(306_206_010);

/**
 * Id of the first step, and the one the trigger asks for. The later steps count on from it in
 * tens.
 */
const FIRST = 206_206_010;
/**
 * A deed that is done after a single time. The steps that want more write theirs in full, such as
 * three trees or five neighbours. The param narrows what counts: 'arcade' asks for a game there,
 * while the step of day 93 passes '*' and takes any fun.
 */
const once = (event: Deed[0], param = ''): Deed => [event, param, 'ACCUMULATE', 1];

/** A step for each day from day 84 on: the sister hears what people like best about the town, and tries things that are new to her. */
const slips: readonly (Omit<Step, 'id' | 'preTitle' | 'condition'> & { day: number })[] = [
  {
    day: 84,
    title: '你最喜欢哪儿',
    shortDesc: '去钟楼找小满',
    desc: '单子上写的都是小满喜欢的。他忽然想知道，别人喜欢永兴的哪儿。他借了一颗钉子，和一只信封。',
    seeksBrother: 'there',
    ...talkAt(CLOCK, '挂高一点？', HUNG),
    rewardItems: [[BUN, 1]],
  },
  {
    day: 86,
    title: '刮开以前',
    shortDesc: '刮一张刮刮乐',
    desc: '第一张纸条：“有福杂货的刮刮乐。刮开以前，它什么都是。”字写得很小，像是怕花墨水。',
    tip: '有福杂货就有卖。刮一张，中不中都算。',
    deed: once('MSG_SCRAPE_ONE_LOTTERY'),
    receiveTaskPathPointId: 'NPCStore',
    rewardItems: [[GOLD, 20]],
  },
  {
    day: 87,
    title: '还热着的凳子',
    shortDesc: '和小枰下一盘棋',
    desc: '第二张：“石桌左边那只凳子。赢的人刚走，还热着。”纸条是从棋谱上撕下来的。',
    tip: '小枰坐在石桌边上，点“随便下下”。输赢都算。',
    deed: once('MSG_GOBANG'),
    receiveTaskPathPointId: 'NPCGoBangGenius',
    rewardItems: [[POPCORN, 1]],
  },
  {
    day: 88,
    title: '它知道你来过',
    shortDesc: '摇三棵树 %c/%m',
    desc: '第三张：“随便哪棵树。摇一摇，它就知道有人来过。”纸条上有一股味道，越闻越饿。',
    tip: '走到树下，摇一摇。',
    deed: ['MSG_SHAKE_TREE', '', 'ACCUMULATE', 3, 'each'],
    rewardItems: [[BUN, 1]],
  },
  {
    day: 89,
    title: '红薯味的字',
    shortDesc: '去红薯炉问问暖叔',
    desc: '小满把第三张纸条闻了三遍，说是谁写的，他心里有数了。',
    ...talkAt(STOVE, '这是您写的？', SMELL),
    rewardItems: [[POTATO, 1]],
  },
  {
    day: 90,
    title: '摊开的牌',
    shortDesc: '去街心公园打一副残局',
    desc: '第四张：“街心公园那桌牌。两家都摊开，谁也别猜谁。”写的人大概还喊了一声，墨都溅出来了。',
    tip: '到街心公园的石桌边，点“残局”。输了也算。',
    deed: once('MSG_JOIN_DOUDIZHU'),
    receiveTaskPathPointId: 'BuildingPark',
    rewardItems: [
      [DETECTOR, 1],
      [HOE, 1],
    ],
  },
  {
    day: 91,
    title: '底下',
    shortDesc: '在城里挖出一样宝贝',
    desc: '第五张只有两个字：“底下。”笔尖把纸戳穿了，看得出来，写的人挖得很认真。',
    tip: '在背包里点开寻宝探测器，“使用”。跟着滴滴声走，到了就挖。',
    deed: once('MSG_DIG_A_TREASURE'),
    rewardItems: [[NOODLES, 1]],
  },
  {
    day: 92,
    title: '谁埋的',
    shortDesc: '去永兴学校问问小豆',
    desc: '坑边上有一只很小的脚印。小满蹲下来比了比，说这双鞋坐在他前面两排。',
    ...talkAt(SCHOOL, '底下有什么？', CAP),
    rewardItems: [[BUN, 1]],
  },
  {
    day: 93,
    title: '今天别干活',
    shortDesc: '玩一样好玩的',
    desc: '第六张：“今天别干活。”没写地方，只盖了一个圆印，糊了，认得出最后三个字：专用章。',
    tip: '下棋、钓鱼、刮刮乐、去电玩城，都算。',
    deed: once('MSG_FINISH_FUN_ANY', '*'),
    rewardItems: [[GOLD, 60]],
  },
  {
    day: 94,
    title: '专用章',
    shortDesc: '去人才市场找苗姐',
    desc: '全永兴只有一个人把章挂在脖子上。她介绍过几百份活，没有一份叫玩。',
    ...talkAt(JOBS, '这章是您的吧', STAMP),
    rewardItems: [[POPCORN, 1]],
  },
  {
    day: 95,
    title: '飞过三秒',
    shortDesc: '去电玩城飞一局',
    desc: '第七张：“电玩城有一台能飞。我飞过三秒。第四秒是根柱子。”',
    tip: '到电玩城点“云中飞”。飞多远都算。',
    deed: once('MSG_FINISH_FUN_ANY', 'arcade'),
    receiveTaskPathPointId: 'BuildingArcade',
    rewardItems: [[GOLD, 20]],
  },
  {
    day: 96,
    title: '门口那把椅子',
    shortDesc: '去好再来宾馆坐一坐',
    desc: '第八张：“好再来门口那把椅子。有人坐下，我就给他留灯。”',
    ...talkAt(HOTEL, '我坐一会儿', CHAIR),
    rewardItems: [[NOODLES, 1]],
  },
  {
    day: 97,
    title: '三点的太阳',
    shortDesc: '去陪老七坐坐',
    desc: '第九张没有字，只有一小块晒黄了的纸。小满举起来对着光看了半天，说上面有太阳。',
    ...talkAt(LAOQI, '借个座', SUN),
    rewardItems: [[BUN, 1]],
  },
  {
    day: 98,
    title: '不是地方',
    shortDesc: '和五个街坊说说话 %c/%m',
    desc: '信封里还剩十几张。小满一张一张看完，没说话，又从头看了一遍。他说，剩下的写的都不是地方。',
    tip: '路上碰见谁都行。买东西、找活不算，说完话再走才算。',
    deed: ['MSG_TALK_WITH_NEIGHBOUR', '*', 'ACCUMULATE', 5, 'each'],
    rewardItems: [[POTATO, 1]],
  },
  {
    day: 99,
    title: '剩下的那些',
    shortDesc: '回钟楼把信封取下来',
    desc: '信封鼓鼓的，把钉子都坠弯了。小满站在底下等你，他说这几张要两个人一起念。',
    ...talkAt(CLOCK, '念给我听听', PEOPLE),
    rewardItems: [[GOLD, 40]],
  },
];

/**
 * The day is taken out of each step and becomes its condition: the second slip, day 86, gets id
 * 206_206_020 and DAY>=86, and the last, day 99, gets 206_206_150. As it says "from that day on",
 * a player who is late can still go on. The first step has no condition, because its day goes to
 * the trigger below. Ids follow the place in the list, so a step put in the middle renumbers all
 * that come after it.
 */
export const envelope: Told = series(
  606_206_010,
  BRANCH,
  slips.map(({ day, ...step }, i) => ({ ...step, id: FIRST + 10 * i, preTitle: '信封：', ...(i > 0 && { condition: `DAY>=${day}` }) })),
);
/**
 * The starting day is read from the first slip, so it is changed in one place only. The list must
 * not be empty.
 */
const envelopeBegins = asks(FIRST, [7, 18])(slips[0]!.day);

/**
 * One story for each of the seven ids above. A line names its speaker and face, or null where
 * something is told and not said. A third entry offers questions with their answers, and the name
 * after an answer says who gives it, as where the sister speaks and the brother replies.
 */
const envelopeMeetings = [
  ...story(HUNG, [
    [null, '小满把信封钉在柱子上，退后两步，看它正不正。信封上写着：你最喜欢永兴哪儿？不用写名字。'],
    ['laoqi/smile', '挂低一点，有人够不着。……算了，够得着的替他写。'],
    [
      'role/smile',
      '要是没人写呢？',
      [
        asked('那就空着？', '空着也行。我每天来看一眼，它就不算没人理。', 'brother'),
        asked('我先写一张？', '你不行，你是自己人，算作弊。', 'brother'),
      ],
    ],
    [null, '你们走出去十步，听见后面有人借笔。'],
  ]),
  ...story(SMELL, [
    ['brother/talk', '暖叔，请您把手伸出来。'],
    [null, '小满拿纸条上的黑指印比了比，点点头，把纸条折好，还给他。'],
    ['nuan/shy', '不是说，不用写名字吗？'],
    ['brother/smile', '您没写。是红薯写的。'],
    [
      'role/smile',
      '您怎么不写这个炉子？',
      [
        asked('炉子不好吗？', '炉子是我喜欢它。树不一样，树我每次去，它都抖一下。'),
        asked('树有什么好？', '它站了五十年，没喊过累。我站了三十年，天天喊。'),
      ],
    ],
  ]),
  ...story(
    CAP,
    [
      ['xiaodou/wow', '你们挖到了？是不是瓶盖？上面写着再来一瓶？'],
      ['role/talk', '……是你埋的？'],
      ['xiaodou/happy', '我埋了九个！我怕以后的人没东西挖！'],
      [
        'brother/talk',
        '那你自己挖什么？',
        [asked('她自己也挖？', '也挖呀。我忘了埋在哪儿了。', 'xiaodou'), asked('记在哪儿了？', '没记！记了就不是宝贝了，是东西！', 'xiaodou')],
      ],
      [null, '小满把这句抄在单子背面。他的字比小豆整齐。他看了一会儿，又把它写歪了一点。'],
    ],
    { place: '' },
  ),
  ...story(STAMP, [
    ['miao/wow', '我？我能写这种话？……拿来我看看。哟，盖歪了。'],
    ['miao/shy', '那天晚上灯都灭了，我还坐在这儿。我想，我上一次玩是什么时候。没想起来。'],
    [
      'role/smile',
      '那您也去玩一天？',
      [asked('您也去吧', '我去了谁给你们找活！……那就收工去。'), asked('您想玩什么？', '我哪知道！你们玩过的说一声，我给它写个岗位要求。')],
    ],
    ['brother/talk', '要求：会笑。'],
    ['miao/happy', '待遇呢？'],
    ['brother/smile', '天黑前到家。'],
  ]),
  ...story(CHAIR, [
    ['song/smile', '坐。今天不收钱，坐多久都不收。'],
    [null, '椅子叫了一声，比楼上的床叫得轻一点。'],
    ['brother/talk', '宋姨，它都等过谁？'],
    ['song/talk', '什么人都等过。有一回天快黑了，等来两个。一个的包比人大，一个一路在数招牌。'],
    ['role/shy', '……那是我们。'],
    [
      'song/happy',
      '那天我就想，这灯晚点再关。后来就改不掉了。',
      [asked('灯费算我们的', '算什么算！你们一坐下，它自己就亮了！'), asked('以后我们也留灯', '留吧。留灯不费电，费心。')],
    ],
  ]),
  ...story(SUN, [
    ['laoqi/smile', '坐。往左一点，右边那块，三点一刻就凉了。'],
    [null, '三个人坐成一排。他说，每天三点，太阳会走到鞋尖，再慢慢走到膝盖上。'],
    [
      'brother/talk',
      '您那张，为什么不写字？',
      [asked('您写的是什么？', '写了。晒没了。', 'laoqi'), asked('是写不下吗？', '写得下。就是写完一看，不如不写。', 'laoqi')],
    ],
    ['role/smile', '……挤着坐，是挺暖和。'],
    ['laoqi/happy', '你们来的头一天，站的也是这儿。那天没座。今天补上。'],
  ]),
  ...story(PEOPLE, [
    ['brother/talk', '“红薯炉后面那位。”“问我加不加辣的。”“借我笔的人。”……姐，他们写的都是人。'],
    ['brother/wow', '这张：“替我数砖的小孩。”'],
    ['role/smile', '谁的砖？'],
    ['brother/shy', '石叔叔的。他老是数到七百九，就饿了。'],
    ['laoqi/smile', '还有一张，粘在底上了。'],
    [null, '“新来的那两个。不知道叫什么。看见他们在走，就觉得路是通的。”'],
    [
      'role/cry',
      '这是谁写的？',
      [
        asked('认得出字吗？', '认得出。不说。不用写名字，说好的。', 'brother'),
        asked('你写了没有？', '写了。我写的是你。在你口袋里，你一直没摸着。', 'brother'),
      ],
    ],
    [null, '信封没有取下来。小满说，钉子都弯了，它是想留下。'],
  ]),
];

/**
 * The steps carry only story ids, so the talks have to be registered along with the series.
 */
export default wayIn({
  asksHer: [envelopeBegins],
  series: [envelope],
  stories: envelopeMeetings,
});
