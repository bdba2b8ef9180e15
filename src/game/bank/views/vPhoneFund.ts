import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { getNumberStr } from '@/zvframework/tools/texts';
import { FundChart } from '../FundChart';
import { asPercent, showChange } from '../fundColor';
import type { FundOrder } from '../mgrBank';
import type { vFundBuyedItem } from './vFundBuyedItem';
import type { vFundProfitItem } from './vFundProfitItem';
import type { vFundRankItem } from './vFundRankItem';
import type { vFundTransactionsItems } from './vFundTransactionsItems';
import type prefab from './vPhoneFund.prefab';

type Route = 'main' | 'rank' | 'profit';
/** Largest purchase in 元: the number board has no room for more. */
const MAX_PURCHASE = 10_000_000;
/** A sale that would leave fewer units than this sells all of them, because the number board takes only one decimal. */
const MIN_UNITS_LEFT = 0.1;
const SPANS = [7, 30] as const;

const floor = (value: number, digits: number): number => Math.floor(exact(value * 10 ** digits)) / 10 ** digits;
const feeLine = ([first, last, fee]: [number, number, number]): string =>
  `${last !== -1 ? `${first}-${last}天, ` : first !== 0 ? `${first}天以上, ` : ''}手续费:${fee}%`;

/** The phone app 攒攒: all funds, their prices, and what the player holds. */
export class vPhoneFund extends phoneAppView<typeof prefab>() {
  curDetailFundId = 0;
  detailRouterType: Route = 'main';
  /** Span of the chart. 0: the last week, 1: the last month. */
  fundPicType = 0;
  curSelectFundRiskType = 0;
  curSelectFundRateType = 0;
  private chart!: FundChart;
  /** Units to sell, with all decimals: the label has no room for them. */
  private saleAmount = 0;

  override onResourceLoaded(): void {
    this.buildUI();
    super.onResourceLoaded();
  }
  private buildUI(): void {
    this.chart = new FundChart(this.nodeFundPic);
    this.nodeFundCard.blocksTouch = true;
    this.reuseListBuyed.setCells('vFundBuyedItem', (item: vFundBuyedItem, { id }: { id: number }) =>
      item.fillData(id, () => this.openDetail(id, 'main')),
    );
    this.reuseListRank.setCells('vFundRankItem', (item: vFundRankItem, { fundId }: { fundId: number }) =>
      item.fillData(fundId, (id) => this.rank2Detail(id)),
    );
    this.reuseListProfit.setCells('vFundProfitItem', (item: vFundProfitItem, entry: { fundId: number; profit: number }) =>
      item.fillData(entry, (id) => this.profit2Detail(id)),
    );
    this.reuseListTransactions.setCells('vFundTransactionsItems', (item: vFundTransactionsItems, order: FundOrder) => item.fillData(order));
  }

  rank2Detail(fundId: number): void {
    this.openDetail(fundId, 'rank');
  }
  profit2Detail(fundId: number): void {
    this.openDetail(fundId, 'profit');
  }

  override doShow(): void {
    game.mgrBank.keepBooks();
    this.showFundMain();
  }
  private showPage(page: Node, title = '攒攒'): void {
    const pages = [this.nodePageFundMain, this.nodePageFundDetail, this.nodePageFundRank, this.nodePageFundTransactions, this.nodePageFundProfit];
    for (const one of pages) one.active = one === page;
    this.labelTitle.string = title;
    this.nodeFundCard.active = false;
  }

  // ——— the player's funds, profit and orders

  showFundMain(): void {
    const { mgrBank } = game;
    this.showPage(this.nodePageFundMain);
    this.labelFundQuota.string = `${floor(mgrBank.getFundTotalCost(), 2)}/${mgrBank.getFundQuota()}`;
    this.labelFundBalance.string = Math.max(0, mgrBank.getBalance()).toFixed(2);
    this.labelFundTotalValue.string = mgrBank.getFundTotalValue().toFixed(2);
    showChange(this.labelFundYestodayProfit, mgrBank.getTotalYestodayProfit(), getNumberStr);
    showChange(this.labelFundTotalProfit, mgrBank.getTotalProfit(), getNumberStr);
    const funds = mgrBank.getBuyedFunds();
    this.reuseListBuyed.active = funds.length > 0;
    this.nodeNoFunds.active = funds.length === 0;
    this.reuseListBuyed.setDatas(funds);
  }
  showFundProfit(): void {
    const profits = game.mgrBank.getFundProfits();
    this.showPage(this.nodePageFundProfit, '收益明细');
    this.nodeNoProfit.active = profits.length === 0;
    this.reuseListProfit.setDatas(profits);
  }
  showFundTransactions(): void {
    const orders = game.mgrBank.fundOrders.toReversed();
    this.showPage(this.nodePageFundTransactions, '交易记录');
    this.nodeNoTransactions.active = orders.length === 0;
    this.reuseListTransactions.setDatas(orders);
  }

  // ——— funds on offer

