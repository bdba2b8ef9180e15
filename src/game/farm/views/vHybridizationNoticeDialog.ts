import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { remark } from './agronomist';
import { productOf } from './hybridNotice';
import type prefab from './vHybridizationNoticeDialog.prefab';
import type { vHybridizationNoticeItem } from './vHybridizationNoticeItem';

/** The hybrid book: the hybrids that the player has made, and the next one. */
export class vHybridizationNoticeDialog extends dialog<typeof prefab>() {
  private readonly finishTasks: { taskId: number; index: number }[] = [];

  override onResourceLoaded(): void {
    const taskId = this.turnPages(game.mgrFarm.baseConfig.bookBeginTask);
    this.nodeList
      .setCells<{ taskId: number; index: number }, vHybridizationNoticeItem>('vHybridizationNoticeItem', (cell, step) => cell.fillData(step))
      .setDatas(this.finishTasks);
    this.nodeNothing.active = this.finishTasks.length === 0;
    this.showStep(taskId);
    remark(this.keeper, 'book');
  }
  /** Lists the finished steps from `begin` on. Returns the first unfinished step, or the last one. */
  private turnPages(begin: number): number {
    let taskId = begin;
    for (let next = cfg.get_plot_main_task_db(taskId)?.nextId; next; next = cfg.get_plot_main_task_db(taskId)?.nextId) {
      if (game.mgrPlot.getTaskState(taskId) <= E_TASK_STATE.Executing) break;
      this.finishTasks.push({ taskId, index: this.finishTasks.length });
      taskId = next;
    }
    return taskId;
  }
  private showStep(taskId: number): void {
    const notice = cfg.get_farm_hybridization_show_db(taskId);
    const task = cfg.get_plot_main_task_db(taskId);
    if (!notice || !task) return;
    const bKnown = game.mgrPlot.isTaskFinished(taskId);
    const icon = (itemId: number): string => cfg.get_item_template_db(itemId)?.icon ?? '';
    this.labelTask.string = task.title;
    this.labelTip.string = task.desc ?? '';
    show(this.spriteItemIcon1, icon(notice.itemLeft));
    show(this.spriteItemIcon2, icon(notice.itemRight));
    // The next hybrid is only shown as a dark shape.
    show(this.spriteResult, icon(productOf(notice)));
    this.spriteResult.node.color = bKnown ? color.white : color.shade;
    this.labelMystery.string = bKnown ? '' : '?';
  }
}
