/*
 * Adds four tasks and two talks to the family's last chapter. sumDays is no chapter by itself:
 * sonLater spreads it between the school visit and the last call, so it has to fit both. Its final
 * task saves the 5000 that the last debt then asks for.
 */
import { between, save, storyIds, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/** The stool that the father has mended. 雷叔 sends it after him. */
const STOOL = 104004027;
/**
 * The amount beside it may be a fraction: the bank task pays 0.8, the 八毛 that its talk is about.
 */
const GOLD = 2;
const [BANK, SITE] = ['BuildingBank', 'BuildingConstrabutionSite'];
/**
 * Ids by position: A_DAY is opened at the bank, PASSING at the building site after the shift of
 * work.
 */
const [A_DAY, PASSING] = storyIds(306_105_310);

/** Days 44 to 46: 小禾 finds a mistake in a nine-year-old loan, and the father happens to pass by the building site. */
export const sumDays = between(606_105_210, '一家人：', [
  {
    id: 206_105_210,
    condition: 'DAY>=44',
    title: '多乘了一天',
    shortDesc: '陪小禾去永兴银行',
    desc: '小禾把信用社的借条看了一遍，放下，又拿起来看了一遍。她说：哥，九年前，他们多乘了一天。',
    ...talkAt(BANK, '我妹妹有话说', A_DAY),
    rewardItems: [[GOLD, 0.8]],
  },
  {
    id: 206_105_220,
    condition: 'DAY>=45',
    title: '他说他路过',
    shortDesc: '给雷叔搬一班砖 %c/%m',
    desc: '爸爸说今天出来走走，正好路过你的工地。工地在他散步的反方向，隔着半座城。',
    deed: ['MSG_FINISH_JOB', '2', 'ACCUMULATE', 1],
    receiveTaskPathPointId: SITE,
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 206_105_230,
    title: '凳子修好了',
    shortDesc: '问问雷叔，爸爸去哪儿了',
    desc: '你搬完最后一趟抬起头，围墙边只剩一张凳子。那张凳子少一条腿，少了三年，现在不少了。',
    ...talkAt(SITE, '我爸去哪儿了', PASSING),
    rewardItems: [[STOOL, 1]],
  },
  {
    id: 206_105_240,
    condition: 'DAY>=46',
    title: '五个格子',
    shortDesc: '手里攒到 %c/%m 元',
    desc: '小禾在墙上画了五个格子，一格一千，最后一笔正好五格。她说她不催，就是格子空着，她睡不着。',
    ...save(5000),
    rewardItems: [[GOLD, 60]],
  },
]);

/**
 * Three forms at 0.8 each make the 2.4 in 小禾's last line, so the refund can't be changed in the
 * task alone.
 */
const sumStories = [
  ...story(A_DAY, [
    ['sister/talk', '小字我看过了。第三行，利息按三百六十六天算，那年不是闰年。'],
    [null, '秦柜员拿出计算器。小禾在旁边等着，像在等一个走得慢的大人。'],
    ['qin/wow', '……多收了八毛。九年了，头一回有人看这行小字。'],
    [
      'role/shy',
      '八毛……',
      [
        asked('要不算了？', '不能算了。那天爸爸为了这八毛，少吃了一个烧饼。', 'sister'),
        asked('请退给我爸', '退给爸爸。他那天少吃了一个烧饼，我问过的。', 'sister'),
      ],
    ],
    ['qin/shy', '这就退，请填三张表。……表一张八毛，是我们出。'],
    ['sister/smile', '那三张表是两块四。以后小字写大一点，省钱。'],
  ]),
  ...story(PASSING, [
    ['lei/talk', '刚走。你搬了多久，他站了多久。我给他张凳子坐，他把凳子修了。'],
    ['role/shy', '他说什么了？'],
    [
      'lei/smile',
      '说你弯腰的架势不对，伤腰。我说，那你来一个我看看。',
      [
        asked('他真搬了？', '真搬。拐杖一靠，砖一托，漂亮。完了扶着墙站了十分钟，说在看风景。'),
        asked('他的腿……', '我也这么说！他说腿是腿，腰是腰，各算各的。'),
      ],
    ],
    ['lei/sad', '他让我别告诉你。……我这嗓门，藏得住什么。'],
    [null, '凳子上放着一副旧护腰，带子是新缝的，针脚一看就是两个人缝的。'],
  ]),
];

export default wayIn({
  stories: sumStories,
});
