import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTreasureOver1Dialog.prefab';

/** Tells the player that nobody bid for the treasure. */
export class vTreasureOver1Dialog extends dialog<typeof prefab, { cost: number }>() {
  override onResourceLoaded(): void {
    this.labelCost.string = `-${formatNumToStr(this.context.cost)}`;
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
