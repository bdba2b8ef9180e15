/*
 * Plays the story of the farmhands without a screen and checks when its invitations come. The
 * first test is one long game whose steps build on each other: getting the worker, hiring, filling
 * the store, paying, finding the harvest, and at last running out of seeds. The second starts a
 * fresh game for each row of a table and compares the series of tasks that can start.
 */
import { expect, it } from 'vitest';
import { cropOf } from '#content/goods/crops';
import { FIRST_HAND } from '#content/goods/farmhands';
import { newGame } from '@/headless';
import { hearInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const HOE = 111_006_001;
const [LAND, FIRST] = [211_001_010, 211_020_010];
const CABBAGE = cropOf('白菜');

it('with taps alone, a player hires a worker, gives them supplies, and later finds the harvest and a bill', async () => {
  const play = await newGame({ slot: 2, day: 47, hour: 9, gold: 500 });
  await hearInvitation(play);
  const { mgrBag, mgrFarm, mgrFarmWorker, mgrGameTimer, mgrPlot, mgrTask } = play.game;
  for (const gridId of [1, 2, 3]) mgrFarm.unlockGrid(1, gridId, false, true);
  mgrPlot.unlockNewTaskId(LAND);
  // The base task has the id of the land task plus 400_000_000, here 611_001_010. It must be
  // finished before the reward is taken.
  mgrTask.finishBaseTask(LAND + 400_000_000);
  mgrPlot.obtainTaskReward(LAND);
  mgrPlot.unlockNewTaskId(FIRST);
  play.closeAll();
  const farmer = new Townsman(onNoScreen(play));
  await farmer.ask('BuildingAgriculturalCenter', '听说您找我？');
  await farmer.readStory();
  // The worker has come with the story itself; the reward of the task is taken only afterwards.
  expect(Object.keys(mgrFarmWorker.getAllWorkers())).toEqual(['301']);
  mgrPlot.obtainTaskReward(FIRST);
  play.closeAll();

  await farmer.ask('BuildingAgriculturalCenter', '请人干活');
  await play.tap('vFarmWorkerManagerDialog/buttonAdd');
  await play.tap('vFarmWorkerWorkerDetailDialog/buttonChange');
  expect(mgrFarmWorker.getFieldInfoByFieldId(1)!.workerIds).toContain(301);
  // Hiring works with an empty store, and the message about what is missing comes last.
  expect(play.tips.at(-1), 'nothing lies in the store yet').toMatch(/^仓库里没/);
  mgrPlot.obtainTaskReward(FIRST + 10);
  await play.live({ seconds: 1 });
  play.closeAll();

  await play.open('vFarmWorkerManagerDialog');
  await play.tap('vFarmWorkerManagerDialog/buttonWarehouse');
  // Both drags start at the same spot of the bag list, so the wanted item has to lie there in each
  // round.
  for (const itemId of [CABBAGE.seedId, HOE]) {
    const held = mgrBag.getItemAmount(itemId);
    expect(held).toBeGreaterThan(0);
    const { x, y } = play.view('vFarmWorkerWarehouseDialog').nodeBagList.worldBounds;
    await play.drag({ x: x + 50, y: y + 50 }, { x: 10, y: 190 });
    await play.tap('vFarmWorkerWarehouseConfirmDialog/buttonConfirm');
    // The whole stock has changed sides: nothing is left in the bag, and nothing was lost on the
    // way.
    expect([mgrBag.getItemAmount(itemId), mgrFarmWorker.getToolAmountFromWareHouse(1, itemId)]).toEqual([0, held]);
  }
  play.closeAll();

  // The player spends a day and a half elsewhere.
  mgrGameTimer.trySkipTime(12 * 3600);
  await play.appears('vFarmWorkerPaySettleDialog', 30);
  // Read after the bill has appeared, so that the difference is the payment alone: 40, with no
  // wages left open.
  const before = play.gold;
  await play.live({ seconds: 1 });
  await play.tap('vFarmWorkerPaySettleDialog/buttonPay');
  expect([before - play.gold, mgrFarmWorker.getTotalWages()]).toEqual([40, 0]);
  await farmer.sleep();
  play.closeAll();
  mgrGameTimer.trySkipTime(13 * 3600);
  expect(mgrFarmWorker.getToolAmountFromWareHouse(1, CABBAGE.itemId)).toBeGreaterThan(6);

  // Without seeds the worker is paid for doing nothing, and the player is told so with the bill.
  expect(mgrFarmWorker.tellShortage()).toBe('');
  // A negative amount brings all remaining seeds back into the bag. The beds are cleared as well,
  // so that no growing plant gives the worker something to do.
  mgrFarmWorker.transferTools2WareHouse(1, CABBAGE.seedId, -mgrFarmWorker.getToolAmountFromWareHouse(1, CABBAGE.seedId));
  mgrFarm.cleanAllGrid();
  await play.open('vFarmWorkerPaySettleDialog');
  expect(play.texts()).toContain('仓库里没能种的种子，人和地都在等');
});

// Each row holds the slot, the day, the series expected and, if need be, a worker hired
// beforehand. The first two rows enclose the boundary in life 1: nothing on day 37, the first
// invitation on day 38. In the last row a worker is already hired, and the first invitation is no
// longer expected.
it.each([
  [1, 37, []],
  [1, 38, ['first']],
  [2, 47, ['first']],
  [2, 82, ['warden', 'lesson'], FIRST_HAND],
] as const)('in life %i, the invitations of day %i are %j', async (slot, day, asked, hired = 0) => {
  const { game } = await newGame({ slot, day, hour: 9 });
  const { mgrFarmWorker, mgrPlot, mgrTask } = game;
  mgrPlot.unlockNewTaskId(LAND);
  mgrTask.finishBaseTask(LAND + 400_000_000);
  mgrPlot.obtainTaskReward(LAND);
  mgrFarmWorker.addNewWorker(hired);
  if (hired) mgrFarmWorker.hireWorker(1, hired, 0);
  // The series lie 100 apart, so the warden's begins at 211_020_210. The family series is in no
  // expected list, which checks that it stays away on all these days.
  const series = { first: FIRST, family: FIRST + 100, warden: FIRST + 200, lesson: FIRST + 300 };
  // The names come out in the order of the object above, and the lists in the table must follow
  // it.
  expect(Object.entries(series).flatMap(([name, id]) => (mgrPlot.isSeriesTaskCanStart(id) ? [name] : []))).toEqual(asked);
});
