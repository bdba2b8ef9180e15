import { rowsBy } from '@/cfg';
import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

const countsOf = rowsBy('base_task_db', ({ exeMsg }) => exeMsg);

/** Returns how often an event has happened, as the task with the highest count knows it. */
function counted(event: E_TASK_MESSEGE): number {
  const rows = countsOf(event).filter(({ symbol, param }) => symbol === 'ACCUMULATE' && param === '');
  const { mgrTask } = game;
  return Math.max(
    0,
    ...rows.map(({ id, exeValue }) => (mgrTask.getBaseTaskState(id) >= E_TASK_STATE.Finished ? exeValue : mgrTask.getBaseTaskProgress(id)[0])),
  );
}

/** Estimates income, spending and jobs for a save from before these totals were counted, from the bank statement, counted tasks and the purse. */
export function lookBack(): { income: number; expend: number; jobs: number } {
  const days = Object.values(game.mgrHouseBuy.getRecentWaterFlow());
  const sum = (side: 'income' | 'expend') => days.reduce((total, day) => total + day[side], 0);
  const expend = Math.max(sum('expend'), counted('MSG_PAY_LOAN') + counted('MSG_HOUSING_COST'));
  const income = Math.max(sum('income'), expend + game.mgrBag.gold);
  return { income, expend, jobs: counted('MSG_FINISH_SHIFT') };
}
