/*
 * Shows one task with its progress and reward, and reports touches to the owner by task id.
 */
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vAnniversaryTaskItem.prefab';

export class vAnniversaryTaskItem extends view<typeof prefab, { fOnClick?(workId: number): void; workId?: number }>() {
  @requireResourceLoaded
  fillData(workId: number): void {
    // Stored before the lookup, because `click` reads the id from the context.
    this.context.workId = workId;
    const row = game.mgrAnniversary2023.getNormalTask(workId);
    if (!row) return;
    const [done, wanted] = game.mgrTask.getBaseTaskProgress(row.baseTaskId);
    const bFinished = game.mgrTask.isBaseTaskFinised(row.baseTaskId);
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelTitle.string = row.title;
    // Progress is rounded down and capped: 3.7 of 5 gives 3/5, and 7 of 5 gives 5/5.
    this.labelProgress.string = `${Math.min(Math.floor(done), wanted)}/${wanted}`;
    this.labelReward.string = `x${row.rewardTicketNum}`;
    this.buttonTake.node.active = bFinished;
    this.buttonGo.node.active = !bFinished;
  }
  /**
   * Both buttons end here with the same callback, so the owner must find out itself whether the
   * task is finished.
   */
  private click(): void {
    if (this.context.workId) this.context.fOnClick?.(this.context.workId);
  }
  onTouchButtonTake(): void {
    this.click();
  }
  onTouchButtonGo(): void {
    this.click();
  }
}
