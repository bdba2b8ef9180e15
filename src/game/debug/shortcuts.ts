import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** Opens each way to earn money as if the player had earned it. */
const works: readonly (() => unknown)[] = [
  () => game.mgrBank.unlockFund(),
  () => game.mgrContracter.debugSetLongTermPhase(3),
  () => game.mgrContracter.debugSetProgress(100),
  () => game.mgrContracter.finishLongTermEngineering(),
  () => game.mgrJob.unlockJob(E_JOB_ID.diversion),
  () => game.mgrJob.unlockJob(E_JOB_ID.delivery),
  () => game.mgrDiDi.unlockDiDi(),
  () => game.mgrDiDi.finishTest(),
  () => game.mgrHouseMoving.unlockHouseMoving(),
  () => game.mgrMaterialsFactory.addFlowVolume(1, 8000),
  () => game.mgrMaterialsFactory.addFlowVolume(2, 8000),
  () => game.mgrMaterialsFactory.addFlowVolume(3, 8000),
  () => game.mgrSecondHand.unlockSceondHandSystem(),
  () => game.mgrSecurityGuard.unlockSecurityGuardJob(),
  () => game.mgrStall.unlockAPP(),
  () => game.mgrSubway.douyinGet(),
];
export function unlockAllWork(): void {
  for (const open of works) open();
  game.mgrTip.showMsgTip(`已解锁${works.length}项`);
}
