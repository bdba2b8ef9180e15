/*
 * Plays the start of a game without a screen to check that rain takes neither an errand nor a
 * scene away from the barber. Both tests begin with `nearShop`, which fixes the weather for the
 * whole run, and then wait until the awaited option or line shows up.
 */
import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';

/**
 * `PLASTER` is a task id, but `SHOULDER` is the day on which the street scene plays.
 */
const [PLASTER, SHOULDER] = [206_003_480, 30];
const SALON = 'BuildingHairSalon';

/** Places the player 200 map units from the barber's shop, on a dry morning or in the rain. */
async function nearShop(day: number, bRains: boolean) {
  const play = await newGame({ slot: 1, day, hour: 10, gold: 100 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  vi.spyOn(play.game.mgrWeather, 'isRain').mockReturnValue(bRains);
  const { x, y } = play.game.mgrGame.getPathPointData(SALON)!;
  play.world.transmitToPos(x + 200, y);
  await play.live({ seconds: 2 });
  return play;
}

it.each([
  { weather: 'dry', bRains: false },
  { weather: 'wet', bRains: true },
])("a player with an errand at the barber's can do it on a $weather day, in front of the shop or at its door", async ({ bRains }) => {
  const play = await nearShop(3, bRains);
  const { mgrBag, mgrPlot, mgrTrust } = play.game;
  mgrTrust.debugDoAcceptTrust(Object.values(play.table('trust_task_db')).find(({ startTaskId }) => startTaskId === PLASTER)!.id);
  const { needs = [], executeTitle = '' } = play.table('plot_main_task_db')[PLASTER]!;
  // The task's own row says what must be in the bag; a row without needs adds nothing.
  for (const [itemId, amount] of needs) mgrBag.addItemAmount(itemId, amount, '');
  mgrPlot.leadToTask(PLASTER);
  await play.until('he can give it', () => play.shows(`vStoryOption/${executeTitle}`), 30);
});

it('the barber is seen in a street scene even when it rains', async () => {
  const play = await nearShop(SHOULDER, true);
  await play.until('his line', () => play.texts().includes('托尼，那是肩膀。'), 30);
  // One entry of 255 means a single barber, fully visible.
  expect(Object.values(play.world.allNpcs.NPCTony!).map(({ opacity }) => opacity)).toEqual([255]);
});
