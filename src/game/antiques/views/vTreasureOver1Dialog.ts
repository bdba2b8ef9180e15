import type { Touch } from '@/engine/touch';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTreasureOver1Dialog.prefab';

/** Nobody wanted it. */
export class vTreasureOver1Dialog extends dialog<typeof prefab, { cost: number }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelCost.string = `-${formatNumToStr(this.context.cost)}`;
  }
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
