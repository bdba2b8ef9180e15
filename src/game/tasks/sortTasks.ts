import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { wayTo } from '@/zvframework/leadTo';
import { pDistance } from '@/zvframework/tools/geometry';
import type { ListedTask } from './views/vTaskItem';

/** How far it is, in map units. What can be done anywhere is near. */
function wayFrom({ curTaskId }: ListedTask): number {
  const [place] = game.mgrPlot.wayOf(curTaskId);
  const goal = place && wayTo(place);
  const role = GameController.ins?.role ?? game.mgrGame.getRolePos();
  return goal ? pDistance(goal, role) : 0;
}

/** What is done waits on top to be claimed. Then comes what is pinned, and what matters most today; of several the nearest. */
const ranksOf = (task: ListedTask): number[] => [
  -Number(game.mgrPlot.isTaskFinished(task.curTaskId)),
  -task.sortOrder,
  -game.mgrPlot.placeOnCard(task.curTaskId),
  wayFrom(task),
];

/** Three pages: what can be done now; what has to wait for its hour; and what has been done. */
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
