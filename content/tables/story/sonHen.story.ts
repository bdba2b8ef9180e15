/*
 * Tells of a lost hen in seven tasks and of the two endings that follow from one answer. henDays
 * is no chapter by itself: sonLater spreads it in at the head of its last chapter. The talk at the
 * building site gives the choice, and the answer starts ON_SITE or AT_HOME, the first task of one
 * branch in henLater. Conditional answers read the same two tasks back, here at the dinner and
 * later at the school through whereIsTheHen.
 */
import { BRANCH, between, join, nights, series, storyIds, talkAt, untilFlood } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';

/**
 * Item ids for the first place of a rewardItems pair; the second place is the amount. The other
 * story tables declare GOLD as 2 for themselves, so a change here doesn't reach them.
 */
const [GOLD, POTATO] = [2, 104001008];
/**
 * Names and strings are paired by position, and a string moved on its own would send talks to the
 * wrong place without a type error. The spelling of the building site is the key itself and stands
 * the same in sonSums and sonWater, so correcting it here alone would part them.
 */
const [SITE, FLAT, BUNS, MARKET, SCRAP, HOTEL, SOUP] = [
  'BuildingConstrabutionSite',
  'BuildingRentNew',
  'NPCBaozi',
  'BuildingSuperMarket',
  'BuildingRecycle',
  'BuildingHotel',
  'NPCNoodles',
];
/**
 * Each name takes the id at its place in the list, so a new one belongs at the end; in the middle
 * it would shift those after it. An id is used twice, in talkAt, where a task opens the talk, and
 * in story, where its lines are given. The first seven serve henDays, SAFETY and ALARM one ending
 * each.
 */
const [TRACKS, HELMET, PRICE, TUBE, AGAIN, BOWLS, FEAST, SAFETY, ALARM] = storyIds(306_105_010);

/** Tasks for the two ways in which the story of the hen ends: it looks after the building site, or wakes the third floor. */
const [ON_SITE, AT_HOME] = [206_105_110, 206_105_120];
/**
 * STAYS and COMES stand on the two answers to 雷叔 and decide the ending, WORKS and LOOKS_ON on
 * answers that recall this choice, EATS on the meal. A reply carries its option id in the fourth
 * place; a 0 there matches no row of henOptions.
 */
const [STAYS, COMES, WORKS, LOOKS_ON, EATS] = [506_105_010, 506_105_011, 506_105_012, 506_105_013, 506_105_014];

/** Days 38 to 41: the hen that mother has brought, a lamp that father has noticed, and the neighbours who fed their son. */
export const henDays = between(606_105_010, '一家人：', [
  {
    id: 20_501,
    baseTaskId: 606_101_510,
    title: '多了一张嘴',
    shortDesc: '去包子摊打听一只鸡',
    desc: '妈妈从老家拎来的那只鸡，说好今天炖汤。早上绳子还系得好好的，系着爸爸的一只鞋。',
    ...talkAt(BUNS, '您见过一只鸡吗', TRACKS),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_105_010,
    title: '工地没声音',
    shortDesc: '去永兴工地找那只鸡',
    desc: '隔着两条街，听不见雷叔。这件事比丢了鸡严重。',
    ...talkAt(SITE, '出什么事了', HELMET),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_105_020,
    condition: 'DAY>=39',
    title: '没有鸡的鸡汤',
    shortDesc: '去满满超市找妈妈',
    desc: '汤还是要炖的，妈妈说她欠着人情。她在满满超市刚上了一天班，鸡蛋那边就围了一圈人。',
    ...talkAt(MARKET, '妈，挑好了吗', PRICE),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 206_105_030,
    condition: 'DAY>=40',
    title: '三个字',
    shortDesc: '去老柴废品站要根灯管',
    desc: '上班的路上，爸爸看见一盏灯在闪。他发来消息，打了十分钟，一共三个字：“要灯管。”',
    ...talkAt(SCRAP, '有旧灯管吗', TUBE),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_105_040,
    title: '“再”字',
    shortDesc: '把灯管送到好再来宾馆',
    desc: '他说的那盏灯，离地四米。他的腿，大夫说先走平路。',
    ...talkAt(HOTEL, '爸，您在哪儿', AGAIN),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 206_105_050,
    condition: 'DAY>=41',
    title: '七个碗',
    shortDesc: '找汤婶借碗',
    desc: '妈妈数好了，喂过你的有七个人。家里四个碗，其中一个归爸爸装螺丝。',
    ...talkAt(SOUP, '能借几个碗吗', BOWLS),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_105_060,
    title: '开饭',
    shortDesc: '带着碗回家',
    bAtHome: true,
    desc: '楼道里已经有人在排队。最前面那个大嗓门，是踮着脚上来的。',
    ...talkAt(FLAT, '碗来了', FEAST),
    fills: 40,
    rewardItems: [
      [POTATO, 4],
      [GOLD, 20],
    ],
  },
]);

