import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';
import { ExpressGoodsState, ExpressLogisticsState } from '../kinds';
import type { ExpressGoodsShelvesRow, ExpressMachineRow, ExpressTitleRow } from '../rows';
import { inStock, type Logistics } from './record';
import { StationBook } from './StationBook';

type Opens = 'unlockShelvesId' | 'unlockMachineId';

/** Durability in percent below which the scanner smokes. */
const WARN_PERCENT = 30;
/** Durability in percent after maintenance. */
const MAINTAINED_PERCENT = 60;
const NOBODY = -1;

/** What the station owns: shelves and what stands on them, the scanner, and the streets that it delivers to. */
export class StationGoods extends StationBook {
  // ——— conditions for buying

  private static opened(column: Opens, id: number, early: readonly number[]): boolean {
    return early.includes(id) || this.titlesSoFar().some((row) => row[column] === id);
  }
  /** Returns the first level at which the thing with this id can be bought. */
  static titleThat(column: Opens, id: number): ExpressTitleRow | undefined {
    return Object.values(cfg.get_express_title_db_map()).find((row) => row[column] === id);
  }
  /** Whether none of these refusals applies. `bTip`: tells the player the first one that does. */
  protected static allowed(bTip: boolean, refusals: readonly (readonly [refused: boolean, tip: string])[]): boolean {
    const refusal = refusals.find(([refused]) => refused);
    if (refusal && bTip) game.mgrTip.showMsgTip(refusal[1]);
    return !refusal;
  }
  private static canBuy(
    bTip: boolean,
    bFree: boolean,
    cost: number,
    owned: readonly [boolean, string],
    open: boolean,
    level?: ExpressTitleRow,
  ): boolean {
    return this.allowed(bTip, [
      owned,
      [!open, `当前口碑等级不足，需达到口碑 ${level?.name ?? ''}`],
      [!bFree && cost > this.getCurGoldNum(), '金钱不足'],
    ]);
  }

  // ——— shelves

  static getShelvesLv(): number {
    return this.record.shelvesLv;
  }
  static getShelvesDbData(): ExpressGoodsShelvesRow {
    return cfg.get_express_goods_shelves_db(this.record.shelvesLv)!;
  }
  static isUnlockedShelves(id: number): boolean {
    return this.opened('unlockShelvesId', id, this.record.earlyUnlockedShelves);
  }
  static canUpgradeShelves(id: number, bTip = false, bFree = false): boolean {
    const owned = [this.record.shelvesLv >= id, '已拥有此等级或更高级货架'] as const;
    const { costUnlock } = cfg.get_express_goods_shelves_db(id)!;
    return this.canBuy(bTip, bFree, costUnlock, owned, this.isUnlockedShelves(id), this.titleThat('unlockShelvesId', id));
  }
  static upgradeShelves(id: number, bTip = false, bFree = false): boolean {
    if (!this.canUpgradeShelves(id, bTip, bFree)) return false;
    this.pay(cfg.get_express_goods_shelves_db(id)!.costUnlock, bFree);
    this.record.shelvesLv = id;
    this.loadDefaultGoodsStock();
    this.loadDefaultLogistics();
    this.saveRecord();
    game.mgrTip.showMsgTip('购买货架成功');
    MsgHandler.sendMsg('MSG_EXPERSS_SHELVES_UP');
    return true;
  }

