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
  /** Kind → level. */
  vipData: Record<number, number>;
  /** 元 that it has saved, and earned. */
  totalConserve: number;
  totalMakeMoney: number;
}

/** Privileges that last for good: each kind has levels, and a level holds its whole effect. */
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

  /** First what is added, then the percentages. For what is only shown, and for speeds. */
  static calcValue(effect: GAME_VIP_EFFECT, value: number): number {
    const active = Object.entries(mgrGameVip.record.vipData).flatMap(([vipId, level]) => {
      const { effects = [], types = [], params = [] } = mgrGameVip.getConfig(Number(vipId), level) ?? {};
      return effects.flatMap((name, i) => (name === effect ? [{ type: types[i], param: params[i]! }] : []));
    });
    const fixed = active.reduce((sum, { type, param }) => (type === 'FIX' ? sum + param : sum), value);
    return exact(active.reduce((sum, { type, param }) => (type === 'PERCENT' ? (sum * (100 + param)) / 100 : sum), fixed));
  }
  /** For what is really paid or earned: it also counts what the privileges have brought. */
  static settlement(effect: GAME_VIP_EFFECT, value: number): number {
    const settled = mgrGameVip.calcValue(effect, value);
    // A purchase that he can't pay saves nothing.
    if (prices.includes(effect) && game.mgrBag.gold < settled) return settled;
    mgrGameVip.statis(effect, prices.includes(effect) ? value - settled : settled - value);
    return settled;
  }
  /** What a price comes to for this player, as it is written. `pay` takes the same. */
  static priceOf(price: number, effect: Price = 'BUY_GOODS'): number {
    return roundMoney(mgrGameVip.calcValue(effect, price));
  }
  /** Takes the price that `priceOf` names; nothing where the purse lacks it. */
  static pay(price: number, reason: ItemReason, effect: Price = 'BUY_GOODS'): boolean {
    const paid = mgrGameVip.priceOf(price, effect);
    if (!game.mgrBag.pay(paid, reason)) return false;
    mgrGameVip.statis(effect, price - paid);
    return true;
  }
  /** What goods bring the player when he sells them, with his bonus as a merchant. `sell` pays the same. */
  static proceedsOf(price: number): number {
    return roundMoney(game.mgrBuff.calcBuffValue(mgrGameVip.calcValue('SALE_GOODS', price), [E_BUFF_TYPE.BUSINESSMAN]));
  }
  static sell(price: number, reason: ItemReason): void {
    mgrGameVip.settlement('SALE_GOODS', price);
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, mgrGameVip.proceedsOf(price), reason);
  }
  /** What a night under somebody else's roof does to him: guests like him eat better. */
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
