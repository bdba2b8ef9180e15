import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSeriesTaskReceiveDialog.prefab';

/** Somebody asks the player for something. */
export class vSeriesTaskReceiveDialog extends dialog<typeof prefab, { taskId: number }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { title, desc = '' } = cfg.get_plot_main_task_db(this.context.taskId)!;
    this.labelName.string = title;
    this.labelDesc.string = desc;
  }
  onTouchButtonAccept(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    game.mgrPlot.unlockNewTaskId(this.context.taskId);
    this.closeDialog();
  }
  onTouchButtonLater(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
