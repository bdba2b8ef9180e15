import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vQiXiMainTaskItem.prefab';

interface Context {
  fOnClickGetTask?(item: vQiXiMainTaskItem): void;
  fOnClickGetReward?(taskId: number, item: vQiXiMainTaskItem): void;
}

/** One of the day's plans. Each waits for the one before it. */
export class vQiXiMainTaskItem extends view<typeof prefab, Context>() {
  taskId = 0;
  private bOpen = false;

  @requireResourceLoaded
  fillData(position: number, tasks: readonly number[]): void {
    const { mgrPlot, mgrQiXi } = game;
    this.taskId = tasks[position] ?? 0;
    const row = cfg.get_qixi_task_db(this.taskId);
    if (!row) return;
    const N = mgrQiXi.hers;
    this.labelReward.string = `+${row.rewardNum}`;
    this.labelTitle.string = `安排${position + 1}`;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row[`iconHead${N}`]);
    const before = tasks[position - 1];
    this.bOpen = before === undefined || mgrQiXi.isPlanDone(before) || mgrQiXi.whyPlanWaits(before) !== undefined;
    this.buttonOpeen.node.opacity = this.bOpen ? 255 : 130;
    const bTaken = mgrQiXi.isTakedTaskReward(this.taskId);
    const state = mgrPlot.getTaskState(mgrQiXi.getPlanStart(this.taskId));
    this.nodeFishing.active = bTaken;
    this.buttonObtain.node.active = mgrQiXi.isCanTakeTaskReward(this.taskId);
    this.buttonOpeen.node.active = !bTaken && state === E_TASK_STATE.locked;
    // A plan may have several steps, so it counts as running until the last one is done.
    this.nodeExecting.active = !bTaken && state !== E_TASK_STATE.locked && !mgrQiXi.isPlanDone(this.taskId);
    this.labelDesc.string = bTaken ? row[`taskEndDesc${N}`] : row[`taskExeingDesc${N}`];
  }
  getHeartNode(): Node {
    return this.nodeHeart;
  }
  onTouchButtonOpeen(): void {
    if (this.bOpen) this.context.fOnClickGetTask?.(this);
    else game.mgrTip.showMsgTip('当前系列任务还没有完成，不能接取下一个任务哦');
  }
  onTouchButtonObtain(): void {
    this.context.fOnClickGetReward?.(this.taskId, this);
  }
}
