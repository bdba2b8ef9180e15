import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showChange } from '../fundColor';
import type prefab from './vFundBuyedItem.prefab';

/** List row of a fund that the player holds. */
export class vFundBuyedItem extends view<typeof prefab>() {
  private fOnClick: (() => void) | null = null;

  @requireResourceLoaded
  fillData(fundId: number, fOnClick: () => void): void {
    const { mgrBank } = game;
    this.fOnClick = fOnClick;
    this.title.string = cfg.get_fund_db(fundId)!.name;
    this.value.string = mgrBank.getFundValue(fundId, mgrBank.getNowFundDayIndex()).toFixed(2);
    showChange(this.yestodayProfit, mgrBank.getFundYestodayProfit(fundId), (value) => value.toFixed(2));
    showChange(this.profit, mgrBank.getFundProfit(fundId), (value) => value.toFixed(2));
  }
  onTouchButtonItem(): void {
    this.fOnClick?.();
  }
}