  showFundRank(): void {
    this.showPage(this.nodePageFundRank, '基金排行');
    const choose = (chosen: number, ...options: [button: Node, mark: Node][]) => {
      for (const [i, [button, mark]] of options.entries()) {
        button.active = i !== chosen;
        mark.active = i === chosen;
      }
    };
    choose(this.curSelectFundRiskType, [this.buttonRiskLow1.node, this.nodeRiskLow2], [this.buttonRiskHigh1.node, this.nodeRiskHigh2]);
    choose(this.curSelectFundRateType, [this.buttonBlend1.node, this.nodeBlend2], [this.buttonStock1.node, this.nodeStock2]);
    this.reuseListRank.setDatas(game.mgrBank.getFundRank(this.curSelectFundRiskType, this.curSelectFundRateType));
  }
  private chooseRisk(risk: number): void {
    this.curSelectFundRiskType = risk;
    this.showFundRank();
  }
  private chooseKind(kind: number): void {
    this.curSelectFundRateType = kind;
    this.showFundRank();
  }

  // ——— details of a fund

  private openDetail(fundId: number, route: Route): void {
    this.detailRouterType = route;
    this.showFundDetail(fundId);
  }
  showFundDetail(fundId: number): void {
    const { mgrBank, mgrShader } = game;
    this.curDetailFundId = fundId;
    this.showPage(this.nodePageFundDetail, cfg.get_fund_db(fundId)!.name);
    const value = mgrBank.getFundValue(fundId, mgrBank.getNowFundDayIndex());
    this.labelFundDetailValue.string = value.toFixed(2);
    showChange(this.labelFundDetailWeek, 100 * mgrBank.getFundWeekRatio(fundId), asPercent);
    showChange(this.labelFundDetailDay, 100 * mgrBank.getFundOneDayRatio(fundId), asPercent);
    mgrShader[value > 0 ? 'setNormal' : 'setGray'](this.buttonFundDetailSale.node.getComponent(Sprite)!);
    this.showFundDetailPic(fundId);
  }
  showFundDetailPic(fundId: number): void {
    const bMonth = this.fundPicType === 1;
    this.buttonFundWeekPic.node.active = bMonth;
    this.nodeFundWeekSelect.active = !bMonth;
    this.buttonFundMonthPic.node.active = !bMonth;
    this.nodeFundMonthSelect.active = bMonth;
    this.chart.show(fundId, SPANS[this.fundPicType]!);
  }
  private chooseSpan(type: number): void {
    this.fundPicType = type;
    this.showFundDetailPic(this.curDetailFundId);
  }

  // ——— the order form

  private openForm(form: Node): void {
    this.nodeFundCard.active = true;
    for (const one of [this.nodePageFundBuy, this.nodePageFundSale]) one.active = one === form;
    const bBeforeThree = game.mgrGameTimer.getHour() < 15;
    // A seller wants to know when the money arrives, a buyer which price counts.
    const [before, after] = form === this.nodePageFundSale ? ['今天三点到账', '明天三点到账'] : ['按今天的价', '按明天的价'];
    this.keeper.say(bBeforeThree ? `小字也念念：三点前，${before}。` : `三点过了，${after}。小字写着。`);
  }

  showPageBuy(): void {
    const { mgrBank } = game;
    const fundId = this.curDetailFundId;
    this.openForm(this.nodePageFundBuy);
    this.labelFundBuyName.string = cfg.get_fund_db(fundId)!.name;
    this.labelFundBuyValue.string = mgrBank.getFundValue(fundId, mgrBank.getNowFundDayIndex()).toFixed(2);
    this.labelFundBuyNet.string = mgrBank.getFundNetValue(fundId, mgrBank.getNowFundDayIndex()).toFixed(2);
    showChange(this.labelFundBuyWeek, 100 * mgrBank.getFundWeekRatio(fundId), asPercent);
    this.labelFundBuyInput.string = '0';
    this.labelFundBuyRoom.string = `余额 ${floor(Math.max(0, mgrBank.getBalance()), 2)} 元，还能投 ${floor(this.room(), 2)} 元`;
  }
  private room(): number {
    return Math.max(0, game.mgrBank.getFundQuota() - game.mgrBank.getFundTotalCost());
  }
  onTouchButtonFundBuyInput(): void {
    if (this.room() < 1) {
      game.mgrTip.showMsgTip('可投入额度已用完!');
      return;
    }
    const most = Math.floor(Math.max(0, Math.min(this.room(), game.mgrBank.getBalance(), MAX_PURCHASE)));
    game.GameProxy.openNumBoard(most, (amount) => {
      this.labelFundBuyInput.string = String(amount);
    });
  }
  onTouchButtonFundBuySure(): void {
    const amount = Number.parseInt(this.labelFundBuyInput.string, 10);
    if (!(amount > 0)) return;
    const fundId = this.curDetailFundId;
    const fees = cfg.get_fund_db(fundId)!.rate.map(feeLine).join('\n');
    const question = `买入: ${amount}\n${fees}\n\n投资有风险, 买入需谨慎!`;
    const buy = () => {
      if (!game.mgrBank.buyFund(fundId, amount)) return;
      game.mgrTip.showMsgTip('买入成功!');
      this.showFundDetail(fundId);
    };
    const risk = game.mgrTask.tellSpoiled({ price: amount, bOnPhone: true });
    if (risk) game.mgrTip.alertLoss('买入', `${question}\n${risk}`, '先留着', '买下', buy);
    else game.mgrTip.alertPrompt2('买入', question, '取消', '确定', null, buy);
  }

