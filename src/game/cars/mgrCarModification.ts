import { cfg } from '@/cfg';
import { type CarModifyInfo, newCarModifyInfo } from '@/world/items/CarModifyInfo';
import type { ItemStack } from '@/world/items/ItemStack';
import { isAlike } from '@/world/items/stacks';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { random, randomOne } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import type { CarAppearanceRow, CarModifyConfigRow } from './own/carRows';
import { type CarPartType, car_add_prop_type, car_part_type, modifyInfoOf, partsOf, SLOTS } from './parts/fitted';
import type { CarPartRow } from './rows';

const fresh = () => ({
  /** For each part: whether the player has looked at it since first getting it. */
  parts: mapOf({ bSeen: false }),
});

/** Rebuilding cars: new parts go into random slots, locks protect the parts in them, and a handbook lists all parts found. */
export class mgrCarModification extends GameManager {
  static override readonly RECORD_KEY = 'mgrCarModification';
  static readonly car_part_type = car_part_type;
  static readonly car_add_prop_type = car_add_prop_type;
  private static record = fresh();
  /** Appearance part → colour part → how a car looks with both. */
  static carAppearanceConfig: Record<number, Record<number, CarAppearanceRow>> = {};

  static override onLoad(): void {
    mgrCarModification.record = mgrCarModification.read(fresh());
    mgrCarModification.carAppearanceConfig = {};
    cfg.forDb_car_appearance_db((_id, row) => {
      (mgrCarModification.carAppearanceConfig[row.appearancePartId] ??= {})[row.colorPartId] = row;
    });
  }
  static get baseConfig(): CarModifyConfigRow {
    return cfg.get_car_modify_config_db(1)!;
  }

  // ——— cars

  /** Returns each rebuilt car, and one entry for all unchanged cars of a model. */
  static getAllModifiedCars(): ItemStack[] {
    const cars: ItemStack[] = [];
    for (const stack of structuredClone(game.mgrBag.getAllItems([Item.ITEM_FLAG_CAR], false))) {
      const same = cars.find((car) => isAlike(car, stack));
      if (same) same.amount += stack.amount;
      else cars.push(stack);
    }
    return cars;
  }
  static getModifiedCarNum(): number {
    const inBag = game.mgrBag.getAllItems([Item.ITEM_FLAG_CAR], false).filter(modifyInfoOf).length;
    return Object.values(cfg.get_car_db_map()).reduce((sum, { id }) => sum + game.mgrWarehouse2.getModifyCarNum(id), inBag);
  }
  static getCarAppearanceConfig(car: ItemStack | null): CarAppearanceRow | undefined {
    const row = car && cfg.get_car_db(car.itemId);
    if (!row) return undefined;
    const parts = partsOf(car);
    const first = (type: CarPartType, own: number) => parts.find(({ partType }) => partType === type)?.id ?? own;
    const shape = first(car_part_type.appearance, row.appearancePartId);
    return mgrCarModification.carAppearanceConfig[shape]?.[first(car_part_type.color, row.colorPartId)];
  }
  /** Whether a part has an effect on this car: of two parts of the same kind, only the first has. */
  static isPartEff(car: ItemStack | null, partId: number): boolean {
    const part = cfg.get_car_part_db(partId);
    if (!car || !part) return true;
    if (part.partType === car_part_type.prop) return part.canUseCars.length === 0 || part.canUseCars.includes(car.itemId);
    return partsOf(car).find(({ partType, effType }) => partType === part.partType && effType === part.effType)?.id === partId;
  }

  // ——— fitting a part

  static initialInfo(): CarModifyInfo {
    return newCarModifyInfo(mgrCarModification.baseConfig.initSlotRatio);
  }
  /** Returns how many parts can be locked: all but one, so that there is always a slot for a new part. */
  static getCanLockSlotNum(car: ItemStack | null): number {
    return Math.max(0, partsOf(car).length - 1);
  }

