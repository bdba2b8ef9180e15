import { SEA } from '#content/goods/seaCreatures';
import { asks, BRANCH, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const FIRST = 226_002_010;
const PIER = 'NPCFishMan';
const [INVITED, COUNTED, BOTH_INVITED, NAMED] = [326_002_010, 326_002_030, 326_002_050, 326_002_070];
const GOLD = 2;

const begins = (executeTaskStoryId: number): Step => ({
  id: FIRST,
  preTitle: '海边：',
  title: '海忘了拿走的',
  shortDesc: '去永河码头找鲁伯',
  desc: '鲁伯说，海一天要出去一趟。出去的时候走得急，总有东西忘了拿。',
  ...talkAt(PIER, '海去哪儿了？', executeTaskStoryId),
});

const tideForHim: Told = series(626_002_010, BRANCH, [
  begins(INVITED),
  {
    id: 226_002_020,
    preTitle: '海边：',
    title: '二十个花蛤',
    shortDesc: '给小禾攒花蛤 %c/%m',
    desc: '小禾要二十个花蛤，壳要一样大的。她说她会数。这一点谁也不怀疑。',
    tip: '找鲁伯“赶海”，一天一回。浪退下去的地方最多，看见大浪要躲。',
    deed: ['MSG_HAVE_ITEM', String(SEA.clam), 'GREATOREQUAL', 20],
    receiveTaskPathPointId: PIER,
  },
  {
    id: 226_002_030,
    preTitle: '海边：',
    title: '数给她听',
    shortDesc: '在码头数给小禾听',
    desc: '小禾要一个一个听着数。鲁伯愿意帮忙，条件是他数的也算数。',
    ...talkAt(PIER, '帮我数数', COUNTED),
    rewardItems: [[GOLD, 40]],
  },
]);
const tideForHer: Told = series(626_002_110, BRANCH, [
  begins(BOTH_INVITED),
  {
    id: 226_002_020,
    preTitle: '海边：',
    title: '会横着走的朋友',
    shortDesc: '赶海抓一只螃蟹',
    desc: '小满在清单上添了一条：认识一只螃蟹。',
    tip: '找鲁伯“赶海”，一天一回。螃蟹跑得快，看准了点它。看见大浪要躲。',
    deed: ['MSG_GOT_ITEM', String(SEA.crab), 'ACCUMULATE', 1],
    receiveTaskPathPointId: PIER,
  },
  {
    id: 226_002_030,
    preTitle: '海边：',
    title: '它得有个名字',
    shortDesc: '小满带螃蟹，码头见',
    desc: '小满想了一路。螃蟹也想了一路，想怎么从桶里出去。',
    ...talkAt(PIER, '它叫什么？', NAMED),
    rewardItems: [[GOLD, 40]],
  },
]);
const tideBegins = asks(FIRST, [7, 17]);

const tideMeetings: StoryRow[] = [
  ...story(INVITED, [
    ['role/wow', '鲁伯，海呢？'],
    ['lubo/smile', '出门了。两个钟头，准回来。'],
    [null, '水退得老远，沙子亮得像刚擦过的桌子。桌上还剩了不少菜。'],
    ['lubo/happy', '上个月我从这儿捡了一只龙虾，十一斤！'],
    [
      'role/smile',
      '十一斤？',
      [asked('连桶称的吧？', '……桶不重。桶也就八斤。'), asked('我信。', '（他愣了一下。）……三斤。你一信，我就说不下去了。')],
    ],
    ['lubo/talk', '记着：小浪送东西，大浪收东西。它一静下来，你就找盆往头上扣。'],
  ]),
  ...story(COUNTED, [
    [null, '你一个一个拿起来，敲一下桶沿。小禾听见一声，就记一个。'],
    ['lubo/happy', '十八，十九，二十，二十五！'],
    ['role/talk', '小禾说，二十后面是二十一。'],
    ['lubo/wow', '……这孩子多大？'],
    [
      'role/smile',
      '十一。',
      [asked('她从来不数错。', '那以后我钓的鱼，别让她称。'), asked('她说您再数一遍。', '（他清了清嗓子，很小声地从一开始。）')],
    ],
    [null, '小禾说，花蛤你留着喝汤，壳留一个大的给她就行。'],
  ]),
  ...story(BOTH_INVITED, [
    ['brother/wow', '姐！海没了！'],
    ['lubo/smile', '没丢。出去遛个弯，两个钟头回来。'],
    ['brother/talk', '真的？它认得路吗？'],
    ['lubo/happy', '比我认得。走，都换鞋。桶归你，盆归你姐。'],
    [
      'role/smile',
      '盆是干什么的？',
      [asked('装鱼？', '装你。大浪来了，往头上一扣，一二三，浪就过去了。'), asked('洗脚？', '（他看了看小满的脚。）……也行。先躲浪，后洗脚。')],
    ],
    ['brother/happy', '记一条：海会回来的。'],
  ]),
  ...story(NAMED, [
    ['brother/happy', '我想好了。它叫“马上”。'],
    ['lubo/wow', '马上？'],
    ['brother/talk', '姐每次说“马上就好”，都要等很久。它也是，叫它出来，它就往后退。'],
    ['role/shy', '……', [asked('这名字挺好。', '（小满把桶沿擦了擦，像擦一扇门。）'), asked('下次我快一点。', '真的？（他把这句也写下来了。）')]],
    ['lubo/smile', '“马上”留我这儿，桶里管住管水。你们随时来看。'],
    [null, '螃蟹举起一只钳子。也许是再见，也许是不服。'],
  ]),
];

export default wayIn({
  asksHim: [tideBegins(33)],
  asksHer: [tideBegins(14)],
  seriesForHim: [tideForHim],
  seriesForHer: [tideForHer],
  stories: tideMeetings,
});
