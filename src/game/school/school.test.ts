/*
 * Plays the evening school in a headless game: enrolling, lessons, tests, rewards, notes, opening
 * hours and saved records. Each test starts from the fresh game that `live` puts into `play`. From
 * there it either calls the manager behind `school()` to reach a state quickly, or taps through
 * the dialogs as a player would, and then compares gold, game hours, tips and open dialogs. Tests
 * that save and load replace `play` with a second game over the same storage, so the helpers look
 * `play` up at each call instead of keeping a manager.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

/** Courses by id: 怎么坐着不睡着 is held every day, 会计 on Monday, Wednesday and Friday. */
const [AWAKE, ACCOUNTS, TYPING, HANDS] = [1, 2, 3, 6];
/**
 * Lessons of course 1, in the order in which they must be taken.
 */
const [FIRST, SECOND, THIRD] = [11, 12, 13];
/**
 * Weekdays repeat every 7 days: 19 is 2 * 7 + 5, a Friday; 21 is 3 * 7, a Sunday; and `FRIDAY + 3`
 * is 22, a Monday.
 */
const [FRIDAY, SUNDAY] = [19, 21];
const CERTIFICATE = 134_010_001;
const lesson = 'vLearnClassDialog';

let play: Play;
const school = () => play.game.mgrLearn;
const skill = () => play.game.mgrPlayerAttribute.getAttri(play.game.mgrPlayerAttribute.PLAYER_ATTRI.skill);
/**
 * The clock takes seconds, so hour 14 is passed on as 50,400.
 */
const at = (day: number, hour: number) => play.game.mgrGameTimer.setDayAndTime(day, hour * 3600);
const hour = () => play.game.mgrGameTimer.getHour();

/**
 * The day starts at 14:00, four hours before the school closes, and with all dialogs closed, so
 * that `dialogs()` later lists only what a test has opened.
 */
async function live(day: number, gold = 100): Promise<void> {
  play = await newGame({ slot: 1, day, hour: 14, gold });
  // No invitations meanwhile.
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  await play.closeAll();
}
beforeEach(() => live(FRIDAY));

/**
 * Relies on `doFinishLearnClass` moving the course on: the loop ends when no next lesson is left.
 * The last argument 0 stands for no right answers, so the gold stays as it was.
 */
const learnAll = (course: number): void => {
  for (let next = school().getNextClassId(course); next; next = school().getNextClassId(course)) school().doFinishLearnClass(course, next, 0);
};
/**
 * Holds for the question on the board at the moment of the call, so it has to be read again after
 * each `buttonNext`. The lesson must be open.
 */
const rightAnswer = (): number => Reflect.get(play.view(lesson)!, 'question').answerId;

// A null in `says` means that the lesson may begin. The row with `classId` 0 fixes the order of
// the checks: hunger is reported before anything about the lesson itself. The limits are tried
// from both sides: 18:00 against 17.98 (17:58:48), and 20 yuan, the exact fee, against 19.
it.each([
  { when: 'all is well', says: null },
  { when: 'he is hungry', prepare: () => play.game.mgrPlayerState.setStateByType(2, 3), says: '当前状态不佳，无法学习' },
  { when: 'he is hungry and has had it', classId: 0, prepare: () => play.game.mgrPlayerState.setStateByType(2, 3), says: '当前状态不佳，无法学习' },
  { when: 'he has had it', prepare: () => school().doFinishLearnClass(AWAKE, FIRST, 0), says: '已经学习过了' },
  { when: 'another one comes first', classId: THIRD, says: '当前课时尚未解锁' },
  { when: 'it is six', prepare: () => at(FRIDAY, 18), says: '今天太晚了, 明天再来吧!' },
  { when: 'it is a minute to six', prepare: () => at(FRIDAY, 17.98), says: null },
  { when: 'he has just the fee', gold: 20, says: null },
  { when: 'he lacks a yuan', gold: 19, says: '金钱不足' },
])('when $when, a lesson begins or is refused: $says', ({ prepare, classId = FIRST, gold = 100, says }) => {
  play.gold = gold;
  prepare?.();
  // The third argument asks for a tip with the reason, which the next line reads.
  expect(school().canBeginLearnClass(AWAKE, classId, true)).toBe(says === null);
  if (says) expect(play.tips.at(-1)).toBe(says);
});

