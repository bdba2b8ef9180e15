/*
 * Builds what the driving coach offers and says, as tables of rows: options, dialogues with their
 * stories, and chat messages. `steps` defines each option once, and `stands` lists option ids for
 * each state of the learner, next to the lines that fit it. `spoken` flattens the stands to one
 * entry per line, and the dialogue and story tables both number that list by its index, which
 * keeps each dialogue matched to its story. The tables are computed once, when the module loads.
 */
import { opens } from '#content/goods/opens';
import type { DriveTestState, DriveTestTestState } from '@/game/cars/licence';
import type { DrivingCoachDialogueRow } from '@/game/cars/rows';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';
import type { ViewName } from '@/zvframework/view/view';
import { story } from '../talk';
import { type Talk, talk } from '../weChat';

/** Returns an option for practice (`bSimulation`) or a test with the car. The easy grounds and short papers are offered after a failed test. */
const drive = (id: number, name: string, view: ViewName, bSimulation: boolean, more: Partial<OptionRow> = {}): OptionRow => ({
  id,
  name,
  effects: [opens(view, { bSimulation })],
  ...more,
});
/**
 * Returns an option for a theory paper. `bSimple` goes into the effect and also sets the time: the
 * full paper 704 needs 20 minutes, the ten-question paper `SHORT.test1` needs 10. Fields in `more`
 * are spread last, so they win over these. `bSimulation: false` alone doesn't add the check for
 * the booked day; `formal` has to wrap the option for that.
 */
const paper = (id: number, name: string, view: ViewName, bSimulation: boolean, bSimple: boolean, more: Partial<OptionRow> = {}): OptionRow => ({
  id,
  name,
  needMins: bSimple ? 10 : 20,
  effects: [opens(view, { bSimulation, bSimple })],
  ...more,
});
/** Makes an option a real test, which is refused before the booked day. */
const formal = (type: number, subject: 1 | 2 | 3 | 4, option: OptionRow): OptionRow => ({
  ...option,
  type,
  does: [`MSG_FINISH_DRIVING_TEST${subject}`],
  effects: option.effects.map((effect) => (effect.do === 'open' ? { ...effect, check: { verb: 'driving.test', subject } } : effect)),
});

/**
 * The named ids appear both in `steps` and in `stands`. The other options are written as plain
 * numbers, such as 702, in both tables. The compiler doesn't notice an id in `stands` that has no
 * option, so both places must change together.
 */
const ENROL = 518_010_010;
const BOOK = 518_010_020;
export const LICENCE = 518_010_030;
/**
 * The ten-question papers exist for subjects 1 and 4, the written ones. Subjects 2 and 3 have an
 * easier ground or road in their place.
 */
const SHORT = { mock1: 518_010_040, test1: 518_010_050, mock4: 518_010_060, test4: 518_010_070 } as const;
const EASY_YARD = 518_010_090;

/**
 * Practice rows stay unwrapped, while each test goes through `formal`. The full and the easy test
 * of a subject share one `type`, for example 28 for both 709 and 710, and the same finishing
 * message. Booking is a single option for the four subjects, so its `does` lists all four
 * messages.
 */