/** The story goes on two nights later, at the building site or at home. */
const henLater = join(
  series(606_105_110, BRANCH, [
    { id: ON_SITE, title: '', ...nights(2) },
    {
      id: ON_SITE + 1,
      preTitle: '小数点：',
      title: '四十一号',
      shortDesc: '去永兴工地看看鸡',
      desc: '雷叔给它发了工号。石大勇是四十号，干了六年；它是四十一号，干了两个晚上。',
      ...talkAt(SITE, '它干得怎么样', SAFETY),
      rewardItems: [[GOLD, 20]],
    },
  ]),
  // The balcony, and the neighbour whom the hen wakes, are in the town only before the flood.
  untilFlood(
    series(606_105_130, BRANCH, [
      { id: AT_HOME, title: '', ...nights(2) },
      {
        id: AT_HOME + 1,
        preTitle: '小数点：',
        title: '五点整',
        shortDesc: '回家听邻居说话',
        bAtHome: true,
        desc: '它住在阳台上，早上五点准时报时。母鸡不打鸣，它没听说过这条规矩。',
        ...talkAt(FLAT, '吵着您了？', ALARM),
        rewardItems: [[GOLD, 20]],
      },
    ]),
  ),
);

/**
 * STAYS and COMES each raise one relation by 6 and start one task, and that task is how this table
 * remembers the choice. WORKS and LOOKS_ON test it. The template writes the id as plain digits, so
 * the first condition reads PLOTTASK(206105110)>1. After 抱它回家 it is 206105120 that has been
 * started, so 它在阳台 is the answer that can become true. EATS has neither condition nor effects,
 * just its two amounts.
 */
const henOptions: OptionRow[] = [
  {
    id: STAYS,
    name: '它归您管',
    effects: [
      { do: 'relation', npc: 8, favour: 6 },
      { do: 'task', id: ON_SITE, to: 'start' },
    ],
  },
  {
    id: COMES,
    name: '抱它回家',
    effects: [
      { do: 'relation', npc: 2, favour: 6 },
      { do: 'task', id: AT_HOME, to: 'start' },
    ],
  },
  { id: WORKS, name: '它在工地', Condition: `PLOTTASK(${ON_SITE})>1`, effects: [] },
  { id: LOOKS_ON, name: '它在阳台', Condition: `PLOTTASK(${AT_HOME})>1`, effects: [] },
  { id: EATS, name: '吃！', feelNum: 20, fullNum: 50, effects: [] },
];
/** Answers that the player can only give if they are true: the hen is at the building site, or at home. */
export const whereIsTheHen = { site: WORKS, home: LOOKS_ON } as const;

/**
 * At the dinner two replies carry WORKS and LOOKS_ON, while 叫萝卜汤 carries 0 and so depends on
 * neither ending; without it the question would rest on conditions alone. Numbers in the words
 * hang together across talks and tasks: seven people have fed the son and seven bowls are
 * borrowed, and forty workers make the hen number forty-one.
 */
