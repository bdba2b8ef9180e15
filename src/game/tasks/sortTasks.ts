import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';
import type { ListedTask } from './views/vTaskItem';

/** What is pinned, done or of the main line comes before all that lies on the way. */
const isFirst = ({ curTaskId, sortOrder }: ListedTask): boolean =>
  sortOrder > 0 || game.mgrPlot.isTaskFinished(curTaskId) || (cfg.get_plot_task_sort_db(curTaskId)?.sort ?? 0) > 0;

/** How far it is, in map units; without end when there is nobody now, or no way. What can be done anywhere is near. */
function wayFrom({ curTaskId }: ListedTask): number {
  const [place, whom = place] = game.mgrPlot.wayOf(curTaskId);
  if (!place) return 0;
  const goal = wayTo(place);
  const role = GameController.ins?.role ?? game.mgrGame.getRolePos();
  return goal && game.mgrGame.isOpen(whom!) ? Math.hypot(goal.x - role.x, goal.y - role.y) : Number.POSITIVE_INFINITY;
}

/** Three pages: what can be done now, the nearest first; what has to wait for its hour; and what has been done. */
export function sortTasks(): [now: ListedTask[], later: ListedTask[], done: ListedTask[]] {
  const tasks = game.mgrPlot.getAllNeedShowTaskIds(true).map((task) => ({ task, way: wayFrom(task) }));
  const isDone = ({ task }: { task: ListedTask }) => game.mgrPlot.getTaskState(task.curTaskId) === E_TASK_STATE.GetedReward;
  const open = tasks.filter((one) => !isDone(one));
  const first = open.filter(({ task }) => isFirst(task));
  const others = open.filter(({ task }) => !isFirst(task)).sort((a, b) => a.way - b.way);
  const bWaits = ({ way }: { way: number }) => way === Number.POSITIVE_INFINITY;
  const taskOf = ({ task }: { task: ListedTask }) => task;
  return [[...first, ...others.filter((one) => !bWaits(one))].map(taskOf), others.filter(bWaits).map(taskOf), tasks.filter(isDone).map(taskOf)];
}
