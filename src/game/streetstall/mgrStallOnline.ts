import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { clamp } from '@/zvframework/tools/data';
import { random } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { roundMoney, time } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import type { StallBaseConfigRow } from './rows';

/** A place in the online shop. Goods on sale are still in the bag; sold goods have become `income`. */
export interface Grid {
  gridId: number;
  /** 0 for an empty grid. */
  itemId: number;
  count: number;
  /** Game time in seconds of the next attempt to sell. */
  nextSellTime: number;
  income: number;
}
interface StallOnlineRecord {
  /** Game time in seconds at which the lease ends. */
  rentOverTime: number;
  bRenting: boolean;
  gridInfos: Grid[];
  adUnlockedGrids: number[];
  /** Percent on top of the usual price. */
  priceExtra: number;
  bNeedRentOverTip: boolean;
  /** Income of grids that were sold when the lease ended. It isn't paid yet. */
  rentOverIncome: number;
  rentOverSelledInfos: Record<number, number>;
  lastOneKeySellAdTime: number;
}

const GOLD = ItemConst.ITEM_ID_GOLD;
/** Real seconds between two sales of all goods at once. */
const ONE_KEY_REST = 200;

const held = (itemId: number): number => Math.floor(game.mgrBag.getItemAmount(itemId));
const isOnSell = ({ itemId, income }: Grid): boolean => itemId !== 0 && income === 0;

/** The player's online shop, which sells by itself as long as its lease runs. */
export class mgrStallOnline extends GameManager {
  static override readonly RECORD_KEY = 'mgrStallOnline';
  private static record: StallOnlineRecord;

  static override onLoad(): void {
    const grid: Grid = { gridId: 0, itemId: 0, count: 0, nextSellTime: 0, income: 0 };
    const record = mgrStallOnline.read<StallOnlineRecord>({
      rentOverTime: 0,
      bRenting: false,
      gridInfos: listOf(grid),
      adUnlockedGrids: listOf(0),
      priceExtra: 0,
      bNeedRentOverTip: false,
      rentOverIncome: 0,
      rentOverSelledInfos: mapOf(0),
      lastOneKeySellAdTime: 0,
    });
    const grids = Math.max(record.gridInfos.length, mgrStallOnline.config.stallOnlineGridCount);
    record.gridInfos = Array.from({ length: grids }, (_, gridId) => ({ ...grid, ...record.gridInfos[gridId], gridId }));
    const [, least, most] = mgrStallOnline.config.stallOnlinePriceParam;
    record.priceExtra = clamp(record.priceExtra, least, most);
    mgrStallOnline.record = record;
    slot.every(1, () => mgrStallOnline.tick());
    slot.on(mgrStallOnline, { MSG_ITEM_AMOUNT_CHANGED: ({ itemId }) => mgrStallOnline.onBagChanged(itemId) });
  }
  /** Uses leases that came into the bag before this manager listened. */
  static override onStart(): void {
    for (const itemId of Object.keys(mgrStallOnline.leases)) mgrStallOnline.onBagChanged(Number(itemId));
  }
  private static store(): void {
    mgrStallOnline.save(mgrStallOnline.record);
  }
  private static get config(): StallBaseConfigRow {
    return cfg.get_stall_base_config_db(1)!;
  }

  // ——— the lease

  /** Game hours for each kind of lease. */
  private static get leases(): Record<number, number> {
    const { stallRentTime, stallRentTime1 } = mgrStallOnline.config;
    return { [ItemConst.ITEM_ID_STALL_ONLINE_RENT]: stallRentTime, [ItemConst.ITEM_ID_STALL_ONLINE_RENT_1]: stallRentTime1 };
  }
  static isRenting(): boolean {
    return mgrStallOnline.record.bRenting;
  }
  static getRentOverTime(): number {
    return mgrStallOnline.record.rentOverTime;
  }
  private static useLeases(itemId: number, hours: number): void {
    const leases = held(itemId);
    if (leases < 1) return;
    const { record } = mgrStallOnline;
    const from = record.bRenting ? record.rentOverTime : game.mgrGameTimer.getCurTime();
    record.rentOverTime = from + leases * hours * HOUR;
    record.bRenting = true;
    mgrStallOnline.store();
    game.mgrBag.addItemAmount(itemId, -leases, '', true);
  }