const steps: readonly OptionRow[] = [
  { id: ENROL, name: '报名学车', needCoin: 500, effects: [{ do: 'act', verb: 'driving.enrol' }] },
  {
    id: BOOK,
    name: '预约考试',
    needCoin: 75,
    does: ['MSG_FINISH_DRIVING_TEST1', 'MSG_FINISH_DRIVING_TEST2', 'MSG_FINISH_DRIVING_TEST3', 'MSG_FINISH_DRIVING_TEST4'],
    effects: [{ do: 'act', verb: 'driving.book' }],
  },
  { id: LICENCE, name: '领驾照', feelNum: 20, effects: [{ do: 'act', verb: 'driving.licence' }] },

  paper(702, '模拟考试', 'vDrivingTestDialog', true, false),
  paper(SHORT.mock1, '十题小模拟', 'vDrivingTestDialog', true, true),
  formal(24, 1, paper(704, '科目一考试', 'vDrivingTestDialog', false, false)),
  formal(24, 1, paper(SHORT.test1, '十题小考', 'vDrivingTestDialog', false, true)),

  drive(707, '场地练车', 'vDrivingTest2Dialog', true),
  drive(EASY_YARD, '宽场地练车', 'vDrivingTest2EasyDialog', true),
  formal(28, 2, drive(709, '科目二考试', 'vDrivingTest2Dialog', false)),
  formal(28, 2, drive(710, '宽场地考试', 'vDrivingTest2EasyDialog', false)),

  drive(717, '上路练车', 'vDrivingTest3Dialog', true),
  drive(718, '清早练车', 'vDrivingTest3EasyDialog', true),
  formal(49, 3, drive(712, '科目三考试', 'vDrivingTest3Dialog', false)),
  formal(49, 3, drive(713, '清早考试', 'vDrivingTest3EasyDialog', false)),

  paper(715, '模拟考试', 'vDrivingTest4Dialog', true, false),
  paper(SHORT.mock4, '十题小模拟', 'vDrivingTest4Dialog', true, true),
  formal(52, 4, paper(716, '科目四考试', 'vDrivingTest4Dialog', false, false)),
  formal(52, 4, paper(SHORT.test4, '十题小考', 'vDrivingTest4Dialog', false, true)),
];
/** The options lead on to each other, so that the coach doesn't greet the player again after each test. */
export const coachOptions: OptionRow[] = steps.map((row) => ({ ...row, bLeadsOn: true }));

/**
 * Condition on the number of failed tests: `symbol` says how that number is compared with
 * `testFailedCount`. The constants below leave out the two `Ext` columns, as one comparison is
 * enough for each.
 */
type Failures = Pick<DrivingCoachDialogueRow, 'testFailedCount' | 'symbol' | 'symbolExt' | 'testFailedCountExt'>;
const never: Failures = { testFailedCount: 0, symbol: 'EQUAL' };
/**
 * A count can't be below 0, so this matches every learner.
 */
const always: Failures = { testFailedCount: 0, symbol: 'GREATOREQUAL' };
const once: Failures = { testFailedCount: 1, symbol: 'EQUAL' };
/**
 * Pairs with `never` to split the counts into 0 and 1 or more. Where a second failure has its own
 * lines, `never`, `once` and `often` split them into 0, 1 and 2 or more. Using `before` next to
 * `often` would make both match at 2.
 */
const before: Failures = { testFailedCount: 1, symbol: 'GREATOREQUAL' };
const often: Failures = { testFailedCount: 2, symbol: 'GREATOREQUAL' };

/**
 * A state of the learner: the subject, what comes next in it, and how often they have failed; then the options offered, and the coach's possible
 * lines.
 */
type Stand = readonly [state: DriveTestState, testState: DriveTestTestState, failed: Failures, options: number[], lines: readonly string[]];

/**
 * For each pair of states used here, the failure conditions cover every count exactly once; keep
 * it so when adding a stand, or a learner gets no match or two. While the learner waits for the
 * booked day, the test is already listed, and the check from `formal` holds it back. Easy practice
 * in subjects 2 and 3 is also listed during that wait without a failure, but the easy tests need
 * one.
 */
