import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { tellShiftIsOver } from '../stall/closing';
import type prefab from './vBreakfastOverDialog.prefab';

export interface BreakfastOverContext {
  serviceNum: number;
  /** Unsold portions, which are in the bag already. */
  leftovers?: number;
}

/** Says what was spent on materials, because the purse has grown by less than the earnings: "今早进货59块，还剩21块的料，明天接着卖。" */
function tellStock(): string {
  const [paid, left] = [game.mgrBreakfast.paidToday(), Math.round(game.mgrBreakfast.stockWorth())];
  const rest = left > 0 ? `还剩${left}块的料，明天接着卖。` : paid > 0 && '料都用光了。';
  return [paid > 0 && `今早进货${formatNumToStr(paid)}块`, rest].filter(Boolean).join('，');
}

/** The result of a morning at the stall. All money is in the purse already. */
export class vBreakfastOverDialog extends dialog<typeof prefab, BreakfastOverContext>() {
  override onResourceLoaded(): void {
    const { serviceNum, leftovers = 0 } = this.context;
    const { totalBid, salesVolume, bonus } = game.mgrBreakfast;
    const profit = salesVolume - totalBid;
    this.labelServiceNum.string = String(serviceNum);
    this.labelBidPriceNum.string = formatNumToStr(totalBid);
    this.labelTotalPriceNum.string = formatNumToStr(salesVolume);
    this.nodeBonus.active = bonus >= 0.05;
    this.labelBonus.string = `+${formatNumToStr(bonus)}`;
    this.labelIncome.string = `收益：${formatNumToStr(profit)}`;
    this.labelStock.string = tellStock();
    this.nodeLeftovers.active = leftovers > 0;
    this.labelLeftovers.string = `没卖完的 ${leftovers} 份装进了背包，今天吃掉它。`;
    if (profit < 0) this.keeper.say('头几天都赔。我赔过一整个冬天。', 'smile');
    else if (serviceNum >= 30) this.keeper.say('半条街都是你喂饱的！', 'wow');
    tellShiftIsOver();
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
