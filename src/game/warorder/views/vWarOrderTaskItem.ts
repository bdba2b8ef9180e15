/*
 * Shows one daily task, joining the player's count with the text and limits from the task table.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { DailyTask } from '../mgrWarOrder';
import type prefab from './vWarOrderTaskItem.prefab';

export class vWarOrderTaskItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ taskId, finishCount }: DailyTask): void {
    const row = cfg.get_the_war_order_task_db(taskId);
    if (!row) return;
    this.labelDesc.string = row.taskDesc;
    // A task done twice out of five times reads 2/5.
    this.labelCount.string = `${finishCount}/${row.maxFinishCount}`;
    this.labelExp.string = `每次 +${row.unitExp}`;
  }
}
