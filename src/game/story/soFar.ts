import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { onlyCounts } from './urgency';

/** What the player's own line wants of him now. While it waits, what he owes comes first, and then whoever has something to say. */
function tellNext(): string {
  const { mgrPlot, mgrTask, mgrGameTimer } = game;
  const open = mgrPlot
    .getAllNeedShowTaskIds()
    .map(({ curTaskId }) => curTaskId)
    .filter((taskId) => mgrPlot.getTaskState(taskId) === E_TASK_STATE.Executing);
  const own = open.find(mgrPlot.isLine);
  const { shortDesc = '', baseTaskId = 0 } = cfg.get_plot_main_task_db(own ?? open.find((taskId) => !onlyCounts(taskId)) ?? 0) ?? {};
  // That somebody will call tells less than what he wants.
  const bOwes = !own || cfg.get_base_task_db(baseTaskId)?.exeMsg === 'MSG_PAY_LOAN';
  const says = (bOwes && mgrTask.tellDebts().split('\n')[0]) || mgrTask.tellProgress(shortDesc, baseTaskId);
  return says && `眼下：${says.replace(`第${mgrGameTimer.getCurDayIndex()}天晚上`, '今晚')}`;
}

/** For who comes back after a while: who he is in this town, what happened last, and what comes next. */
export function tellSoFar(): string[] {
  const said = { who: '', last: '' };
  cfg.forDb_so_far_db((id, { life, condition, who, last }) => {
    if (life !== game.mgrGameRole.gameRoleId || !Condition.holds(condition, `so_far_db ${id}`)) return;
    if (who) said.who = who;
    if (last) said.last = last;
  });
  return [said.who, said.last, tellNext()].filter(Boolean);
}
