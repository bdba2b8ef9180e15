import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';
import { pDistance } from '@/zvframework/tools/geometry';
import type { ListedTask } from './views/vTaskItem';

/** Returns the map units to the place of a task; 0 if it can be done anywhere. */
function wayFrom({ curTaskId }: ListedTask): number {
  const [place] = game.mgrPlot.wayOf(curTaskId);
  const goal = place && wayTo(place);
  const role = GameController.ins?.role ?? game.mgrGame.getRolePos();
  return goal ? pDistance(goal, role) : 0;
}

/**
 * Returns the numbers by which tasks are sorted, the lowest first: finished tasks, then pinned tasks, then those that matter most today, and of equal
 * ones the nearest.
 */
const ranksOf = (task: ListedTask): number[] => [
  -Number(game.mgrPlot.isTaskFinished(task.curTaskId)),
  -task.sortOrder,
  -game.mgrPlot.placeInList(task.curTaskId),
  wayFrom(task),
];

/** Returns the tasks for the three tabs of the list: what can be done now, what has to wait for its hour, and what has been done. */
export function sortTasks(): [now: ListedTask[], later: ListedTask[], done: ListedTask[]] {
  const { mgrPlot } = game;
  const open = mgrPlot
    .getAllNeedShowTaskIds()
    .map((task) => ({ task, ranks: ranksOf(task) }))
    .sort((a, b) => a.ranks.map((rank, i) => rank - b.ranks[i]!).find(Boolean) ?? 0)
    .map(({ task }) => task);
  const bWaits = ({ curTaskId, sortOrder }: ListedTask) =>
    sortOrder === 0 && mgrPlot.urgencyOf(curTaskId) === mgrPlot.URGENCY.later && !mgrPlot.isTaskFinished(curTaskId);
  return [open.filter((task) => !bWaits(task)), open.filter(bWaits), mgrPlot.getDone()];
}
