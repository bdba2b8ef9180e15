/*
 * Plays the way to the driving licence in a headless game, from the coach's invitation through
 * booking, waiting and papers to the licence itself. Some tests tap through the real dialogs,
 * while others set the state or call the manager directly to reach a later stage quickly. They
 * share `play`, which is a new game before each test, and the helpers below act on whichever game
 * it holds at that moment. Game days are skipped by setting the clock and then letting the game
 * run briefly, so that it can react to the new day.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { hearInvitation, waitForInvitation } from '../../../test/hearInvitation';
import { press } from '../../../test/press';
import { readStory } from '../../../test/readStory';
import { isRight, rightAnswers } from './theory/questions';
import type { TheoryTest } from './theory/TheoryTest';

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 11, hour: 11, gold: 1000 });
});
/**
 * A function, not a constant, because `play` is replaced before each test and, in the last one,
 * also halfway through.
 */
const licence = () => play.game.mgrDrivingTest;
const today = () => play.game.mgrGameTimer.getCurDayIndex();
/**
 * Moves the clock to 11:00 of a day, within the coach's hours, and closes whatever the new day has
 * opened.
 */
const wakeOn = async (day: number) => {
  play.game.mgrGameTimer.setDayAndTime(day, 11 * 3600);
  await play.live({ seconds: 1 });
  play.closeAll();
};
/**
 * Puts the player beside the coach, talks to him and picks an option by its text. The option is
 * awaited first, because it needn't be there as soon as the talk begins.
 */
const choose = async (says: string) => {
  const { x, y } = play.game.mgrGame.getNpcPos('NPCDrivingCoach');
  play.world.transmitToPos(x - 40, y - 30);
  await play.live({ seconds: 2 });
  await play.tap('教练');
  await play.appears(`vStoryDialog/${says}`, 30);
  await play.live({ seconds: 1 });
  await play.tap(`vStoryDialog/${says}`);
  await play.live({ seconds: 2 });
};

// At 8:00 the coach isn't there yet, but the player is led to him all the same, since he can be
// reached during his hours.
it("the way to the coach shows his hours, and doesn't begin if the player would arrive too late", async () => {
  const { mgrGameTimer, mgrPlot } = play.game;
  mgrGameTimer.setDayAndTime(11, 8 * 3600);
  play.closeAll();
  mgrPlot.unlockNewTaskId(218001010);
  mgrPlot.topTask(218001010);
  await play.live({ seconds: 2 });
  play.closeAll();
  await play.tap('vHud/nodeMainTask1');
  expect([play.tips.at(-1), play.world.role!.isLed]).toEqual(['严教练: 每天 10:00-17:00', true]);
  // Ends the first walk, so that `isLed` below tells only about the new attempts.
  play.world.role!.stopWalk();
  // At 16:48 the harbour is too far away to arrive before 17:00.
  play.world.transmitToFunc('BuildingHarbour');
  // The first time is still within his hours, so the tip speaks of arriving too late; 18:00 is
  // after them, so the hours are told again.
  const late = [16.8, 18].map((hour) => {
    mgrGameTimer.setDayAndTime(11, hour * 3600);
    mgrPlot.leadToTask(218001010);
    return [play.tips.at(-1), play.world.role!.isLed];
  });
  expect(late).toEqual([
    ['今天赶不到了，明天再去', false],
    ['严教练: 每天 10:00-17:00', false],
  ]);
});

/**
 * Opens a paper and starts it. The live view is returned, so a test can read its questions and
 * also set fields such as `leftTime`.
 */
const open = async (view: string, context: object): Promise<TheoryTest> => {
  await play.open(view, context);
  await play.tap(`${view}/开始答题`);
  return Reflect.get(globalThis, view) as TheoryTest;
};
/** Taps an answer to the current question. */
const answer = async (paper: TheoryTest, bRight: boolean) => {
  // Answers are numbered from 1, like the buttons. If 1 and 3 are right, a right answer taps both,
  // and a wrong one taps only 2, the first number that isn't right.
  const question = paper.questions[paper.curIndex]!;
  const numbers = question.says.map((_, i) => i + 1);
  const good = rightAnswers(question);
  for (const n of bRight ? good : [numbers.find((one) => !good.includes(one))!]) await play.tap(`buttonAnswer${n}`);
};
/**
 * Answers the whole paper, the first `wrong` questions wrongly.
 */
