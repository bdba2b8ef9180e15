import { cfg } from '@/cfg';
import { E_TASK_STATE, TASK_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { claimWordOf } from '../claimWordOf';
import { tellStep } from '../tellProgress';
import type prefab from './vTaskItem.prefab';

export interface ListedTask {
  curTaskId: number;
  sortOrder: number;
}
/** Words for the urgency of a step (`urgencyOf`), from those that have to wait to those of the main story. */
const kinds = ['等等', '随时', '攒着', '动手', '有约', '今天', '正事'] as const;
/** The word for a finished step that isn't claimed but has to be reported to someone. */
const HAND_IN = '交差';

/** A story in the list, with its present step. */
export class vTaskItem extends view<typeof prefab>() {
  fOnclick: (taskId: number) => void = () => {};
  private taskId = 0;

  override onResourceLoaded(): void {
    this.labelShotDesc.set({ room: 'ample' });
  }

  @requireResourceLoaded
  fillData({ curTaskId, sortOrder }: ListedTask, selectedId: number): void {
    this.taskId = curTaskId;
    const task = cfg.get_plot_main_task_db(curTaskId)!;
    const isOver = game.mgrPlot.getTaskState(curTaskId) === E_TASK_STATE.GetedReward;
    this.nodeSelect.active = curTaskId === selectedId;
    this.labelTitle.string = task.title;
    // At bedtime all steps wait for the morning, so the rows don't repeat it.
    const why = game.mgrPlot.isTooLate(curTaskId) ? undefined : game.mgrPlot.whyTaskWaits(curTaskId);
    const bSeriesOver = isOver && game.mgrPlot.getTaskState(game.mgrPlot.getEndTaskId(curTaskId)) === E_TASK_STATE.GetedReward;
    this.labelShotDesc.string = isOver ? (bSeriesOver ? '系列任务已完成' : '做完了，后面还有') : (why ?? tellStep(curTaskId));
    const bDone = game.mgrPlot.isTaskFinished(curTaskId);
    const kind = bDone ? (game.mgrPlot.isToClaim(curTaskId) ? claimWordOf(curTaskId) : HAND_IN) : kinds[game.mgrPlot.urgencyOf(curTaskId)];
    this.labelKind.string = isOver ? '故事' : kind;
    this.nodeTopTag.active = sortOrder !== 0;
    this.nodeContinue.active = !isOver && !task.baseTaskId && game.mgrPlot.isTaskObtain(curTaskId);
    this.nodeFinish.active = isOver;
    this.nodeTaskTag3.active = task.taskType === TASK_TYPE.commission;
    this.nodeTaskTag1.active = task.taskType !== TASK_TYPE.commission;
  }
  onTouchButtonTask(): void {
    this.fOnclick(this.taskId);
  }
}
