import { cfg } from '@/cfg';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vHappyFightReward.prefab';

/** A task on the notice in the corridor, with its progress and reward. */
export class vHappyFightReward extends view<typeof prefab, { fOnClick(taskId: number): void }>() {
  private taskId = 0;

  @requireResourceLoaded
  fillData(taskId: number): void {
    this.taskId = taskId;
    const row = cfg.get_happy_fight_task_db(taskId)!;
    this.spriteIcon.loadSpriteFrame(row.icon);
    this.labelCount.string = `x${row.count}`;
    this.labelDesc.string = row.title;
    const [done, wanted] = game.mgrTask.getBaseTaskProgress(row.baseTaskId);
    this.labelCur.string = `${done}/`;
    this.labelAll.string = `${wanted}`;
    const state = game.mgrTask.getBaseTaskState(row.baseTaskId);
    this.nodeProgress.active = state < E_TASK_STATE.Finished;
    this.buttonTake.node.active = state === E_TASK_STATE.Finished;
    this.nodeTaked.active = state === E_TASK_STATE.GetedReward;
  }
  onTouchButtonTake(): void {
    this.context.fOnClick(this.taskId);
  }
}