it('a course has one lesson a day on its weekdays, and one on any day after a video', () => {
  const next = () => school().getNextClassId(ACCOUNTS);
  at(SUNDAY, 14);
  // Properties are evaluated from top to bottom, so `tip` is read right after the refusal of the
  // accounts course and before the second check.
  expect({ accountsOpen: school().checkOpenClass(ACCOUNTS, 0, true), tip: play.tips.at(-1), awakeOpen: school().checkOpenClass(AWAKE) }).toEqual({
    accountsOpen: false,
    tip: '今日星期日,未开课!',
    awakeOpen: true,
  });
  // The same lesson on the same Sunday: the fourth argument, set after a video, lifts the limit to
  // weekdays.
  expect([school().canBeginLearnClass(ACCOUNTS, next()), school().canBeginLearnClass(ACCOUNTS, next(), false, true)]).toEqual([false, true]);
  at(FRIDAY, 14);
  school().doBeginLearn(ACCOUNTS, next());
  // Beginning is enough to use up the course's lesson for the day; it need not be finished. Other
  // courses are not affected.
  expect([school().checkNotLearnToday(ACCOUNTS), school().checkNotLearnToday(AWAKE)]).toEqual([false, true]);
  at(FRIDAY + 3, 14);
  expect(school().canBeginLearnClass(ACCOUNTS, next())).toBe(true);
});

it('a player who enrols and takes a lesson is paid for right answers once, and two hours pass', async () => {
  const { role } = play.world;
  const { x, y } = play.game.mgrGame.getPathPointData('BuildingSchool')!;
  // The player has to stand near the building before it can be spoken to.
  role!.setPosition(x + 60, y - 20);
  await new Townsman(onNoScreen(play)).ask('BuildingSchool', '夜校报名');
  await play.appears('vLearnDialog/vLearnItem', 10);
  await play.settle();
  expect(play.texts()).toContain('奖励：坐得住证书 技巧+1');
  await play.tap('course1/buttonClass');
  await play.settle();
  await play.tap('vLearnStartClassDialog/buttonStart');
  await play.appears(`${lesson}/buttonSign`, 10);
  await play.settle();
  expect(play.gold).toBe(80);
  // Taken after the walk and the dialogs, so that only time spent in the lesson is compared with
  // it.
  const begun = hour();
  await play.tap('buttonSign');
  await play.step(0.5);

  // The player answers before the neighbour, and is right.
  await play.tap('buttonComment1');
  await play.tap('buttonAnswer');
  await play.step(0.2);
  await play.tap('buttonSure');
  expect(play.tips.at(-1)).toBe('先选一个答案!');
  await play.tap(`buttonAnswer${rightAnswer()}`);
  await play.tap('buttonSure');
  await play.live({ seconds: 2 });
  expect(play.texts()).toContain('答对 1');
  // Leaving by the regular way is offered only after the last question.
  expect(play.shows(`${lesson}/buttonEnd`)).toBe(false);
  expect(await play.faults()).toEqual([]);
  await play.tap('buttonNext');
  await play.step(0.2);

  // The neighbour answers first, and is right.
  Reflect.set(play.view(lesson), 'neighbour', { ...Reflect.get(play.view(lesson), 'neighbour'), knows: 100 });
  // The player keeps off the button here, so the neighbour gets the question. With `knows` at 100
  // the answer doesn't depend on chance.
  await play.appears('vLearnRacedDialog', 15);
  await play.live({ seconds: 3 });
  expect(play.shows(`${lesson}/buttonNext`)).toBe(true);
  await play.tap('buttonNext');
  await play.step(0.2);

  // The player presses the button, and falls asleep.
  await play.tap('buttonAnswer');
  // No answer is chosen, and within these 12 seconds the question is over and `buttonNext`
  // appears.
  await play.live({ seconds: 12 });
  await play.tap('buttonNext');
  await play.step(0.2);

  // The lesson is paused while the player is asked whether to leave.
  await play.tap(`${lesson}/buttonClose`);
  await play.live({ seconds: 30 });
  await play.tap('vPromptDialog/取消');
  await play.settle();
  await play.tap('buttonAnswer');
  await play.step(0.2);
  // Picks a wrong answer that still lies within 1 to 4: a right answer of 2 gives button 3, and 4
  // gives button 1.
  await play.tap(`buttonAnswer${(rightAnswer() % 4) + 1}`);
  await play.tap('buttonSure');
  await play.live({ seconds: 2 });

  // One digit means a tolerance of 0.05 hours, or 3 minutes. The lesson's two hours are not taken
  // while it runs, but when it ends.
  expect(hour()).toBeCloseTo(begun, 1);
  await play.tap('buttonEnd');
  // A second press, while the lesson is closing, must neither pay again nor add another two hours:
  // the gold goes from 80 to 82 once.
  play.view(lesson)!.onTouchButtonEnd();
  await play.settle();
  expect([play.gold, school().getInfo(AWAKE).curClassId]).toEqual([82, FIRST]);
  expect(hour()).toBeCloseTo(begun + 2, 1);
  await play.tap('vLearnClassEndDialog/buttonSure');
  await play.settle();
  expect(play.dialogs()).toEqual(['vLearnDialog']);
  expect(play.texts()).toContain('课程进度：（1/4）');
});

