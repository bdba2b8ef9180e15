import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { listOf } from '@/zvframework/tools/shape';
import { roundMoney } from '@/zvframework/tools/texts';

/** 元 for the delivery. */
export const FEE = 10;
/** The part of the food's price that a privileged player pays. */
const VIP_PRICE = 0.6;

/** `meituan_shop_menu_db` ids, one for each portion. */
export type Order = number[];

/** Food that is ordered on the phone. It is paid at once, and the order is kept until the player has eaten it. */
export class mgrTakeaway extends GameManager {
  static override readonly RECORD_KEY = 'mgrTakeaway';
  private static record: { orders: Order[] } = { orders: [] };

  static override onLoad(): void {
    mgrTakeaway.record = mgrTakeaway.read<{ orders: Order[] }>({ orders: listOf(listOf(0)) });
  }
  /** The orders that are on their way. */
  static get orders(): readonly Order[] {
    return mgrTakeaway.record.orders;
  }

  // ——— prices

  /** Returns the price without any discount, as on the menu. */
  static menuPrice(menuIds: readonly number[]): number {
    return menuIds.reduce((total, id) => total + (cfg.get_meituan_shop_menu_db(id)?.price ?? 0), 0);
  }
  private static listPrice(menuIds: readonly number[]): number {
    const sum = mgrTakeaway.menuPrice(menuIds);
    return game.mgrGame.getMeituanVipLeftTime() > 0 ? Math.floor(sum * VIP_PRICE) : sum;
  }
  static foodPrice(menuIds: readonly number[]): number {
    return game.mgrGameVip.priceOf(mgrTakeaway.listPrice(menuIds), 'RESTAURANT');
  }
  static get fee(): number {
    return game.mgrGame.getPaotuiVipLeftTime() > 0 ? 0 : FEE;
  }

  /** Returns the price of the food and its delivery, rounded as it is shown. */
  static total(menuIds: readonly number[]): number {
    return roundMoney(mgrTakeaway.foodPrice(menuIds) + mgrTakeaway.fee);
  }

  // ——— an order

  /** Returns why the order isn't possible, or null. The money has to cover the food, but a part of the delivery may be owed. */
  static whyNotBuy(menuIds: Order): string | null {
    const price = mgrTakeaway.foodPrice(menuIds);
    if (game.mgrBag.gold < price) return '余额不足!';
    return price === 0 ? '还没有点单!' : null;
  }
  /** Pays for an order, or returns why that isn't possible. */
  static buy(menuIds: Order): string | null {
    const refused = mgrTakeaway.whyNotBuy(menuIds);
    if (refused) return refused;
    game.mgrGameVip.statis('RESTAURANT', mgrTakeaway.listPrice(menuIds) - mgrTakeaway.foodPrice(menuIds));
    const cost = mgrTakeaway.total(menuIds);
    game.mgrBag.charge(cost, ITEM_REASON_DB_ID.takeawayPaid);
    game.mgrTask.commitData('MSG_EATING_COST', cost);
    mgrTakeaway.record.orders.push(menuIds);
    mgrTakeaway.save(mgrTakeaway.record);
    MsgHandler.sendMsg('MSG_BUY_SOMETHING_AT_MEITUAN', { menuIds });
    return null;
  }

  /** Hands an order over, once. */
  static handOver(order: Order): boolean {
    const { orders } = mgrTakeaway.record;
    if (!orders.includes(order)) return false;
    orders.splice(orders.indexOf(order), 1);
    for (const id of order) Condition.useEffect(cfg.get_meituan_shop_menu_db(id)?.effects, ITEM_REASON_DB_ID.takeawayEaten);
    mgrTakeaway.save(mgrTakeaway.record);
    MsgHandler.sendMsg('MSG_EAT_SOMETHING');
    return true;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrTakeaway: typeof mgrTakeaway;
  }
}
