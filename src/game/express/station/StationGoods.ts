import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';
import { ExpressGoodsState, ExpressLogisticsState } from '../kinds';
import type { ExpressGoodsShelvesRow, ExpressMachineRow, ExpressTitleRow } from '../rows';
import { inStock, type Logistics } from './record';
import { StationBook } from './StationBook';

type Opens = 'unlockShelvesId' | 'unlockMachineId';

/** From here down the machine smokes. Percent. */
const WARNING = 30;
/** Maintenance brings it back to this. Percent. */
const KEPT_FIT = 60;
const NOBODY = -1;

/** What the station owns: shelves and what stands on them, the scanner, and the streets that it delivers to. */
export class StationGoods extends StationBook {
  // ——— to buy

  private static opened(column: Opens, id: number, early: readonly number[]): boolean {
    return early.includes(id) || this.titlesSoFar().some((row) => row[column] === id);
  }
  /** The first reputation that opens it. */
  static titleThat(column: Opens, id: number): ExpressTitleRow | undefined {
    return Object.values(cfg.get_express_title_db_map()).find((row) => row[column] === id);
  }
  /** The first reason against it is told, when somebody wants to know. */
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
  /** New places come with parcels; those that were there stay as they are. */
  static loadDefaultGoodsStock(): void {
    const { goodsStock } = this.record;
    while (goodsStock.length < this.getShelvesDbData().gridMaxCount) goodsStock.push(ExpressGoodsState.full);
  }
  protected static fillShelves(): void {
    this.record.goodsStock = Array.from({ length: this.getShelvesDbData().gridMaxCount }, () => ExpressGoodsState.full);
    this.resetlogisticsList();
  }
  /** `bAwaited`: the list keeps the last signature, for the owner of that parcel will ask. */
  static loadGoods(grid: number, bAwaited = false): void {
    this.record.goodsStock[grid] = ExpressGoodsState.full;
    if (!bAwaited) this.record.logisticsArr[grid] = inStock();
    this.saveRecord();
  }
  /** Nobody asks for a parcel of an earlier shift any more. */
  static tidyLogistics(): void {
    const { goodsStock, logisticsArr } = this.record;
    for (const [grid, stock] of goodsStock.entries()) if (stock === ExpressGoodsState.full) logisticsArr[grid] = inStock();
    this.saveRecord();
  }
  /** Somebody has it in his hands. */
  static takeGoods(grid: number, npcId: number): void {
    this.record.goodsStock[grid] = ExpressGoodsState.empty;
    this.record.logisticsArr[grid] = { type: ExpressLogisticsState.outing, npcId, nameIdx: NOBODY, forget: NOBODY };
    this.saveRecord();
  }
  /** As it is written on the rail: row, then place. */
  static getGoodsRowColStr(grid: number): string {
    const { columns } = this.getShelvesDbData();
    return `${Math.floor(grid / columns) + 1}-${(grid % columns) + 1}`;
  }

  // ——— signatures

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
  /** The customer has gone home with the parcel, and his name stands in the list. */
  static signFor(grid: number, npcId: number): void {
    this.record.logisticsArr[grid] = { type: ExpressLogisticsState.out, npcId, nameIdx: 0, forget: NOBODY };
    this.saveRecord();
  }
  /** The customer came for his parcel days ago. The list knows, he does not. */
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
  /** Only the next one, and only while its level is not reached. */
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
  /** Percent. */
  static getMachineDurabilityLeft(): number {
    const most = this.getMachineMaxUseTime();
    return most === 0 ? 0 : Math.max(0, (100 * (most - this.record.machineUsedCount)) / most);
  }
  static isMachineDamage(): boolean {
    return this.getMachineDurabilityLeft() === 0;
  }
  static isMachineEnterWarn(): boolean {
    const left = this.getMachineDurabilityLeft();
    return left > 0 && left < WARNING;
  }
  static isMachineNeedRepair(): boolean {
    return this.record.machineId > 0 && this.isMachineDamage();
  }
  static doMachineKeepFit(): boolean {
    const row = this.getMachineData();
    if (!row || !this.isMachineEnterWarn() || !this.allowed(true, [[row.costKeepFit > this.getCurGoldNum(), '金钱不足']])) return false;
    this.pay(row.costKeepFit, false);
    this.wear(Math.floor((row.maxUseTime * (100 - KEPT_FIT)) / 100));
    return true;
  }
  static doMachineRepair(bFree = false): boolean {
    const row = this.getMachineData();
    if (!row || !this.isMachineDamage() || !this.allowed(true, [[!bFree && row.costRepair > this.getCurGoldNum(), '金钱不足']])) return false;
    this.pay(row.costRepair, bFree);
    this.wear(0);
    return true;
  }
  /** Off and on again. It helps, or it was the last time. */
  static restartMachine(): boolean {
    const { restartSucRatio, restartRecover, maxUseTime } = this.getMachineData()!;
    const works = random(0, 100) <= restartSucRatio;
    this.wear(works ? this.record.machineUsedCount - Math.ceil((restartRecover * maxUseTime) / 100) : maxUseTime);
    return works;
  }
}