it('a video opens a course on a day without lessons, and the fee is paid once', async () => {
  at(SUNDAY, 14);
  await play.open('vLearnStartClassDialog', { lessonId: ACCOUNTS });
  // The ordinary start is hidden on a Sunday; the other button names the fee of 25.
  expect([play.shows('buttonStart'), play.shows('vLearnStartClassDialog/照样上课[25]')]).toEqual([false, true]);
  await play.tap('buttonAd');
  await play.appears(`${lesson}/buttonSign`, 60);
  await play.settle();
  // 100 - 25 is 75. A fee taken both by the dialog and by the lesson would leave 50.
  expect([play.gold, play.dialogs()]).toEqual([75, [lesson]]);
  expect(play.tips, 'nothing was given').toEqual(['同样的好事，过会儿再有']);
  // The class writes more comments than there is room for.
  await play.tap('buttonSign');
  await play.step(0.2);
  const room = play.view(lesson)!;
  // Message ids run from 2 to 24, then 1 and 2 again, so 25 comments use only ids from 1 to 24.
  // The list keeps 20 of them.
  for (let id = 1; id <= 25; id++) room.addBulletChat(1, 1 + (id % 24));
  expect(room.nodeBulletScrollView.content.children).toHaveLength(20);
});

it('a player who leaves a lesson loses the fee and the time, and has learned nothing', async () => {
  // Pays the 20 yuan; opening the dialog below takes nothing more, hence 80 at the end.
  school().doBeginLearn(AWAKE, FIRST);
  await play.open(lesson, { classId: FIRST });
  await play.tap('buttonSign');
  await play.step(0.5);
  const begun = hour();
  await play.tap(`${lesson}/buttonClose`);
  await play.tap('vPromptDialog/确定');
  await play.settle();
  expect({ gold: play.gold, lesson: school().getInfo(AWAKE).curClassId, dialogs: play.dialogs() }).toEqual({ gold: 80, lesson: 0, dialogs: [] });
  expect(hour()).toBeCloseTo(begun + 2, 1);
});

it('a lesson or test goes on without another fee after the page was closed in the middle', async () => {
  // Saves, then loads the record into a new game. Views and managers fetched before belong to the
  // old one; only plain values such as `had` may be carried over.
  const reopen = async () => {
    play.game.mgrRecord.forceRecord();
    play = await newGame({ storage: play.machine.storage });
    await play.tap('buttonContinue1');
    await play.appears('vHud', 60);
    await play.closeAll();
  };
  school().doBeginLearn(AWAKE, FIRST);
  await reopen();
  const had = play.gold;
  // The payment is part of the record, so the fee for the begun lesson is 0 after loading.
  expect([school().getFee(AWAKE, FIRST), school().canBeginLearnClass(AWAKE, FIRST)]).toEqual([0, true]);
  school().doBeginLearn(AWAKE, FIRST);
  learnAll(AWAKE);
  // Finishing the lesson uses the payment up, and the next one has to be paid for again.
  expect([play.gold, school().isPaid(AWAKE)]).toEqual([had, false]);
  school().doBeginTest(AWAKE);
  const now = hour();
  await reopen();
  school().doBeginTest(AWAKE);
  // The first `doBeginTest` took 30 yuan and the time; the one after loading takes neither.
  expect([play.gold, hour()]).toEqual([had - 30, now]);
  // A player who leaves the test has to pay again.
  school().leave(AWAKE);
  expect(school().getTestFee(AWAKE)).toBe(30);
});

