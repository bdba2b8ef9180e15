import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { isOneDay } from '@/zvframework/tools/texts';
import { DAY } from '@/zvframework/tools/time';
import { MODULE_EFFECT_TYPE, type ModuleEffectType, VEHICLE_MODULE_TYPE, type VehicleModuleType } from './rows';

/** A place for a module on a vehicle; times in game seconds. */
export interface ModuleSlot {
  /** −1: empty. */
  moduleId: number;
  bUnlock: boolean;
  leftTime: number;
  /** Seconds that other modules on the vehicle add. They are spent first. */
  addTime: number;
}
const EMPTY = -1;
const emptySlot = (bUnlock: boolean): ModuleSlot => ({ moduleId: EMPTY, bUnlock, leftTime: 0, addTime: 0 });

/** Map units to each side of the player within which a module picks things up. */
const PICK_UP_RANGE = 100;
const UNSAID = ['', '', ''] as const;

const fresh = () => ({
  lastRefreshShopTime: 0,
  toDayBuyItem: listOf(0),
  toDayBuyAmount: mapOf(0),
  vehicleModuleInfor: mapOf(listOf(emptySlot(false))),
  bAddEquipSuccess: false,
  bAddCompoundSuccess: false,
  bGeneratedGift: false,
  bOpenExplain: false,
  lastDataTime: 0,
});
export type RobotShopRecord = ReturnType<typeof fresh>;

/** The modules fitted to the player's vehicles, how long they last, and what they do on the road. */
export abstract class VehicleModules extends GameManager {
  static readonly MODULE_EFFECT_TYPE = MODULE_EFFECT_TYPE;
  static readonly VEHICLE_MODULE_TYPE = VEHICLE_MODULE_TYPE;
  protected static record: RobotShopRecord = fresh();
  /** Vehicle → effect of a module → two points on the vehicle: the middle of the module, and where its puffs of air come out. */
  static vehicleEffectPos: Record<number, Record<number, [x: number, y: number][]>> = {};

  static loadRecord(): void {
    VehicleModules.record = VehicleModules.read.call(game.mgrDisassemblyRegroup, fresh()) as RobotShopRecord;
    for (const slot of Object.values(VehicleModules.record.vehicleModuleInfor).flat()) {
      if (slot.moduleId !== EMPTY && !cfg.get_vehicle_module_db(slot.moduleId)) Object.assign(slot, emptySlot(slot.bUnlock));
    }
  }
  static loadDefault(): void {
    const places: typeof VehicleModules.vehicleEffectPos = {};
    cfg.forDb_vehicle_module_effect_pos_db((_id, { itemId, effectValue, pos, pos2 }) => {
      places[itemId] ??= {};
      (places[itemId][effectValue] ??= []).push(pos, pos2);
    });
    VehicleModules.vehicleEffectPos = places;
  }
  static saveRecord(): void {
    VehicleModules.save.call(game.mgrDisassemblyRegroup, VehicleModules.record);
  }

  // ——— slots

