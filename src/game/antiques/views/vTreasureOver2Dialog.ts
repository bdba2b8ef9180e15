import { color } from '@/kit/style';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTreasureOver2Dialog.prefab';

interface Deal {
  finalPrice: number;
  serviceCharge: number;
  basePrice: number;
  /** 元 that the player gets; below 0 if they bought their own treasure. */
  price: number;
}

/** Shows the price and the fee of an auction, also if the player has won the treasure back. */
export class vTreasureOver2Dialog extends dialog<typeof prefab, Deal>() {
  override onResourceLoaded(): void {
    const { finalPrice, serviceCharge, basePrice, price } = this.context;
    this.labelBasePrice.string = formatNumToStr(basePrice);
    this.labelFinalPrice.string = formatNumToStr(finalPrice);
    this.labelServiceCharge.string = `-${serviceCharge}`;
    this.labelPrice.string = formatNumToStr(price);
    if (price >= 0) return;
    this.labelPrice.node.color = color.tomatoDark;
    this.keeper.say('你拍下了自己的东西。恭喜。', 'wow');
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
