/*
 * Plays the row of events in a headless game and checks when news is marked and when the row folds
 * away. The steps of half a second between taps outlast the fold of 0.2 seconds.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('events unfold from their button, and an event is marked as new until it is opened', async () => {
  const play = await newGame({ slot: 2, day: 2, hour: 10 });
  const { mgrNewActivity, mgrGame } = play.game;
  // The event has to be unlocked first, because news of a closed entry isn't counted.
  mgrGame.setLockButtonssTate(mgrGame.HAVE_CONDITION_BTNS.GAME_VIP);
  // The news counts already while the row is folded and its button can't be seen.
  expect([mgrNewActivity.getRedPointCount(), play.shows('vGameActivity/buttonGameVip')]).toEqual([1, false]);
  await play.step(0.5);
  await play.tap('vHud/buttonActivity');
  await play.step(0.5);
  await play.tap('vGameActivity/buttonGameVip');
  expect(play.dialogs()).toEqual(['vGameVipDialog']);
  await play.tap('vGameVipDialog/buttonClose');
  await play.step(0.5);
  // Opening the event stored its newest news as seen, and the row folded because this entry has no
  // `bStays`.
  expect([mgrNewActivity.getRedPointCount(), play.shows('vGameActivity/buttonGameVip')]).toEqual([0, false]);
});

it('the row of events stays open behind its own dialogs, and closes for other screens and the night', async () => {
  const play = await newGame({ slot: 1, day: 23, hour: 18 });
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  const isOpen = () => play.shows('vGameActivity/buttonBack');
  const unfold = async () => {
    play.closeAll();
    await play.step(0.5);
    await play.tap('vHud/buttonActivity');
    await play.step(0.5);
    return isOpen();
  };
  const seen = [await unfold()];
  await play.tap('vGameActivity/buttonBBQ');
  await play.step(0.5);
  seen.push(isOpen());
  // The bag belongs to no entry with `bStays`, so it folds the row, unlike the barbecue before it.
  await play.open('vBagDialog');
  await play.step(0.5);
  seen.push(isOpen(), await unfold());
  play.game.mgrGameTimer.tryOpenNewDay();
  // The row compares the day once a second, so 1.5 seconds cover one check and the fold.
  await play.step(1.5);
  seen.push(isOpen());
  expect(seen).toEqual([true, true, false, true, false]);
});
