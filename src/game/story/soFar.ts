import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { E_JOB_ID, E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { SoFarRow } from './rows';
import { onlyCounts } from './steps';

const tonight = (says: string): string => says.replace(`第${game.mgrGameTimer.getCurDayIndex()}天晚上`, '今晚');

/** Returns what to do now: the open step of the main story; while that waits, a debt, and then any other open step. */
function tellNext(): string {
  const { mgrPlot, mgrTask, mgrHud } = game;
  // Tells the steps how much money the player has and where they live. The game does so only every few moments, and not yet when the summary is made.
  mgrHud.commitStates();
  const open = mgrPlot
    .getAllNeedShowTaskIds()
    .map(({ curTaskId }) => curTaskId)
    .filter((taskId) => mgrPlot.getTaskState(taskId) === E_TASK_STATE.Executing);
  const own = open.find(mgrPlot.isLine);
  const { shortDesc = '', baseTaskId = 0 } = cfg.get_plot_main_task_db(own ?? open.find((taskId) => !onlyCounts(taskId)) ?? 0) ?? {};
  // If the step waits for a call about money, the debt itself is told.
  const bOwes = !own || cfg.get_base_task_db(baseTaskId)?.exeMsg === 'MSG_PAY_LOAN';
  const says = (bOwes && mgrTask.tellNextDebt()) || mgrTask.tellProgress(shortDesc, baseTaskId);
  return says && `眼下：${tonight(says.replace('\n', ''))}`;
}

/** Returns the next debt and the reason for it, unless `next` already names this debt: "欠着：第113天晚上街坊的帐篷5500块，还差2108块". */
function tellOwed(next: string): [owed: string, why: string] {
  const { mgrTask } = game;
  const [debt] = mgrTask.getDebts();
  const owed = debt ? tonight(mgrTask.tellNextDebt()) : '';
  return owed && !next.includes(owed) ? [`欠着：${owed}`, debt?.why ?? ''] : ['', ''];
}

/** Returns the sentences about the player's life. Of each kind, the last one whose condition holds counts. */
function tellLife(): Required<Pick<SoFarRow, 'who' | 'last' | 'home'>> {
  const said = { who: '', last: '', home: '' };
  cfg.forDb_so_far_db((id, { life, condition, who, last, home }) => {
    if (life !== game.mgrGameRole.gameRoleId || !Condition.holds(condition, `so_far_db ${id}`)) return;
    Object.assign(said, who && { who }, last && { last }, home !== undefined && { home });
  });
  return said;
}
export const tellHome = (): string => tellLife().home;

/** `LATELY`: days whose work counts as the player's living. `TRADES`: how many kinds of it are named. */
const [LATELY, TRADES] = [7, 2] as const;
/** Jobs behind an exam, with the reason under which their pay is recorded. */
const papers = [
  [E_JOB_ID.delivery, ITEM_REASON_DB_ID.delivery],
  [E_JOB_ID.diversion, ITEM_REASON_DB_ID.sorting],
] as const;
/** Tells what the player lives on: "近来的饭碗：带队搬砖、外卖骑手。" Without a sum, because the income also had its costs, and isn't certain for today. */
function tellLiving(): string {
  const today = game.mgrGameTimer.getCurDayIndex();
  // Work from before the flood may not exist any more.
  const first = Math.max(today - LATELY, game.mgrCataclysm2.getNewStartDay());
  const days = Array.from({ length: today - first }, (_, i) => first + i);
  // Work for which the player still has to pass an exam isn't named either.
  const closed = papers.filter(([jobId]) => game.mgrJob.needsTest(jobId)).map(([, reason]) => cfg.get_item_reason_db(reason)?.earns);
  const work = game.mgrHouseBuy.sourcesOf(days).filter(({ bWork, name }) => bWork && !closed.includes(name));
  const names = work.slice(0, TRADES).map(({ name }) => name);
  return names.length > 0 ? `近来的饭碗：${names.join('、')}。${tellOther(names)}` : '';
}
/** Names the work to which a beginner is led now, if the jobs that were just named don't include it. */
function tellOther(names: readonly string[]): string {
  const { mgrOptions } = game;
  const best = mgrOptions.isSkilled() || !mgrOptions.tellBestPaid() ? undefined : mgrOptions.bestPaid()?.row;
  const other = best && (best.work.called ?? best.name);
  return other && !names.some((known) => known.includes(other)) ? `这会儿能去${other}。` : '';
}

/**
 * Returns the summary for a player who comes back after a while: who they are, what happened last, what they live on, and what comes next. Then the
 * next debt, the reason for it, and what happens if they can't pay; without a debt, what is at stake for the parents' old house.
 */
export function tellSoFar(): string[] {
  const { who, last } = tellLife();
  const next = tellNext();
  const [owed, why] = tellOwed(next);
  const { mgrTask, mgrOldHouse } = game;
  const [rival = '', stake = ''] = mgrOldHouse.tellStake();
  return [who, last, tellLiving(), next, owed || mgrOldHouse.tellInALine(), why || rival, mgrTask.tellGrace() || stake];
}
