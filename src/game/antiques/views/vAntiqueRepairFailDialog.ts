/*
 * Sets the old price and a new price of 0, then plays a chain of callbacks: the price row slides
 * in, the broken stamp comes down, the button fades in.
 */
import { CustomTween } from '@/zvframework/CustomTween';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { fadeIn, slideIn } from '../slideIn';
import type prefab from './vAntiqueRepairFailDialog.prefab';

/** Tells the player that the repair has destroyed the thing. */
export class vAntiqueRepairFailDialog extends dialog<typeof prefab, { uid: number; originPrice: number }>() {
  override onResourceLoaded(): void {
    this.labelOriginPrice.string = formatNumToStr(this.context.originPrice);
    this.labelCurPrice.string = '0';
    // Must come before the chain, or the button would be visible before its fade.
    this.buttonSure.node.opacity = 0;
    slideIn([this.nodeOrigin, this.nodeArrow, this.nodeCur], () => CustomTween.stamp(this.spriteResult, () => fadeIn(this.buttonSure.node), 3));
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