const fill = async (paper: TheoryTest, wrong = 0) => {
  for (let i = 0; i < paper.questionCount; i++) {
    // The paper moves on by itself after an answer, so a question is called up only if that hasn't
    // happened.
    if (paper.curIndex !== i) paper.showQuestion(i);
    await answer(paper, i >= wrong);
    await play.live({ seconds: 1.6 });
  }
};

it('the player gets from the invitation to a passed subject 1 by taps', async () => {
  await waitForInvitation(play, '车自己来了');
  await play.tap('vSeriesTaskReceiveDialog/现在就去');
  await choose('您的车……');
  await readStory(play);
  await play.closeAll();
  play.gold = 5000;
  await choose('报名学车[500块]');
  expect([licence().state, play.gold]).toEqual(['TEST1', 4500]);
  await choose('模拟考试');
  await play.tap('vDrivingTestDialog/开始答题');
  const mock = play.view('vDrivingTestDialog');
  const asked = mock.questions.map(({ row }) => row.id);
  // Two mistakes leave 90 points, which is exactly `PASS_MARK`.
  await fill(mock, 2);
  await play.tap('交 卷');
  await play.tap('vPromptDialog/是');
  await play.appears('vDrivingTestOverDialog/90分');
  await play.tap('知道了');
  await choose('预约考试[75块]');
  const booked = today();
  await choose('距离正式考试剩余:4天');
  expect(play.dialogs()).not.toContain('vDrivingTestDialog');
  await wakeOn(booked + 4);
  await choose('科目一考试');
  await play.tap('vDrivingTestDialog/开始答题');
  const exam = play.view('vDrivingTestDialog');
  // The real test must not repeat questions of the mock test just taken.
  expect(exam.questions.some(({ row }) => asked.includes(row.id))).toBe(false);
  await fill(exam);
  await play.tap('交 卷');
  await play.tap('vPromptDialog/是');
  await play.appears('vDrivingTestOverDialog/100分');
  await play.closeAll();
  await play.live({ seconds: 1 });
  // Subject 2 can be booked straight away; only subject 1 asks for a mock test first.
  expect([licence().state, licence().getTestState()]).toEqual(['TEST2', 'CAN_REGIST']);
}, 60_000);

it('a booked test can be taken after the wait and is announced once; a failed test begins the subject anew', async () => {
  const { useOption } = play.game.GameProxy;
  // Runs a verb as the effect of an option, without the coach's dialog.
  const act = (verb: 'driving.enrol' | 'driving.book') => useOption({ id: 1, name: '', effects: [{ do: 'act', verb }] });
  // Booking before the enrolment and the mock test must change nothing.
  act('driving.book');
  expect(licence().getTestState()).toBe('NEED_SIMULATION');
  act('driving.enrol');
  // 85 is below the pass mark of 90, so the mock test is still needed; 90 is just enough.
  licence().finishSimulation(85, false);
  expect(licence().getTestState()).toBe('NEED_SIMULATION');
  licence().finishSimulation(90, false);
  const booked = today();
  act('driving.book');
  const seen: unknown[] = [];
  // With 4 days of waiting, these days leave 4, 3, 1, 0 and 0. The last one shows that the booking
  // doesn't lapse when the player comes later.
  for (const after of [0, 1, 3, 4, 6]) {
    await wakeOn(booked + after);
    seen.push([licence().getTestTestLeftDay(), licence().getTestState(), play.game.mgrTask.tellProgress('考过科目一，%exam')]);
  }
  const waits = 'CAN_NOT_TEST';
  const says = `考过科目一，第${booked + 4}天能考`;
  expect(seen).toEqual([
    [4, waits, says],
    [3, waits, says],
    [1, waits, says],
    [0, 'CAN_TEST', '考过科目一，今天就能考'],
    [0, 'CAN_TEST', '考过科目一，今天就能考'],
  ]);
  // The test could be taken on two of the days visited, yet the coach wrote only once.
  expect(play.game.mgrPlot.getHistoryChats(9).filter(({ chatId }) => chatId === 91).length).toBe(1);
  licence().finishTest(85, false);
  expect([licence().getTestState(), licence().getTestFailedCount()]).toEqual(['NEED_SIMULATION', 1]);
});