  private static rowOf(vehicleId: number) {
    return game.mgrGame.getVehicelData(vehicleId, game.mgrGame.getVehicleLv(vehicleId));
  }
  static initVehicleModuleInfor(vehicleId: number): void {
    const row = VehicleModules.rowOf(vehicleId);
    if (row) VehicleModules.record.vehicleModuleInfor[vehicleId] = Array.from({ length: row.moduleSlotAmount }, (_, i) => emptySlot(i === 0));
  }
  /** Returns the slots of a vehicle, as many as its level has; undefined for anything else. */
  static getVehicleModuleSlotInfor(vehicleId: number): ModuleSlot[] | undefined {
    const row = VehicleModules.rowOf(vehicleId);
    if (!row) return undefined;
    if (!VehicleModules.record.vehicleModuleInfor[vehicleId]) VehicleModules.initVehicleModuleInfor(vehicleId);
    const slots = VehicleModules.record.vehicleModuleInfor[vehicleId]!;
    while (slots.length < row.moduleSlotAmount) slots.push(emptySlot(slots.length === 0));
    return slots;
  }
  private static configuringDetection(slots: readonly ModuleSlot[] | undefined, index: number): slots is ModuleSlot[] {
    return slots?.[index] !== undefined;
  }
  static isSlotIndexUnlock(vehicleId: number, index: number): boolean {
    return VehicleModules.getVehicleModuleSlotInfor(vehicleId)?.[index]?.bUnlock ?? false;
  }
  static isSlotIndexEquipMould(vehicleId: number, index: number): boolean {
    return (VehicleModules.getVehicleModuleSlotInfor(vehicleId)?.[index]?.moduleId ?? EMPTY) !== EMPTY;
  }
  /** Returns the seconds that a module still lasts, with those that other modules add. */
  static getCurMouldLeftTime(vehicleId: number, index: number): number {
    const slot = VehicleModules.getVehicleModuleSlotInfor(vehicleId)?.[index];
    return slot && slot.moduleId !== EMPTY ? slot.leftTime + slot.addTime : 0;
  }
  /** Returns the slots of a vehicle without making a new list, because this is asked in every frame. */
  private static fitted(vehicleId: number): readonly ModuleSlot[] {
    return VehicleModules.record.vehicleModuleInfor[vehicleId] ?? [];
  }
  static acquireVehicleEquipMouludType(vehicleId: number): VehicleModuleType[] {
    return VehicleModules.fitted(vehicleId).flatMap(({ moduleId }) => cfg.get_vehicle_module_db(moduleId)?.type ?? []);
  }

  static tryUnlockVehicleModuleSlot(vehicleId: number, index: number): boolean {
    const slots = VehicleModules.getVehicleModuleSlotInfor(vehicleId);
    if (!VehicleModules.configuringDetection(slots, index)) return false;
    if (slots[index]!.bUnlock) {
      console.warn('当前插槽已解锁');
      return false;
    }
    if (index === 0) {
      console.warn('默认插槽 已解锁');
      return false;
    }
    const { moduleSlotAmount, unlockNeedMonry } = VehicleModules.rowOf(vehicleId)!;
    if (index !== moduleSlotAmount - 1) {
      if (!game.mgrBag.pay(unlockNeedMonry)) return game.mgrTip.refuse('钱不够了！！');
    }
    slots[index]!.bUnlock = true;
    VehicleModules.saveRecord();
    return true;
  }

  // ——— fitting

