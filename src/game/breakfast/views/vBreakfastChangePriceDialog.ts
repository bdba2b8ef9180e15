/*
 * Lets the player try markups and see at once how many passers-by would stop. Steps change only a
 * local copy; the opener gets the markup and its ratio through the callback on OK.
 */
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { showBuyLevel, signed, stepPrice } from '../stall/priceSteps';
import type prefab from './vBreakfastChangePriceDialog.prefab';

const TEAL = 0x1f8a7a;

export interface ChangePriceContext {
  priceIncrease: number;
  fOnChangeRatio(buyRatio: number, priceIncrease: number): void;
}

/** Changes the markup while the stall is open. */
export class vBreakfastChangePriceDialog extends dialog<typeof prefab, ChangePriceContext>() {
  private priceIncrease = this.context.priceIncrease;
  /**
   * Set by `showPrice` from the current markup, so each change must pass through there before OK
   * hands both on.
   */
  private buyRatio = 0;

  override onResourceLoaded(): void {
    this.showPrice();
  }
  private showPrice(): void {
    const { priceIncrease } = this;
    this.buyRatio = game.mgrBreakfast.getBuyRatio(priceIncrease);
    this.labelIncreaseValue.string = signed(priceIncrease);
    this.labelValue.string = `${Math.abs(priceIncrease)}%`;
    // A markup of 0 counts as above the market here and in the colour below.
    this.labelDesc.string = priceIncrease < 0 ? '(低于市场价' : '(高于市场价';
    this.labelValue.node.color = priceIncrease < 0 ? color.tomatoDark : TEAL;
    showBuyLevel(this.buyRatio, [this.nodeLevel1, this.nodeLevel2, this.nodeLevel3]);
  }
  private step(steps: 1 | -1): void {
    // Clamped to -80 to 100: a step up from 100 stays at 100.
    this.priceIncrease = stepPrice(this.priceIncrease, steps);
    this.showPrice();
  }
  onTouchButtonReduce(): void {
    this.step(-1);
  }
  onTouchButtonAdd(): void {
    this.step(1);
  }
  onTouchButtonOk(): void {
    // Further taps while the window closes must not report the price again.
    if (this.bClosing) return;
    this.context.fOnChangeRatio(this.buyRatio, this.priceIncrease);
    this.closeDialog();
  }
}
