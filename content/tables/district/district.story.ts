import { levelsOf, ornaments, shops, tellIncome } from '#content/goods/district';
import { HELMET } from '#content/goods/pets';
import { type Step, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import type { Offers } from '#content/wayIn';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';

const CEMENT = 104003308;
const COUPON = 115000001;
const [GATE, GUIDE] = ['NewMapBlock1', 'NPCxiaosheng'];
/** Goal of a step: the door of one of the player's own shops. */
const SHOP = 'ownShop';
const POSTBOX = ornaments.find(([, name]) => name === '老邮筒')![0];
const GOLD = 2;

const plot = (number: number): number => 215_001_000 + number;
const base = (number: number): number => 615_001_000 + number;
/**
 * `OPENING`: the step that opens the gate. `ON_TIME`: the task with a time limit, during which 洪经理, the estate agent, is away. `AT_LEISURE`: the same
 * task without a limit.
 */
export const [OPENING, ON_TIME, AT_LEISURE] = [plot(10), plot(60), plot(70)];
/** Base tasks that count the income of the shops. */
export const [LIMITED, UNHURRIED] = [base(60), base(70)];
const [GIVEN, ASSISTANT] = [315_001_010, 315_001_020];

/** The main steps in the new district, from the cement for its gate to a busy street. They follow the errand for 小盛 and 小兰. */
export const districtSteps: readonly Step[] = [
  {
    id: OPENING,
    baseTaskId: base(10),
    preTitle: '新区开门：',
    title: '水泥换扇门',
    shortDesc: '把十袋水泥送到新区门口',
    desc: '小盛说，门墩一砌好，新区就开门。他说这话的时候，眼睛一直在看水泥。',
    tip: '新区在老城南边。到路障跟前，点“递水泥”。水泥用掉了，建材店还有。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', GIVEN],
    receiveTaskPathPointId: GATE,
    rewardItems: [
      [POSTBOX, 1],
      [GOLD, 40],
    ],
  },
  {
    id: plot(20),
    baseTaskId: base(20),
    preTitle: '新区开门：',
    title: '站着往下看',
    shortDesc: '在空地上摆个老邮筒',
    desc: '地是空的，先摆个老邮筒。小盛说，有了邮筒，这儿就算有地址了。',
    tip: '找小盛，点“规划新区”。在“装饰”里把老邮筒往上拉，松手，点勾。不要钱，也不用等。',
    deed: ['MSG_MAP_BUILD_CREATE_DECORATE_TYPE', '*', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: GUIDE,
    rewardItems: [
      [COUPON, 4],
      [HELMET, 1],
    ],
  },
  {
    id: plot(30),
    baseTaskId: base(30),
    preTitle: '新区的店：',
    title: '第一家店',
    shortDesc: '修好第一家店',
    desc: '一家店要好几千，先攒着。小盛替你看着地，小兰替你看着小盛。',
    tip: `“规划新区”里先看馄饨铺，货架不空，一天挣${tellIncome(levelsOf(shops[0]!)[0]!.income)}块，你在街上时客人多。碎砖、水泥、木板，建材店都有；加速券能少等一会儿。`,
    deed: ['MSG_MAP_BUILD_FINISH_BUILD', '*', 'NONE', 1, 'early'],
    receiveTaskPathPointId: GUIDE,
    rewardItems: [[GOLD, 200]],
  },
  {
    id: plot(40),
    baseTaskId: base(40),
    preTitle: '新区的店：',
    title: '货架不能饿着',
    shortDesc: '上货 %c/%m 件',
    desc: '开张第一天，客人进来转了一圈，称赞了墙，走了。',
    tip: '走到自己的店门口，点“上货”。料不够，小兰按进价送来。一样东西过一夜只卖一件，早上补货最划算。',
    deed: ['MSG_MAP_BUILD_SUPPLY_GOODS', '', 'ACCUMULATE', 20, 'early'],
    receiveTaskPathPointId: SHOP,
    rewardItems: [[GOLD, 80]],
  },
  {
    id: plot(50),
    baseTaskId: base(50),
    preTitle: '新区的店：',
    title: '倒一次钱匣子',
    shortDesc: '收一次店里的钱',
    desc: '钱匣子响了一天，叮叮当当的。小兰说明天才能倒，账要过夜才是账。',
    tip: '店修好的第二天起，门口挂出钱袋，点“收钱”。一家店一天倒一次。',
    deed: ['MSG_MAP_BUILD_TAKE_INCOME', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: SHOP,
    waits: [
      ['DISTRICTSHOPS>0', '先在新区开一家店：找小盛，点“规划新区”'],
      ['DISTRICTTILLS>0', '账要过夜，明天再来'],
    ],
    rewardItems: [[COUPON, 4]],
  },
  {
    id: plot(52),
    baseTaskId: base(52),
    preTitle: '新区的店：',
    title: '多出来的图标',
    shortDesc: '把手机给小盛看看',
    desc: '小盛说他写了个软件。小兰说，他写了它的名字。',
    ...talkAt(GUIDE, '手机给我一下', ASSISTANT),
    rewardItems: [[COUPON, 2]],
  },
  {
    id: plot(54),
    baseTaskId: base(54),
    preTitle: '新区的店：',
    title: '小盛穿什么',
    shortDesc: '看看今天的营销板',
    desc: '每天三个点子。定下哪个，小盛就得穿着它上街。他说他不挑，他妈说他挑。',
    tip: '自己的店门口，点“账本”，再点“换营销”。定下来的管到明天早上，没定的可以刷新。',
    deed: ['MSG_MAP_BUILD_OPEN_MARKETING', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: SHOP,
    rewardItems: [[GOLD, 120]],
  },
  {
    id: ON_TIME,
    baseTaskId: LIMITED,
    preTitle: '小兰的账：',
    title: '就试三天',
    shortDesc: '%district',
    desc: '小盛说一年回本，小兰说十一年。他们决定用三天来吵这一架，用你的店。',
    tip: '货架别空，邻居挑好：店和店挨着、旁边有花有凳子，客人就多。三天没卖够也不赔，劝架的钱照给。',
    deed: ['MSG_MAP_BUILD_LIMIT_TASK', '', 'NONE', 1],
    receiveTaskPathPointId: GUIDE,
    rewardItems: [[GOLD, 120]],
  },
  {
    id: AT_LEISURE,
    baseTaskId: UNHURRIED,
    preTitle: '小兰的账：',
    title: '慢一点也算数',
    shortDesc: '%district',
    desc: '“到了就到了，没到就接着卖。”小兰把秒表收了起来。她其实一直站在你这边。',
    tip: '三天里已经卖够的，再卖一件就成。',
    deed: ['MSG_MAP_BUILD_LIMIT_TASK_OUT', '', 'NONE', 1],
    receiveTaskPathPointId: GUIDE,
    rewardItems: [
      [GOLD, 300],
      [COUPON, 6],
    ],
  },
];

/** Hands over the cement at the gate, all ten bags at once. */
export const giveCement: Offers[string] = {
  id: 515_001_010,
  name: '递水泥',
  Condition: `PLOTTASK(${OPENING})==2`,
  effects: [
    { do: 'items', list: [[CEMENT, -10]] },
    // The gate opens before the talk, so that the cement isn't lost if the player leaves during it.
    { do: 'task', id: base(10), to: 'finish' },
    { do: 'story', id: GIVEN },
  ],
};

/** Installs the district's events app on the phone. */
const getAssistant: OptionRow = { id: 515_001_070, name: '装上新区助手', effects: [{ do: 'act', verb: 'district.app' }] };

const districtStories: StoryRow[] = [
  ...story(ASSISTANT, [
    ['xiaosheng/happy', '手机拿来！……好了。新区助手，我写的！'],
    ['role/wow', '你还会写这个？'],
    ['xiaosheng/shy', '我写的是名字。别的，小兰写的。'],
    ['xiaolan/smile', '街上谁有事，就在里头喊你，天天有新的。不理他们，他们会自己想办法，那更贵。'],
    [
      'xiaosheng/talk',
      '看见吵架的，走到跟前站住，就能劝。也能……咳，小兰看着呢。',
      [['装上', '（图标是一台吊车。小兰说，钩子上挂的是小盛的计划。）', undefined, getAssistant.id]],
    ],
  ]),
  ...story(GIVEN, [
    ['xiaosheng/happy', '十袋！一袋不少！你是扛来的，还是走来的？'],
    ['role/tired', '走来的。它们是扛来的。'],
    [null, '小盛一边砌门墩一边说话，小兰一边扶门墩一边听。门墩居然砌直了。'],
    ['xiaolan/smile', '开门吧。里面现在什么都没有，所以什么都放得下。'],
    ['xiaosheng/happy', '这个邮筒送你！摆哪儿，哪儿就是新区一号！', [asked('那你住几号', '我住二号！我得离一号近一点！')]],
  ]),
];

export default wayIn({
  stories: districtStories,
  options: [getAssistant],
});
