import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { VerbsOf } from '@/game/options/verbs';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { isOneDay } from '@/zvframework/tools/texts';
import { DAY } from '@/zvframework/tools/time';
import { netValue } from './netValue';

/** Yearly interest on the account, as a fraction. The money can be withdrawn on any day. */
export const DEMAND_DEPOSIT_INTEREST_RATE = 0.03;

// Saves contain these numbers, so they must not change.
export const FUND_ORDER_TYPE = { BUY: 1, SALE: 2 } as const;
export const FUND_ORDER_STATE = { EXE: 1, FINISHED: 2 } as const;

export interface FundHolding {
  /** 元 that were paid for the units held. */
  cost: number;
  /** Game day of the last purchase: the sale fee depends on it. */
  buyedDayIndex: number;
  yestodayProfit: number;
  /** Game time, 15:00 of the day to which `yestodayProfit` refers. */
  lastSettlementTime: number;
  amount: number;
  /** 元 that all sales so far have brought above their cost. */
  historyProfit: number;
  buyedPoints: number[];
  salePoints: number[];
}
export interface FundOrder {
  type: (typeof FUND_ORDER_TYPE)[keyof typeof FUND_ORDER_TYPE];
  fundId: number;
  time: number;
  /** 元 paid for a purchase. For a sale: what the units had cost, and as soon as the sale has its price, what it brought. */
  money: number;
  /** Units to sell. */
  amount: number;
  state: (typeof FUND_ORDER_STATE)[keyof typeof FUND_ORDER_STATE];
}
interface BankRecord {
  /** −1 until the account is open. */
  balance: number;
  lastDemandDepositSettlementTime: number;
  bFundUnlocked: boolean;
  buyedFundList: Record<number, FundHolding>;
  fundDatas: Record<string, unknown>;
  fundOrders: FundOrder[];
}

/** Second of the day at which funds get their price: 15:00. */
const PRICING_SECOND = 15 * 3600;
const USUAL_FEE = 1.5;
const MAX_CHART_POINTS = 30;
const MAX_ORDERS = 30;
/** `QUOTA_A_DAY`: 元 by which the limit for money in funds rises each day. `MAX_QUOTA`: highest limit in 元. */
const QUOTA_A_DAY = 300;
const MAX_QUOTA = 30_000;

const newHolding = (buyedDayIndex: number, lastSettlementTime: number): FundHolding => ({
  cost: 0,
  buyedDayIndex,
  yestodayProfit: 0,
  lastSettlementTime,
  amount: 0,
  historyProfit: 0,
  buyedPoints: listOf(0),
  salePoints: listOf(0),
});

function addPoint(points: number[], day: number): void {
  if (points.includes(day)) return;
  points.push(day);
  if (points.length > MAX_CHART_POINTS) points.shift();
}

const sum = (amounts: readonly number[]): number => amounts.reduce((all, one) => all + one, 0);

/** The account at 永兴银行, its interest, and the funds of the app 攒攒. */
export class mgrBank extends GameManager {
  static override readonly RECORD_KEY = 'mgrBank';
  private static record: BankRecord;

  static readonly verbs: VerbsOf<'bank.open' | 'bank.fund'> = {
    'bank.open': { run: () => mgrBank.openAccount() },
    'bank.fund': {
      run: () => {
        mgrBank.unlockFund();
        game.mgrDirector.openDialog('vPhoneDialog', { bLoadingFund: 1 });
      },
    },
  };

  static override onLoad(): void {
    mgrBank.loadRecord();
    game.mgrGameTimer.registerHourTip(() => mgrBank.keepBooks());
  }
  /** Mends a damaged time of the last interest, which would pay interest for decades. */
  static override onStart(): void {
    const { record } = mgrBank;
    record.lastDemandDepositSettlementTime = game.mgrGameTimer.pastOrNow(record.lastDemandDepositSettlementTime);
  }
  static loadRecord(): void {
    mgrBank.record = mgrBank.read<BankRecord>({
      balance: -1,
      lastDemandDepositSettlementTime: 0,
      bFundUnlocked: false,
      buyedFundList: mapOf(newHolding(0, 0)),
      fundDatas: {},
      fundOrders: listOf<FundOrder>({ type: FUND_ORDER_TYPE.BUY, fundId: 0, time: 0, money: 0, amount: 0, state: FUND_ORDER_STATE.EXE }),
    });
  }
  static saveRecord(): void {
    mgrBank.save(mgrBank.record);
  }
  /** Pays interest and prices orders. Called at each full hour, and when the player opens the fund app. */
  static keepBooks(): void {
    mgrBank.settlementDemandDeposit();
    mgrBank.updateFundOrder();
  }

