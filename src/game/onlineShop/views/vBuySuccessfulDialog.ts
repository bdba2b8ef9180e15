/*
 * Tells the player when the newest parcel will arrive. The text is set once on loading; then a
 * timer closes the window.
 */
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { deliveryOf } from '../parcels';
import type prefab from './vBuySuccessfulDialog.prefab';

const SECONDS = 2.5;

/** Shows the time of delivery and closes by itself. */
export class vBuySuccessfulDialog extends dialog<typeof prefab>() {
  override isClickShadowClose(): boolean {
    return true;
  }
  override onResourceLoaded(): void {
    // The last parcel is taken for the one just bought; without one the text names no time.
    const parcel = game.mgrStall.getExpressInfos().at(-1);
    this.labelWhen.string = parcel ? `${deliveryOf(parcel).expected}送到飞鸟驿站，记得去拿。` : '送到飞鸟驿站，记得去拿。';
    Timer.callLater(SECONDS, () => this.closeDialog(), this);
  }
}
