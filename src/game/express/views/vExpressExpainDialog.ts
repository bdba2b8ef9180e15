import type { Touch } from '@/engine/touch';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vExpressExpainDialog.prefab';

/** Who has seen the second page has seen enough to go. */
const ENOUGH = 1;

/** 冯站长 explains the work, once. */
export class vExpressExpainDialog extends dialog<typeof prefab>() {
  curPageIndex = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buttonOk.node.active = false;
    this.showPage(0);
  }
  private showPage(index: number): void {
    const pages = [this.nodePage1, this.nodePage2, this.nodePage3, this.nodePage4];
    this.curPageIndex = (index + pages.length) % pages.length;
    for (const [i, page] of pages.entries()) page.active = i === this.curPageIndex;
    for (const [i, dot] of [this.nodeActive1, this.nodeActive2, this.nodeActive3, this.nodeActive4].entries()) dot.active = i === this.curPageIndex;
    this.buttonLeft.node.active = this.curPageIndex > 0;
    this.buttonRight.node.active = this.curPageIndex < pages.length - 1;
    if (this.curPageIndex === ENOUGH) this.buttonOk.node.active = true;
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