const stands: readonly Stand[] = [
  [
    'UNREGISTED',
    'NEED_SIMULATION',
    always,
    [ENROL],
    [
      '看车，别看我。这辆车二十年没迟到过。……报名五百，教到会为止。',
      '/smile 好车。你摸摸，方向盘是温的。它今天等过你。',
      '先告诉我，刹车是哪一个？……左边。行，你比上一个强，上一个指了喇叭。',
    ],
  ],

  ['TEST1', 'NEED_SIMULATION', never, [702], ['先做卷子。车不急着见你，它在晒太阳。', '模拟考九十分，我才给你约日子。错在哪儿，我当场告诉你。']],
  [
    'TEST1',
    'NEED_SIMULATION',
    once,
    [702, SHORT.mock1],
    ['/>sad 没考过？卷子没记仇，你也别记。再做一遍。', '/tired 上回那两道题，车都会了。来，再做一遍。'],
  ],
  ['TEST1', 'NEED_SIMULATION', often, [702, SHORT.mock1], ['/smile 你来的次数，比我的轮胎还多。轮胎都磨圆了，你也快了。']],
  [
    'TEST1',
    'CAN_REGIST',
    always,
    [BOOK, 702],
    ['/happy 九十分！……车，你听见没有，九十分。约个日子吧，七十五块。', '/smile 规矩记住了。约吧，约好了等四天，别把它又忘了。'],
  ],
  ['TEST1', 'CAN_NOT_TEST', always, [704, 702], ['急什么。发动机要热一热，人更要。', '日子没到。闲着？那就再做一遍，卷子有的是。']],
  ['TEST1', 'CAN_TEST', never, [704, 702], ['/smile 今天能考。铅笔我削好了，别咬，上一个咬过。', '能考了。错三道就收卷，第三道之前，深吸一口气。']],
  ['TEST1', 'CAN_TEST', before, [704, SHORT.test1, 702], ['/smile 又见面了。今天有张十题的小卷，胆子小的可以做它。我不说是谁。']],

  [
    'TEST2',
    'CAN_REGIST',
    never,
    [BOOK, 707],
    ['规矩你背完了，车说可以认识一下。先练，茶我放仪表台上，洒了你擦。', '/smile 停车就是端茶。端得稳，就停得进。先练几圈再约。'],
  ],
  [
    'TEST2',
    'CAN_REGIST',
    once,
    [BOOK, 707, EASY_YARD],
    ['/>sad 那根线一直在那儿，是你自己过去找它的。再练练。', '/tired 车没事，线也没事，就是我的茶没了。'],
  ],
  ['TEST2', 'CAN_REGIST', often, [BOOK, 707, EASY_YARD], ['/smile 场子边上那只猫，现在一看见你的车就搬家。它在等你证明它错了。']],
  ['TEST2', 'CAN_NOT_TEST', always, [709, 707, EASY_YARD], ['场地约好了。这几天多来，茶我多泡一杯。', '日子没到。来，倒一把给车看看。']],
  ['TEST2', 'CAN_TEST', never, [709, 707], ['今天考场地。车知道自己有多长，你也得知道。', '/smile 记住：先打灯，再挂挡，再给油。反过来就是散步。']],
  ['TEST2', 'CAN_TEST', before, [709, 710, 707], ['/smile 今天宽场地也开着，库宽半个身子。面子窄一点，不要紧。']],

  [
    'TEST3',
    'CAN_REGIST',
    never,
    [BOOK, 717],
    ['出门了。路上有人、有鸭子、有赶着上学的。他们都没考过驾照，你让着点。', '场地上只有线，路上有早餐。先练一圈，再约。'],
  ],
  ['TEST3', 'CAN_REGIST', once, [BOOK, 717, 718], ['考官说了几个“嗯”？一个？那是好话。他扣分的时候不出声。', '路没变窄，是你心里急。再去走一圈。']],
  ['TEST3', 'CAN_REGIST', often, [BOOK, 717, 718], ['/smile 早餐摊的人问我，那个老在斑马线前面停半天的是谁。我说，是我学生。']],
  ['TEST3', 'CAN_NOT_TEST', always, [712, 717, 718], ['路天天在，考试四天后。去跟它混个脸熟。', '日子没到。替我开到学校门口，再好好地开回来。']],
  ['TEST3', 'CAN_TEST', never, [712, 717], ['考官上车先点头，再摸帽子。你别笑，他就这一顶。', '/smile 慢一点，比谁都慢。今天全城最慢的人赢。']],
  ['TEST3', 'CAN_TEST', before, [712, 713, 717], ['/smile 清早路空，不考变道，不考超车，考官也还没睡醒。要不要那个时候去？']],

  ['TEST4', 'CAN_REGIST', never, [BOOK, 715], ['/smile 会开了。还差一张卷子，问你会不会让。', '最后一门。前三门考手脚，这一门考人。']],
  [
    'TEST4',
    'CAN_REGIST',
    before,
    [BOOK, 715, SHORT.mock4],
    ['/>sad 车都开回来了，倒在纸上？不丢人，纸不好开。', '/tired 有两个答案的题，你选了一个。做人不能只选一个。'],
  ],
  ['TEST4', 'CAN_NOT_TEST', always, [716, 715], ['日子没到。这几天坐公交，看看人家司机是怎么让人的。']],
  ['TEST4', 'CAN_TEST', never, [716, 715], ['/smile 最后一张。做完，这串钥匙就归你……看一眼。']],
  ['TEST4', 'CAN_TEST', before, [716, SHORT.test4, 715], ['再来。今天有小卷，十道题，够看出一个人来了。']],
  ['TEST4', 'PASS', always, [LICENCE], ['/happy 四门都过了。证在这儿，照片挺像你，就是比你稳重。']],

  [
    'PASSED',
    'PASS',
    always,
    [707, 717],
    [
      '/happy 来啦？车跟我打听你好几回了。',
      '/smile 听说你在路上让了一群鸭子。鸭子不说，是早餐摊说的。',
      '慢一点。路又不会跑。……我跟谁都这么说，跟你说得最多。',
    ],
  ],
];