it("a step doesn't lead to the coach between the booking and the day of the test", async () => {
  const { mgrPlot, mgrTask, GameProxy } = play.game;
  licence().state = 'TEST1';
  licence().finishSimulation(95, false);
  mgrPlot.unlockNewTaskId(218001030);
  const booked = today();
  // Tells whether the step leads the player anywhere, then stops the walk so that the next call
  // starts from rest.
  const goes = () => {
    mgrPlot.leadToTask(218001030);
    const { isLed } = play.world.role!;
    play.world.role!.stopWalk();
    return isLed;
  };
  // Led before the booking, not led while waiting, led again on the day of the test.
  const seen = [goes()];
  GameProxy.useOption({ id: 1, name: '', effects: [{ do: 'act', verb: 'driving.book' }] });
  seen.push(goes());
  expect(play.tips.at(-1)).toBe(`科目一：第${booked + 4}天能考`);
  await wakeOn(booked + 4);
  expect([...seen, goes()]).toEqual([true, false, true]);
  licence().finishTest(100, false);
  expect(mgrTask.getBaseTaskState(play.table('plot_main_task_db')[218001030]!.baseTaskId!)).toBe(3);
});

it.each([
  { when: 'goes home after the last paper is sent for the licence', bTakes: false },
  { when: 'takes the licence at once is sent for none', bTakes: true },
])('a player who $when', async ({ bTakes }) => {
  const { mgrPlot } = play.game;
  const [paper, fetches] = [218001060, 218001070];
  await hearInvitation(play);
  // Writes straight into the record, so that the last test can be taken without going through the
  // earlier subjects.
  Object.assign(Reflect.get(licence(), 'record'), { state: 'TEST4', test3State: 'PASS', test4State: 'CAN_TEST' });
  mgrPlot.unlockNewTaskId(paper);
  licence().finishTest(100, false);
  if (bTakes) await choose('领驾照');
  // The reward of the paper's step is what brings the next one, which must stay away if the
  // licence has already been fetched.
  mgrPlot.obtainTaskReward(paper);
  play.closeAll();
  expect([licence().hasLicence(), mgrPlot.isTaskExecuting(fetches)]).toEqual([bTakes, !bTakes]);
  if (bTakes) return;
  expect(mgrPlot.wayOf(fetches)[0]).toBe('NPCDrivingCoach');
  await choose('领驾照');
  expect([licence().hasLicence(), mgrPlot.isTaskFinished(fetches)]).toEqual([true, true]);
});

it("the coach's chat about the last test ends when the player has passed it", async () => {
  const { mgrPlot } = play.game;
  const asks = () => mgrPlot.getNpcMessageAmount(9);
  licence().state = 'TEST4';
  mgrPlot.addNewChat(9, 94);
  const before = asks();
  licence().state = 'PASSED';
  // The game needs a moment to notice the new state and drop the chat.
  await play.live({ seconds: 1 });
  expect([before, asks(), mgrPlot.isHaveChatId(9)]).toEqual([1, 0, false]);
});

it.each([
  { beat: 0.35, by: 'finger' },
  { beat: 0.5, by: 'finger' },
  { beat: 0.35, by: '1' },
  { beat: 0.5, by: '1' },
])('answering by $by every $beat s answers only one question', async ({ beat, by }) => {
  const paper = await open('vDrivingTestDialog', {});
  await play.step(1);
  // The place is looked up once, so later presses hit the same spot even when the next question is
  // shown there.
  const at = play.inReach().find(({ name }) => name.includes('/A: '))!.at;
  for (let presses = 0; presses < 5; presses++) {
    await press(play, by === 'finger' ? at : by);
    // A press counts as 0.35 s itself, so a beat of 0.5 s leaves 0.15 s to wait.
    await play.step(beat - 0.35);
  }
  expect([paper.curIndex, paper.questions.filter(({ bSelected }) => bSelected).length]).toEqual([1, 1]);
});

