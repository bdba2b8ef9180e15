import { game } from '@/zvframework/game';
import { canReceiveIncome } from './income';
import { allBuilds, config, street } from './street';

/** Whether the district is open. Gate, subway and map all ask this, so that no player is locked in or out. */
export const isOpenNewMap = (): boolean => game.mgrPlot.isTaskFinished(config().openTaskId);
/** Whether 洪经理, the estate agent, is away for a while. */
export const isMissNPCEstateAgency = (): boolean => game.mgrPlot.isTaskExecuting(config().agencyAwayTaskId);

export const isStayInNewMap = (): boolean => street.bStayNewMap;
export function stayNewMap(): void {
  street.bStayNewMap = true;
  if (street.bEnteredToday) return;
  street.bEnteredToday = true;
  const full = allBuilds().filter(({ uid }) => canReceiveIncome(uid)).length;
  if (full > 0) game.mgrTip.showMsgTip(`有${full}家店的钱匣子等你去倒`);
}
export function leaveNewMap(): void {
  street.bStayNewMap = false;
}
