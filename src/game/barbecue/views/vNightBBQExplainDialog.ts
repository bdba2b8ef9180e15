import type { Touch } from '@/engine/touch';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vNightBBQExplainDialog.prefab';

/** 麦麦提 teaches the trade for nothing. */
export class vNightBBQExplainDialog extends dialog<typeof prefab, { curPageIndex?: number }>() {
  private curPageIndex = this.context.curPageIndex ?? 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.showPage(this.curPageIndex);
    this.buttonOk.node.active = false;
  }
  private showPage(index: number): void {
    const pages = [this.nodePage1, this.nodePage2, this.nodePage3];
    const last = pages.length - 1;
    this.curPageIndex = Math.max(0, Math.min(last, index));
    for (const [i, page] of pages.entries()) page.active = i === this.curPageIndex;
    for (const [i, dot] of [this.nodeActive1, this.nodeActive2, this.nodeActive3].entries()) dot.active = i === this.curPageIndex;
    this.buttonLeft.node.active = this.curPageIndex > 0;
    this.buttonRight.node.active = this.curPageIndex < last;
    if (this.curPageIndex === last) this.buttonOk.node.active = true;
  }

  onTouchButtonLeft(touch: Touch): void {
    if (touch.isClick()) this.showPage(this.curPageIndex - 1);
  }
  onTouchButtonRight(touch: Touch): void {
    if (touch.isClick()) this.showPage(this.curPageIndex + 1);
  }
  onTouchButtonOk(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