  static getGoodsStock(): ExpressGoodsState[] {
    return this.record.goodsStock;
  }
  /** Puts a parcel on each new place. All other places stay as they are. */
  static loadDefaultGoodsStock(): void {
    const { goodsStock } = this.record;
    while (goodsStock.length < this.getShelvesDbData().gridMaxCount) goodsStock.push(ExpressGoodsState.full);
  }
  protected static fillShelves(): void {
    this.record.goodsStock = Array.from({ length: this.getShelvesDbData().gridMaxCount }, () => ExpressGoodsState.full);
    this.resetlogisticsList();
  }
  /** Puts a parcel on a place. `bAwaited`: the list keeps the last signature, because the owner of that parcel will ask for it. */
  static loadGoods(grid: number, bAwaited = false): void {
    this.record.goodsStock[grid] = ExpressGoodsState.full;
    if (!bAwaited) this.record.logisticsArr[grid] = inStock();
    this.saveRecord();
  }
  /** Clears the signatures of full places, because parcels of earlier shifts aren't asked for any more. */
  static tidyLogistics(): void {
    const { goodsStock, logisticsArr } = this.record;
    for (const [grid, stock] of goodsStock.entries()) if (stock === ExpressGoodsState.full) logisticsArr[grid] = inStock();
    this.saveRecord();
  }
  /** Called when a person takes the parcel in their hands. */
  static takeGoods(grid: number, npcId: number): void {
    this.record.goodsStock[grid] = ExpressGoodsState.empty;
    this.record.logisticsArr[grid] = { type: ExpressLogisticsState.outing, npcId, nameIdx: NOBODY, forget: NOBODY };
    this.saveRecord();
  }
  /** Returns the number of a place as its plate shows it: row, then place. */
  static getGoodsRowColStr(grid: number): string {
    const { columns } = this.getShelvesDbData();
    return `${Math.floor(grid / columns) + 1}-${(grid % columns) + 1}`;
  }

  // ——— signing for deliveries

  static getLogisticsList(): Logistics[] {
    return this.record.logisticsArr;
  }
  static resetlogisticsList(): void {
    this.record.logisticsArr = [];
    this.loadDefaultLogistics();
  }
  static loadDefaultLogistics(): void {
    const { logisticsArr } = this.record;
    while (logisticsArr.length < this.getShelvesDbData().gridMaxCount) logisticsArr.push(inStock());
  }
  /** Notes in the list that the customer has gone home with the parcel. */
  static signFor(grid: number, npcId: number): void {
    this.record.logisticsArr[grid] = { type: ExpressLogisticsState.out, npcId, nameIdx: 0, forget: NOBODY };
    this.saveRecord();
  }
  /** Notes in the list that the parcel was collected days ago. The customer has forgotten it. */
  static changeLogisticsStateForget(grid: number, npcId: number): void {
    const forget = randomOne(Object.values(cfg.get_express_npc_forget_db_map()))?.id ?? NOBODY;
    this.record.logisticsArr[grid] = { type: ExpressLogisticsState.out, npcId, nameIdx: NOBODY, forget };
    this.saveRecord();
  }
  static getOutNum(): number {
    return this.record.logisticsArr.filter(({ type }) => type === ExpressLogisticsState.out).length;
  }

  // ——— streets

  static getAreaSignedArr(): number[] {
    return this.record.areaUnlockedArr;
  }
  static isUnlockedArea(id: number): boolean {
    return this.record.curLv >= cfg.get_express_area_db(id)!.unlockLv || this.record.earlyUnlockedArea.includes(id);
  }
  static canSignArea(id: number, bTip = false, bFree = false): boolean {
    const { costUnlock, unlockLv } = cfg.get_express_area_db(id)!;
    const owned = [this.record.areaUnlockedArr.includes(id), '已签约此区域'] as const;
    return this.canBuy(bTip, bFree, costUnlock, owned, this.isUnlockedArea(id), cfg.get_express_title_db(unlockLv));
  }
  static signArea(id: number, bTip = false, bFree = false): boolean {
    if (!this.canSignArea(id, bTip, bFree)) return false;
    this.pay(cfg.get_express_area_db(id)!.costUnlock, bFree);
    this.record.areaUnlockedArr.push(id);
    this.saveRecord();
    game.mgrTip.showMsgTip('签约新的区域，将会有更多的客人前来');
    MsgHandler.sendMsg('MSG_EXPERSS_AREA_SIGN');
    return true;
  }
  /** Whether the street can be opened before its level is reached. Only the next street can. */
  static canEarlyUnlockArea(id: number): boolean {
    return !this.isUnlockedArea(id) && (id === 1 || this.record.areaUnlockedArr.includes(id - 1));
  }
  static doEarlyUnlockArea(id: number): void {
    this.record.earlyUnlockedArea.push(id);
    this.saveRecord();
  }