  showPageSale(): void {
    const { mgrBank } = game;
    const fundId = this.curDetailFundId;
    this.openForm(this.nodePageFundSale);
    this.labelFundSaleName.string = cfg.get_fund_db(fundId)!.name;
    const value = mgrBank.getFundValue(fundId, mgrBank.getNowFundDayIndex()).toFixed(2);
    this.labelFundSaleValue.string = `共 ${floor(mgrBank.getFundAmount(fundId), 2)} 份，值 ${value} 元`;
    showChange(this.labelFundSaleYestoday, mgrBank.getFundYestodayProfit(fundId), (profit) => profit.toFixed(2));
    showChange(this.labelFundSaleProfit, mgrBank.getFundProfit(fundId), (profit) => profit.toFixed(2));
    this.setSaleAmount(0);
  }
  setSaleAmount(amount: number): void {
    const { mgrBank } = game;
    const fundId = this.curDetailFundId;
    const held = mgrBank.getFundAmount(fundId);
    this.saleAmount = amount > 0 && held - amount < MIN_UNITS_LEFT ? held : amount;
    this.labelFundSaleInput.string = String(floor(this.saleAmount, 2));
    const gross = mgrBank.getFundNetValue(fundId, mgrBank.getNowFundDayIndex()) * this.saleAmount;
    const percent = mgrBank.getRate(fundId);
    this.labelFundSaleRate.string = `(${percent}%手续费)`;
    this.labelFundSaleEstimate.string = (Number(gross.toFixed(2)) - Number(((gross * percent) / 100).toFixed(2))).toFixed(2);
  }
  private saleShare(share: number): void {
    this.setSaleAmount(game.mgrBank.getFundAmount(this.curDetailFundId) * share);
  }
  onTouchButtonFundSaleInput(): void {
    game.GameProxy.openNumBoard(floor(game.mgrBank.getFundAmount(this.curDetailFundId), 1), (amount) => this.setSaleAmount(amount), true);
  }
  onTouchButtonFundSaleSure(): void {
    if (!(this.saleAmount > 0)) return;
    const [fundId, amount] = [this.curDetailFundId, this.saleAmount];
    const question = `确定卖出${floor(amount, 2)}份【${cfg.get_fund_db(fundId)!.name}】基金吗?`;
    game.mgrTip.alertPrompt2('卖出', question, '取消', '确定', null, () => {
      if (!game.mgrBank.saleFund(fundId, amount)) return;
      game.mgrTip.showMsgTip('卖出成功!');
      this.showFundDetail(fundId);
    });
  }

  // ——— navigation

  override onTouchButtonBack(): void {
    if (this.nodePageFundMain.active) super.onTouchButtonBack();
    else if (!this.nodePageFundDetail.active || this.detailRouterType === 'main') this.showFundMain();
    else if (this.detailRouterType === 'rank') this.showFundRank();
    else this.showFundProfit();
  }
  onTouchButtonFundRank(): void {
    this.showFundRank();
  }
  onTouchButtonFundTransactions(): void {
    this.showFundTransactions();
  }
  onTouchButtonFundProfit(): void {
    this.showFundProfit();
  }
  onTouchButtonFundDetailBuy(): void {
    this.showPageBuy();
  }
  onTouchButtonFundDetailSale(): void {
    if (game.mgrBank.getFundAmount(this.curDetailFundId) > 0) this.showPageSale();
    else game.mgrTip.showMsgTip('手里没有这只基金，先买一点吧!');
  }
  onTouchButtonFundCardClose(): void {
    this.nodeFundCard.active = false;
  }
  onTouchButtonFundWeekPic(): void {
    this.chooseSpan(0);
  }
  onTouchButtonFundMonthPic(): void {
    this.chooseSpan(1);
  }
  onTouchButtonFundSaleQuarter(): void {
    this.saleShare(0.25);
  }
  onTouchButtonFundSaleHalf(): void {
    this.saleShare(0.5);
  }
  onTouchButtonFundSaleAllIn(): void {
    this.saleShare(1);
  }
  onTouchButtonRiskLow1(): void {
    this.chooseRisk(0);
  }
  onTouchButtonRiskHigh1(): void {
    this.chooseRisk(1);
  }
  onTouchButtonBlend1(): void {
    this.chooseKind(0);
  }
  onTouchButtonStock1(): void {
    this.chooseKind(1);
  }
}
