import type { Touch } from '@/engine/touch';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLoveGuyuyanBack4ExplainDialog.prefab';

const LAST = 2;

/** What there is to know before the first fork: a flower, two beds, and a bird. */
export class vLoveGuyuyanBack4ExplainDialog extends dialog<typeof prefab, { curPageIndex?: number }>() {
  curPageIndex = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.curPageIndex = this.context.curPageIndex ?? 0;
    this.buttonOk.node.active = false;
    this.refreshPage();
  }
  refreshPage(): void {
    const { curPageIndex } = this;
    const pages = [
      [this.nodePage1, this.nodeActive1],
      [this.nodePage2, this.nodeActive2],
      [this.nodePage3, this.nodeActive3],
    ];
    for (const [i, parts] of pages.entries()) for (const part of parts) part.active = i === curPageIndex;
    this.buttonLeft.node.active = curPageIndex > 0;
    this.buttonRight.node.active = curPageIndex < LAST;
    if (curPageIndex === LAST) this.buttonOk.node.active = true;
  }
  doLeft(): void {
    this.curPageIndex = this.curPageIndex === 0 ? LAST : this.curPageIndex - 1;
    this.refreshPage();
  }
  doRight(): void {
    this.curPageIndex = this.curPageIndex === LAST ? 0 : this.curPageIndex + 1;
    this.refreshPage();
  }
  onTouchButtonLeft(touch: Touch): void {
    if (touch.isClick() && !this.bClosing) this.doLeft();
  }
  onTouchButtonRight(touch: Touch): void {
    if (touch.isClick() && !this.bClosing) this.doRight();
  }
  onTouchButtonOk(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
