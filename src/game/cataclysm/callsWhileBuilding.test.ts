import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { answerCall, bringUp, readStory } from '../../../test/readStory';

const CART = 219_008_010;
const GOOD_WOOD = 10_002_122;

it('a call about a stuck load of wood brings a task that is done when the wood is unloaded', async () => {
  const play = await newGame({ slot: 1, day: 96, hour: 8, gold: 500 });
  const { mgrCataclysm, mgrCataclysm2, mgrGameTimer, mgrPlot, mgrBag } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrCataclysm._debugEnterStage(3);
  mgrGameTimer.setDayAndTime(mgrCataclysm2.getNewStartDay() + 12, 7 * 3600);
  await play.closeAll();
  await answerCall(play);
  expect(mgrPlot.isTaskExecuting(CART)).toBe(true);
  // The task stays on the card while the player follows another, and the wood is given as soon as it is unloaded.
  mgrPlot.accept(mgrPlot.getAllNeedShowTaskIds().find(({ curTaskId }) => curTaskId !== CART)!.curTaskId);
  expect(mgrPlot.getCard()).toContain(CART);
  const before = mgrGameTimer.getHour();
  bringUp(play, 'BuildingMaterialsShop', '卸木料');
  await readStory(play);
  await play.live({ seconds: 2 });
  expect(mgrGameTimer.getHour() - before).toBeGreaterThan(0.9);
  expect([mgrPlot.isTaskFinished(CART), mgrBag.getItemAmount(GOOD_WOOD)]).toEqual([true, 10]);
}, 60_000);
