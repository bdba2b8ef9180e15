import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, type ItemReason } from '@/cfgIds';
import { emptyRecord, listItems, sortUnknown, TRANSFORM_KEY } from '@/world/items/ItemRecord';
import { ITEM_DEDUCTION_TYPE, type ItemParams, type ItemStack } from '@/world/items/ItemStack';
import { countOf, largestUuid, piecesOf, putInto, removeOverdue, singleOut, takeFrom, tellSoon } from '@/world/items/stacks';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { equalData, exact } from '@/zvframework/tools/data';
import { countMeals, findHelp, findMeal, findRemedy } from './eat';
import { bookGold } from './goldBook';
import { freshFish, makerFor } from './itemMakers';

/** The bag in saves of the first versions: −1 and 0 stand for a missing value. */
interface OldBag {
  itemData_general?: Record<string, (Required<Pick<ItemParams, 'price' | 'dateOfManufacture' | 'quatilyGuaranteeDuration'>> & OldStack)[]>;
}
interface OldStack {
  amount: number;
  durability?: number;
  weight?: number;
}

/** All countable items that the player has with them, money included. Features reach it through `mgrBag`. */
export class mgrItems extends GameManager {
  static override readonly RECORD_KEY = 'mgrItems';
  static readonly ITEM_DEDUCTION_TYPE = ITEM_DEDUCTION_TYPE;
  static readonly TRANSFORM_KEY = TRANSFORM_KEY;
  private static record = emptyRecord();
  private static uuid = 0;

  static override onLoad(): void {
    // If reading fails, later changes must not go into the record of another save slot.
    mgrItems.record = emptyRecord();
    mgrItems.record = sortUnknown(mgrItems.read(emptyRecord()));
  }

  static override onStart(): void {
    mgrItems.uuid = Math.max(game.mgrWarehouse2.getLargestUuid(), largestUuid(mgrItems.record.itemDatas));
    if (!mgrItems.record[TRANSFORM_KEY]) mgrItems.transformItemData();
    mgrItems.write();
  }

  private static write(): void {
    mgrItems.save(mgrItems.record);
  }

  // ——— counting and finding items

  static getItemAmount(itemId: number): number {
    return countOf(mgrItems.getItems(itemId));
  }
  static getItemAmountIncludeWarehouse(itemId: number): number {
    return mgrItems.getItemAmount(itemId) + game.mgrWarehouse2.getItemAmount(itemId);
  }
  /** The caller must not change the stacks. */
  static getItems(itemId: number): readonly ItemStack[] {
    return mgrItems.record.itemDatas[itemId] ?? [];
  }
  static getItemData(itemId: number, param?: ItemParams): ItemStack | undefined {
    return mgrItems.getItems(itemId).find((stack) => stack.amount > 0 && (!param || equalData(stack.param, param)));
  }
  static getItemDataByItemIdAndUuid(itemId: number, uuid: number): ItemStack | undefined {
    return mgrItems.getItems(itemId).find((stack) => stack.param?.uuid === uuid);
  }
  /** Returns the stacks of some kinds, or of all if `flags` is empty. `merge` joins the stacks of an item. */
  static getAllItems(flags: readonly number[] = [], merge = true): ItemStack[] {
    return listItems(mgrItems.record, flags, merge);
  }
  /** Returns the durability of a new item. */
  static getItemDurability(itemId: number): number | undefined {
    return cfg.get_item_durability_db(itemId)?.durability;
  }
  /** Returns a number that no item of this save has yet. */
  static newUUId(): number {
    return ++mgrItems.uuid;
  }
  static readonly freshFish = freshFish;
  static readonly findHelp = findHelp;
  static readonly findMeal = findMeal;
  static readonly findRemedy = findRemedy;
  static readonly countMeals = countMeals;

  // ——— adding and removing items

