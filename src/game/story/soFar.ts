import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { E_JOB_ID, E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { SoFarRow } from './rows';
import { onlyCounts } from './steps';

const tonight = (says: string): string => says.replace(`第${game.mgrGameTimer.getCurDayIndex()}天晚上`, '今晚');

/** What to do now: the open step of the player's own line; while that waits, his debts, and then any other open step. */
function tellNext(): string {
  const { mgrPlot, mgrTask, mgrHud } = game;
  // Steps hear of the purse and the room every few moments, and this is told before the first of them.
  mgrHud.commitStates();
  const open = mgrPlot
    .getAllNeedShowTaskIds()
    .map(({ curTaskId }) => curTaskId)
    .filter((taskId) => mgrPlot.getTaskState(taskId) === E_TASK_STATE.Executing);
  const own = open.find(mgrPlot.isLine);
  const { shortDesc = '', baseTaskId = 0 } = cfg.get_plot_main_task_db(own ?? open.find((taskId) => !onlyCounts(taskId)) ?? 0) ?? {};
  // Of a step that waits for a call about money, the debt itself is told.
  const bOwes = !own || cfg.get_base_task_db(baseTaskId)?.exeMsg === 'MSG_PAY_LOAN';
  const says = (bOwes && mgrTask.tellNextDebt()) || mgrTask.tellProgress(shortDesc, baseTaskId);
  return says && `眼下：${tonight(says.replace('\n', ''))}`;
}

/** A sum that somebody will call for, unless that is what there is to do now, and what for: "欠着：第113天晚上街坊的帐篷5500块，还差2108块". */
function tellOwed(next: string): [owed: string, why: string] {
  const { mgrTask } = game;
  const [debt] = mgrTask.getDebts();
  const owed = debt ? tonight(mgrTask.tellNextDebt()) : '';
  return owed && !next.includes(owed) ? [`欠着：${owed}`, debt?.why ?? ''] : ['', ''];
}

/** What is true of his life by now: of each kind of sentence the last one that holds. */
function tellLife(): Required<Pick<SoFarRow, 'who' | 'last' | 'home'>> {
  const said = { who: '', last: '', home: '' };
  cfg.forDb_so_far_db((id, { life, condition, who, last, home }) => {
    if (life !== game.mgrGameRole.gameRoleId || !Condition.holds(condition, `so_far_db ${id}`)) return;
    Object.assign(said, who && { who }, last && { last }, home !== undefined && { home });
  });
  return said;
}
export const tellHome = (): string => tellLife().home;

/** Days that tell what he lives on, and how many trades of them are named. */
const [LATELY, TRADES] = [7, 2] as const;
/** Trades behind an exam, and as what their pay is noted. */
const papers = [
  [E_JOB_ID.delivery, ITEM_REASON_DB_ID.delivery],
  [E_JOB_ID.diversion, ITEM_REASON_DB_ID.sorting],
] as const;
/** "近来的饭碗：带队搬砖、外卖骑手。" Without a sum: what comes in has also cost goods, wages and hours, and nobody is promised that for today. */
function tellLiving(): string {
  const today = game.mgrGameTimer.getCurDayIndex();
  // What he did before the water may not be there any more.
  const first = Math.max(today - LATELY, game.mgrCataclysm2.getNewStartDay());
  const days = Array.from({ length: today - first }, (_, i) => first + i);
  // Nor may he do what he still has to pass an exam for.
  const closed = papers.filter(([jobId]) => game.mgrJob.needsTest(jobId)).map(([, reason]) => cfg.get_item_reason_db(reason)?.earns);
  const work = game.mgrHouseBuy.sourcesOf(days).filter(({ bWork, name }) => bWork && !closed.includes(name));
  const names = work.slice(0, TRADES).map(({ name }) => name);
  return names.length > 0 ? `近来的饭碗：${names.join('、')}。${tellOther(names)}` : '';
}
/** While he still learns the trades, the work to which the street leads him is often none of these. */
function tellOther(names: readonly string[]): string {
  const { mgrOptions } = game;
  const best = mgrOptions.isSkilled() || !mgrOptions.tellBestPaid() ? undefined : mgrOptions.bestPaid()?.row;
  const other = best && (best.work.called ?? best.name);
  return other && !names.some((known) => known.includes(other)) ? `这会儿能去${other}。` : '';
}

/** For who comes back after a while: who he is in this town, what happened last, what he lives on, what comes next, what he owes, why, and what happens if he can't pay, or what the parents' house loses. */
export function tellSoFar(): string[] {
  const { who, last } = tellLife();
  const next = tellNext();
  const [owed, why] = tellOwed(next);
  const { mgrTask, mgrOldHouse } = game;
  const [rival = '', stake = ''] = mgrOldHouse.tellStake();
  return [who, last, tellLiving(), next, owed || mgrOldHouse.tellInALine(), why || rival, mgrTask.tellGrace() || stake];
}
