/*
 * Tells how the brother pawns his hat, and splits on the player's answer beside the teapot. The
 * exported hatDays is spread into a series of sisterLater.story.ts, while hatLater holds two
 * branches, one for each answer. A choice in the TEAPOT story names a row of hatOptions by id;
 * that row raises the brother's favour and starts BOUGHT or LEFT. SCALES then tests through
 * PLOTTASK which way it went, and after three nights the branch leads on to REPAID or COLD.
 */
import { BRANCH, between, join, nights, save, series, storyIds, talkAt, work } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';

/**
 * First half of the pairs in rewardItems; the second half is the amount. The odd reward of 6 for
 * the COINS task completes a sum: 5594 from save plus 6 makes the 5600 of LAST in
 * sisterLater.story.ts.
 */
const [GOLD, EGG] = [2, 104_001_010];
const [STOVE, STORE, SCRAP, ROOM, SCHOOL] = ['NPCSweetPotate', 'NPCStore', 'BuildingRecycle', 'BuildingRentedhouse', 'BuildingSchool'];
/**
 * Names take their ids by position in the result of storyIds, so a new story belongs at the end.
 * Put in the middle, it would shift the id of each name after it.
 */
const [EARS, TEAPOT, SCALES, COINS, EVEN, REPAID, COLD] = storyIds(306_205_010);

/** Tasks for the two ways in which the story of the brother's hat ends: the player buys it back, or he earns it back. */
const [BOUGHT, LEFT] = [206_205_110, 206_205_120];
/**
 * Tie a choice in a story to its row in hatOptions. TEAPOT offers BUYS and LEAVES, which act;
 * SCALES offers HAS_IT and HAS_NOT, whose rows have a condition but no effects. A choice with 0 in
 * that place has no row here.
 */
const [BUYS, LEAVES, HAS_IT, HAS_NOT] = [506_205_010, 506_205_011, 506_205_012, 506_205_013];

/** Days 38 to 43: the brother is six 元 short, and pawns his hat. */
export const hatDays = between(606_205_010, '长大：', [
  {
    id: 206_205_010,
    condition: 'DAY>=38',
    title: '红耳朵',
    shortDesc: '去红薯炉找暖叔',
    desc: '暖叔托人带话：看见你弟弟了，人没事，就是少了点什么。',
    ...talkAt(STOVE, '他少了什么', EARS),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_205_020,
    condition: 'DAY>=39',
    title: '帽子在上班',
    shortDesc: '去有福杂货看看',
    desc: '早上出门，他的耳朵比昨天还红。小贾从你面前走过去，又走回来，又走过去，说今天天气真好。',
    ...talkAt(STORE, '您有话说？', TEAPOT),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_205_030,
    title: '五千五百九十四',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '小满算过，最后一笔你能挣到五千五百九十四。不是五千六。他很相信你，也很相信算术。',
    ...save(5594),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_205_040,
    condition: 'DAY>=40',
    title: '三斤八两',
    shortDesc: '去老柴废品站接小满',
    desc: '楼梯上没有人，有张字条：“没走丢。在亮的地方。在上班。”',
    seeksBrother: 'there',
    ...talkAt(SCRAP, '小满在这儿吗', SCALES),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_205_050,
    condition: 'DAY>=41',
    title: '换他陪你',
    shortDesc: '干活 %c/%m班，小满来数',
    desc: '他想看看那五千五百九十四是怎么来的。他说他不搬，他数：没课就在边上数，有课就放了学补数，数完了给你报个总数。',
    ...work(2),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_205_060,
    condition: 'DAY>=42',
    title: '六个硬币',
    shortDesc: '回家，小满等着算账',
    bAtHome: true,
    desc: '他把门关上，把本子打开，把凳子擦了擦，请你坐。',
    ...talkAt(ROOM, '开会吗？', COINS),
    rewardItems: [[GOLD, 6]],
  },
  {
    id: 206_205_070,
    condition: 'DAY>=43',
    title: '两个生字',
    shortDesc: '去永兴学校问文老师',
    desc: '婶婶的收据上会有两个字。小满想自己先写一遍，写对了，接电话的时候才不慌。',
    ...talkAt(SCHOOL, '“两清”怎么写', EVEN),
    rewardItems: [[GOLD, 40]],
  },
]);

