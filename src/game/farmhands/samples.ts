import { cropOf } from '#content/goods/crops';
import { cardOf, fragmentOf } from '#content/goods/farmhands';
import { farmTools } from '#content/goods/farmTools';
import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';

/** Ids of the workers at the places of the first three fields; 0 for none. */
const staff = [
  [301, 305, 306],
  [302, 307, 0],
  [0, 304, 0],
];
const AT_HOME = [303, 308, 309, 310];
const WARDEN = 47;

/** Fills the fields with workers and the stores with supplies, and hires a warden. */
function employ(): void {
  const { mgrBag, mgrFarm, mgrFarmWorker, mgrGameTimer, mgrSocialize } = game;
  if (mgrFarmWorker.getCurWarden()) return;
  // Clears all owed wages, because unpaid workers wouldn't come back.
  for (const one of [mgrFarmWorker.getWardenInforByWardenId(WARDEN), ...Object.values(mgrFarmWorker.getAllWorkers())]) if (one) one.owed = 0;
  for (const workerId of [...staff.flat(), ...AT_HOME]) mgrFarmWorker.addNewWorker(workerId);
  for (const [i, places] of staff.entries()) {
    const fieldId = i + 1;
    mgrFarm.getGridInfo(fieldId, 1)!.bUnlock = true;
    for (const [place, workerId] of places.entries()) if (workerId) mgrFarmWorker.hireWorker(fieldId, workerId, place);
    for (const [itemId, amount] of [...farmTools.map(({ id }) => [id, 4]), [cropOf('白菜').seedId, 24], [cropOf('萝卜').seedId, 12]] as [
      number,
      number,
    ][]) {
      mgrBag.addItemAmount(itemId, amount + 2, '', true);
      mgrFarmWorker.transferTools2WareHouse(fieldId, itemId, amount);
    }
    mgrFarmWorker._addTool2WareHouse(fieldId, cropOf('白菜').itemId, 17, false);
  }
  mgrSocialize.setFavoriteByNpcId(WARDEN, 28);
  mgrSocialize.setFavoriteByNpcId(13, 17);
  mgrFarmWorker.hireWarden(WARDEN);
  const today = { lastWorkDayIndex: mgrGameTimer.getCurDayIndex(), startWorkHour: 8 };
  for (const worker of Object.values(mgrFarmWorker.getAllWorkers())) Object.assign(worker, today, { curMaxWorkDuration: 9, workDuration: 6 });
  Object.assign(mgrFarmWorker.getWorkerByWorkerId(304)!, { workDuration: 0 });
  Object.assign(mgrFarmWorker.getWorkerByWorkerId(305)!, { lazyDuration: 0.7 });
  Object.assign(mgrFarmWorker.getWorkerByWorkerId(302)!, { startWorkHour: 12 });
  Object.assign(mgrFarmWorker.getCurWarden()!, today, { workDuration: 5.1, mood: 41.5 });
}
/** A morning on the player's land. */
async function farmhands(): Promise<void> {
  await prepareScene('farm');
  const { x, y } = game.mgrGame.buildingDatas[1]!.FarmGrid![2]!;
  game.mgrGame.setRolePos({ x: x + 60, y: y - 70 });
  employ();
}

const found = [...[301, 303, 304, 306].map((id) => ({ itemId: fragmentOf({ id }), amount: 4 })), { itemId: cardOf({ id: 308 }), amount: 1 }].concat(
  farmTools.slice(0, 5).map(({ id }) => ({ itemId: id, amount: 2 })),
);

/** The player's own land, without workers. */
const noHands = (): Promise<void> => prepareScene('firstField');

export default {
  scenes: { farmhands, noHands },
  fills: {
    vFarmWorkerPaySettleDialog: employ,
    vFarmWorkerManagerDialog: employ,
    vFarmWorkerManagerDetailDialog: employ,
    vFarmWorkerWorkerDetailDialog: employ,
    vFarmWorkerOperateDialog: employ,
    vFarmWorkerWarehouseDialog: employ,
  },
  views: {
    vFarmWorkerWorkerDetailDialog: () => ({ fieldId: 2, workerIndex: 2 }),
    vFarmWorkerOperateDialog: () => ({ workerId: 305 }),
    vFarmWorkerWarehouseDialog: () => ({ fieldId: 1 }),
    vFarmWorkerWarehouseConfirmDialog: () => ({ fieldId: 1, itemId: cropOf('白菜').seedId, bFromBag: false, onConfim() {} }),
    vFarmWorkerDrawResultDialog: () => ({ items: found, continueCallback() {} }),
    vFarmWorkerDrawResultFragmentDialog: () => ({ fragmentId: fragmentOf({ id: 305 }), fragmentAmount: 4, singleDrawCallback() {} }),
    vFarmWorkerDrawResultItemDialog: () => ({ toolId: farmTools[1]!.id, amount: 2, singleDrawCallback() {} }),
    vFarmWorkerDrawResultWorkerDialog: () => ({ workerId: 303, singleDrawCallback() {} }),
  },
  cells: {
    vFarmWardenPowerDescItem: () => ['全体专心+20'],
  },
} satisfies Samples;
