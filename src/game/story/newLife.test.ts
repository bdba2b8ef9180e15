/*
 * Plays lives without a screen and checks which day, money and task the player has after a
 * failure, a repeated day or a new life. `life` takes the snapshot that the tests compare, and
 * `askedAgain` leads a play to the evening call about the debt. Closing the game is imitated by
 * `forceRecord` and a second `newGame` on the same storage, so whatever the first play held only
 * in memory is lost.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { answerCall } from '../../../test/readStory';

const FIRST_TASK = 1051;

/**
 * The task is undefined if none has to be shown. Tests that care only about the day and the money
 * compare with `toMatchObject`, which ignores it.
 */
const life = ({ gold, game: { mgrGameTimer, mgrPlot } }: Play) => ({
  day: mgrGameTimer.getCurDayIndex(),
  gold,
  task: mgrPlot.getAllNeedShowTaskIds()[0]?.curTaskId,
});

it('a life that failed can repeat the day three times, and three times again the day after', async () => {
  const play = await newGame({ slot: 1, gold: 80 });
  const { mgrGameTimer } = play.game;
  mgrGameTimer.tryOpenNewDay();
  // The number shown is what is left before the tap. Each round goes from 80 to 10 and must come
  // back to 80; if the money weren't restored, the second round would end below zero.
  for (const left of [3, 2, 1]) {
    play.gold -= 70;
    mgrGameTimer.gameFailed('task_failed');
    await play.until(`${left} free ones`, () => play.texts().includes(`延期剩余次数:${left}次`));
    await play.tap('vEndingDialog/buttonResetToday');
    await play.until('the morning', () => play.shows('vHud') && play.dialogs().length === 0, 30);
    expect(life(play)).toMatchObject({ day: 2, gold: 80 });
  }
  expect(mgrGameTimer.getGameRestartTodayCount()).toBe(3);
  // The next repetition costs a video, and none is available.
  play.game.mgrAd.preCheckAdNoCd = () => false;
  mgrGameTimer.gameFailed('task_failed');
  await play.appears('vEndingDialog/buttonRestart');
  // Waiting for the restart button first makes sure that the dialog is open, as a missing button
  // would prove nothing before that.
  expect(play.shows('vEndingDialog/buttonResetToday')).toBe(false);
  play.closeAll();
  mgrGameTimer.tryOpenNewDay();
  expect(mgrGameTimer.getGameRestartTodayCount()).toBe(0);
});

/** Goes to the evening on which the first debt is asked for a second time, a tenth larger, and the player has lost money since the morning. */
async function askedAgain(play: Play): Promise<void> {
  const [FARE_STEP, FARE] = [1058, 606_101_140];
  const { mgrPlot, mgrTask, mgrGameTimer, mgrWorkingRoad } = play.game;
  mgrWorkingRoad.isCanEnterFutureDream = () => false;
  // The first call plays the main tasks up to the fare. After a repeated day the step is already
  // obtained, so only the loss of money and the wait for the evening are played again.
  if (!mgrPlot.isTaskObtain(FARE_STEP)) {
    mgrPlot.unlockNewTaskId(FIRST_TASK);
    while (!mgrPlot.isTaskObtain(FARE_STEP)) {
      // The current task is read anew in each round, because the loop ends only if the last call
      // has moved the player on.
      const { id, baseTaskId } = play.table('plot_main_task_db')[mgrTask.getMainTaskPoltTaskId()]!;
      mgrTask.finishBaseTask(baseTaskId!);
      mgrPlot.obtainTaskReward(id);
      mgrTask.tryAddNewMainTaskProgress();
    }
    mgrTask.unlockBaskTaskId(FARE + 5);
    mgrTask.finishBaseTask(FARE + 5);
    // Has to come before the new day, because this is the sum that a repetition of that day gives
    // back: 500 in the morning, 30 in the evening.
    play.gold = 500;
    mgrGameTimer.tryOpenNewDay();
  }
  play.gold = 30;
  play.closeAll();
  await play.pass({ hours: 14 });
  await play.appears('vMobileDialog', 60);
  await play.live({ seconds: 1 });
  // Takes the call and returns with the answers on the screen, so the caller can tap one at once.
  await play.tap('vMobileDialog/nodeCall');
  await play.appears('vChatDialog/再宽限七天', 60);
  await play.live({ seconds: 2 });
}
const GIVES_UP = 'vChatDialog/撑不住了，重过今天';

