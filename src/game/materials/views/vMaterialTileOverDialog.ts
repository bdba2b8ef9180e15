import { tellHour } from '@/world/work/tellHour';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMaterialTileOverDialog.prefab';

interface Context {
  cost: number;
  sellPrice: number;
  fine: number;
  hours: number;
}

/** The result of a shift in the tile workshop: cost, sales and fines. */
export class vMaterialTileOverDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { cost, sellPrice, fine, hours } = this.context;
    const profit = Math.round(sellPrice - cost - fine);
    this.labelTotalCost.string = formatNumToStr(Math.round(cost));
    this.labelSellPrice.string = formatNumToStr(Math.round(sellPrice));
    this.labelFine.string = formatNumToStr(Math.round(fine));
    this.labelIncome.string = formatNumToStr(profit);
    this.labelHour.string = tellHour(profit, hours, fine > 0 ? '次品要罚，趁早砸了它' : '浓度正好对上红尖的，最值钱');
    if (profit < 0) this.keeper.say('它们碎得挺整齐。明天再来！', 'sad');
    else if (profit > 150) this.keeper.say('这批砖，我想铺自己家里。', 'happy');
  }
  onTouchButtonOk(): void {
    this.onTouchButtonClose();
  }
}