it('a test ends once: at the third mistake, at the end of the time, or when it is handed in', async () => {
  const reported: number[] = [];
  // Collects the scores instead of recording them, so a test that ended twice would show up as an
  // additional entry.
  licence().finishTest = (score) => void reported.push(score);
  const strict = await open('vDrivingTestDialog', {});
  // The third mistake closes the paper while `fill` still wants to tap, so its failure is expected
  // and ignored.
  await fill(strict, 3).catch(() => {});
  await play.live({ seconds: 2 });
  expect([reported, play.dialogs()]).toEqual([[0], ['vDrivingTestOverDialog']]);
  play.closeAll();

  const late = await open('vDrivingTestDialog', { bSimple: true });
  for (let i = 0; i < 3; i++) {
    await answer(late, true);
    await play.live({ seconds: 1.6 });
  }
  await play.tap('buttonHandIn');
  expect(play.tips.at(-1)).toBe('还没有答完所有题目!');
  // Marks the questions as answered without taps, so that handing in gets as far as asking for
  // confirmation.
  for (const question of late.questions) question.bSelected = true;
  await play.tap('buttonHandIn');
  expect(play.texts()).toContain('是否提前交卷?');
  // Time runs out while that question is open, and the question has to disappear with it.
  late.leftTime = 0.1;
  await play.live({ seconds: 1 });
  expect(play.texts(), 'nobody asks any more').not.toContain('是否提前交卷?');
  await play.tap('vPromptDialog/确定');
  // Settling once more must not report a second score: the list holds one entry for each paper.
  late.settle();
  await play.live({ seconds: 1 });
  expect(reported).toEqual([0, 65]);
});

it('a question with several right answers is final once the player goes to another one', async () => {
  const paper = await open('vDrivingTest4Dialog', { bSimulation: true });
  const index = paper.questions.findIndex(({ kind }) => kind === 'several');
  paper.showQuestion(index);
  const question = paper.questions[index]!;
  // The second tap on 1 takes it back, so 3 alone stays chosen, and the answer isn't final yet.
  await play.tap('buttonAnswer1');
  await play.tap('buttonAnswer3');
  await play.tap('buttonAnswer1');
  expect([question.chosen, question.bSelected]).toEqual([[3], false]);
  await play.tap('buttonNext');
  paper.showQuestion(index);
  // Tapped after the player left the question and returned, so it must change nothing.
  await play.tap('buttonAnswer2');
  expect([question.chosen, question.bSelected]).toEqual([[3], true]);
  // Choosing every option must not count as right.
  expect(isRight({ ...question, chosen: [1, 2, 3, 4] })).toBe(false);
});

it('a damaged record begins as new', () => {
  const { mgrGameTimer } = play.game;
  // One unknown stage, one number in place of a text and one text in place of a number: each has
  // to fall back to the value of a fresh record.
  mgrGameTimer.setData('mgrDrivingTest', { state: 'TEST9', test1State: 7, test2FailedCount: 'many' });
  licence().loadRecord();
  expect({ state: licence().state, testState: licence().getTestState(), failures: licence().getTestFailedCount() }).toEqual({
    state: 'UNREGISTED',
    testState: 'NEED_SIMULATION',
    failures: 0,
  });
});

it.each([
  { what: 'a clean paper', wrong: 0, left: ['CAN_TEST', 0] },
  { what: 'a mistake', wrong: 1, left: ['NEED_SIMULATION', 1] },
])('closing the page after $what leaves $left', async ({ wrong, left }) => {
  licence().state = 'TEST1';
  licence().finishSimulation(100, false);
  play.game.GameProxy.useOption({ id: 1, name: '', effects: [{ do: 'act', verb: 'driving.book' }] });
  await wakeOn(today() + 4);
  await play.live({ seconds: 4 });
  const paper = await open('vDrivingTestDialog', {});
  await answer(paper, wrong === 0);
  await play.live({ seconds: 4 });
  // Loading twice shows that the mistake is counted once, and not again with each start.
  for (let i = 0; i < 2; i++) {
    // Starting a new game from the same storage stands for closing the page in the middle of the
    // paper.
    play = await newGame({ storage: play.machine.storage });
    await play.tap('buttonContinue1');
    await play.appears('vHud', 60);
    await play.live({ seconds: 4 });
    expect([licence().getTestState(), licence().getTestFailedCount()]).toEqual(left);
  }
});
