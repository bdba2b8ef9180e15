/*
 * Builds two side stories about feeding strays, a dog and a cat, each with a series for him and
 * one for her. The two series of an animal open with talks at different places and then share the
 * very same feeding steps. Ids hold it together: DOG and CAT say which animal a feeding deed is
 * about, and the ids of the meetings join an opening step to its dialogue.
 */
import { ROD } from '#content/goods/fish';
import { BONE, DRIED_FISH } from '#content/goods/pets';
import { asks, BRANCH, SISTER_HERE, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

/**
 * These are strings because they stand in a deed as text, in the place where the chase story puts
 * String(itemId).
 */
const [DOG, CAT] = ['1', '2'];
/**
 * He and she have the same id for an animal's opening step, though its text and talk differ. The
 * series and the asks below must agree on it.
 */
const [DOG_COMES, CAT_COMES] = [225_001_010, 225_002_010];
/**
 * WAITS is the talk in his opening step and SLEEPS the one in hers.
 */
const [WAITS, SLEEPS, JOINS] = [325_001_010, 325_001_050, 325_001_090];
/**
 * RIBS is the talk in his opening step and LISTED the one in hers.
 */
const [RIBS, LISTED] = [325_002_010, 325_002_050];

// ——— the stray dog

const bones: Step[] = [
  {
    id: 225_001_020,
    preTitle: '街上：',
    title: '一根骨头',
    shortDesc: '给等人的狗一根骨头',
    desc: '它下班了，回自己的老地方趴着。谁走过都抬一下头，抬完了再趴回去。',
    tip: '点“前往”就能找到它。走近了，点“喂它”。骨头有福杂货也有，两块一根。',
    deed: ['MSG_FEED_STRAY', DOG, 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'dog',
    rewardItems: [[BONE, 1]],
  },
  {
    id: 225_001_030,
    preTitle: '街上：',
    title: '它认得脚步',
    shortDesc: '去看那只狗 %c/%m 天',
    desc: '昨天你还没拐弯，它就坐起来了。它等的人大概不来了，它在考虑换一个。',
    tip: '一天一回，不用天天来，它记得住。',
    deed: ['MSG_FEED_STRAY', DOG, 'ACCUMULATE', 5, 'early', 'daily'],
    receiveTaskPathPointId: 'dog',
    rewardItems: [[BONE, 2]],
  },
];
/**
 * The last step from bones has a deed marked daily with a count of 5, and its texts speak of days,
 * so the mark and the texts must be changed together.
 */
const dogForHim: Told = series(625_001_010, BRANCH, [
  {
    id: DOG_COMES,
    preTitle: '医院：',
    title: '也在等的',
    shortDesc: '去永兴医院门口看看',
    desc: '台阶上坐着一只狗。不进去，也不走。跟你一样。',
    ...talkAt('BuildingHospital', '挨着它坐会儿', WAITS),
    rewardItems: [[BONE, 2]],
  },
  ...bones,
]);
/**
 * If a feeding takes one bone, the two from this step cover the first feeding, which gives one
 * back. That leaves two for the five feedings after it, so three more have to be bought, for 6 at
 * the price in items.ts.
 */
const dogForHer: Told = series(625_001_110, BRANCH, [
  {
    id: DOG_COMES,
    preTitle: '小满：',
    title: '还差骨头',
    shortDesc: '和小满约在汤婶面摊',
    desc: '小满找到了一只狗睡觉的地方，画了图，标了比例尺。图上还缺一样东西：骨头。',
    ...talkAt('NPCNoodles', '有骨头吗？', SLEEPS),
    rewardItems: [[BONE, 2]],
  },
  ...bones,
]);

// ——— the stray cat

const fish: Step = {
  id: 225_002_020,
  preTitle: '江边：',
  title: '有它一份',
  shortDesc: '钓一条鱼，分给猫',
  desc: '它每天蹲在江边看人钓鱼。看了这么久，它认为鱼是一起钓的。',
  tip: '钓上鱼以后，它自己会来。走近它，点“喂它”，在背包里挑一条。',
  deed: ['MSG_FEED_STRAY', CAT, 'ACCUMULATE', 1, 'early'],
  receiveTaskPathPointId: 'FishingPos',
  rewardItems: [[DRIED_FISH, 1]],
};
/**
 * The dried fish in the reward are what the sister hands over in the last line of RIBS, so the
 * reward and that line belong together. bAtHome goes with the talk at the family's home, as in the
 * chase story.
 */
const catForHim: Told = series(625_002_010, BRANCH, [
  {
    id: CAT_COMES,
    preTitle: '小禾：',
    title: '十三根肋骨',
    shortDesc: '回家找小禾',
    desc: '小禾在楼下蹲了半天，作业本上只有一个数：13。老师问是什么题，她说是猫。',
    ...talkAt('BuildingRentNew', '你在数什么？', RIBS),
    bAtHome: true,
    rewardItems: [[DRIED_FISH, 2]],
  },
  fish,
]);
/**
 * The next step asks the player to catch a fish, so this one also gives a bamboo rod, which the
 * fisherman hands over in the last line of LISTED.
 */
const catForHer: Told = series(625_002_110, BRANCH, [
  {
    id: CAT_COMES,
    preTitle: '小满：',
    title: '第三双眼睛',
    shortDesc: '和小满约在海边问鲁伯',
    desc: '小满说，码头上看鱼漂的，有三双眼睛。鲁伯的，他的，还有一双是绿的。',
    ...talkAt('NPCFishMan', '那是谁的猫？', LISTED),
    rewardItems: [
      [DRIED_FISH, 2],
      [ROD.bamboo, 1],
    ],
  },
  fish,
]);

const dogBegins = asks(DOG_COMES, [7, 18]);
const catBegins = asks(CAT_COMES, [7, 18]);
/**
 * Leads to the same step as catBegins, but only with SISTER_HERE, because his opening talk is with
 * the sister at home. Hers takes place by the sea with the brother, so it needs no such condition.
 */
const catBeginsAtHome = asks(CAT_COMES, [7, 18], SISTER_HERE);

/**
 * Where needed, the third argument of asked names who answers: in SLEEPS the brother does,
 * although 'tang' spoke just before the player.
 */
const strayMeetings: StoryRow[] = [
  ...story(WAITS, [
    [null, '狗看了你一眼，往旁边挪了挪，让出半级台阶。'],
    ['lu/smile', '它每天都来。头一天我以为它要挂号。'],
    ['role/talk', '它等谁？'],
    ['lu/talk', '问过。它不说。'],
    [
      'role/sad',
      '我爸也住着院，在县里。',
      [
        asked('要等多久？', '（他看了看表，又看了看狗。）它从来不问这个。它就坐着。'),
        asked('会好的吧？', '（他把眼镜摘下来擦了擦。）会。坐着等的，都会好一点。'),
      ],
    ],
    ['lu/smile', '食堂炖汤剩两根骨头。你给它，它比较信你们这种坐着的。'],
  ]),
  ...story(SLEEPS, [
    ['brother/talk', '汤婶，有没有用过的骨头？'],
    ['tang/wow', '用过的？……熬过三遍的算不算？'],
    ['brother/smile', '算。它不挑。它睡在这儿，我画了图。'],
    [null, '图上有一条街，一盏灯，一个圆圈。圆圈旁边写着：在等人。'],
    ['tang/talk', '等谁啊？'],
    [
      'role/smile',
      '小满，它等谁？',
      [
        asked('等它家里人？', '我问了。它看着路口。我以前也那样看。', 'brother'),
        asked('等骨头？', '不是。有人扔过包子，它叼着，没吃，还在看路口。', 'brother'),
      ],
    ],
    ['tang/smile', '拿去。……加不加辣？哦，狗。不加。'],
  ]),
  ...story(JOINS, [
    [null, '它吃完了，没有趴回去。'],
    ['role/smile', '走了啊，明天再来。'],
    [null, '你走了两步。后面也有两步，比你多两只脚。'],
    ['role/wow', '……你不等了？', [asked('跟我走？', '（它没回答。它的尾巴替它答应了。）'), asked('我可没钱', '（它把剩下的半根骨头推到你脚边。）')]],
    [null, '从今天起它叫阿黄。没人商量过，它自己也同意。'],
  ]),
  ...story(RIBS, [
    ['sister/talk', '十一，十二……哥你别说话，它一动就得重来。'],
    [null, '一只橘猫趴在台阶上，薄得像一张借条。'],
    ['sister/sad', '十三。猫有十三对，它的我全数得着。数得着就是不对。'],
    [
      'role/talk',
      '它吃什么？',
      [asked('给它买吃的？', '它不要白给的。它只认鱼，还得是看着钓上来的。'), asked('带回家？', '问过了。它说它有地方住。（它没说。）')],
    ],
    ['sister/smile', '这是我攒的小鱼干。你先收着，万一鱼不配合。'],
  ]),
  ...story(LISTED, [
    ['lubo/smile', '谁的猫？江的猫。看了三年钓鱼，一条没学会，全都点评过。'],
    ['brother/talk', '它昨天看着您那桶鱼，走了。走了三次。'],
    ['lubo/talk', '那是算账呢。它觉得有它一份。'],
    [
      'role/smile',
      '它凭什么？',
      [asked('它出力了？', '（鲁伯想了想。）它没出声。钓鱼这就是出力。', 'lubo'), asked('分它多少？', '一条。它不贪，它就是不让步。', 'lubo')],
    ],
    ['brother/happy', '姐，我那份分给它。我写下来了，第二十五条：鱼是三个人的。'],
    ['lubo/happy', '那还缺一根竿。我这根旧的拿去，它认得江，江也认得它。'],
  ]),
];

/**
 * One entry of thanks for each animal serves both him and her, because it names the last feeding
 * step, which their series share. A new last step would need its id here too.
 */
export default wayIn({
  asksHim: [dogBegins(28), catBeginsAtHome(44)],
  asksHer: [catBegins(10), dogBegins(20)],
  seriesForHim: [dogForHim, catForHim],
  seriesForHer: [dogForHer, catForHer],
  stories: strayMeetings,
  thanks: [
    [225_001_030, 'song/smile', '它今天不看路口了，光看你来的那条街。'],
    [225_002_020, 'lubo/smile', '它吃完没走，坐到你那根竿边上去了。这猫三斤二两，一两不虚。'],
  ],
});
