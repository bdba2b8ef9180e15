/*
 * Plays the talk about the last debt in a headless game, from the evening bill to what follows the
 * player's answer. lastEvening brings a new game to shortly before nine on day 60, the tests then
 * place the player, and untilAsked carries the clock past nine and reports which dialog opened.
 * With the mother's room open that has to be vStoryDialog, elsewhere vMobileDialog. The placing
 * comes before untilAsked, because the kind of dialog depends on it.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const LAST_DEBT = 20_504;

/** Starts a game on the evening on which the family's last debt is due. */
async function lastEvening(): Promise<Play> {
  const play = await newGame({ slot: 1, day: 59, hour: 10 });
  const { mgrPlot, mgrTask, mgrHouseBuy, mgrGameTimer, mgrWorkingRoad } = play.game;
  mgrPlot.unlockNewTaskId(1051);
  // Walks the main story step by step: finish the base task, take its reward, then let the next
  // step be added. The loop ends only once the debt itself has been obtained.
  while (!mgrPlot.isTaskObtain(LAST_DEBT)) {
    const { id, baseTaskId } = play.table('plot_main_task_db')[mgrTask.getMainTaskPoltTaskId()]!;
    mgrTask.finishBaseTask(baseTaskId!);
    mgrPlot.obtainTaskReward(id);
    mgrTask.tryAddNewMainTaskProgress();
  }
  mgrWorkingRoad.enterFutureDream();
  if (mgrHouseBuy.getParentsPhase() !== 2) mgrHouseBuy.enterFirstPhase();
  // 20.9 hours is 20:54, so the seven minutes that untilAsked passes end at 21:01.
  mgrGameTimer.setDayAndTime(60, 20.9 * 3600);
  for (const state of [1, 2, 3] as const) play.game.mgrPlayerState.setStateByType(state, 90);
  play.gold = 6000;
  await play.closeAll();
  return play;
}
/** Pays the bill at nine o'clock and waits until somebody asks for the debt. Returns the name of the dialog in which they do. */
async function untilAsked(play: Play): Promise<string> {
  await play.pass({ minutes: 7 });
  const asks = () => play.dialogs().find((name) => ['vStoryDialog', 'vMobileDialog'].includes(name));
  // Gives up after 60 rounds of one second and returns 'nobody', so a missing dialog fails the
  // comparison instead of hanging the test.
  for (let i = 0; i < 60 && !asks(); i++) {
    for (const button of ['vPhoneBillDialog/buttonOk', 'vPhoneBillDialog/buttonRepayment'])
      if (play.shows(button)) await play.tap(button).catch(() => {});
    await play.live({ seconds: 1 });
  }
  return asks() ?? 'nobody';
}

it('a mother in the same room asks for the money in person, and the player can ask her to wait', async () => {
  const play = await lastEvening();
  play.game.mgrDirector.openDialog('vRentingHouseDialog', {});
  await play.until('the room', () => play.shows('离开'));
  expect(await untilAsked(play)).toBe('vStoryDialog');
  await play.until('what she asks', () => play.texts().some((text) => text.startsWith('最后一笔了，5000块')));
  await play.appears('vStoryDialog/这就给');
  expect(play.shows('vStoryDialog/等七天，多还一成')).toBe(true);
  // Read after the phone bill, so that the difference below holds only the 5000 for the debt.
  const { gold } = play;
  await play.tap('vStoryDialog/这就给');
  await play.until('what she says to it', () => play.texts().some((text) => text.startsWith('撕了。')));
  expect([gold - play.gold, play.game.mgrPlot.isTaskFinished(LAST_DEBT)]).toEqual([5000, true]);
  await play.live({ seconds: 3 });
  await play.tap({ x: 512, y: 100 });
  await play.appears('vPromptDialog', 20);
});

it('a player who gives up in the talk with the mother can repeat the day, and no debt is postponed', async () => {
  const play = await lastEvening();
  const { mgrTask } = play.game;
  const grace = play.table('plot_main_task_db')[LAST_DEBT]!.baseTaskId! + 5;
  mgrTask.unlockBaskTaskId(grace);
  mgrTask.finishBaseTask(grace);
  play.game.mgrDirector.openDialog('vRentingHouseDialog', {});
  await play.until('the room', () => play.shows('离开'));
  play.gold = 100;
  expect(await untilAsked(play)).toBe('vStoryDialog');
  await play.appears('vStoryDialog/撑不住了，重过今天');
  await play.live({ seconds: 1 });
  // Remembered before the answer is tapped, so the comparison below shows that giving up leaves
  // the state of the debt as it was.
  const isPutOff = mgrTask.getMainTaskRuningState();
  await play.tap('vStoryDialog/撑不住了，重过今天');
  await play.appears('vEndingDialog/buttonResetToday');
  await play.live({ seconds: 5 });
  expect([play.dialogs().at(-1), play.dialogs().includes('vStoryDialog'), mgrTask.getMainTaskRuningState()]).toEqual([
    'vEndingDialog',
    false,
    isPutOff,
  ]);
  await play.tap('vEndingDialog/buttonResetToday');
  await play.until('the morning', () => play.shows('vHud') && play.dialogs().length === 0, 30);
});

it.each([
  { out: 'in the street', at: '' },
  { out: 'in the village for the night', at: 'AreaPigFarmIn' },
])('the mother phones a player who is $out, even if they have slept at home before', async ({ at }) => {
  const play = await lastEvening();
  const { mgrNight, mgrHouseBuy } = play.game;
  // Sets the place of the night to the parents' home, which must not be mistaken for being in the
  // room with her now.
  mgrNight.staysAt = mgrHouseBuy.getParentsLiveType();
  if (at) play.world.transmitToFunc(at, 0);
  await play.live({ seconds: 1 });
  expect(await untilAsked(play)).toBe('vMobileDialog');
});