  /** Called when an item in the bag changes. Goods on sale are never more than the bag holds; the first grids keep theirs. */
  private static onBagChanged(itemId: number): void {
    const hours = mgrStallOnline.leases[itemId];
    if (hours) {
      mgrStallOnline.useLeases(itemId, hours);
      return;
    }
    let left = held(itemId);
    let bChanged = false;
    for (const grid of mgrStallOnline.record.gridInfos) {
      if (grid.itemId !== itemId || !isOnSell(grid)) continue;
      if (grid.count > left) {
        grid.count = left;
        if (left < 1) mgrStallOnline.empty(grid);
        bChanged = true;
      }
      left -= grid.count;
    }
    if (bChanged) mgrStallOnline.store();
  }

  // ——— grids

  static getAllGridInfos(): readonly Readonly<Grid>[] {
    return mgrStallOnline.record.gridInfos;
  }
  static getGridInfo(gridId: number): Readonly<Grid> | undefined {
    return mgrStallOnline.record.gridInfos[gridId];
  }
  static isUnlockGrid(gridId: number): boolean {
    return !mgrStallOnline.config.stallOnlineNeedAdUnlockGrids.includes(gridId) || mgrStallOnline.record.adUnlockedGrids.includes(gridId);
  }
  static doUnlockGrid(gridId: number): void {
    if (mgrStallOnline.isUnlockGrid(gridId)) return;
    mgrStallOnline.record.adUnlockedGrids.push(gridId);
    mgrStallOnline.store();
  }
  static isGridOnSell(gridId: number): boolean {
    const grid = mgrStallOnline.record.gridInfos[gridId];
    return grid !== undefined && isOnSell(grid);
  }
  static isHaveGridOnSell(): boolean {
    return mgrStallOnline.record.gridInfos.some(isOnSell);
  }
  static getOnSellItemCount(itemId: number): number {
    return mgrStallOnline.record.gridInfos.filter((grid) => grid.itemId === itemId && isOnSell(grid)).reduce((sum, { count }) => sum + count, 0);
  }

  static doUpGrid(gridId: number, itemId: number): boolean {
    const grid = mgrStallOnline.record.gridInfos[gridId];
    const free = held(itemId) - mgrStallOnline.getOnSellItemCount(itemId);
    if (grid?.itemId !== 0 || free < 1) return false;
    Object.assign(grid, { itemId, count: Math.min(free, mgrStallOnline.config.stallOnlineSellCount), income: 0 });
    mgrStallOnline.waitForBuyer(grid);
    mgrStallOnline.store();
    game.mgrTask.commitData('MSG_STALL_ONLINE_UP_GRID', 1);
    return true;
  }
  /** Empties a grid, and pays its income unless `bNoPay` is true. */
  static doOffGrid(gridId: number, bNoPay = false): number {
    const grid = mgrStallOnline.record.gridInfos[gridId];
    if (!grid) return 0;
    const { income } = grid;
    mgrStallOnline.empty(grid);
    mgrStallOnline.store();
    return bNoPay ? income : mgrStallOnline.pay(income);
  }
  private static empty(grid: Grid): void {
    Object.assign(grid, { itemId: 0, count: 0, nextSellTime: 0, income: 0 });
  }
  /** Returns what the player gets for goods sold at this price, as it is shown and paid. */
  static proceedsOf(income: number): number {
    return roundMoney(game.mgrGameVip.calcValue('SALE_GOODS', income));
  }
  private static pay(income: number): number {
    if (income <= 0) return 0;
    const paid = mgrStallOnline.proceedsOf(income);
    game.mgrGameVip.settlement('SALE_GOODS', income);
    game.mgrBag.addItemAmount(GOLD, paid, PAID_FOR.onlineShop);
    return paid;
  }

  // ——— selling

  static getPriceExtra(): number {
    return mgrStallOnline.record.priceExtra;
  }
  static setPriceExtra(value: number): void {
    if (value === mgrStallOnline.record.priceExtra) return;
    mgrStallOnline.record.priceExtra = value;
    mgrStallOnline.store();
  }
  static getItemSellPrice(itemId: number): number {
    const { minPrice, maxPrice } = cfg.get_stall_item_db(itemId)!;
    const usual = Math.ceil((minPrice + maxPrice) / 2);
    return Math.round((usual * (100 + mgrStallOnline.record.priceExtra)) / 100);
  }
  /** Returns the chance that an attempt sells the goods: one half at cost, more below it, and the least chance if half of the price is profit. */
  private static getSellRatio(itemId: number, cost: number): number {
    const price = mgrStallOnline.getItemSellPrice(itemId);
    const ratio = cost < price ? 0.5 * (1 - (2 * (price - cost)) / price) : 0.5 * (1 + (2 * (cost - price)) / cost);
    return Math.max(ratio, mgrStallOnline.config.stallOnlineSellMinRatio);
  }
  private static waitForBuyer(grid: Grid): void {
    grid.nextSellTime = game.mgrGameTimer.getCurTime() + 60 * random(...mgrStallOnline.config.stallOnlineSellSpace);
  }