/** Three days after the story of the hat. By then the brother could have earned the hat back, at two 元 a day. */
const hatLater = join(
  series(606_205_110, BRANCH, [
    { id: BOUGHT, title: '', ...nights(3) },
    {
      id: BOUGHT + 1,
      preTitle: '毛线帽：',
      title: '换了个债主',
      shortDesc: '回家收一笔账',
      bAtHome: true,
      desc: '帽子是你赎的，小满记下来了。他说账没有少，只是换了个人。',
      ...talkAt(ROOM, '什么账？', REPAID),
      rewardItems: [[GOLD, 6]],
    },
  ]),
  series(606_205_130, BRANCH, [
    { id: LEFT, title: '', ...nights(3) },
    {
      id: LEFT + 1,
      preTitle: '毛线帽：',
      title: '茶壶着凉了',
      shortDesc: '去有福杂货看看茶壶',
      desc: '小满戴着帽子回来的。他说交接很顺利，就是茶壶有点难过。',
      ...talkAt(STORE, '茶壶怎么了', COLD),
      rewardItems: [
        [EGG, 1],
        [GOLD, 20],
      ],
    },
  ]),
);

const BROTHER = 5;
/**
 * The price of six stands in the condition and in needCoin of BUYS, and the REPAID task gives six
 * back, so a new price goes into all three. With 5 元 the condition of BUYS fails, while LEAVES has
 * none and stays open. The start effects aim at the task with the three nights, not at the talk
 * behind it: starting BOUGHT + 1 would skip the wait.
 */
const hatOptions: OptionRow[] = [
  {
    id: BUYS,
    name: '赎回来',
    Condition: 'GOLD>=6',
    needCoin: 6,
    effects: [
      { do: 'relation', npc: BROTHER, favour: 4 },
      { do: 'task', id: BOUGHT, to: 'start' },
    ],
  },
  {
    id: LEAVES,
    name: '让他自己赎',
    effects: [
      { do: 'relation', npc: BROTHER, favour: 6 },
      { do: 'task', id: LEFT, to: 'start' },
    ],
  },
  { id: HAS_IT, name: '帽子回来了', Condition: `PLOTTASK(${BOUGHT})>1`, effects: [] },
  { id: HAS_NOT, name: '为了帽子', Condition: `PLOTTASK(${LEFT})>1`, effects: [] },
];

/**
 * A choice with an option lists label, spoken line, an unused slot, option id and reply; without
 * the undefined the id would land in the wrong slot. In COINS the turn belongs to 'role', so the
 * reply names the brother in its by field. TEAPOT must come before SCALES, which asks about the
 * tasks that TEAPOT starts.
 */
