/*
 * Shows a heroine's diary as numbered spreads of two pages. `curId` holds the open spread; the two
 * page buttons step it through `gotoPage`, which rewrites the four labels. On the last spread a
 * further button opens the memory by way of a dark text and closes the diary.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { DiaryRow } from '../rows';
import type prefab from './vLoveDiaryDialog.prefab';

/** The text before the last memory, and its scene. */
const MEMORY = {
  guyuyan: { blackId: 4, view: 'vLoveMemoryGuyuyan4Dialog' },
  qiyue: { blackId: 8, view: 'vLoveMemoryQiyue4Dialog' },
} as const;

/** A heroine's diary. Its last page leads to the memory of her departure. */
export class vLoveDiaryDialog extends dialog<typeof prefab, { bGuyuyan?: boolean }>() {
  private curId = 1;

  override onResourceLoaded(): void {
    const { bGuyuyan = false } = this.context;
    for (const node of [this.nodeBgGuyuyan, this.nodeGuyuyanItem]) node.active = bGuyuyan;
    for (const node of [this.nodeBgQiyue, this.nodeQiyueItem]) node.active = !bGuyuyan;
    this.gotoPage(1);
  }
  private get pages(): Record<string, DiaryRow> {
    return this.context.bGuyuyan ? cfg.get_guyuyan_diary_db_map() : cfg.get_qiyue_diary_db_map();
  }
  /**
   * The row count doubles as the id of the last spread, so the ids must run 1, 2, 3 without gaps:
   * with five rows, the memory button appears on id 5.
   */
  getPageNum(): number {
    return Object.keys(this.pages).length;
  }
  gotoPage(id: number): void {
    this.curId = id;
    const page = this.pages[id];
    this.labelDay1.string = page?.leftDay ?? '';
    this.labelContent1.string = page?.leftContent ?? '';
    this.labelDay2.string = page?.rightDay ?? '';
    this.labelContent2.string = page?.rightContent ?? '';
    this.buttonMemory.node.active = id === this.getPageNum();
  }
  onTouchButtonPre(): void {
    if (this.curId <= 1) game.mgrTip.showMsgTip('前面没有了！');
    else this.gotoPage(this.curId - 1);
  }
  onTouchButtonNext(): void {
    if (this.curId >= this.getPageNum()) game.mgrTip.showMsgTip('已经是最后一页了！');
    else this.gotoPage(this.curId + 1);
  }
  onTouchButtonMemory(): void {
    const { blackId, view } = this.context.bGuyuyan ? MEMORY.guyuyan : MEMORY.qiyue;
    // The callback uses nothing of this dialog, so it still works after `closeDialog` below. For
    // guyuyan, text 4 comes first and vLoveMemoryGuyuyan4Dialog follows when it closes.
    game.mgrDirector.openDialog('vBlackDescDialog', { blackId, fOnDialogClose: () => void game.mgrDirector.openDialog(view, {}, true) });
    this.closeDialog();
  }
}
