import { cfg } from '@/cfg';
import type { ItemReason } from '@/cfgIds';
import { ITEM_DEDUCTION_TYPE, type ItemParams, type ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { sumByItem } from '@/zvframework/tools/data';
import { getNumberStr } from '@/zvframework/tools/texts';
import { catchPressedTwice } from '@/zvframework/view/lateTap';

/** Categories of rewards that are written as a pair of id and category. */
const ITEM_CATEGORY = { item: 1 } as const;
/** 元 from which a payment is protected against a quick second tap. */
const DEAR = 100;

/** Params for an item that is added. */
interface Own {
  /** 元 paid for one piece. */
  price?: number | undefined;
  /** 元 paid for one piece after a discount. */
  paid?: number | undefined;
  /** Game day on which the item was made, and game days for which it keeps from then on. */
  made?: number | undefined;
  keeps?: number | undefined;
  durability?: number | undefined;
  weight?: number | undefined;
}
/** Returns the params without empty values, because these would make two alike items differ. */
function paramsOf({ price, paid, made, keeps, durability, weight }: Own): ItemParams {
  const param: ItemParams = {};
  if (price) param.price = price;
  if (paid) param.paid = paid;
  if (made !== undefined && made >= 0) param.dateOfManufacture = made;
  if (keeps !== undefined && keeps >= 0) param.quatilyGuaranteeDuration = keeps;
  if (durability) param.durability = durability;
  if (weight) param.weight = weight;
  return param;
}

/** Access to everything that the player owns. The items themselves are kept by `mgrItems`. */
export class mgrBag {
  static readonly ITEM_DEDUCTION_TYPE = ITEM_DEDUCTION_TYPE;

  static getItemAmount(itemId: number): number {
    return game.mgrItems.getItemAmount(itemId);
  }
  /** 元 in the purse. */
  static get gold(): number {
    return mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD);
  }
  /** Whether the player has this much of each item: `hasAll(row.needItems)`. */
  static hasAll(items: readonly (readonly [itemId: number, amount: number])[]): boolean {
    return items.every(([itemId, amount]) => mgrBag.getItemAmount(itemId) >= amount);
  }
  static getItemAmountIncludeWarehouse(itemId: number): number {
    return game.mgrItems.getItemAmountIncludeWarehouse(itemId);
  }
  static getItems(itemId: number): readonly ItemStack[] {
    return game.mgrItems.getItems(itemId);
  }
  static getItemData(itemId: number, param?: ItemParams): ItemStack | undefined {
    return game.mgrItems.getItemData(itemId, param);
  }
  static getAllItems(flags?: readonly number[], merge?: boolean): ItemStack[] {
    return game.mgrItems.getAllItems(flags, merge);
  }

  /** Adds items or, with an amount below zero, takes them. `reason`: an `ITEM_REASON_DB_ID`, or '' for none. Ask `getItemAmount` before you take. */
  static addItemAmount(
    itemId: number,
    amount: number,
    reason: ItemReason,
    silent = false,
    own: Own = {},
    strategy = ITEM_DEDUCTION_TYPE.SEARCH_ALL,
  ): boolean {
    return game.mgrItems.addItemAmount(itemId, amount, reason, silent, paramsOf(own), strategy);
  }

  /** Whether the purse holds this much. A price of 0 can always be paid, also with debts. */
  static affords(price: number): boolean {
    return price <= Math.max(0, mgrBag.gold);
  }
  /**
   * Pays out of the purse, and books the `reason` (an `ITEM_REASON_DB_ID`). If the money doesn't suffice, nothing is taken: `if
   * (!game.mgrBag.pay(price, …)) return game.mgrTip.refuse('余额不足!');`
   */
  static pay(price: number, reason: ItemReason = ''): boolean {
    if (!(price >= 0) || !mgrBag.affords(price)) return false;
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, -price, reason);
    if (price >= DEAR) catchPressedTwice();
    return true;
  }
  /** Pays with several items, money among them, or takes nothing at all. */
  static payAll(costs: readonly (readonly [itemId: number, amount: number])[], reason: ItemReason = ''): boolean {
    if (!mgrBag.hasAll(costs)) return false;
    for (const [itemId, amount] of costs)
      if (itemId === ItemConst.ITEM_ID_GOLD) mgrBag.pay(amount, reason);
      else mgrBag.addItemAmount(itemId, -amount, reason);
    return true;
  }
  /** Takes what is due in any case, such as a fine or a price that was agreed on. The purse may end below zero. */
  static charge(amount: number, reason: ItemReason = ''): void {
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, -amount, reason);
  }

  static setItemAmountToAppoint(itemId: number, target: number): void {
    game.mgrItems.setItemAmountToAppoint(itemId, target);
  }
  static clearOverdueItem(): void {
    game.mgrItems.clearOverdueItem();
  }

  /** Adds items and shows them: one as a small hint, several in a dialog. */
  static giveAndShow(items: readonly (readonly [itemId: number, amount: number])[], reason: ItemReason = ''): void {
    for (const [itemId, amount] of items) mgrBag.addItemAmount(itemId, amount, reason);
    if (items.length === 1) game.mgrTip.addGotItemTip(...items[0]!);
    else if (items.length > 1) game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos: items });
  }

  /** Gives the player rewards that were earned and not taken in time. `says`: where they come from. */
  static bringLate(items: readonly (readonly [itemId: number, amount: number])[], says: string, reason: ItemReason = ''): void {
    if (items.length === 0) return;
    mgrBag.giveAndShow(sumByItem(items), reason);
    game.mgrTip.tellInPassing(says);
  }

  /** Adds items without a dialog, with hints such as "肉包+2". */
  static giveInPassing(items: readonly (readonly [itemId: number, amount: number])[], reason: ItemReason = ''): void {
    for (const [itemId, amount] of items) {
      mgrBag.addItemAmount(itemId, amount, reason);
      game.mgrTip.showMsgTip(mgrBag.tellGain(itemId, amount));
    }
  }
  static tellGain(itemId: number, amount: number): string {
    return `${cfg.get_item_template_db(itemId)?.name}${getNumberStr(amount)}`;
  }

  static getItemConfigByCategory(id: number, category: number): { name: string; icon: string } | undefined {
    return category === ITEM_CATEGORY.item ? cfg.get_item_template_db(id) : undefined;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBag: typeof mgrBag;
  }
}
