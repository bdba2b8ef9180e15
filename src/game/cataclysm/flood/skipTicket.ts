import { game } from '@/zvframework/game';
import { disaster } from '../disaster';

export const TICKET = 10_002_537;
const FIRST_AXE = 10_040;
/** Father's operation: its first story step, and its task on the older main line. */
const OPERATION = { plot: 20_000_100, main: 80 } as const;
const series = [20_000_100, 20_000_110, 20_000_130, 20_000_150, 50_100, 3001, 20_011];

/** Uses the ticket that skips the long way to the flood: the contractor's long project and the stories in `series` count as finished. */
export function useSkipTicket(): void {
  const { mgrBag, mgrContracter, mgrPlot, mgrTask, mgrTip } = game;
  if (disaster.nightmares.bUsedSkipTicket || mgrBag.getItemAmount(TICKET) <= 0) return;
  if (!mgrPlot.isTaskFinished(OPERATION.plot) && !mgrTask.isMainTaskFinished(OPERATION.main)) {
    game.mgrTip.refuse('需要先完成爸爸的手术系列任务!');
    return;
  }
  mgrBag.addItemAmount(TICKET, -1, '');
  mgrContracter.setLongTermPhase(3);
  mgrContracter.debugSetProgress(100);
  mgrContracter.finishLongTermEngineering();
  if (mgrBag.getItemAmount(FIRST_AXE) <= 0) mgrBag.addItemAmount(FIRST_AXE, 1, '');
  for (const start of series) mgrPlot.finishSeriesTask(start);
  disaster.nightmares.bUsedSkipTicket = true;
  mgrTip.showMsgTip('使用成功！');
  game.mgrCataclysm.saveRecord();
}
