import { game } from '@/zvframework/game';

/** Asks a manager for one of its own shortcuts; one whose feature isn't there yet says so. */
export function ask(manager: string, shortcut: string, ...args: unknown[]): boolean {
  const owner: unknown = Reflect.get(game, manager);
  const run: unknown = owner && Reflect.get(owner, shortcut);
  if (typeof run !== 'function') {
    console.warn(`${manager}.${shortcut} is not there yet`);
    return false;
  }
  Reflect.apply(run, owner, args);
  return true;
}

/** All that opens ways to earn money, each as if it had been earned. */
const works: readonly (readonly [manager: string, shortcut: string, ...args: unknown[]])[] = [
  ['mgrBank', 'unlockFund'],
  ['mgrContracter', 'debugSetLongTermPhase', 3],
  ['mgrContracter', 'debugSetProgress', 100],
  ['mgrContracter', 'finishLongTermEngineering'],
  ['mgrJob', 'unlockJob', 'diversion'],
  ['mgrJob', 'unlockJob', 'delivery'],
  ['mgrDiDi', 'unlockDiDi'],
  ['mgrDiDi', 'finishTest'],
  ['mgrHouseMoving', 'unlockHouseMoving'],
  ['mgrMaterialsFactory', 'addFlowVolume', 1, 8000],
  ['mgrMaterialsFactory', 'addFlowVolume', 2, 8000],
  ['mgrMaterialsFactory', 'addFlowVolume', 3, 8000],
  ['mgrSecondHand', 'unlockSceondHandSystem'],
  ['mgrSecurityGuard', 'unlockSecurityGuardJob'],
  ['mgrStall', 'unlockAPP'],
  ['mgrSubway', 'douyinGet'],
];
export function unlockAllWork(): void {
  const opened = works.filter((work) => ask(...work)).length;
  game.mgrTip.showMsgTip(`已解锁${opened}项，另有${works.length - opened}项还没开张`);
}
