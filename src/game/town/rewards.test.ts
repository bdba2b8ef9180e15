/*
 * Checks what the player is given or shown only once: announcements of buttons, gifts on the
 * notice board, the reward for the side bar, and the draw of chess boards. Most tests repeat the
 * same action and expect the second time to change nothing. The first also carries the storage of
 * one game into a new one, to see what outlasts a restart.
 */
import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame } from '@/headless';
import { CMD } from '@/zvsdk/ZVConsts';

it('announces a new button once, and shows it from then on', async () => {
  let play = await newGame({ slot: 1, day: 1, hour: 9 });
  play.game.mgrGameTimer.setDayAndTime(2, 9 * 3600);
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
  // New buttons come only after the first debt has been paid.
  play.game.mgrTask.finishBaseTask(play.game.mgrTask.getDebts()[0]!.baseTaskId);
  expect(play.shows('vHud/buttonAchieve')).toBe(false);
  await play.appears('vUnlockButtonDialog', 20);
  // The announcement comes again if the game was closed before the icon had arrived.
  const { storage } = play.machine;
  // Has to come before the next game is made, which starts from this storage.
  play.game.mgrRecord.forceRecord();
  play = await newGame({ storage });
  await play.tap('buttonContinue1');
  await play.appears('vUnlockButtonDialog', 90);
  await play.tap('vUnlockButtonDialog/buttonSure');
  await play.until('the button', () => play.shows('vHud/buttonAchieve'), 5);
  await play.live({ seconds: 12 });
  expect(play.dialogs()).not.toContain('vUnlockButtonDialog');
});

it('after the first weeks all buttons are shown, without an announcement', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 9 });
  const { mgrGame, mgrGameTimer } = play.game;
  const { ACHIEVE, SIGIN } = mgrGame.HAVE_CONDITION_BTNS;
  mgrGame.tryUnlcokButton(ACHIEVE);
  mgrGameTimer.setDayAndTime(110, 9 * 3600);
  mgrGame.tryUnlockButtons();
  expect([play.dialogs(), mgrGame.isShowButton(ACHIEVE), mgrGame.isShowButton(SIGIN)]).toEqual([[], true, true]);
});

it('a button that an option unlocks is announced at once, and only once', async () => {
  const play = await newGame({ slot: 1, day: 1, hour: 9 });
  const { mgrGame, GameProxy } = play.game;
  const ACHIEVE = mgrGame.HAVE_CONDITION_BTNS.ACHIEVE;
  // The option is used twice before anything is announced, yet one tap on the dialog must settle
  // both.
  for (let i = 0; i < 2; i++) GameProxy.useOption({ id: 1, name: '看看', effects: [{ do: 'button', id: ACHIEVE }] });
  mgrGame.tryUnlockButtons();
  await play.appears('vUnlockButtonDialog', 5);
  await play.tap('vUnlockButtonDialog/buttonSure');
  await play.until('the button', () => mgrGame.isShowButton(ACHIEVE), 5);
  mgrGame.tryUnlockButtons();
  expect(play.dialogs()).not.toContain('vUnlockButtonDialog');
});

// After the semicolon come pairs of item and amount, split by bars. In the first row 2,30 gives 30
// gold and 104001002,2 gives two buns. In the second only 2,5 counts: the empty, unreadable,
// unknown and negative entries are passed over without spoiling it.
it.each([
  { text: '5;2,30|104001002,2', gold: 30, buns: 2 },
  { text: '6;|2,5|nonsense|999999999,3|2,-50', gold: 5, buns: 0 },
  { text: '7;谢谢你看到这里', gold: 0, buns: 0 },
])('gives once what the notice "$text" promises', async ({ text, gold, buns }) => {
  const play = await newGame({ slot: 1, gold: 0 });
  const { mgrCop, mgrBag } = play.game;
  mgrCop.setRemoteValue('notice_board_tip', text);
  for (let visit = 0; visit < 2; visit++) {
    await play.open('vBulletinBoard');
    await play.closeAll();
  }
  expect([play.gold, mgrBag.getItemAmount(104001002)]).toEqual([gold, buns]);
});

it('pays once for starting from the side bar, and draws chess boards evenly', async () => {
  const play = await newGame({ slot: 1, gold: 0 });
  const { mgrGame } = play.game;
  expect([mgrGame.doTakeDouyinSideReward(), play.tips.at(-1)]).toEqual([false, '请先按步骤重新进入游戏']);
  const comesBack = async (code: number) => {
    play.game.mgrNative.onNativeCallback({ cmd: CMD.CMD_LAUNCH_REWARD_RESULT, data: { code } });
    await play.step(0.5);
  };
  // Code 0 doesn't earn the reward; only code 1 does.
  await comesBack(0);
  expect(mgrGame.doTakeDouyinSideReward()).toBe(false);
  await comesBack(1);
  // The properties are evaluated from top to bottom, so `gold` is read after both attempts and
  // would show a second payment.
  expect({ taken: mgrGame.doTakeDouyinSideReward(), takenAgain: mgrGame.doTakeDouyinSideReward(), gold: play.gold }).toEqual({
    taken: true,
    takenAgain: false,
    gold: 500,
  });
  // Ten draws from five boards must give each board exactly twice, which independent random draws
  // would seldom do.
  const boards = Array.from({ length: 10 }, () => mgrGame.randomOneChessIndex(5));
  expect(boards.sort()).toEqual([0, 0, 1, 1, 2, 2, 3, 3, 4, 4]);
  const gamesOn = (day: number, hours: number[]) => {
    for (const hour of hours) {
      play.game.mgrGameTimer.setDayAndTime(day, hour * 3600);
      mgrGame.addTodayChessCount();
    }
    return (play.game.mgrGameTimer.getData('mgrGame') as { todayChessCount: number }).todayChessCount;
  };
  // Three games on day 5 count to 3; the first on day 6 starts again at 1.
  expect([gamesOn(5, [7, 12, 20]), gamesOn(6, [7])]).toEqual([3, 1]);
});
