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

/** A bag as the first versions kept it: −1 and 0 stand for nothing. */
interface OldBag {
  itemData_general?: Record<string, (Required<Pick<ItemParams, 'price' | 'dateOfManufacture' | 'quatilyGuaranteeDuration'>> & OldStack)[]>;
}
interface OldStack {
  amount: number;
  durability?: number;
  weight?: number;
}

/** Everything countable that the role owns, money first of all. Features reach it through `mgrBag`. */
export class mgrItems extends GameManager {
  static override readonly RECORD_KEY = 'mgrItems';
  static readonly ITEM_DEDUCTION_TYPE = ITEM_DEDUCTION_TYPE;
  static readonly TRANSFORM_KEY = TRANSFORM_KEY;
  private static record = emptyRecord();
  private static uuid = 0;

  static override onLoad(): void {
    // Should reading fail, what is changed from now on must not be another slot's.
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

  // ——— what is there

  static getItemAmount(itemId: number): number {
    return countOf(mgrItems.getItems(itemId));
  }
  static getItemAmountIncludeWarehouse(itemId: number): number {
    return mgrItems.getItemAmount(itemId) + game.mgrWarehouse2.getItemAmount(itemId);
  }
  /** To read only. */
  static getItems(itemId: number): readonly ItemStack[] {
    return mgrItems.record.itemDatas[itemId] ?? [];
  }
  static getItemData(itemId: number, param?: ItemParams): ItemStack | undefined {
    return mgrItems.getItems(itemId).find((stack) => stack.amount > 0 && (!param || equalData(stack.param, param)));
  }
  static getItemDataByItemIdAndUuid(itemId: number, uuid: number): ItemStack | undefined {
    return mgrItems.getItems(itemId).find((stack) => stack.param?.uuid === uuid);
  }
  /** Of some kinds or, when none is named, of all; `merge` joins the stacks of a thing. */
  static getAllItems(flags: readonly number[] = [], merge = true): ItemStack[] {
    return listItems(mgrItems.record, flags, merge);
  }
  /** What a new one has. */
  static getItemDurability(itemId: number): number | undefined {
    return cfg.get_item_durability_db(itemId)?.durability;
  }
  /** A number that nothing of this role has yet. */
  static newUUId(): number {
    return ++mgrItems.uuid;
  }
  static readonly freshFish = freshFish;
  static readonly findHelp = findHelp;
  static readonly findMeal = findMeal;
  static readonly findRemedy = findRemedy;
  static readonly countMeals = countMeals;

  // ——— more and less

  /**
   * Adds or, below zero, takes. It never checks whether there is enough: the caller does.
   * A silent change is heard by nobody: no task counts it, and no book of the player's money.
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
    // Nobody hands over parts of a fen, and half of one is told as a whole.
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

  /** Adds things that need no making. */
  static putItem(itemId: number, amount: number, reason: ItemReason, silent: boolean, param?: ItemParams): void {
    if (cfg.get_item_template_db(itemId)?.flag === ItemConst.ITEM_FLAG_CAR_PART) game.mgrCarModification.tryUnlockPart(itemId);
    const durability = mgrItems.getItemDurability(itemId);
    const complete = durability !== undefined && !param?.durability ? { ...param, durability } : param;
    putInto(mgrItems.stacksOf(itemId), itemId, amount, complete);
    mgrItems.changed(itemId, amount, reason, silent);
  }

  /** Raw stones as they come out of the river. */
  static addStone(itemId: number, amount: number): void {
    game.mgrGambleStones.makeStones(itemId, amount);
  }

  private static stacksOf(itemId: number): ItemStack[] {
    mgrItems.record.itemDatas[itemId] ??= [];
    return mgrItems.record.itemDatas[itemId];
  }

  /** Listeners may change the bag again: by now this change is complete and in the record. */
  private static changed(itemId: number, amount: number, reason: ItemReason, silent: boolean): void {
    mgrItems.write();
    if (silent) return;
    MsgHandler.sendMsg('MSG_ITEM_AMOUNT_CHANGED', { itemId, amount });
    if (amount > 0) game.mgrTask.commitData('MSG_GOT_ITEM', amount, String(itemId));
    if (itemId === ItemConst.ITEM_ID_GOLD) bookGold(amount, reason);
    if (reason === '0') console.error('物品增加/减少统计 0');
  }

  /** Brings bag and warehouse together to an exact count. The bag gives first. */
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

  /** The parts of stacks that a move of this many would carry; nothing is moved. */
  static getItemDatas(itemId: number, amount: number): { itemStruct: ItemStack; amount: number }[] | undefined {
    return amount > 0 ? piecesOf(mgrItems.getItems(itemId), amount) : undefined;
  }

  // ——— one thing among its like

  /** Changes fields that a thing already has. Nobody is told. */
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

  /** Gives one thing fields of its own. A `uuid` is always a new one. */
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

  /** Wears a tool, always the one that was begun. The answer's `durability` is zero or less when it broke. */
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

  // ——— mornings

  /** Throws out what has run out, and says what soon will. */
  static clearOverdueItem(): void {
    const { overdueItems, soon } = removeOverdue(mgrItems.record.itemDatas, game.mgrGameTimer.getCurDayIndex());
    if (Object.keys(overdueItems).length > 0) game.mgrDirector.openDialog('vGoodsOverdueDialog', { overdueItems });
    else if (soon.length > 0) game.mgrTip.showMsgTip(tellSoon(soon));
    mgrItems.write();
  }

  // ——— the first start of a role

  /** Takes over a bag of the first versions, and gives a new role what it begins with. */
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
