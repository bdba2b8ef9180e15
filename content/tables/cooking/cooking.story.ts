/*
 * Builds the cooking story for both lives from one template: talk to 宋姐, buy three ingredients,
 * cook a dish and sell one. `lesson` adds the life's number to its series, step and talk ids, so
 * that his and hers stay apart. The talks share their beginning and end, and differ in the middle.
 * `wayIn` receives the steps, the talks, the invitations and the thanks together, so their ids
 * have to agree.
 */
import { EGG, FLOUR, SCALLION } from '#content/goods/groceries';
import { asks, BRANCH, join, series, type Told } from '#content/goods/series/series';
import { story, type Turn } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
/**
 * The hotel's name serves both as the place to walk to and as the tag of whoever is spoken to in
 * the first step.
 */
const [HOTEL, SHOP, RESTAURANT] = ['BuildingHotel', 'BuildingSuperMarket', 'BuildingRestaurantChina'];
/** Added to the ids of steps and talks, because the sister has her own version of the story. */
const lives = { his: 0, hers: 100 } as const;
/**
 * His steps run from 210_002_010 to 210_002_040 and hers from 210_002_110 to 210_002_140, so the
 * offset of 100 keeps them from colliding.
 */
const FIRST = 210_002_010;
/**
 * The first step opens the talk with this id plus the life, and its deed waits for the same sum.
 * The talks in `cookingMeetings` have to be numbered alike.
 */
const MEETING = 310_002_010;

/** Returns the story in which 宋姐 teaches the player to cook. */
const lesson = (life: number): Told =>
  series(610_002_010 + life, BRANCH, [
    {
      id: FIRST + life,
      preTitle: '灶台：',
      title: '一只空碗',
      shortDesc: '去好再来宾馆找宋姐',
      desc: '宋姐端着一只空碗，在前台后面站了半天。她说她不饿，碗也说它不饿。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING + life],
      receiveTaskPathPointId: HOTEL,
      executeTaskNpcTag: HOTEL,
      executeTitle: '您的碗空着',
      executeTaskStoryId: MEETING + life,
      rewardItems: [[GOLD, 6]],
    },
    {
      id: 210_002_020 + life,
      preTitle: '灶台：',
      title: '单子上三样',
      shortDesc: '去满满超市买菜 %c/%m 样',
      desc: '单子写在客房登记表背面：面粉两斤，鸡蛋三个，香葱两根。二号房的客人也被写上去了，划掉了。',
      tip: '满满超市，点“逛超市”，都在“厨房”那一架上。',
      deed: ['MSG_SUPERMARKET_BUY_ANY_MATERIAL', '', 'ACCUMULATE', 3, 'early', [FLOUR, EGG, SCALLION].map(String)],
      receiveTaskPathPointId: SHOP,
      rewardItems: [[SCALLION, 1]],
    },
    {
      id: 210_002_030 + life,
      preTitle: '灶台：',
      title: '滋啦一声',
      shortDesc: '借灶台做一道菜',
      desc: '宋姐的锅很大，大到能听见回声。她把碗擦了两遍。',
      tip: '好再来宾馆，点“借灶台”。火苗走进绿格，就按“下锅”。',
      deed: ['MSG_I_COOK_FINISH_ONCE', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: HOTEL,
      rewardItems: [
        [FLOUR, 2],
        [EGG, 3],
        [SCALLION, 2],
      ],
    },
    {
      id: 210_002_040 + life,
      preTitle: '灶台：',
      title: '端上别人的桌',
      shortDesc: '去一锅永兴卖一道菜',
      desc: '宋姐尝了一口，放下筷子，又拿起来。她说：这个不能便宜了我。',
      tip: '一锅永兴，点“卖自己做的菜”。材料六块的饼，他们收十三。',
      deed: ['MSG_I_COOK_SELL_FOOD', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: RESTAURANT,
      rewardItems: [[GOLD, 12]],
    },
  ]);
/**
 * The two series get the ids 610_002_010 and 610_002_110.
 */
const cooking = join(lesson(lives.his), lesson(lives.hers));

/**
 * Shared beginning of the talk. It ends with the idle stove, which leads into either middle part.
 */
const lends: Turn[] = [
  ['song', '……你别看碗，碗是碗，我是我。'],
  ['role/talk', '您站这儿半天了。'],
  ['song/sad', '厨子上个月嫁去海边了，灶台还在，就是没人跟它说话。'],
];
/**
 * Shared end of the talk, with the shopping list and a choice of two replies. The ingredients and
 * amounts are the ones that the second step's description names.
 */
const list: Turn[] = [
  ['song', '单子给你：面粉两斤，鸡蛋三个，香葱两根，满满超市都有。六块钱，我出。'],
  [
    'role/wow',
    '那做好了……',
    [
      ['卖掉', '做好了我能拿去卖吗？'],
      ['分您一口', '做好了分您一口？'],
    ],
  ],
  ['song/happy', '一锅永兴收，十三块一份。我不要钱，我就站在旁边闻。'],
  ['song/shy', '……碗是顺手拿的。'],
];
/**
 * His talk has 3 + 1 + 4 turns and hers 3 + 2 + 4, because her brother joins in.
 */
const cookingMeetings: StoryRow[] = [
  ...story(MEETING + lives.his, [...lends, ['song', '你会做饭吧？会饿的人，学得都快。'], ...list]),
  ...story(MEETING + lives.hers, [
    ...lends,
    ['song', '你带着小满，两张嘴天天吃摊子，摊子都替你心疼。那灶台谁都能借，就你们没来过。'],
    ['brother/wow', '真的？姐，我可以负责尝。'],
    ...list,
  ]),
];

/** 宋姐 doesn't invite players who can cook already. */
const cookingBegins = { his: asks(FIRST + lives.his, [8, 18], 'COOKED==0'), hers: asks(FIRST + lives.hers, [8, 18], 'COOKED==0') };

/**
 * The ids in `thanks` are written out: 210_002_140 is his last step, 210_002_040, plus her offset
 * of 100. If an offset or a step id changes, they have to follow.
 */
export default wayIn({
  asksHim: [cookingBegins.his(8)],
  asksHer: [cookingBegins.hers(4)],
  series: [cooking],
  stories: cookingMeetings,
  thanks: [
    [210_002_040, 'song/happy', '他们真收了？……行，往后这灶台有你半个，锅归我。'],
    [210_002_140, 'song/happy', '他们真收了？……行，往后这灶台有你们俩半个，锅归我。'],
  ],
});
