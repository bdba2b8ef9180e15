/*
 * Builds a side story in which a dog runs off with three things, one after another, and its owner
 * is found at the end. There is one series for him and one for her: each begins with its own talk
 * and goes on with the shared steps in run. The same constants give the chase steps their ids and
 * items and fill the rows of betaDogs, while the ids of the meetings join a talk step to its
 * dialogue.
 */
import { routes } from '#content/city/plan';
import { asks, BRANCH, inClass, SCHOOL_DAY, SISTER_HERE, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { BetaDogRow } from '@/game/pets/rows';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
/** Items that the dog runs away with, one in each chase. */
export const [HOMEWORK, CLOTH, SIGN] = [125_000_021, 125_000_022, 125_000_023];
const CHASE_BEGINS = 225_003_010;
/**
 * The order matters: the chase with number i and the dog row at index i both take CHASES[i], and
 * the item passed to chase must be loot[i].
 */
const CHASES = [225_003_020, 225_003_030, 225_003_040] as const;
const [TORN, TEARS, RUNNER] = [325_003_010, 325_003_050, 325_003_090];

/**
 * Makes the step for one chase, whose deed asks for one of itemId. For example, chase(1, CLOTH,
 * ...) has id 225_003_030 and waits for item 125_000_022, the same pair as in the second dog row.
 */
const chase = (number: 0 | 1 | 2, itemId: number, words: Pick<Step, 'title' | 'shortDesc' | 'desc'>): Step => ({
  id: CHASES[number],
  preTitle: '追狗：',
  ...words,
  tip: '它在路口等你，近了就跑。你比它快一点，抄近路跟它跑平，它就认输；不然得追到第四个地方。',
  deed: ['MSG_GOT_ITEM', String(itemId), 'ACCUMULATE', 1],
  receiveTaskPathPointId: 'betaDog',
  rewardItems: [[GOLD, 60]],
});
const run: Step[] = [
  chase(0, HOMEWORK, {
    title: '数学跑了',
    shortDesc: '追上叼作业本的狗',
    desc: '作业本上有十道应用题，现在多了第十一道：一只狗先跑一步，你比它快一点，几时能追上？',
  }),
  chase(1, CLOTH, {
    title: '包子没盖好',
    shortDesc: '追回袁嫂的笼布',
    desc: '你刚还了作业本，袁嫂就喊起来了。笼布没了，包子在街上冒着气，很不好意思。',
  }),
  chase(2, SIGN, {
    title: '有　杂货',
    shortDesc: '追回有福杂货的“福”',
    desc: '小贾抬头一看，招牌少了个字。他说不要紧，“有杂货”也是实话。他说话的时候在发抖。',
  }),
  {
    id: 225_003_050,
    preTitle: '追狗：',
    title: '谁教的',
    shortDesc: '去飞鸟驿站认领狗主人',
    desc: '狗脖子上挂着一张小票：加急，请跑步送达。',
    ...talkAt('BuildingExpress', '这狗是谁的？', RUNNER),
    rewardItems: [[GOLD, 40]],
  },
];
/**
 * The opening step keeps one id for him and her, and only its text and deed differ. Because talk
 * is spread in, bAtHome is set just where the caller gives it.
 */
const begins = (shortDesc: string, desc: string, talk: Pick<Step, 'deed' | 'bAtHome'>): Step => ({
  id: CHASE_BEGINS,
  preTitle: '追狗：',
  title: '作业被吃了',
  shortDesc,
  desc,
  ...talk,
  rewardItems: [[GOLD, 10]],
});
const chaseForHim: Told = series(625_003_010, BRANCH, [
  begins('回家看看小禾的作业', '小禾说作业被狗叼走了。全世界的老师都不信这句话，可这回是真的。', {
    ...talkAt('BuildingRentNew', '真是狗叼的？', TORN),
    bAtHome: true,
  }),
  ...run,
]);
const chaseForHer: Told = series(625_003_110, BRANCH, [
  begins('去永兴学校看看小满', '小满在校门口站得笔直，手里捏着半张纸。他说作业被狗叼走了，他有证据。', inClass('小满怎么了？', TEARS)),
  ...run,
]);
/**
 * Both lead to the same first step, but he starts at home with his sister, hence SISTER_HERE, and
 * she starts in class, hence SCHOOL_DAY.
 */
const [asksAtHome, asksAtSchool] = [asks(CHASE_BEGINS, [7, 17], SISTER_HERE), asks(CHASE_BEGINS, [7, 15], SCHOOL_DAY)];

/**
 * The player gains 30 for every 300 run, so a lead of 150 takes a run of 1500 to close on the same
 * path. That is why the tip recommends a short cut.
 */
const speeds = { dogMoveSpeed: 270, playeMoveSpeed: 300 };
const loot = [HOMEWORK, CLOTH, SIGN];
/**
 * Routes are matched to chases by position, so there may be three for this table at most: past
 * that, CHASES[i] and loot[i] are undefined, which the ! hides from the compiler. Spreading false
 * adds nothing, so only the first row carries the speeds. The check on beta_dog_db expects them in
 * the row with id 1, so that route has to come first.
 */
export const betaDogs: readonly BetaDogRow[] = routes
  .filter(({ table }) => table === 'beta_dog_db')
  .map(({ id, points }, i) => ({ id, taskId: CHASES[i]!, movePoint: [...points], detectDistance: 150, itemId: loot[i]!, ...(i === 0 && speeds) }));

const chaseMeetings: StoryRow[] = [
  ...story(TORN, [
    ['sister/angry', '哥！它把我的作业本叼走了！数学的！'],
    ['role/talk', '……你确定不是你喂的？'],
    ['sister/angry', '我算过，从它张嘴到我喊，一共零点八秒。我来不及喂。'],
    [
      'role/smile',
      '往哪边跑了？',
      [asked('我去追', '它会等你的。它跑到路口就回头看，可气人了。'), asked('再写一本？', '那本全对！第三题老师都错了，我没错！')],
    ],
  ]),
  ...story(TEARS, [
    ['teacher/talk', '你来得正好。小满没交数学作业，他说，让狗叼走了。'],
    ['role/wow', '狗？……小满，有证据吗？'],
    ['brother/talk', '有。就剩这半张。牙印，上面四个，下面四个。'],
    ['teacher/smile', '我教了十二年书，第一次有人带牙印来。'],
    ['brother/sad', '它跑得不快。它就比我快一点点。它是故意的。'],
    [
      'role/talk',
      '往哪边跑了？',
      [
        asked('我去追', '它会在路口等你。我画了它可能等的地方，一共四个。'),
        asked('老师信吗？', '（把那半张纸夹进了本子）信。先记五分，剩下的找到再给。', 'teacher'),
      ],
    ],
  ]),
  ...story(
    RUNNER,
    [
      ['xiaofei/wow', '快递快递让一让……哎？它怎么在你那儿？'],
      ['role/angry', '你的狗？'],
      ['xiaofei/smile', '它在实习。我跟它说，拿上东西，跑，别停。'],
      ['role/talk', '那送给谁？'],
      [
        'xiaofei/talk',
        '……这个还没教到。',
        [
          asked('你慢点教', '慢不了，我这单还有四分钟。（他已经在门外了。狗也在。）'),
          asked('给它工钱没？', '给了！一根肠。它跑了一半，又叼回来退给我，说没送到。'),
        ],
      ],
    ],
    { place: '' },
  ),
];

export default wayIn({
  asksHim: [asksAtHome(79)],
  asksHer: [asksAtSchool(68)],
  seriesForHim: [chaseForHim],
  seriesForHer: [chaseForHer],
  stories: chaseMeetings,
});