const STORY = 318_001_010;
/**
 * A stand with three lines becomes three entries with the same conditions. They share one
 * `optionIds` array, so changing it in one row would change it in the others.
 */
const spoken = stands.flatMap(([state, testState, failed, optionIds, lines]) =>
  lines.map((line) => ({ state, testState, ...failed, optionIds, line })),
);

/**
 * Takes the line out of the row and points to its story instead. The first stand has three lines,
 * which become rows 1 to 3 with stories 318_001_010 to 318_001_012, so the first line of `TEST1`
 * is row 4 with story 318_001_013. A line inserted in the middle moves all later numbers.
 */
export const coachDialogues: DrivingCoachDialogueRow[] = spoken.map(({ line: _line, ...row }, i) => ({ id: i + 1, storyId: STORY + i, ...row }));
/**
 * Must go through `spoken` in the same order as `coachDialogues`, because the shared index is the
 * only link between a dialogue and its line.
 */
export const coachStories: StoryRow[] = spoken.flatMap(({ line }, i) => story(STORY + i, [['yan', line]]));

/** This condition never holds: only code sends these messages, when a booked test can be taken. */
const byHimself = { Condition: 'DAY<0' };
const COACH = 9;
/**
 * One message for each subject, in order, with one question that the player can send back and the
 * coach's answer to it.
 */
export const coachTalks: readonly Talk[] = [
  talk(91, COACH, ['卷子到了。十点到五点，驾校门口，带笔。', [['带哪种笔', '带哪种笔？', '能写对的那种。']]], byHimself),
  talk(92, COACH, ['场地空出来了，线我重新画过。来考吧，茶给你留着半杯。', [['为什么是半杯', '为什么是半杯？', '满的你端不住。']]], byHimself),
  talk(93, COACH, ['考官今天心情好，说了两个“嗯”。来考路考。', [['第二个什么意思', '第二个“嗯”是什么意思？', '跟第一个一样。']]], byHimself),
  talk(94, COACH, ['最后一张卷子到了。车洗干净了，它想看着你进去。', [['替我谢谢它', '替我谢谢它。', '你自己跟它说。它不看手机。']]], byHimself),
];
/**
 * Repeats the ids of `coachTalks` by subject, so a message that gets a new id needs the same
 * change here.
 */
export const testTips = { id: 1, test1TipChatId: 91, test2TipChatId: 92, test3TipChatId: 93, test4TipChatId: 94 };