  // ——— the scanner

  static getMachineId(): number {
    return this.record.machineId;
  }
  static getMachineData(): ExpressMachineRow | undefined {
    return cfg.get_express_machine_db(this.record.machineId);
  }
  static isUnlockedMachine(id: number): boolean {
    return this.opened('unlockMachineId', id, this.record.earlyUnlockedMachine);
  }
  static canUpgradeMachine(id: number, bTip = false, bFree = false): boolean {
    const owned = [this.record.machineId >= id, '已拥有此等级或更高级机器'] as const;
    const { costUnlock } = cfg.get_express_machine_db(id)!;
    return this.canBuy(bTip, bFree, costUnlock, owned, this.isUnlockedMachine(id), this.titleThat('unlockMachineId', id));
  }
  static upgradeMachine(id: number, bTip = false, bFree = false): boolean {
    if (!this.canUpgradeMachine(id, bTip, bFree)) return false;
    this.pay(cfg.get_express_machine_db(id)!.costUnlock, bFree);
    this.record.machineId = id;
    this.wear(0);
    game.mgrTip.showMsgTip('购买机器成功');
    MsgHandler.sendMsg('MSG_EXPERSS_MACHINE_UP');
    return true;
  }
  static getMachineMaxUseTime(): number {
    return this.getMachineData()?.maxUseTime ?? 0;
  }
  private static wear(scans: number): void {
    this.record.machineUsedCount = Math.max(0, Math.min(this.getMachineMaxUseTime(), scans));
    this.saveRecord();
  }
  static useMachine(): void {
    this.wear(this.record.machineUsedCount + 1);
  }
  /** Returns the percent of the scanner's durability that are left. */
  static getMachineDurabilityLeft(): number {
    const most = this.getMachineMaxUseTime();
    return most === 0 ? 0 : Math.max(0, (100 * (most - this.record.machineUsedCount)) / most);
  }
  static isMachineDamage(): boolean {
    return this.getMachineDurabilityLeft() === 0;
  }
  static isMachineEnterWarn(): boolean {
    const left = this.getMachineDurabilityLeft();
    return left > 0 && left < WARN_PERCENT;
  }
  static isMachineNeedRepair(): boolean {
    return this.record.machineId > 0 && this.isMachineDamage();
  }
  static doMachineKeepFit(): boolean {
    const row = this.getMachineData();
    if (!row || !this.isMachineEnterWarn() || !this.allowed(true, [[row.costKeepFit > this.getCurGoldNum(), '金钱不足']])) return false;
    this.pay(row.costKeepFit, false);
    this.wear(Math.floor((row.maxUseTime * (100 - MAINTAINED_PERCENT)) / 100));
    return true;
  }
  static doMachineRepair(bFree = false): boolean {
    const row = this.getMachineData();
    if (!row || !this.isMachineDamage() || !this.allowed(true, [[!bFree && row.costRepair > this.getCurGoldNum(), '金钱不足']])) return false;
    this.pay(row.costRepair, bFree);
    this.wear(0);
    return true;
  }
  /** Restarts the scanner. That repairs it a little, or breaks it. Returns whether it has helped. */
  static restartMachine(): boolean {
    const { restartSucRatio, restartRecover, maxUseTime } = this.getMachineData()!;
    const works = random(0, 100) <= restartSucRatio;
    this.wear(works ? this.record.machineUsedCount - Math.ceil((restartRecover * maxUseTime) / 100) : maxUseTime);
    return works;
  }
}
