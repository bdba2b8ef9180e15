import { afterEach, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

let play: Play;
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 94, hour: 9, gold: 5000 });
});
afterEach(() => play.closeAll());

it('goes on with what is left of the warning when the page was closed, and wakes him in another town', async () => {
  const { mgrCataclysm, mgrCataclysm2, mgrGameTimer } = play.game;
  expect([mgrCataclysm.getCataclysmStage(), mgrCataclysm2.isAterCataclysm(), mgrCataclysm2.priceWave]).toEqual([0, false, 100]);
  mgrCataclysm2.tryTipEnter();
  await play.tap('vPromptDialog/开启');
  await play.until('the countdown', () => mgrCataclysm2.isInCountDown(), 60);
  expect([mgrGameTimer.getCurDayIndex(), mgrGameTimer.getHour()]).toEqual([95, 7]);
});