  static tryEquipModuleToSlot(vehicleId: number, index: number, moduleId: number): boolean {
    const slots = VehicleModules.getVehicleModuleSlotInfor(vehicleId);
    const module = cfg.get_vehicle_module_db(moduleId);
    if (!module || !VehicleModules.configuringDetection(slots, index)) return false;
    if (!slots[index]!.bUnlock) return game.mgrTip.refuse('当前插槽没有解锁 不能装备哦');
    if (VehicleModules.acquireVehicleEquipMouludType(vehicleId).includes(module.type)) return game.mgrTip.refuse('当前载具已装备同类型的组件');
    // The module that is in the slot would be lost.
    if (slots[index]!.moduleId !== EMPTY) return game.mgrTip.refuse('这里已经有组件了，先拆下来');
    if (game.mgrBag.getItemAmount(moduleId) < 1) return game.mgrTip.refuse('组件数量不足');
    VehicleModules.equipModuleToSlot(vehicleId, slots, index, moduleId);
    return true;
  }
  private static equipModuleToSlot(vehicleId: number, slots: ModuleSlot[], index: number, moduleId: number): void {
    const { record } = VehicleModules;
    const module = cfg.get_vehicle_module_db(moduleId)!;
    const { adAddLuckAmount, compoundFaildItmeId } = cfg.get_disassembly_base_config_db(1)!;
    const chance = module.equitSlotSuccess + (record.bAddEquipSuccess ? adAddLuckAmount : 0);
    record.bAddEquipSuccess = false;
    game.mgrBag.addItemAmount(moduleId, -1, '');
    if (random(0, 100) > chance) {
      const amount = random(...module.equitFaildGetAmount);
      game.mgrBag.addItemAmount(compoundFaildItmeId, amount, '');
      VehicleModules.saveRecord();
      game.mgrDirector.openDialog('vDisassemblyCompoundModuleOverDialog', { itemId: compoundFaildItmeId, amount });
      return;
    }
    const slot = slots[index]!;
    const effect = cfg.get_vehicle_module_effect_db(module.effectId)!;
    if (effect.effectType === MODULE_EFFECT_TYPE.ADD_DURATION_TIME) {
      slot.leftTime = effect.value * DAY;
      for (const other of slots) if (other !== slot && other.moduleId !== EMPTY) other.addTime = effect.value * DAY;
    } else {
      slot.leftTime = module.durationTime * DAY;
      slot.addTime = VehicleModules.getAddDurationTime(vehicleId) * DAY;
    }
    slot.moduleId = moduleId;
    VehicleModules.saveRecord();
    game.mgrTip.showMsgTip('合成成功');
  }
  static addEquipSuccessEquipSuccess(): void {
    VehicleModules.record.bAddEquipSuccess = true;
    VehicleModules.saveRecord();
  }
  static isAddEquipSuccess(): boolean {
    return VehicleModules.record.bAddEquipSuccess;
  }
  /** Puts a module back into the bag. The time that it still had is lost. */
  static disassemblyModuleToSlot(vehicleId: number, index: number): boolean {
    const slots = VehicleModules.getVehicleModuleSlotInfor(vehicleId);
    if (!VehicleModules.configuringDetection(slots, index) || slots[index]!.moduleId === EMPTY) return false;
    const slot = slots[index]!;
    const { moduleId } = slot;
    const effect = cfg.get_vehicle_module_effect_db(cfg.get_vehicle_module_db(moduleId)!.effectId);
    if (effect?.effectType === MODULE_EFFECT_TYPE.ADD_DURATION_TIME)
      for (const other of slots) if (other !== slot && other.moduleId !== EMPTY) other.addTime = 0;
    slot.moduleId = EMPTY;
    game.mgrBag.addItemAmount(moduleId, 1, '');
    VehicleModules.saveRecord();
    game.mgrTip.showMsgTip('拆卸成功');
    return true;
  }

  // ——— effects of the modules

  private static sumOf(vehicleId: number, type: ModuleEffectType): number {
    let sum = 0;
    for (const { moduleId } of VehicleModules.fitted(vehicleId)) {
      const effect = moduleId === EMPTY ? undefined : cfg.get_vehicle_module_effect_db(cfg.get_vehicle_module_db(moduleId)!.effectId);
      if (effect?.effectType === type) sum += effect.value;
    }
    return sum;
  }
  static getVehicleLEffect(vehicleId: number): Partial<Record<ModuleEffectType, number>> {
    const types = Object.values(MODULE_EFFECT_TYPE);
    return Object.fromEntries(types.map((type) => [type, VehicleModules.sumOf(vehicleId, type)] as const).filter(([, sum]) => sum !== 0));
  }
  /** Returns the days that a fitted module adds to the others. */
  static getAddDurationTime(vehicleId: number): number {
    return VehicleModules.sumOf(vehicleId, MODULE_EFFECT_TYPE.ADD_DURATION_TIME);
  }
  /** Returns the vehicle that the player rides; 0 for the town's water truck, which has no modules. */
  static getRiddenVehicleId(): number {
    return game.mgrCataclysm2.isInClean() ? 0 : game.mgrGame.getCurVehicleId();
  }
  /** Whether a module with this effect is on the vehicle that the player rides now. */
  static isMouldEffectTive(type: ModuleEffectType): boolean {
    return VehicleModules.sumOf(VehicleModules.getRiddenVehicleId(), type) !== 0;
  }
  /** Returns the fitted modules, and whether each lasts less than another day. */
  static getFitted(vehicleId: number): { moduleId: number; bTired: boolean }[] {
    const bEndless = VehicleModules.sumOf(vehicleId, MODULE_EFFECT_TYPE.DURATION_TIME_INFINITE) !== 0;
    return VehicleModules.fitted(vehicleId)
      .filter(({ moduleId }) => moduleId !== EMPTY)
      .map(({ moduleId, leftTime, addTime }) => ({ moduleId, bTired: !bEndless && leftTime + addTime < DAY }));
  }
  /** Map units a second that the modules of the present vehicle add. */
  static clcCurVehicleSpeedEffect(): number {
    return VehicleModules.sumOf(VehicleModules.getRiddenVehicleId(), MODULE_EFFECT_TYPE.ADD_ROLE_MOVE_SPEED);
  }