  /**
   * Adds items, or takes them if `counted` is negative. Never checks whether there are enough: the caller does. Sends no messages for a silent
   * change, so no task counts it, and neither does the player's book.
   */
  static addItemAmount(
    itemId: number,
    counted: number,
    reason: ItemReason,
    silent = false,
    param?: ItemParams,
    strategy = ITEM_DEDUCTION_TYPE.SEARCH_ALL,
  ): boolean {
    const row = cfg.get_item_template_db(itemId);
    if (!row || !Number.isFinite(counted)) {
      console.error('添加物品失败!', itemId, counted);
      return false;
    }
    // Money is rounded to a hundredth of a 元.
    const amount = itemId === ItemConst.ITEM_ID_GOLD ? (Math.sign(counted) * Math.round(exact(100 * Math.abs(counted)))) / 100 : counted;
    if (amount === 0) return false;
    const given = param && Object.keys(param).length > 0 ? param : undefined;
    const make = amount > 0 ? makerFor(row.flag, given) : undefined;
    if (make) make(itemId, amount, silent);
    else if (amount > 0) mgrItems.putItem(itemId, amount, reason, silent, given);
    else {
      takeFrom(mgrItems.stacksOf(itemId), -amount, strategy, given);
      mgrItems.changed(itemId, amount, reason, silent);
    }
    return true;
  }

  /** Adds items that already have their properties. */
  static putItem(itemId: number, amount: number, reason: ItemReason, silent: boolean, param?: ItemParams): void {
    if (cfg.get_item_template_db(itemId)?.flag === ItemConst.ITEM_FLAG_CAR_PART) game.mgrCarModification.tryUnlockPart(itemId);
    const durability = mgrItems.getItemDurability(itemId);
    const complete = durability !== undefined && !param?.durability ? { ...param, durability } : param;
    putInto(mgrItems.stacksOf(itemId), itemId, amount, complete);
    mgrItems.changed(itemId, amount, reason, silent);
  }

  /** Adds raw stones with the properties of those from the river. */
  static addStone(itemId: number, amount: number): void {
    game.mgrGambleStones.makeStones(itemId, amount);
  }

  private static stacksOf(itemId: number): ItemStack[] {
    mgrItems.record.itemDatas[itemId] ??= [];
    return mgrItems.record.itemDatas[itemId];
  }

  /** Saves the change before listeners hear of it, because they may change the bag again. */
  private static changed(itemId: number, amount: number, reason: ItemReason, silent: boolean): void {
    mgrItems.write();
    if (silent) return;
    MsgHandler.sendMsg('MSG_ITEM_AMOUNT_CHANGED', { itemId, amount });
    if (amount > 0) game.mgrTask.commitData('MSG_GOT_ITEM', amount, String(itemId));
    if (itemId === ItemConst.ITEM_ID_GOLD) bookGold(amount, reason);
    if (reason === '0') console.error('物品增加/减少统计 0');
  }

  /** Sets the amount in bag and warehouse together. A surplus is taken from the bag first. */
  static setItemAmountToAppoint(itemId: number, target: number): void {
    const missing = exact(target - mgrItems.getItemAmountIncludeWarehouse(itemId));
    if (missing >= 0) {
      mgrItems.addItemAmount(itemId, missing, '');
      return;
    }
    const fromBag = Math.min(-missing, Math.max(0, mgrItems.getItemAmount(itemId)));
    mgrItems.addItemAmount(itemId, -fromBag, '');
    game.mgrWarehouse2.addItemAmount(itemId, exact(missing + fromBag), '');
  }

  /** Returns which stacks a move of `amount` items would take, and how much of each. Moves nothing. */
  static getItemDatas(itemId: number, amount: number): { itemStruct: ItemStack; amount: number }[] | undefined {
    return amount > 0 ? piecesOf(mgrItems.getItems(itemId), amount) : undefined;
  }

  // ——— fields of a single item

  /** Changes fields that an item already has. Sends no message. */
  static modifyItemParamValue(itemId: number, param: ItemParams | undefined, keys: readonly string[], values: readonly unknown[]): boolean {
    if (!param) return false;
    const stacks = mgrItems.stacksOf(itemId);
    const has = (stack: ItemStack) => keys.every((key) => (stack.param?.[key] ?? '') !== '');
    const stack = stacks.find((one) => one.amount > 0 && equalData(one.param, param) && has(one));
    if (!stack) return false;
    mgrItems.setParams(singleOut(stacks, stack), keys, values);
    mgrItems.write();
    return true;
  }

