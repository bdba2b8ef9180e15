import { cfg } from '@/cfg';
import type { ItemReason } from '@/cfgIds';
import { ITEM_DEDUCTION_TYPE, type ItemParams, type ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { inOnePiece } from '@/zvframework/tools/data';
import { getNumberStr } from '@/zvframework/tools/texts';
import { catchPressedTwice } from '@/zvframework/view/lateTap';

/** What a reward is that comes as a pair of kind and id. */
const ITEM_CATEGORY = { item: 1 } as const;
/** 元 from which on nobody pays a second time by a second quick tap. */
const DEAR = 100;

/** What one thing has of its own. */
interface Own {
  /** 元 paid for one. */
  price?: number | undefined;
  /** Where something was taken off it. */
  paid?: number | undefined;
  /** Game day on which it was made, and game days that it keeps from then on. */
  made?: number | undefined;
  keeps?: number | undefined;
  durability?: number | undefined;
  weight?: number | undefined;
}
/** A value that says nothing makes no difference between two things. */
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

/** The door to what the player owns. */
export class mgrBag {
  static readonly ITEM_DEDUCTION_TYPE = ITEM_DEDUCTION_TYPE;

  static getItemAmount(itemId: number): number {
    return game.mgrItems.getItemAmount(itemId);
  }
  /** 元 in the purse. */
  static get gold(): number {
    return mgrBag.getItemAmount(ItemConst.ITEM_ID_GOLD);
  }
  /** Whether so much of everything is there: `hasAll(row.needItems)`. */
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

  /** Adds or, below zero, takes; `reason` is an `ITEM_REASON_DB_ID`, or '' for none. Ask `getItemAmount` before you take. */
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

  /** Whether the purse holds that much. What costs nothing can be had by everybody, however much he owes. */
  static affords(price: number): boolean {
    return price <= Math.max(0, mgrBag.gold);
  }
  /**
   * Pays out of the purse, and books what for (an `ITEM_REASON_DB_ID`). Where it lacks money nothing is taken:
   * `if (!game.mgrBag.pay(price, …)) return game.mgrTip.refuse('余额不足!');`
   */
  static pay(price: number, reason: ItemReason = ''): boolean {
    if (!(price >= 0) || !mgrBag.affords(price)) return false;
    mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, -price, reason);
    if (price >= DEAR) catchPressedTwice();
    return true;
  }
  /** Pays in several things, money among them, or nothing at all. */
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

  /** Adds things and shows them: one as a small tip, several side by side. */
  static giveAndShow(items: readonly (readonly [itemId: number, amount: number])[], reason: ItemReason = ''): void {
    for (const [itemId, amount] of items) mgrBag.addItemAmount(itemId, amount, reason);
    if (items.length === 1) game.mgrTip.addGotItemTip(...items[0]!);
    else if (items.length > 1) game.mgrDirector.openDialog('vGetItem10Dialog', { itemInfos: items });
  }

  /** What was earned and not fetched while there was time for it comes to him. `says`: from where. */
  static bringLate(items: readonly (readonly [itemId: number, amount: number])[], says: string, reason: ItemReason = ''): void {
    if (items.length === 0) return;
    mgrBag.giveAndShow(inOnePiece(items), reason);
    game.mgrTip.tellInPassing(says);
  }

  /** Adds things without a window: "肉包+2". */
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
