/*
 * Fills one row of the side-story list from the story's id. The state of the branch picks the
 * mark, while the step now running in the plot series supplies title and progress text.
 */
import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { branchState } from '../road/branches';
import type prefab from './vWorkingRoadBranchTaskItem.prefab';

/** A side story in the list. Until it has begun, only the name of its person is shown. */
export class vWorkingRoadBranchTaskItem extends view<typeof prefab>() {
  fillData(id: number): void {
    this.waitLoadingFinished(() => {
      const { taskId } = cfg.get_working_road_branch_task_db(id)!;
      const state = branchState(id);
      const { preTitle = '', title } = cfg.get_plot_main_task_db(taskId)!;
      // Without a running step `now` is undefined: the title falls back to that of the first task,
      // and the description to a fixed sentence.
      const now = cfg.get_plot_main_task_db(game.mgrPlot.getSeriesExecutingTaskId(taskId));
      const bLocked = state === E_TASK_STATE.locked;
      this.labelName.string = bLocked ? `${preTitle}……` : `${preTitle}${now?.title ?? title}`;
      this.labelDesc.string = now
        ? game.mgrTask.tellProgress(now.shortDesc ?? '', now.baseTaskId ?? 0)
        : bLocked
          ? '到了那天，自有人来问。'
          : '说完了，可还有人提起。';
      this.nodeFinished.active = state >= E_TASK_STATE.Finished;
      this.nodeExecuting.active = state === E_TASK_STATE.Executing;
      this.nodeLocked.active = bLocked;
    });
  }
}