it("a course ends with a test, a skill point and a certificate that can't be lost", async () => {
  expect([school().canTest(AWAKE, false, true), play.tips.at(-1)]).toEqual([false, '尚未学完所有课时']);
  learnAll(AWAKE);
  // No reward before the test is passed, even with all lessons done.
  expect(school().doTakeReward(AWAKE)).toBe(false);
  const begun = hour();
  school().doBeginTest(AWAKE);
  expect([play.gold, Math.round(hour() - begun)]).toEqual([70, 1]);
  await play.open('vLearnTestDialog', { lessonId: AWAKE });
  const paper = play.view('vLearnTestDialog')!;
  // Ten different ids: no question is asked twice in one test.
  expect(new Set(paper.questionList.map(({ data }) => data.id)).size).toBe(10);
  // The view is fetched at each call, because the second attempt opens a new dialog with its own
  // questions.
  const answer = async (count: number) => {
    for (const { id, data, optionIds } of play.view('vLearnTestDialog')!.questionList.slice(0, count)) {
      // The buttons follow `optionIds`, not the numbers in the table: with options 3, 1, 4, 2 and
      // the right answer 4, the index is 2 and the button is 3.
      await play.tap(`buttonAnswer${optionIds.indexOf(data.answerId) + 1}`);
      if (id < 10) await play.tap('vLearnTestDialog/buttonNext');
    }
  };
  await answer(5);
  // With five questions open the player is asked to confirm. Further down, with all ten answered,
  // the test is handed in at once.
  await play.tap('buttonCommit');
  await play.tap('vPromptDialog/交卷');
  await play.settle();
  expect(play.texts()).toEqual(expect.arrayContaining(['50分', '不合格']));
  // The first paper must be gone before another attempt starts.
  expect([school().getInfo(AWAKE).bPassedTest, paper.isValid]).toEqual([false, false]);

  await play.tap('vLearnTestEndDialog/buttonAgain');
  await play.settle();
  expect(play.gold).toBe(40);
  await answer(10);
  await play.tap('buttonCommit');
  await play.settle();
  expect(play.texts()).toEqual(expect.arrayContaining(['100分', '合格']));
  expect(await play.faults()).toEqual([]);
  await play.closeAll();
  expect([school().canTest(AWAKE, false, true), play.tips.at(-1)]).toEqual([false, '已经通过了']);
  const before = skill();
  // The order of the properties matters: the skill is read after both attempts to take the reward,
  // so a second payment would show as 2.
  expect({ rewarded: school().doTakeReward(AWAKE), rewardedAgain: school().doTakeReward(AWAKE), skillGained: skill() - before }).toEqual({
    rewarded: true,
    rewardedAgain: false,
    skillGained: 1,
  });

  // The certificate is taken away before saving. Loading gives it back because the reward was
  // taken, but must not add the skill point again.
  play.game.mgrBag.addItemAmount(CERTIFICATE, -1, '');
  play.game.mgrRecord.forceRecord();
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  expect([play.game.mgrBag.getItemAmount(CERTIFICATE), skill() - before]).toEqual([1, 1]);
});

it('a test is handed in when its time is over, even while the player is asked whether to leave', async () => {
  learnAll(AWAKE);
  await play.open('vLearnTestDialog', { lessonId: AWAKE });
  await play.tap('vLearnTestDialog/buttonClose');
  await play.live({ seconds: 700 });
  await play.tap('vPromptDialog/再看看');
  await play.live({ seconds: 605 });
  await play.settle();
  // No question was answered, so the score is 0. The result is the only dialog left: neither the
  // test nor the prompt stays open.
  expect(play.texts()).toEqual(expect.arrayContaining(['0分', '不合格']));
  expect(play.dialogs()).toEqual(['vLearnTestEndDialog']);
});

it('a look at the notes takes half an hour, and they hold only what was taught', async () => {
  await play.open('vLearnDialog');
  await play.tap('course1/buttonMaterial');
  expect(play.tips.at(-1)).toBe('还未学习，没有资料！');
  await play.tap('course1/buttonTakeReward');
  expect(play.tips.at(-1)).toBe('通过考试，才有奖励!');
  school().doFinishLearnClass(AWAKE, FIRST, 0);
  school().doFinishLearnClass(AWAKE, SECOND, 0);
  const begun = hour();
  await play.tap('course1/buttonMaterial');
  await play.settle();
  // Eight entries come from the two finished lessons; the other lessons of the course add none.
  expect(play.view('vLearnMaterialDialog')!.items).toHaveLength(8);
  await play.tap('vLearnMaterialDialog/buttonPre');
  expect(play.tips.at(-1)).toBe('前面没有了!');
  await play.live({ seconds: 30 });
  expect(await play.faults()).toEqual([]);
  await play.tap('vLearnMaterialDialog/buttonClose');
  // The price is a fixed half hour of game time; the 30 seconds of reading don't add to it.
  expect([play.tips.at(-1), Math.round(60 * (hour() - begun))]).toEqual(['消耗30分钟时间!', 30]);
});