  // ——— the account

  static isAccountOpened(): boolean {
    return mgrBank.record.balance >= 0;
  }
  static openAccount(): void {
    if (mgrBank.isAccountOpened()) return;
    mgrBank.record.balance = 0;
    mgrBank.record.lastDemandDepositSettlementTime = game.mgrGameTimer.getCurTime();
    mgrBank.saveRecord();
  }
  static getBalance(): number {
    return mgrBank.record.balance;
  }

  static deposit(amount: number): boolean {
    if (game.mgrGameTimer.isInChallenge()) return game.mgrTip.refuse('当前处于挑战模式,不开放!');
    if (!mgrBank.isAccountOpened()) return game.mgrTip.refuse('账户还没有开启!');
    if (!(amount > 0)) return game.mgrTip.refuse('存钱数额需要大于0!');
    if (!game.mgrBag.pay(amount, ITEM_REASON_DB_ID.bankDeposit)) return game.mgrTip.refuse('你身上没有足够的现金!');
    // Interest comes first, because the new money hasn't earned any yet.
    mgrBank.settlementDemandDeposit();
    mgrBank.record.balance += amount;
    mgrBank.saveRecord();
    return true;
  }
  static withdraw(amount: number): boolean {
    if (!mgrBank.isAccountOpened()) return game.mgrTip.refuse('账户还没有开启!');
    if (!(amount > 0)) return game.mgrTip.refuse('取钱数额需要大于0!');
    mgrBank.settlementDemandDeposit();
    if (amount > mgrBank.record.balance) return game.mgrTip.refuse('你的银行账户余额不足!');
    mgrBank.record.balance -= amount;
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, amount, ITEM_REASON_DB_ID.withdrawal);
    mgrBank.saveRecord();
    return true;
  }

  /** Adds a day's interest for each change of date since the last time. */
  static settlementDemandDeposit(): void {
    const { record } = mgrBank;
    const now = game.mgrGameTimer.getCurTime();
    while (mgrBank.isAccountOpened() && record.lastDemandDepositSettlementTime < now && !isOneDay(record.lastDemandDepositSettlementTime, now)) {
      const rate = game.mgrBuff.calcBuffValue(DEMAND_DEPOSIT_INTEREST_RATE, [E_BUFF_TYPE.FINANCIAL_ASSISTANT]);
      record.balance += (rate / 365) * record.balance;
      record.lastDemandDepositSettlementTime += DAY;
    }
    mgrBank.saveRecord();
  }

  // ——— funds

  static isFundUnlocked(): boolean {
    return mgrBank.record.bFundUnlocked;
  }
  static unlockFund(): void {
    mgrBank.record.bFundUnlocked = true;
    mgrBank.saveRecord();
  }

  static buyFund(fundId: number, money: number): boolean {
    if (!(money > 0) || !cfg.get_fund_db(fundId)) return false;
    if (mgrBank.getFundTotalCost() + money > mgrBank.getFundQuota()) return game.mgrTip.refuse('超过了基金购买限额!');
    if (money > mgrBank.getBalance()) return game.mgrTip.refuse('账户余额不足!');
    mgrBank.record.balance -= money;
    mgrBank.order(FUND_ORDER_TYPE.BUY, fundId, money, 0);
    return true;
  }
  static saleFund(fundId: number, amount: number): boolean {
    if (!(amount > 0)) return false;
    const holding = mgrBank.holdingOf(fundId);
    if (!holding || holding.amount < amount) return game.mgrTip.refuse('没有足够的份额!');
    const cost = (holding.cost / holding.amount) * amount;
    holding.amount -= amount;
    holding.cost -= cost;
    mgrBank.order(FUND_ORDER_TYPE.SALE, fundId, cost, amount);
    return true;
  }
  private static order(type: FundOrder['type'], fundId: number, money: number, amount: number): void {
    const time = game.mgrGameTimer.getCurTime();
    mgrBank.record.fundOrders.push({ type, fundId, time, money, amount, state: FUND_ORDER_STATE.EXE });
    mgrBank.saveRecord();
  }

  /** Prices the orders whose 15:00 has passed, and updates what each fund gained on its last day. */
  static updateFundOrder(): void {
    const { fundOrders, buyedFundList } = mgrBank.record;
    const now = game.mgrGameTimer.getCurTime();
    const time = game.mgrGameTimer.getTodayTime();
    const day = game.mgrGameTimer.getCurDayIndex();
    const today = Math.floor(now - time) + PRICING_SECOND;
    const yesterday = today - DAY;
    let bChanged = false;

    for (const [key, holding] of Object.entries(buyedFundList)) {
      if (now - holding.lastSettlementTime < DAY || holding.amount < 1) continue;
      const [last, mark] = time < PRICING_SECOND ? [day - 1, yesterday] : [day, today];
      holding.lastSettlementTime = mark;
      holding.yestodayProfit = mgrBank.getFundValue(Number(key), last) - mgrBank.getFundValue(Number(key), last - 1);
      bChanged = true;
    }
    for (const order of fundOrders) {
      if (order.state === FUND_ORDER_STATE.FINISHED) continue;
      if (order.time < yesterday) mgrBank.settle(order, day - 1, yesterday);
      else if (order.time < today && now > today) mgrBank.settle(order, day, today);
      else continue;
      bChanged = true;
    }
    if (fundOrders.length >= MAX_ORDERS && fundOrders[0]!.state === FUND_ORDER_STATE.FINISHED) {
      fundOrders.shift();
      bChanged = true;
    }
    if (bChanged) mgrBank.saveRecord();
  }
  private static settle(order: FundOrder, day: number, mark: number): void {
    const { fundId } = order;
    const price = mgrBank.getFundNetValue(fundId, day);
    const holding = (mgrBank.record.buyedFundList[fundId] ??= newHolding(day, mark));
    if (order.type === FUND_ORDER_TYPE.BUY) {
      holding.cost += order.money;
      holding.amount += order.money / price;
      holding.buyedDayIndex = day;
      addPoint(holding.buyedPoints, day);
    } else {
      const proceeds = order.amount * price * (1 - mgrBank.feeSince(fundId, holding.buyedDayIndex) / 100);
      mgrBank.record.balance += proceeds;
      holding.historyProfit += proceeds - order.money;
      order.money = proceeds;
      addPoint(holding.salePoints, day);
    }
    order.state = FUND_ORDER_STATE.FINISHED;
  }

  private static feeSince(fundId: number, day: number): number {
    const days = Math.max(0, game.mgrGameTimer.getCurDayIndex() - day + 1);
    const fee = cfg.get_fund_db(fundId)?.rate.find(([first, last]) => first <= days && (days <= last || last === -1));
    return fee?.[2] ?? USUAL_FEE;
  }
  /** Fee in percent for a sale made today. While a purchase waits for its price, the days held already count from today. */
  static getRate(fundId: number): number {
    const waits = mgrBank.record.fundOrders.some(
      (order) => order.type === FUND_ORDER_TYPE.BUY && order.fundId === fundId && order.state === FUND_ORDER_STATE.EXE,
    );
    const today = game.mgrGameTimer.getCurDayIndex();
    return mgrBank.feeSince(fundId, waits ? today : (mgrBank.holdingOf(fundId)?.buyedDayIndex ?? today));
  }

  // ——— values shown in the fund app

  private static holdingOf(fundId: number): FundHolding | undefined {
    return mgrBank.record.buyedFundList[fundId];
  }
  private static holdings(): [fundId: number, holding: FundHolding][] {
    const { buyedFundList } = mgrBank.record;
    return Object.entries(buyedFundList).flatMap(([key, holding]) => (cfg.get_fund_db(Number(key)) ? [[Number(key), holding]] : []));
  }

  static getFundNetValue(fundId: number, dayIndex: number): number {
    const fund = cfg.get_fund_db(fundId);
    return fund ? netValue(fund, dayIndex) : 1;
  }
  /** The last day with a price. */
  static getNowFundDayIndex(): number {
    const { mgrGameTimer } = game;
    return mgrGameTimer.getCurDayIndex() - (mgrGameTimer.getTodayTime() < PRICING_SECOND ? 1 : 0);
  }
  static getFundValue(fundId: number, dayIndex: number): number {
    return mgrBank.getFundAmount(fundId) * mgrBank.getFundNetValue(fundId, dayIndex);
  }
  private static growth(fundId: number, days: number): number {
    const now = mgrBank.getNowFundDayIndex();
    return mgrBank.getFundNetValue(fundId, now) / mgrBank.getFundNetValue(fundId, now - days) - 1;
  }
  static getFundWeekRatio(fundId: number): number {
    return mgrBank.growth(fundId, 7);
  }
  static getFundOneDayRatio(fundId: number): number {
    return mgrBank.growth(fundId, 1);
  }

  static getFundQuota(): number {
    return Math.min(MAX_QUOTA, QUOTA_A_DAY * game.mgrGameTimer.getCurDayIndex());
  }
  /** 元 in orders of this kind that have no price yet. */
  private static onItsWay(kind: FundOrder['type']): number {
    return sum(mgrBank.record.fundOrders.flatMap(({ type, state, money }) => (type === kind && state === FUND_ORDER_STATE.EXE ? money : [])));
  }
  /** 元 in funds, with purchases that wait for their price: otherwise the limit wouldn't hold before 15:00. */
  static getFundTotalCost(): number {
    return sum(mgrBank.holdings().map(([, { cost }]) => cost)) + mgrBank.onItsWay(FUND_ORDER_TYPE.BUY);
  }
  /** 元 that the units of sales without a price had cost. This money is in no fund any more, and not yet in the account. */
  static getFundsToCome(): number {
    return mgrBank.onItsWay(FUND_ORDER_TYPE.SALE);
  }
  /** Whether a sale made now is paid by the evening of `day`: after 15:00 the money comes on the next day. */
  static paysBefore(day: number): boolean {
    return day > game.mgrGameTimer.getCurDayIndex() || game.mgrGameTimer.getTodayTime() < PRICING_SECOND;
  }
  /** 元 that all units held would bring at the last price, after the fee. */
  static getFundsForSale(): number {
    const day = mgrBank.getNowFundDayIndex();
    return sum(mgrBank.getBuyedFunds().map(({ id }) => mgrBank.getFundValue(id, day) * (1 - mgrBank.getRate(id) / 100)));
  }
  static getFundTotalValue(): number {
    return sum(mgrBank.holdings().map(([fundId]) => mgrBank.getFundValue(fundId, mgrBank.getNowFundDayIndex())));
  }
  static getTotalYestodayProfit(): number {
    // A fund that was sold completely still has the profit of its last day in the record. That profit no longer counts.
    return sum(mgrBank.holdings().map(([, { amount, yestodayProfit }]) => (amount > 0 ? yestodayProfit : 0)));
  }
  static getTotalProfit(): number {
    return sum(mgrBank.getFundProfits().map(({ profit }) => profit));
  }

  static getBuyedFunds(): { id: number }[] {
    return mgrBank
      .holdings()
      .filter(([, { amount }]) => amount > 0)
      .map(([id]) => ({ id }));
  }
  static getFundCost(fundId: number): number {
    return mgrBank.holdingOf(fundId)?.cost ?? 0;
  }
  static getFundAmount(fundId: number): number {
    return mgrBank.holdingOf(fundId)?.amount ?? 0;
  }
  static getFundYestodayProfit(fundId: number): number {
    return mgrBank.holdingOf(fundId)?.yestodayProfit ?? 0;
  }
  /** Profit of the units still held. */
  static getFundProfit(fundId: number): number {
    return mgrBank.getFundValue(fundId, mgrBank.getNowFundDayIndex()) - mgrBank.getFundCost(fundId);
  }
  /** Profit of every fund ever held, including sales; best first. */
  static getFundProfits(): { fundId: number; profit: number }[] {
    const profits = mgrBank.holdings().map(([fundId, { historyProfit }]) => ({ fundId, profit: mgrBank.getFundProfit(fundId) + historyProfit }));
    return profits.sort((a, b) => b.profit - a.profit);
  }
  /** All orders, the oldest first. */
  declare static fundOrders: readonly FundOrder[];
  static getFundRank(risk: number, kind: number): { fundId: number }[] {
    const funds = Object.values(cfg.get_fund_db_map()).filter((fund) => fund.risk === risk && fund.kind === kind);
    return funds.map(({ id }) => ({ fundId: id })).sort((a, b) => mgrBank.getFundWeekRatio(b.fundId) - mgrBank.getFundWeekRatio(a.fundId));
  }
  static isBuyPoint(fundId: number, dayIndex: number): boolean {
    return mgrBank.holdingOf(fundId)?.buyedPoints.includes(dayIndex) ?? false;
  }
  static isSalePoint(fundId: number, dayIndex: number): boolean {
    return mgrBank.holdingOf(fundId)?.salePoints.includes(dayIndex) ?? false;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBank: typeof mgrBank;
  }
}
declare module '@/game/options/rows' {
  interface Verbs {
    'bank.open': object;
    'bank.fund': object;
  }
}