it("a player who can't pay a postponed debt can repeat the day, even after closing the game", async () => {
  let play = await newGame({ slot: 1, day: 13, gold: 500 });
  await askedAgain(play);
  await play.tap(GIVES_UP);
  await play.appears('vEndingDialog/buttonResetToday');
  // Time must stand still while the player decides: after two minutes it is still day 14 and the
  // dialog is still open.
  await play.live({ seconds: 120 });
  expect([play.dialogs(), play.game.mgrGameTimer.getCurDayIndex()], 'the night waits').toEqual([['vEndingDialog'], 14]);

  play.game.mgrRecord.forceRecord();
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  await askedAgain(play);
  for (const left of [3, 2, 1]) {
    await play.tap(GIVES_UP);
    await play.until(`${left} free ones`, () => play.texts().includes(`延期剩余次数:${left}次`));
    await play.tap('vEndingDialog/buttonResetToday');
    await play.until('the morning', () => play.shows('vHud') && play.dialogs().length === 0, 30);
    expect(life(play)).toMatchObject({ day: 14, gold: 500 });
    // From here on the free repetitions are used up and no video can pay for another, so the next
    // talk must go without this answer.
    if (left === 1) play.game.mgrAd.preCheckAdNoCd = () => false;
    await askedAgain(play);
  }
  // Giving up would now lead only to a new life, so the player is offered the plain answer about
  // the 30 in hand.
  expect([play.shows(GIVES_UP), play.shows('vChatDialog/手上有30块，还不够')], 'nobody is left with a new life only').toEqual([false, true]);
});

it('a new life begins with its first money and task, even if the game is closed on the way into town', async () => {
  let play = await newGame({ slot: 1, day: 9, gold: 3 });
  const begun = { day: 1, gold: 50, task: FIRST_TASK };
  play.game.mgrGameTimer.gameFailed('task_failed');
  await play.tap('vEndingDialog/buttonRestart');
  await play.tap('vPromptDialog/是');
  await answerCall(play);
  await play.appears('vGuideView');
  expect(life(play)).toEqual(begun);

  play.game.mgrRecord.forceRecord();
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vGuideView', 60);
  expect(life(play)).toEqual(begun);

  // Repeating the first day must lead to the same beginning, not to the 3 left over from the
  // failed life.
  play.game.mgrGameTimer.reStartToday();
  play.game.mgrGame.enterGameScene();
  await answerCall(play);
  await play.appears('vGuideView');
  expect(life(play)).toEqual(begun);
});

it('only a newcomer is driven into town, and a player who lives there comes back on foot', async () => {
  const play = await newGame({ slot: 1, day: 9 });
  const { mgrOpening } = play.game;
  const isDriven = async () => {
    await play.appears('vWarpSceneNode', 5);
    return play.view('vWarpSceneNode').nodeBus.active;
  };
  mgrOpening.goOn();
  const back = await isDriven();
  // The first ride has to be over, or the second check could find its scene still there and read
  // the old bus.
  await play.appears('vHud', 60);
  mgrOpening.beginLife();
  mgrOpening.goOn();
  expect([back, await isDriven()]).toEqual([false, true]);
});

it('the longer the town takes to load, the more is said in the van', async () => {
  const play = await newGame({ slot: 2, day: 1 });
  const { mgrDirector, mgrOpening } = play.game;
  mgrOpening.beginLife();
  const [first, second] = mgrOpening.tellRide();
  // The scene is added by hand, so only the steps decide how long the ride lasts: the first line
  // shows after 1, and by 4.5 the second has replaced it.
  mgrDirector.getRoot().addChild(mgrDirector.createView('vWarpSceneNode'));
  await play.step(1);
  expect(play.texts()).toContain(first);
  // As on the road before, the grass at the roadside moves with the town.
  const { nodeVerge, nodeTown } = play.view('vWarpSceneNode');
  expect(nodeVerge.x).toBe(nodeTown.x);
  await play.step(3.5);
  expect([play.texts().includes(first!), play.texts().includes(second!)]).toEqual([false, true]);
});
