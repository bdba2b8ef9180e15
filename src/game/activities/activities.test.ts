import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('what goes on in the town folds out of its button, and its news are told once', async () => {
  const play = await newGame({ slot: 2, day: 2, hour: 10 });
  const { mgrNewActivity, mgrGame } = play.game;
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.GAME_VIP);
  expect([mgrNewActivity.getRedPointCount(), play.shows('vGameActivity/buttonGameVip')]).toEqual([1, false]);
  await play.step(0.5);
  await play.tap('vHud/buttonActivity');
  await play.step(0.5);
  await play.tap('vGameActivity/buttonGameVip');
  expect(play.dialogs()).toEqual(['vGameVipDialog']);
  await play.tap('vGameVipDialog/buttonClose');
  await play.step(0.5);
  expect([mgrNewActivity.getRedPointCount(), play.shows('vGameActivity/buttonGameVip')]).toEqual([0, false]);
});