  /** Gives one item its own values for some fields. A `uuid` is always a new number. */
  static setItemParamValue(
    itemId: number,
    param: ItemParams | undefined,
    keys: readonly string[],
    values: readonly unknown[],
  ): ItemStack | undefined {
    const stacks = mgrItems.stacksOf(itemId);
    const stack = stacks.find((one) => one.amount > 0 && equalData(one.param, param));
    if (!stack) return undefined;
    mgrItems.setParams(
      singleOut(stacks, stack),
      keys,
      values.map((value, i) => (keys[i] === 'uuid' ? mgrItems.newUUId() : value)),
    );
    mgrItems.write();
    MsgHandler.sendMsg('MSG_ITEM_INFO_CHANGED', { itemId });
    return stack;
  }

  private static setParams(stack: ItemStack, keys: readonly string[], values: readonly unknown[]): void {
    stack.param = { ...stack.param, ...Object.fromEntries(keys.map((key, i) => [key, values[i]])) };
  }

  /** Wears down a tool, always the one that is already in use. The returned `durability` is 0 or less if it broke. */
  static subDurability(itemId: number, points: number): ItemStack | undefined {
    const stack = mgrItems.getItemData(itemId);
    if (!stack?.param?.durability) return undefined;
    const worn: ItemStack = { itemId, amount: 1, param: { ...structuredClone(stack.param), durability: exact(stack.param.durability - points) } };
    const stacks = mgrItems.stacksOf(itemId);
    const place = stacks.indexOf(stack);
    if (stack.amount > 1) {
      stack.amount = exact(stack.amount - 1);
      stacks.splice(place, 0, worn);
    } else stacks[place] = worn;
    if (worn.param!.durability! <= 0)
      mgrItems.addItemAmount(itemId, -1, ITEM_REASON_DB_ID.wornOut, false, worn.param, ITEM_DEDUCTION_TYPE.DIFINITE_PARMA);
    else mgrItems.write();
    return worn;
  }

  // ——— expired items

  /** Throws out spoiled food, and warns the player of food that spoils soon. */
  static clearOverdueItem(): void {
    const { overdueItems, soon } = removeOverdue(mgrItems.record.itemDatas, game.mgrGameTimer.getCurDayIndex());
    if (Object.keys(overdueItems).length > 0) game.mgrDirector.openDialog('vGoodsOverdueDialog', { overdueItems });
    else if (soon.length > 0) game.mgrTip.showMsgTip(tellSoon(soon));
    mgrItems.write();
  }

  // ——— the first start of a role

  /** Takes over a bag of the first versions, and gives a new role its first items. */
  static transformItemData(): void {
    mgrItems.record.itemDatas = {};
    const old = game.mgrGameTimer.getData<OldBag>('mgrBag')?.itemData_general ?? {};
    if (Object.keys(old).length > 0) console.warn('转换物品存档！');
    for (const [id, stacks] of Object.entries(old)) {
      if (!cfg.get_item_template_db(id)) continue;
      for (const { amount, dateOfManufacture: made, quatilyGuaranteeDuration: keeps, price, durability, weight } of stacks)
        if (amount > 0) game.mgrBag.addItemAmount(Number(id), amount, '', true, { price, made, keeps, durability, weight });
    }
    for (const feature of [game.mgrGambleStones, game.mgrSalvage, game.mgrPeachGarden, game.mgrSecondHand]) feature.transformToMgrItems();
    mgrItems.initDefaultAmount();
    mgrItems.record[TRANSFORM_KEY] = true;
    mgrItems.write();
  }

  private static initDefaultAmount(): void {
    cfg.forDb_item_template_db((id, row) => {
      if (row.defaultAmount && !mgrItems.record.itemDatas[id]) mgrItems.addItemAmount(Number(id), row.defaultAmount, '', true);
    });
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrItems: typeof mgrItems;
  }
}