const hatStories = [
  ...story(EARS, [
    ['nuan/smile', '先伸手。……你的是热的。'],
    ['nuan/sad', '你弟弟的耳朵不是。早上从这儿过，红得像我炉子里的。'],
    ['role/wow', '他戴着毛线帽呀。'],
    [
      'nuan/talk',
      '没戴。我问他帽子呢，他说：在上班。',
      [
        asked('帽子上什么班？', '我也这么问。他说这是商业秘密。'),
        asked('他冷不冷？', '他说耳朵不算身上的。我给他左边捂了个红薯，右边他没要，说要公平。'),
      ],
    ],
    ['nuan/smile', '你先别问他。心里有主意的孩子，走路是直的。他走得很直。'],
  ]),
  ...story(TEAPOT, [
    [null, '柜台上有把茶壶。茶壶戴着一顶毛线帽，壶嘴从帽檐底下伸出来。'],
    ['jia/happy', '贵客！保温的！……不卖，不卖，人家押在这儿的。'],
    [null, '壶底压着张字条：“今借到贾叔叔六块。帽子先住这儿。它怕黑。小满。”'],
    ['role/cry', '……他要六块钱干什么？'],
    ['jia/shy', '他说最后一笔是五千六。他替你算过了，你能挣五千五百九十四。'],
    [
      'jia/talk',
      '我做买卖，从来不讲情面。……晚上我给它留了灯。',
      [
        ['赎回来', '六块给您。帽子我带走。', undefined, BUYS, { words: '好嘞！字条也拿走吧，我一看它，就少赚钱。' }],
        ['让他自己赎', '先放您这儿。他押的，让他自己来赎。', undefined, LEAVES, { words: '行。电费算我的。……你们家的人，都这么谈生意？' }],
      ],
    ],
    [null, '你走出门，听见小贾跟茶壶说：听见没有，你是讲信用的。'],
  ]),
  ...story(SCALES, [
    ['chaishen/happy', '三斤八两，算四斤！'],
    ['brother/talk', '三斤八两，算三斤八两。'],
    ['chaishen/angry', '我收了三十年，没见过你这么较真的！'],
    ['chai/smile', '他来了两天，卖纸壳子的多了一半。都说这儿的秤，旁边站着个讲理的。'],
    [
      'brother/shy',
      '姐。我上班，一天两块。三天就够了。',
      [
        ['帽子回来了', '帽子不是回来了吗？', undefined, HAS_IT, { words: '帽子是你赎的，那我就欠你六块。账没少，换了个人。' }],
        ['为了帽子？', '为了赎帽子？', undefined, HAS_NOT, { words: '嗯。我昨天去看过它。茶壶说，它干得不错。' }],
        ['耳朵冷不冷', '耳朵冷不冷？', undefined, 0, { words: '冷。可是冷不花钱。' }],
      ],
    ],
    ['chaishen/cry', '……三斤八两就三斤八两！老头子，照实写！'],
  ]),
  ...story(
    COINS,
    [
      ['brother/talk', '姐，婶婶最后一笔，五千六。'],
      ['role/smile', '我心里有数。'],
      ['brother/smile', '你五千五百九十四。我六块。写在一起。'],
      [null, '六个硬币，排成一排。第三个有点歪，他用手指把它推正了。'],
      [
        'role/cry',
        '……',
        [
          ['收下', '收下了。六块，一块不少。', undefined, 0, { by: 'brother', words: '那收据上也要有我的名字。写小一点就行。' }],
          ['买橡皮吧', '你留着，买半块橡皮。', undefined, 0, { by: 'brother', words: '不行！橡皮在“我们的”那边，这个在“婶婶的”那边！' }],
        ],
      ],
      [null, '他把两个数加了一遍，又加了一遍，一样。他松了一口气，松得像个大人。'],
    ],
    { place: 'ownRoom' },
  ),
  ...story(EVEN, [
    ['teacher/smile', '“两清”？课本里还没教到。'],
    ['brother/talk', '婶婶来电话的时候要用。写错了，怕不算数。'],
    ['teacher/talk', '“两”，你看里头，是两个人，在一个屋檐底下。“清”是水，看得见底。'],
    ['brother/wow', '那“两清”就是：两个人，住一个屋檐，看得见底。'],
    [
      'teacher/shy',
      '……字典上不是这么说的。',
      [asked('我觉得他对', '我也觉得。字典借你们，拿回去改一改。'), asked('那就这么写', '写大一点。写在你本子中间那条线上。')],
    ],
    [null, '他写了一整页。最后一个“两”字里，左边那个人高一点，右边那个人戴着帽子。'],
  ]),
  ...story(REPAID, [
    ['@ownRoom', '桌上六个硬币，旁边一张字条：“还姐姐。利息是一个拥抱，年底付。”'],
    ['role/smile', '年底？那还有十个月呢。'],
    [
      'brother/shy',
      '我算过，现在付，就没有利息了。',
      [asked('先付一半', '……半个？那你先蹲下来。'), asked('那我等着', '嗯。你很会等人。我是跟你学的。')],
    ],
  ]),
  ...story(COLD, [
    [null, '茶壶光着头，站在柜台最里面。小贾给它围了条抹布，怎么看都不像。'],
    ['jia/sad', '他来的时候，六个硬币，一个一个数给我。我说五个就行，他说那得改字条。'],
    ['role/smile', '他还说什么了？'],
    [
      'jia/shy',
      '他跟茶壶握了握手，说辛苦了。……贵客，哪儿有卖这种帽子的？',
      [asked('我妈织的', '……那买不着。行，那我给它买个盖。'), asked('我教您织', '教！学会了我给秤也织一顶！')],
    ],
    ['jia/happy', '茶叶蛋拿着！这回不是送的，是茶壶请的！'],
  ]),
];

/**
 * Leaves out hatDays, because sisterLater.story.ts already places it in a series of its own and a
 * second listing would enter the same task ids twice. The options must go along with the stories,
 * which refer to them by bare number.
 */
export default wayIn({
  seriesForHer: [hatLater],
  stories: hatStories,
  options: hatOptions,
});
