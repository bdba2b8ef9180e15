import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { answerCall, bringUp, readStory } from '../../../test/readStory';

const CART = 219_008_010;
const GOOD_WOOD = 10_002_122;

it('a load of wood that got stuck in the mud changes the day of whoever hears of it', async () => {
  const play = await newGame({ slot: 1, day: 96, hour: 8, gold: 500 });
  const { mgrCataclysm, mgrCataclysm2, mgrGameTimer, mgrPlot, mgrBag } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrCataclysm._debugEnterStage(3);
  mgrGameTimer.setDayAndTime(mgrCataclysm2.getNewStartDay() + 12, 7 * 3600);
  await play.closeAll();
  await answerCall(play);
  expect(mgrPlot.isTaskExecuting(CART)).toBe(true);
  // Whatever he turns to meanwhile, it stands on the card, and the wood is his as soon as it is unloaded.
  mgrPlot.accept(mgrPlot.getAllNeedShowTaskIds().find(({ curTaskId }) => curTaskId !== CART)!.curTaskId);
  expect(mgrPlot.getCard()).toContain(CART);
  const before = mgrGameTimer.getHour();
  bringUp(play, 'BuildingMaterialsShop', '卸木料');
  await readStory(play);
  await play.live({ seconds: 2 });
  expect(mgrGameTimer.getHour() - before).toBeGreaterThan(0.9);
  expect([mgrPlot.isTaskFinished(CART), mgrBag.getItemAmount(GOOD_WOOD)]).toEqual([true, 10]);
}, 60_000);