  private static tick(): void {
    const { record } = mgrStallOnline;
    if (!record.bRenting) return;
    const now = game.mgrGameTimer.getCurTime();
    if (now >= record.rentOverTime) {
      mgrStallOnline.doOverRent();
      return;
    }
    const due = record.gridInfos.filter((grid) => isOnSell(grid) && grid.nextSellTime <= now);
    if (due.length === 0) return;
    let bSold = false;
    for (const grid of due) {
      const pieces = game.mgrItems.getItemDatas(grid.itemId, grid.count) ?? [];
      // The cost of the pieces that would be handed over, not of those that have been in the bag longest.
      const cost = pieces.reduce((sum, { itemStruct, amount }) => sum + amount * (itemStruct.param?.price ?? 0), 0) / grid.count;
      if (pieces.length === 0) mgrStallOnline.empty(grid);
      else if (random() < mgrStallOnline.getSellRatio(grid.itemId, cost)) bSold = mgrStallOnline.sell(grid) || bSold;
      else mgrStallOnline.waitForBuyer(grid);
    }
    mgrStallOnline.store();
    if (bSold) MsgHandler.sendMsg('MSG_STALL_ONLINE_SELL');
  }
  /** Sells the goods of a grid, but not more than the bag holds. */
  private static sell(grid: Grid): boolean {
    const count = Math.min(grid.count, held(grid.itemId));
    if (count < 1) {
      mgrStallOnline.empty(grid);
      return false;
    }
    grid.count = count;
    grid.income = mgrStallOnline.getItemSellPrice(grid.itemId) * count;
    game.mgrBag.addItemAmount(grid.itemId, -count, '', true);
    return true;
  }

  static doOneKeySellAll(): void {
    const { record } = mgrStallOnline;
    record.lastOneKeySellAdTime = time();
    for (const grid of record.gridInfos) if (isOnSell(grid)) mgrStallOnline.sell(grid);
    mgrStallOnline.store();
    game.mgrTip.showMsgTip('已售出所有货品');
  }
  /** Returns the real seconds until all goods can be sold at once again. If the device's clock was set back, there is no wait. */
  static getOneKeySellAdCd(): number {
    const passed = time() - mgrStallOnline.record.lastOneKeySellAdTime;
    return passed >= ONE_KEY_REST || passed < 0 ? 0 : Math.round(ONE_KEY_REST - passed);
  }

  // ——— the end of the lease

  private static doOverRent(): void {
    const { record } = mgrStallOnline;
    record.bRenting = false;
    record.bNeedRentOverTip = true;
    for (const grid of record.gridInfos) {
      const { itemId, count, income } = grid;
      mgrStallOnline.empty(grid);
      if (income <= 0) continue;
      record.rentOverSelledInfos[itemId] = (record.rentOverSelledInfos[itemId] ?? 0) + count;
      record.rentOverIncome += income;
    }
    mgrStallOnline.store();
    MsgHandler.sendMsg('MSG_STALL_ONLINE_RENT_OVER');
  }
  static getRentOverIncome(): number {
    return mgrStallOnline.record.rentOverIncome;
  }
  static getRentOverSelledInfos(): Readonly<Record<number, number>> {
    return mgrStallOnline.record.rentOverSelledInfos;
  }
  static tryTipRentOver(onClose?: () => void): void {
    if (!mgrStallOnline.record.bNeedRentOverTip) return;
    game.mgrDirector.openDialog('vStallOnlineRentOverDialog', { fOnDialogClose: () => onClose?.() });
  }
  static doTipRentOver(): void {
    const { record } = mgrStallOnline;
    if (!record.bNeedRentOverTip) return;
    const income = record.rentOverIncome;
    Object.assign(record, { bNeedRentOverTip: false, rentOverIncome: 0, rentOverSelledInfos: {} });
    mgrStallOnline.store();
    mgrStallOnline.pay(income);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrStallOnline: typeof mgrStallOnline;
  }
}
