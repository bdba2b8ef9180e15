import { cfg } from '@/cfg';
import { getNumberStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showChange } from '../fundColor';
import type prefab from './vFundProfitItem.prefab';

/** List row with the whole profit of a fund so far. */
export class vFundProfitItem extends view<typeof prefab>() {
  private fOnClick: (() => void) | null = null;

  @requireResourceLoaded
  fillData({ fundId, profit }: { fundId: number; profit: number }, fOnClick: (fundId: number) => void): void {
    this.fOnClick = () => fOnClick(fundId);
    this.labelName.string = cfg.get_fund_db(fundId)!.name;
    showChange(this.labelProfit, profit, getNumberStr);
  }
  onTouchButtonItem(): void {
    this.fOnClick?.();
  }
}
