import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { FUND_ORDER_STATE, FUND_ORDER_TYPE, type FundOrder } from '../mgrBank';
import type prefab from './vFundTransactionsItems.prefab';

/** Writes a game time as in 2023/1/5 08:03:09. */
function momentOf(time: number): string {
  const date = new Date(1000 * time);
  const clock = [date.getHours(), date.getMinutes(), date.getSeconds()].map((part) => String(part).padStart(2, '0'));
  return `${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()} ${clock.join(':')}`;
}

/** List row of an order, marked as open until it is priced at 15:00. */
export class vFundTransactionsItems extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ type, state, fundId, time, money }: FundOrder): void {
    const bBuy = type === FUND_ORDER_TYPE.BUY;
    for (const node of [this.nodeBgBuy, this.nodeTagBuy]) node.active = bBuy;
    for (const node of [this.nodeBgSale, this.nodeTagSale]) node.active = !bBuy;
    this.nodeTagTransacting.active = state === FUND_ORDER_STATE.EXE;
    this.nodeTagFinished.active = state === FUND_ORDER_STATE.FINISHED;
    this.labelName.string = cfg.get_fund_db(fundId)?.name ?? '';
    this.labelTime.string = momentOf(time);
    this.labelMoney.string = `${money.toFixed(2)}块`;
  }
}
