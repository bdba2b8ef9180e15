import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { asPercent, showChange } from '../fundColor';
import type prefab from './vFundRankItem.prefab';

/** List row of a fund on offer, with its change over the last week. */
export class vFundRankItem extends view<typeof prefab>() {
  private fOnClick: (() => void) | null = null;

  @requireResourceLoaded
  fillData(fundId: number, fOnClick: (fundId: number) => void): void {
    const { name, desc } = cfg.get_fund_db(fundId)!;
    this.fOnClick = () => fOnClick(fundId);
    this.labelName.string = name;
    this.labelDesc.string = desc;
    this.labelNetValue.string = game.mgrBank.getFundNetValue(fundId, game.mgrBank.getNowFundDayIndex()).toFixed(4);
    showChange(this.labelWeekRatio, 100 * game.mgrBank.getFundWeekRatio(fundId), asPercent);
  }
  onTouchButtonItem(): void {
    this.fOnClick?.();
  }
}