  /**
   * Builds a part into a car. Returns the rebuilt car, or undefined if this was refused, which costs nothing. `onSlot`: called with the slot for the
   * part, just before the part is put in.
   */
  static tryAddPart(car: ItemStack, partId: number, lockedSlotIds: readonly number[], onSlot?: (slot: number) => void): ItemStack | undefined {
    const { modifyCost, maxModifyCarNum, addSlotRatio } = mgrCarModification.baseConfig;
    const refuse = (why: string): undefined => void game.mgrTip.showMsgTip(why);
    if (game.mgrBag.getItemAmount(Item.ITEM_ID_CAR_PART_SAFE_LOCK) < lockedSlotIds.length) return refuse('安全锁数量不足！可在积分商店兑换！');
    if (game.mgrBag.gold < modifyCost) return refuse('余额不足！');
    if (game.mgrBag.getItemAmount(partId) < 1) return refuse('配件不足！');
    const known = modifyInfoOf(car);
    if (!known && mgrCarModification.getModifiedCarNum() >= maxModifyCarNum) return refuse(`改装车数量已达上限${maxModifyCarNum}`);
    const info = known ? structuredClone(known) : mgrCarModification.initialInfo();
    const { slots } = info;
    const free = SLOTS.find((id) => slots[id]!.bUnlock && !slots[id]!.partId);
    const shut = SLOTS.find((id) => !slots[id]!.bUnlock);
    const risky = SLOTS.filter((id) => slots[id]!.bUnlock && slots[id]!.partId && !lockedSlotIds.includes(id));
    // Refuses if no slot is free and all parts are locked: opening another slot needs luck, so the player might pay for nothing.
    if (!free && risky.length === 0) return refuse('未找到可修改的配件插槽！');

    let target: number | undefined = free;
    if (!target && shut) {
      if (random() < slots[shut]!.unlockRatio) {
        game.mgrTip.showMsgTip('恭喜你！解锁新的插槽！');
        target = shut;
      } else slots[shut]!.unlockRatio += addSlotRatio;
    }
    target ??= randomOne(risky)!;
    info.modifyCount++;
    game.mgrBag.payAll([
      [Item.ITEM_ID_CAR_PART_SAFE_LOCK, lockedSlotIds.length],
      [partId, 1],
      [Item.ITEM_ID_GOLD, modifyCost],
    ]);
    onSlot?.(target);
    slots[target] = { ...slots[target]!, bUnlock: true, partId };
    const rebuilt = game.mgrItems.setItemParamValue(car.itemId, car.param, ['carModifyInfo', 'uuid'], [info, 0]);
    game.mgrCar.changeCurCar(car, rebuilt);
    game.mgrTask.commitData('MSG_MODIFY_CAR', 1);
    return rebuilt;
  }

  // ——— combining two parts

  /** Returns the parts that melting these two can give, the likeliest first. */
  static calcPartCompoundResult(partA: number, partB: number): { partId: number; weight: number }[] {
    const results: { partId: number; weight: number }[] = [];
    for (const [partId, weight] of [partA, partB].flatMap((id) => cfg.get_car_part_db(id)?.connectPart ?? [])) {
      const known = results.find((one) => one.partId === partId);
      if (known) known.weight += weight;
      else results.push({ partId, weight });
    }
    return results.sort((a, b) => b.weight - a.weight);
  }

  // ——— the book of parts

  private static get allParts(): CarPartRow[] {
    return Object.values(cfg.get_car_part_db_map());
  }
  static getAllPart(bHave: boolean, level: number): number[] {
    return mgrCarModification.getAllPartBySort(bHave).filter((id) => cfg.get_car_part_db(id)!.level === level);
  }
  /** Returns the ids of all parts, the rarest first. */
  static getAllPartBySort(bHave: boolean): number[] {
    return mgrCarModification.allParts
      .filter(({ id }) => !bHave || game.mgrBag.getItemAmount(id) > 0)
      .sort((a, b) => b.level - a.level || a.partType - b.partType || a.id - b.id)
      .map(({ id }) => id);
  }
  static getPartIdsByType(type: number): number[] {
    return mgrCarModification.allParts.filter(({ partType }) => partType === type).map(({ id }) => id);
  }
  static tryUnlockPart(partId: number): void {
    if (mgrCarModification.isPartUnlock(partId)) return;
    mgrCarModification.record.parts[partId] = { bSeen: false };
    mgrCarModification.save(mgrCarModification.record);
  }
  static isPartUnlock(partId: number): boolean {
    return mgrCarModification.record.parts[partId] !== undefined;
  }
  static isPartNew(partId: number): boolean {
    return mgrCarModification.record.parts[partId]?.bSeen === false;
  }
  static deleteNewTag(partId: number): void {
    if (!mgrCarModification.isPartNew(partId)) return;
    mgrCarModification.record.parts[partId] = { bSeen: true };
    mgrCarModification.save(mgrCarModification.record);
  }
  static isHaveNewPart(): boolean {
    return Object.keys(mgrCarModification.record.parts).some((id) => mgrCarModification.isPartNew(Number(id)));
  }

  /** Called from time to time while a car is in use: the player gets out if they no longer own it. */
  static tryUpdate(): void {
    game.mgrCar.checkOwned();
  }
  static _debugAddAllCarPart(amount: number): void {
    for (const { id } of mgrCarModification.allParts) game.mgrBag.addItemAmount(id, amount, '');
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrCarModification: typeof mgrCarModification;
  }
}
