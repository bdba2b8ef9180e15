import { color } from '@/kit/style';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTreasureOver2Dialog.prefab';

interface Deal {
  finalPrice: number;
  serviceCharge: number;
  basePrice: number;
  /** What it brings the player; below 0 when he has won it himself. */
  price: number;
}

/** The end of an auction: the treasure has a new owner, or stays with the old one. */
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
