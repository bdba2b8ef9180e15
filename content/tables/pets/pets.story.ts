/*
 * Builds the side story of a first pet, once for him and once for her. Each series opens with its
 * own talk at the pet shop and then continues with two feeding steps, which the steps function
 * makes from the id of the opening step. The dialogues and the ways into both series are handed
 * over together at the end.
 */
import { DRIED_FISH } from '#content/goods/pets';
import { asks, BRANCH, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

/**
 * Each is the id of an opening step and the base for steps, which adds 10 and 20. His ids are thus
 * 225_004_010, 225_004_020 and 225_004_030, and hers are the same plus 100, so the two never meet.
 */
const [FOR_HIM, FOR_HER] = [225_004_010, 225_004_110];
/**
 * WINDOW is the talk in his opening step and ACCOUNTS the one in hers. Each id must be the same in
 * talkAt and in story.
 */
const [WINDOW, ACCOUNTS] = [325_004_010, 325_004_050];
const SHOP = 'BuildingPetHouse';

/** The steps with the player's first pet, from taking it home to its next level. */
const steps = (id: number): Step[] => [
  {
    id: id + 10,
    preTitle: '猫舍：',
    title: '带一只回家',
    shortDesc: '领一只，喂它一回',
    desc: '小叶不收钱，收口粮：它吃什么，你先带来。她说这叫见面礼，见面的是你，礼是它的。',
    tip: '小叶猫舍点“领养”。小鱼干五条换一只猫，玉米八根换一只鸟。口粮她那儿也卖。',
    deed: ['MSG_FEED_PET', '*', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'ownPet',
    rewardItems: [[DRIED_FISH, 3]],
    event: '领了一只回家。',
  },
  {
    id: id + 20,
    preTitle: '猫舍：',
    title: '第二颗心',
    shortDesc: '喂领回家的那只 %c/%m 回',
    desc: '它现在听得出你的脚步，也听得出你兜里有没有吃的。两样它都高兴，高兴得不一样。',
    tip: '隔四个小时喂一回。好感度满了，去小叶猫舍点“突破”。',
    deed: ['MSG_FEED_PET', '*', 'ACCUMULATE', 8],
    receiveTaskPathPointId: 'ownPet',
    rewardItems: [[DRIED_FISH, 5]],
  },
];
const petsForHim: Told = series(625_004_010, BRANCH, [
  {
    id: FOR_HIM,
    preTitle: '猫舍：',
    title: '窗边那一排',
    shortDesc: '去小叶猫舍看看',
    desc: '你每天路过小叶猫舍，窗边每天趴着一排脸。今天有一张，跟着你从左转到右。',
    ...talkAt(SHOP, '它老看我', WINDOW),
    rewardItems: [[DRIED_FISH, 2]],
  },
  ...steps(FOR_HIM),
]);
const petsForHer: Told = series(625_004_110, BRANCH, [
  {
    id: FOR_HER,
    preTitle: '猫舍：',
    title: '账本想好了',
    shortDesc: '和小满约在小叶猫舍',
    desc: '小叶打来电话，声音很小：那只叫账本的猫今天一早下了架子，谁抱也不走，好像在等人。',
    ...talkAt(SHOP, '它想好了？', ACCOUNTS),
    rewardItems: [[DRIED_FISH, 2]],
  },
  ...steps(FOR_HER),
]);
/** The sister is invited later, because she first looks after her brother and herself. */
const petsBegin = { his: asks(FOR_HIM, [7, 18]), hers: asks(FOR_HER, [7, 18], 'PLOTTASK(30000600)>2') };

/**
 * What follows a choice is written once, so it has to suit either reply.
 */
const petMeetings = [
  ...story(WINDOW, [
    ['xiaoye/smile', '嘘。它在看你，你别看它。……好，现在可以看了。'],
    ['role/shy', '它为什么老看我？'],
    ['xiaoye', '你走路有声音。别人走路是赶路，你走路像在数东西。'],
    [null, '架子底下那只走过来，把爪子按在你鞋上，按了一会儿。'],
    ['xiaoye/happy', '盖章了。……领不领？', [asked('家里地方小', '它只要一双脚那么大。你的脚。'), asked('它吃什么？', '鱼。还有，你正要吃的那口。')]],
  ]),
  ...story(ACCOUNTS, [
    [null, '账本站在架子底下，尾巴竖得笔直，像来报到的。'],
    ['brother/wow', '它把我的本子认出来了！'],
    ['xiaoye/smile', '昨天晚上它没睡，在窗边坐到天亮。我猜是在算。'],
    [
      'brother/talk',
      '算出来了吗？',
      [asked('它说行', '（它站起来，从小满的鞋上走了过去，又走了回来。）'), asked('再等等它', '（它等得不耐烦了，直接坐进了小满的书包。）')],
    ],
    ['brother/happy', '第三十一条，另外半个勾！'],
  ]),
];

/**
 * The thanks name the last step of each series as a plain number, FOR_HIM + 20 and FOR_HER + 20,
 * so they must be changed along with those ids.
 */
export default wayIn({
  asksHim: [petsBegin.his(71)],
  asksHer: [petsBegin.hers(57)],
  seriesForHim: [petsForHim],
  seriesForHer: [petsForHer],
  stories: petMeetings,
  thanks: [
    [225_004_030, 'xiaoye/happy', '它刚才喊你了。是“喵”，可我听得出是你的名字。'],
    [225_004_130, 'xiaoye/happy', '账本刚才喊你们俩了。喊了两声，一人一声。'],
  ],
});
