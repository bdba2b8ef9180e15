import { cfg } from '@/cfg';
import type { ItemReason } from '@/cfgIds';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { exact } from '@/zvframework/tools/data';
import { mapOf } from '@/zvframework/tools/shape';
import { roundMoney } from '@/zvframework/tools/texts';
import type { GameVipRow } from './rows';

export type GAME_VIP_EFFECT =
  'INCOME' | 'BUY_GOODS' | 'SALE_GOODS' | 'RESTAURANT' | 'FULL_LIMIT' | 'HOTEL_DISCOUNT' | 'HOTEL_FULL' | 'MOVE_SPEED' | 'VEHICLE_SPEED';
type Price = 'BUY_GOODS' | 'HOTEL_DISCOUNT' | 'RESTAURANT';
const prices: readonly GAME_VIP_EFFECT[] = ['BUY_GOODS', 'HOTEL_DISCOUNT', 'RESTAURANT'] satisfies Price[];
const incomes: readonly GAME_VIP_EFFECT[] = ['INCOME', 'SALE_GOODS'];

const fresh = (): VipRecord => ({ vipData: mapOf(0), totalConserve: 0, totalMakeMoney: 0 });
interface VipRecord {
  /** Kind of privilege (`vipId`) → level. */
  vipData: Record<number, number>;
  /** 元 saved on prices, and 元 earned on top. */
  totalConserve: number;
  totalMakeMoney: number;
}

/** Permanent privileges. Each kind has levels, and the row of a level holds its whole effect. */
export class mgrGameVip extends GameManager {
  static override readonly RECORD_KEY = 'mgrGameVip';
  private static record: VipRecord = fresh();
  private static vipCfgs: GameVipRow[] = [];

  static override onLoad(): void {
    mgrGameVip.vipCfgs = Object.values(cfg.get_game_vip_db_map());
    mgrGameVip.loadRecord();
  }
  static loadRecord(): void {
    mgrGameVip.record = mgrGameVip.read(fresh());
  }
  static saveRecord(): void {
    mgrGameVip.save(mgrGameVip.record);
  }

  // ——— levels

  static getVipIds(): number[] {
    return [...new Set(mgrGameVip.vipCfgs.map(({ vipId }) => vipId))];
  }
  static getConfig(vipId: number, level: number): GameVipRow | undefined {
    return mgrGameVip.vipCfgs.find((row) => row.vipId === vipId && row.level === level);
  }
  static getVipLevel(vipId: number): number {
    return mgrGameVip.record.vipData[vipId] ?? 0;
  }
  static hasNextLevel(vipId: number): boolean {
    return mgrGameVip.getConfig(vipId, mgrGameVip.getVipLevel(vipId) + 1) !== undefined;
  }
  static levelUp(vipId: number): boolean {
    if (!mgrGameVip.hasNextLevel(vipId)) return false;
    mgrGameVip.record.vipData[vipId] = mgrGameVip.getVipLevel(vipId) + 1;
    mgrGameVip.saveRecord();
    return true;
  }
  static getTotalLevel(): number {
    return Object.values(mgrGameVip.record.vipData).reduce((sum, level) => sum + level, 0);
  }

  // ——— effects

  /**
   * Returns a value with the privileges for `effect`: fixed amounts are added first, then percentages. For texts and speeds, because it doesn't count
   * as saved or earned.
   */
  static calcValue(effect: GAME_VIP_EFFECT, value: number): number {
    const active = Object.entries(mgrGameVip.record.vipData).flatMap(([vipId, level]) => {
      const { effects = [], types = [], params = [] } = mgrGameVip.getConfig(Number(vipId), level) ?? {};
      return effects.flatMap((name, i) => (name === effect ? [{ type: types[i], param: params[i]! }] : []));
    });
    const fixed = active.reduce((sum, { type, param }) => (type === 'FIX' ? sum + param : sum), value);
    return exact(active.reduce((sum, { type, param }) => (type === 'PERCENT' ? (sum * (100 + param)) / 100 : sum), fixed));
  }
  /** Returns what is really paid or earned, and adds the difference to the player's totals. */
  static settlement(effect: GAME_VIP_EFFECT, value: number): number {
    const settled = mgrGameVip.calcValue(effect, value);
    // A purchase that the player can't pay saves nothing.
    if (prices.includes(effect) && game.mgrBag.gold < settled) return settled;
    mgrGameVip.statis(effect, prices.includes(effect) ? value - settled : settled - value);
    return settled;
  }
  /** Returns what this player pays for `price`, rounded as it is shown. `pay` takes the same amount. */
  static priceOf(price: number, effect: Price = 'BUY_GOODS'): number {
    return roundMoney(mgrGameVip.calcValue(effect, price));
  }
  /** Takes the amount that `priceOf` returns. Returns false and takes nothing if the purse holds less. */
  static pay(price: number, reason: ItemReason, effect: Price = 'BUY_GOODS'): boolean {
    const paid = mgrGameVip.priceOf(price, effect);
    if (!game.mgrBag.pay(paid, reason)) return false;
    mgrGameVip.statis(effect, price - paid);
    return true;
  }
  /** Returns what the player gets for goods at this price, with the buff for merchants. `sell` pays the same amount. */
  static proceedsOf(price: number): number {
    return roundMoney(game.mgrBuff.calcBuffValue(mgrGameVip.calcValue('SALE_GOODS', price), [E_BUFF_TYPE.BUSINESSMAN]));
  }
  static sell(price: number, reason: ItemReason): void {
    mgrGameVip.settlement('SALE_GOODS', price);
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, mgrGameVip.proceedsOf(price), reason);
  }
  /** Returns the effects of a night in a lodging: privileges add to the fullness. */
  static rested([feel = 0, full = 0, health = 0]: readonly number[]): [feel: number, full: number, health: number] {
    return [feel, mgrGameVip.calcValue('HOTEL_FULL', full), health];
  }
  static statis(effect: GAME_VIP_EFFECT, amount: number): void {
    if (!amount) return;
    if (incomes.includes(effect)) mgrGameVip.record.totalMakeMoney += amount;
    if (prices.includes(effect)) mgrGameVip.record.totalConserve += amount;
    mgrGameVip.saveRecord();
  }
  static getTotalConverse(): number {
    return mgrGameVip.record.totalConserve;
  }
  static getTotalMakeMoney(): number {
    return mgrGameVip.record.totalMakeMoney;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGameVip: typeof mgrGameVip;
  }
}