const henStories = [
  ...story(TRACKS, [
    ['role/talk', '黄的，走路像来查账的。'],
    ['yuan/smile', '来过。专挑破了皮的包子吃，跟你刚来那会儿一模一样。'],
    ['role/shy', '……它给钱了吗？'],
    ['yuan/happy', '你给过吗？', [asked('我替它付', '破皮的不卖，只送。鸡也一样。'), asked('它往哪儿走了', '工地。走得可急了，像是要迟到。')]],
    ['yuan/talk', '快去吧，往工地那头。它比你头一天强，一个弯都没拐错。'],
  ]),
  ...story(HELMET, [
    [null, '四十个人踮着脚搬砖。风从脚手架里过，也放轻了步子。'],
    ['lei/talk', '（小声）嘘。'],
    ['shi/smile', '（小声）它在最小那顶安全帽里。坐了一个钟头，雷叔陪它站了一个钟头，哈……唔。'],
    ['lei/shy', '（小声）那顶六年没人认。它一顶一顶试过来，认了。'],
    [null, '鸡腿上系着张纸条，小禾的字：“它叫小数点。会下蛋，不会算数。不许炖。”'],
    ['role/wow', '……我说绳子上怎么是我爸的鞋。'],
    [
      'lei/talk',
      '（小声）我这儿正缺个管安全的。它站哪儿，哪儿的人就看脚底下。你……要带走？',
      [
        ['它归您管', '那它归您管。晚上我妈要是问，就说它找着活了。', undefined, STAYS, { words: '（雷叔笑了。很小声地。）' }],
        ['抱它回家', '我抱回去。我妹妹还没到，它得替她占个位置。', undefined, COMES, { words: '（雷叔连鸡带帽子递过来。）帽子也拿着，那是人家的。' }],
      ],
    ],
    [null, '它站起来，抖了抖，让开半步。帽子里有一个蛋，还是热的。'],
    ['lei/angry', '看什么看！干活！人家蹲了一会儿就有成果了！'],
  ]),
  ...story(PRICE, [
    ['ruan/wow', '大姐，“今天打折”的牌子，你怎么改成“今天也是这个价”了？'],
    ['mother/talk', '这折打了几年了？'],
    ['ruan/smile', '五年！一天没停过！'],
    ['mother/smile', '我问了门口的大爷，五年前比现在便宜。你们这折，是往上打的。'],
    ['ruan/wow', '……我站了六年，头一个算出来的。'],
    ['role/shy', '妈，您才上了一天班。'],
    [
      'mother/talk',
      '班照上，菜也得买，我就是不知道买几个人的。你说，这一个多月，谁喂过你？',
      [
        ['一个一个数', '袁嫂，暖叔，雷叔，宋姐……', undefined, 0, { by: 'mother', words: '慢点，我掰手指头。……七个？七个人喂一个，还喂这么瘦？' }],
        asked('数不清了', '数不清才是真吃过。那就按七个算，七个人坐得热闹。', 'mother'),
      ],
    ],
    ['ruan/happy', '大姐，往后价签都归您写！我不敢写了！'],
    [null, '妈妈把歪了的一排鸡蛋，一个一个扶正了。排队的人站得也直了一点。'],
  ]),
  ...story(TUBE, [
    ['chai/smile', '有一根。老电影院拆下来的，亮了二十年，没迟到过一场。'],
    ['role/talk', '多少钱？'],
    ['chai/talk', '我这儿论斤。放上来。'],
    [null, '秤杆晃了晃，停了。柴叔弯下腰看，又直起来看。'],
    [
      'chai/smile',
      '四两。四两是玻璃。光没有分量，不收钱。',
      [asked('那玻璃多少钱？', '玻璃是光的袋子。哪有卖东西还收袋子钱的。'), asked('谢谢柴叔', '谢灯管。它在我这儿躺了三年，天天问我几点开场。')],
    ],
    ['chaishen/happy', '四两算半斤！老头子，给孩子写半斤的人情！'],
  ]),
  ...story(
    AGAIN,
    [
      [null, '桌子上站着椅子，椅子上站着爸爸。宋姐一手扶桌子，一手抱着拐杖，两只手都在抖。'],
      ['song/wow', '你可来了！他说他的腿只怕平地！'],
      [
        'father',
        '灯管。',
        [
          ['爸，我来拧', '您下来，我来拧。', undefined, 0, { by: 'father', words: '……左边先进。（他在下面扶着椅子，扶得比宋姐稳。）' }],
          ['我扶着您', '我在下面扶着您。', undefined, 0, { by: 'father', words: '扶椅子。我比椅子稳。' }],
        ],
      ],
      [null, '亮了一下，灭了，又亮了。街上的人都抬起头，念出声来：好，再，来。'],
      ['song/cry', '九年了。客人都念“好来”。没有一个念过“再”。'],
      ['role/smile', '（我头一天晚上，念的也是“好来”。）'],
      ['father/smile', '它九年没上班，先上半天。累了会灭，灭了别骂它。'],
      ['song/smile', '大哥，多少钱？您说个数。'],
      ['father', '不要。……你楼上有张床叫得不对，我明天来听听。'],
    ],
    { place: '' },
  ),
  ...story(BOWLS, [
    ['tang/talk', '借几个？'],
    ['role/smile', '七个。'],
    ['tang/talk', '加不加辣？'],
    ['role/wow', '……碗，也加吗？'],
    ['tang/happy', '加！', [asked('那就加吧', '好！七个加辣的碗！'), asked('有一个不加行吗', '行！六个加辣，一个特辣！')]],
    ['tang/smile', '明天还我。不用洗，你们洗的我还得再洗一遍。……我也算七个里头的吧？'],
  ]),
  ...story(FEAST, [
    [null, '爸爸把门拆下来当桌子。他说门比桌子大，他第一天就看出来了。'],
    ['lei/happy', '（小声）菜呢？……哎，我小声什么。菜呢！！'],
    ['yuan/smile', '我带了包子。破了皮的，今天一个一个挑的。'],
    ['nuan/smile', '先伸手。都伸。……行，都是热的，坐。'],
    [
      'song/happy',
      '大姐，鸡汤里没有鸡，那这汤叫什么？',
      [
        ['鸡在上班', '叫“鸡没空”。它在工地值夜班。', undefined, WORKS, { by: 'lei', words: '它不肯下班！我能怎么办！' }],
        ['鸡在看着', '叫“鸡看着呢”。各位小声点。', undefined, LOOKS_ON, { by: 'mother', words: '它在阳台上，眼睛都没眨。吃萝卜，吃萝卜。' }],
        ['叫萝卜汤', '叫萝卜汤。', undefined, 0, { by: 'mother', words: '叫人情汤。萝卜是萝卜，人情是你们的。' }],
      ],
    ],
    [null, '爸爸端着碗站起来。屋里安静了。他看着这七个人，嘴动了三次。'],
    ['father', '……吃。', [['吃！', '吃！', undefined, EATS, { by: 'lei', words: '吃！！' }]]],
    [null, '七个加辣的碗，喝得照得见人。汤婶说对了，不用洗。'],
  ]),
  ...story(SAFETY, [
    ['lei/smile', '才一会儿，四个人系了鞋带，两个人戴了帽子，高老三给它让了路。'],
    ['gao/shy', '它盯着我看。跟我老婆一个眼神。'],
    ['role/smile', '那工钱怎么算？'],
    [
      'lei/talk',
      '一天一把米。它自己倒贴一个蛋，我说不用，它不听。',
      [asked('蛋您留着', '留什么！四十个人分两个蛋，昨天差点打起来。都拿走！'), asked('我带给我妈', '带！替我说一声，她家出来的，都能干。')],
    ],
  ]),
  ...story(ALARM, [
    ['third/tired', '你家那只……是母鸡？'],
    ['role/shy', '是。对不起，我今晚给它盖床被子。'],
    ['third/talk', '别盖。我上早班，三年，天天迟到，闹钟都摔了四个。'],
    [
      'third/smile',
      '这两天一次没迟到。它喊完了，还在阳台那头看我起没起。',
      [
        asked('那就好', '跟它说，星期天我休息。它要是能记住，我送它一棵白菜。'),
        asked('它收蛋钱吗', '倒过来了吧？……哦，你是说蛋给我？不用，我给它带了米。'),
      ],
    ],
    [null, '你回到阳台。窝里有两个蛋，排得整整齐齐，像等着点名。'],
  ]),
];

/**
 * henDays isn't handed over here, because it is already part of sonLater's chapter and would bring
 * the same task ids a second time. henLater goes in as one joined entry with both branches, of
 * which untilFlood wraps just the one at home.
 */
export default wayIn({
  seriesForHim: [henLater],
  stories: henStories,
  options: henOptions,
});
