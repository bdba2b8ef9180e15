/*
 * Fills a notice row with the text that the task notes table holds for an id.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTimesNewsNoticeTaskItem.prefab';

export class vTimesNewsNoticeTaskItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(id: number): void {
    // An id without a row empties the label.
    this.labelTaskDesc.string = cfg.get_times_news_notes_task_db(id)?.text ?? '';
  }
}
