import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

const { locked, Executing, Finished, GetedReward } = E_TASK_STATE;

/** Returns the state of a side story. A player who finished its older version has finished it. */
export function branchState(id: number): number {
  const { taskId, oldTaskId } = cfg.get_working_road_branch_task_db(id)!;
  const old = oldTaskId ? game.mgrPlot.getseriesTaskState(oldTaskId) : locked;
  return old === GetedReward ? old : game.mgrPlot.getseriesTaskState(taskId);
}
/** Returns the ids of the side stories. `sortType` 1: those under way first, finished ones last; 2: finished ones first. */
export function sortedBranches(sortType: 1 | 2): number[] {
  const ids = Object.values(cfg.get_working_road_branch_task_db_map()).map(({ id }) => id);
  const over = ids.filter((id) => branchState(id) >= Finished);
  const underWay = ids.filter((id) => branchState(id) === Executing);
  const toCome = ids.filter((id) => branchState(id) === locked);
  return sortType === 1 ? [...underWay, ...toCome, ...over] : [...over, ...underWay, ...toCome];
}
