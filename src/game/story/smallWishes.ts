import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';

const { locked, Executing, Finished, GetedReward } = E_TASK_STATE;

/** Seconds for which a wish keeps others away, and how many stand there at most: whoever does not care for farming is wished something else, too. */
const [ALONE, MOST] = [24 * 3600, 3];

const holds = (condition: string | undefined, id: number): boolean => Condition.holds(condition, `small_wish_db ${id}`);

/** The main line has something for the player that he can do now, or has not begun. */
function leadsOn(): boolean {
  const { mgrTask, mgrPlot } = game;
  const next = mgrTask.getMainTaskPoltTaskId();
  // A step that has to wait for its day leaves the one before it where it stands.
  const taskId = mgrPlot.getTaskInfo(next)?.curTaskId ?? next;
  const state = cfg.get_plot_main_task_db(taskId) ? mgrPlot.getTaskState(taskId) : locked;
  if (state !== Executing) return state !== GetedReward;
  const way = cfg.get_plot_main_task_db(taskId)!.receiveTaskPathPointId;
  return way !== undefined && wayTo(way) !== undefined;
}

/** The first whose time has come. */
function offer(bBesides: boolean): void {
  const { mgrPlot } = game;
  const next = Object.values(cfg.get_small_wish_db_map()).find(
    ({ id, when, bBeside = false }) => bBeside === bBesides && mgrPlot.getTaskState(id) === locked && holds(when, id),
  );
  if (next) mgrPlot.unlockNewTaskId(next.id);
}

/** Asked about once a second: there is always a next small thing on the player's card. */
export function keepSmallWishes(): void {
  const { mgrPlot, mgrGameTimer } = game;
  let open = 0;
  let bNew = false;
  let bSaving = false;
  for (const { id, over, bAgain, bBeside } of Object.values(cfg.get_small_wish_db_map())) {
    const state = mgrPlot.getTaskState(id);
    const isGone = (state === Executing && over && holds(over, id)) || (state === GetedReward && bAgain);
    if (isGone) mgrPlot.resetTask(id);
    else if (state === Executing || state === Finished) {
      bSaving ||= Boolean(bBeside);
      if (bBeside) continue;
      open++;
      bNew ||= mgrGameTimer.elapsed(mgrPlot.getTaskInfo(id)?.taskStartTime ?? 0) < ALONE;
    }
  }
  // Not on a day whose money is wanted in the evening.
  if (!bSaving && game.mgrDay.isQuietDay()) offer(true);
  if (!bNew && open < MOST && !leadsOn()) offer(false);
}
