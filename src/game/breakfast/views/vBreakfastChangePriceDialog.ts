import type { Touch } from '@/engine/touch';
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

/** Another price label, in the middle of the morning. */
export class vBreakfastChangePriceDialog extends dialog<typeof prefab, ChangePriceContext>() {
  private priceIncrease = this.context.priceIncrease;
  private buyRatio = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.showPrice();
  }
  private showPrice(): void {
    const { priceIncrease } = this;
    this.buyRatio = game.mgrBreakfast.getBuyRatio(priceIncrease);
    this.labelIncreaseValue.string = signed(priceIncrease);
    this.labelValue.string = `${Math.abs(priceIncrease)}%`;
    this.labelDesc.string = priceIncrease < 0 ? '(低于市场价' : '(高于市场价';
    this.labelValue.node.color = priceIncrease < 0 ? color.tomatoDark : TEAL;
    showBuyLevel(this.buyRatio, [this.nodeLevel1, this.nodeLevel2, this.nodeLevel3]);
  }
  private step(touch: Touch, steps: 1 | -1): void {
    if (!touch.isClick()) return;
    this.priceIncrease = stepPrice(this.priceIncrease, steps);
    this.showPrice();
  }
  onTouchButtonReduce(touch: Touch): void {
    this.step(touch, -1);
  }
  onTouchButtonAdd(touch: Touch): void {
    this.step(touch, 1);
  }
  onTouchButtonOk(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    this.context.fOnChangeRatio(this.buyRatio, this.priceIncrease);
    this.closeDialog();
  }
}