  /** Shortens the life of all modules by the game time that has passed, nights included, and lets them pick things up. */
  static tryUpdata(): void {
    const { record } = VehicleModules;
    const now = game.mgrGameTimer.getCurTime();
    // Nothing runs down before the first call, and repeating a day gives no time back.
    const elapsed = record.lastDataTime > 0 ? Math.max(0, now - record.lastDataTime) : 0;
    const bNewDay = !isOneDay(now, record.lastDataTime);
    record.lastDataTime = now;
    for (const [vehicleId, slots] of Object.entries(record.vehicleModuleInfor)) {
      if (VehicleModules.sumOf(Number(vehicleId), MODULE_EFFECT_TYPE.DURATION_TIME_INFINITE) !== 0) continue;
      for (const slot of slots) if (slot.moduleId !== EMPTY) VehicleModules.wearOut(slot, elapsed);
    }
    VehicleModules.autoCollectFeces();
    VehicleModules.autoCollectGarbage();
    if (bNewDay) VehicleModules.saveRecord();
  }
  private static wearOut(slot: ModuleSlot, elapsed: number): void {
    // If the added time ends within this step, the rest of the step costs nothing.
    if (slot.addTime > 0) slot.addTime = Math.max(0, slot.addTime - elapsed);
    else slot.leftTime -= elapsed;
    if (slot.leftTime > 0) return;
    game.mgrTip.showMsgTip(`${cfg.get_vehicle_module_db(slot.moduleId)!.name}打了个哈欠，睡着了`);
    slot.moduleId = EMPTY;
    slot.leftTime = 0;
    VehicleModules.saveRecord();
  }

  private static autoCollectFeces(): void {
    if (VehicleModules.isMouldEffectTive(MODULE_EFFECT_TYPE.AUTOMATIC_COLLECT_FECES)) VehicleModules.collect(game.mgrGarbage.getAllCattleShit());
  }
  /** Gifts in the street aren't litter, so the player has to pick them up. */
  private static autoCollectGarbage(): void {
    if (VehicleModules.isMouldEffectTive(MODULE_EFFECT_TYPE.AUTOMATIC_COLLECT_GARBAGE)) VehicleModules.collect(game.mgrGarbage.getAllGarbages());
  }
  private static collect(lying: ReturnType<typeof game.mgrGarbage.getAllGarbages>): void {
    const world = GameController.ins;
    const role = world?.role;
    if (!role) return;
    for (const thing of lying) {
      if (Math.abs(thing.x - role.x) >= PICK_UP_RANGE || Math.abs(thing.y - role.y) >= PICK_UP_RANGE) continue;
      world.addItemTip(thing.itemId, thing.amount);
      game.mgrGarbage.take(thing, UNSAID);
      // Things picked up by the vehicle count for tasks as well.
      game.mgrTask.commitData('MSG_TAKE_GARBAGE', 1);
      game.mgrTask.commitData('MSG_TAKE_APPOINT_GARBAGE', thing.amount, String(thing.itemId));
      MsgHandler.sendMsg('MSG_MODULE_COLLECT', thing);
    }
  }
}
