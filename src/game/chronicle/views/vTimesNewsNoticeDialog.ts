/*
 * Fills the four pages of the notebook when it opens and then shows one at a time. The ids come
 * from the manager, for the era and stage at that moment, and each cell loads its own note by id.
 * Tabs are counted from 1, and select relies on lists being in the same order.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTimesNewsNoticeDialog.prefab';

const [TASK, , , NOTICE] = [1, 2, 3, 4] as const;
/** Most height of a page of notes; longer ones scroll. */
const MOST = 330;
interface NoteCell {
  fillData(id: number): void;
}

export class vTimesNewsNoticeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrTimeNews } = game;
    const [times, stage] = [mgrTimeNews.getCurTimes(), mgrTimeNews.getCurStage()];
    // The cell is given by name, so its type isn't known here; it must have a fillData that takes
    // the id.
    const fill = (list: (typeof this.lists)[number], cell: string, ids: number[]) =>
      list.setCells(cell, (item, id) => (item as unknown as NoteCell).fillData(id as number)).setDatas(ids);
    fill(this.nodeTaskList, 'vTimesNewsNoticeTaskItem', mgrTimeNews.getTimesTaskIdsByTimes(times, stage));
    fill(this.nodeFamilyList, 'vTimesNewsNoticeFamilyItem', mgrTimeNews.getTimesFamilyDescByTimes(times, stage));
    fill(this.nodeTimesList, 'vTimesNewsNoticeTimesItem', mgrTimeNews.getTimesOpportunityByTimes(times, stage));
    // Era 1 has no era before it, so the fourth list stays unfilled and select refuses to open it.
    if (times > 1) fill(this.nodeTimeBackList, 'vTimesNewsNoticeTimesItem', mgrTimeNews.getTimesOpportunityByTimes(times - 1, stage));
    // Comes last because select measures the content of the list.
    this.select(TASK);
  }
  private get lists() {
    return [this.nodeTaskList, this.nodeFamilyList, this.nodeTimesList, this.nodeTimeBackList] as const;
  }
  private select(tab: number): void {
    // Returns before anything changes, so the page that was open stays open.
    if (tab === NOTICE && game.mgrTimeNews.getCurTimes() <= 1) {
      game.mgrTip.showMsgTip('当前还没有经过一个完整的时代哦');
      return;
    }
    for (const [i, list] of this.lists.entries()) list.active = i + 1 === tab;
    // The sheet is as high as its notes.
    const list = this.lists[tab - 1]!;
    // Content of 200 gives a sheet of 200, content of 500 one of 330 that scrolls.
    list.height = Math.min(MOST, list.scrollView.content.height);
    for (const [i, node] of [this.nodeTab1, this.nodeTab2, this.nodeTab3, this.nodeTab4].entries()) node.opacity = i + 1 === tab ? 255 : 150;
    this.labelTime.string = tab === NOTICE ? '回顾上个时代' : '要点摘要';
  }
  onTouchButtonChoose1(): void {
    this.select(1);
  }
  onTouchButtonChoose2(): void {
    this.select(2);
  }
  onTouchButtonChoose3(): void {
    this.select(3);
  }
  onTouchButtonChoose4(): void {
    this.select(NOTICE);
  }
}