it('the list of courses shows how long a test takes until the player has begun it', async () => {
  learnAll(AWAKE);
  const toldFor = async () => {
    await play.open('vLearnDialog');
    return play.texts().filter((text) => text.startsWith('考试要'));
  };
  const before = await toldFor();
  const begun = hour();
  await play.tap('course1/buttonTest');
  await play.settle();
  // The announced minutes must match what the clock really moves when the test begins.
  expect(before).toEqual([`考试要${Math.floor(60 * (hour() - begun))}分钟`]);
  play.closeAll();
  // Once begun, the test costs no more time, so the line is gone.
  expect(await toldFor()).toEqual([]);
});

it('the list of courses opens at the first one that is still to be learned', async () => {
  for (const done of [AWAKE, ACCOUNTS, TYPING]) {
    learnAll(done);
    school().doFinishTest(done, 10);
    school().doTakeReward(done);
  }
  play.closeAll();
  await play.open('vLearnDialog');
  // The tap needs the fourth course to be in view, which it is only if the list has scrolled past
  // the three finished ones.
  await play.tap('course4/buttonClass');
  expect(play.dialogs()).toEqual(['vLearnDialog', 'vLearnStartClassDialog']);
});

it('宋姐 takes the place of a classmate who has left the town', async () => {
  const who = async (missing: boolean) => {
    // Must be replaced before the dialog opens, since the figure is read from the view right
    // after.
    play.game.mgrLove.isDisappeared = () => missing;
    await play.open('vLearnClassEndDialog', { classId: FIRST, rightNum: 4 });
    const { who: name } = Reflect.get(play.view('vLearnClassEndDialog')!.keeper, 'look');
    play.closeAll();
    return name;
  };
  expect([await who(false), await who(true)]).toEqual(['NPCGuDaVuz', 'NPCHotel']);
});

it('the school closes at 18:00 even while the player reads its list, and some courses need skill points', async () => {
  // 17.9 is 17:54, which leaves six minutes until the school closes.
  at(FRIDAY, 17.9);
  await play.open('vLearnDialog');
  await play.open('vLearnStartTestDialog', { lessonId: HANDS });
  expect(play.texts()).toEqual(expect.arrayContaining(['1', '4']));
  const now = hour();
  await play.live({ seconds: 60 });
  // The clock stands still while the dialog for starting a test is open. After `buttonExit` it
  // runs on, although the list is still open, and reaches six.
  expect(hour()).toBe(now);
  await play.tap('vLearnStartTestDialog/buttonExit');
  await play.until('it is six', () => play.dialogs().includes('vPromptDialog'), 120);
  await play.tap('vPromptDialog/确定');
  await play.settle();
  expect(play.dialogs()).toEqual([]);
});

it('passing all courses brings enough skill for the studio on 学院路, and makes each lesson shorter', () => {
  const minutes = [];
  for (const { id } of Object.values(play.table('learn_db'))) {
    // Each course must be open with just the skill points of those before it; otherwise a player
    // could get stuck.
    expect(school().isOpenLesson(id)).toBe(true);
    // Measured before the course is passed: 120 minutes with none passed, then 6 fewer for each,
    // down to 90 with five.
    minutes.push(school().getMinutes(2));
    learnAll(id);
    // Six right answers out of ten are enough to pass.
    school().doFinishTest(id, 6);
    school().doTakeReward(id);
  }
  expect(skill()).toBeGreaterThanOrEqual(6);
  expect(minutes).toEqual([120, 114, 108, 102, 96, 90]);
});

// The last row mixes a number in place of a course, an id given as a string, a course that doesn't
// exist, and a `__proto__` that sets the prototype of `infos` instead of adding a key.
it.each([
  ['nothing', undefined],
  ['a word', '夜校'],
  ['lists and numbers', { gameDayIdx: [], infos: [1, 2] }],
  ['courses of another kind', { infos: { 1: 5, 2: { curClassId: '12', bTakedReward: 'yes' }, 99: { bTakedReward: true }, __proto__: { 1: {} } } }],
])('a record with %s is read as that of a new pupil', async (_, record) => {
  play.game.mgrGameTimer.setData('mgrLearn', record);
  play.game.mgrRecord.forceRecord();
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  // Values of the wrong type count as nothing learned: the 5 for course 1 leads to lesson 11, and
  // the string '12' for course 2 to lesson 21.
  expect({
    nextAwake: school().getNextClassId(AWAKE),
    nextAccounts: school().getNextClassId(ACCOUNTS),
    canBeginFirst: school().canBeginLearnClass(AWAKE, FIRST),
  }).toEqual({ nextAwake: 11, nextAccounts: 21, canBeginFirst: true });
});
