import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { slot } from '@/zvframework/slot';
import { clamp } from '@/zvframework/tools/data';
import { listOf } from '@/zvframework/tools/shape';
import { FISH_BAIT_BUFF_TYPE } from './rows';

/** 元 for a day of fishing, at all places together. */
export const FISH_FEE = 100;
/** The counter that sells rods. */
const TACKLE_SHOP_TYPE = 16;
/** Part of the price that a market pays for a fish it hasn't asked for. */
const UNWANTED_PRICE_PART = 0.5;
/** Largest change of a price from its usual one, as a fraction. */
const MAX_PRICE_CHANGE = 0.15;

/** What the fish at the hook is doing. */
export type EatStyle = 'none' | 'visual' | 'real';

interface FishingRecord {
  payedDay: number;
  /** Fish that the player has caught at least once. */
  unlocked: number[];
  highestScore: number;
}

/** A number between 0 and 1, always the same for the same day, shop and fish, so that reopening a shop changes no price. */
function dayShare(...numbers: number[]): number {
  const mixed = numbers.reduce((sum, number) => Math.imul(sum ^ number, 0x9e3779b1) ^ (sum >>> 13), 0x2545f491);
  return ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 32;
}

/** The parts of fishing that other features use: the fee, rods, fish and their prices. */
export class mgrFishing extends GameManager {
  static override readonly RECORD_KEY = 'mgrFishing';
  static readonly FISH_BAIT_BUFF_TYPE = FISH_BAIT_BUFF_TYPE;
  /** Points for a ticket in the fishing challenge. */
  static readonly fishScoreRatio = 200;
  static fishPool: Record<number, { fishId: number; weight: number }[]> = {};
  /** What the fish at the hook is doing, as the float shows it. */
  static eatStyle: EatStyle = 'none';
  private static record: FishingRecord;
  /** Game day of the last catch. */
  private static luckyDay: number;

  static override onLoad(): void {
    mgrFishing.record = mgrFishing.read<FishingRecord>({ payedDay: -1, unlocked: listOf(0), highestScore: 0 });
    mgrFishing.eatStyle = 'none';
    mgrFishing.luckyDay = 0;
    mgrFishing.fishPool = {};
    cfg.forDb_fish_pool_db((_id, { pool, fishId, weight }) => {
      (mgrFishing.fishPool[pool] ??= []).push({ fishId, weight });
    });
    slot.on(mgrFishing, { [MESSAGE.MSG_CATCH_FISH]: ({ fishId }) => mgrFishing.land(fishId) });
  }

  // ——— the fee

  static isPayedFishPosToday(): boolean {
    return mgrFishing.record.payedDay === game.mgrGameTimer.getCurDayIndex();
  }
  static setFishPosPayed(): void {
    mgrFishing.record.payedDay = game.mgrGameTimer.getCurDayIndex();
    mgrFishing.save(mgrFishing.record);
  }

  // ——— rods

  /** The strongest rod in the bag; 0 without any. */
  static getFishRodId(): number {
    const held = Object.values(cfg.get_finshing_rod_db_map()).filter(({ id }) => game.mgrBag.getItemAmount(id) > 0);
    return held.sort((a, b) => b.strength - a.strength)[0]?.id ?? 0;
  }
  /** 元 that the player still has to pay for fishing today. */
  private static get fee(): number {
    return mgrFishing.isPayedFishPosToday() ? 0 : FISH_FEE;
  }
  /** Rods on sale with their prices, the cheapest first. */
  private static rodsForSale(): { id: number; price: number }[] {
    const rods = Object.values(cfg.get_finshing_rod_db_map()).map(({ id }) => ({ id, price: game.mgrShop.priceAt(TACKLE_SHOP_TYPE, [[id, 1]]) }));
    return rods.sort((a, b) => a.price - b.price);
  }
  /** The rod for a player without one: the dearest that leaves money for the fee, or else the cheapest. */
  static rodToBuy(): number | undefined {
    if (mgrFishing.getFishRodId()) return undefined;
    const rods = mgrFishing.rodsForSale();
    return (rods.findLast(({ price }) => game.mgrBag.affords(price + mgrFishing.fee)) ?? rods[0])?.id;
  }
  /** 元 that the player needs to fish today: the fee, and a rod if they have none. */
  static priceToFish(): number {
    return mgrFishing.fee + (mgrFishing.getFishRodId() ? 0 : (mgrFishing.rodsForSale()[0]?.price ?? 0));
  }
  static subDurability(amount: number): void {
    const rod = mgrFishing.getFishRodId();
    if (rod) game.mgrItems.subDurability(rod, amount);
  }

  // ——— fish

  /** Whether a fish can be caught with the player's rod. Fish that would break the rod don't bite. */
  static canFishItem(fishId: number): boolean {
    const rod = cfg.get_finshing_rod_db(mgrFishing.getFishRodId());
    return (cfg.get_fish_db(fishId)?.strength ?? 1) <= (rod?.strength ?? 1);
  }
  static getFishScale(fishId: number, weight: number): number {
    const [least, most] = cfg.get_fish_db(fishId)?.weightRange ?? [1, 1];
    return clamp(Math.sqrt(weight / ((least + most) / 2)), 0.6, 1.6);
  }
  /** Whether the player has never caught anything. */
  static get bNovice(): boolean {
    return mgrFishing.record.unlocked.length === 0;
  }
  static isFishUnlocked(fishId: number): boolean {
    return mgrFishing.record.unlocked.includes(fishId);
  }
  /** Whether the player has caught nothing today: then the first fish comes soon, and stays on the hook. */
  static get bAwaitsFirst(): boolean {
    return mgrFishing.luckyDay !== game.mgrGameTimer.getCurDayIndex();
  }
  private static land(fishId: number): void {
    mgrFishing.luckyDay = game.mgrGameTimer.getCurDayIndex();
    mgrFishing.unlock(fishId);
  }
  private static unlock(fishId: number): void {
    if (mgrFishing.isFishUnlocked(fishId)) return;
    mgrFishing.record.unlocked.push(fishId);
    mgrFishing.save(mgrFishing.record);
  }
  /** The side of the fishing place on which the water is. */
  static sideOfWater(watersId: number): number {
    return cfg.get_fishing_waters_db(watersId)?.side ?? 1;
  }

  // ——— the market

  /** Prices in 元 a kilogram. */
  static getPurchaseFishInfo(shopId: number, fishId: number): { todayPrice: number; usualPrice: number } {
    const shop = cfg.get_sea_food_market(shopId);
    const usualPrice = (shop?.prices[fishId] ?? 0) * (shop?.willBuyFishIds.includes(fishId) ? 1 : UNWANTED_PRICE_PART);
    const wave = 1 - MAX_PRICE_CHANGE + 2 * MAX_PRICE_CHANGE * dayShare(game.mgrGameTimer.getCurDayIndex(), shopId, fishId);
    return { todayPrice: Math.round(usualPrice * wave * 10) / 10, usualPrice };
  }
  /** 元 that the player gets for these fish, with the bonuses of good days and privileges. `settlement`: they are really sold. */
  static getProceeds(
    shopId: number,
    catches: readonly { fishId: number; weight: number }[],
    raise: 'calcValue' | 'settlement' = 'calcValue',
  ): number {
    const sum = catches.reduce((all, { fishId, weight }) => all + weight * mgrFishing.getPurchaseFishInfo(shopId, fishId).todayPrice, 0);
    // Rounded as on the price board.
    const listed = Math.round(10 * sum) / 10;
    return game.mgrGameVip[raise]('SALE_GOODS', game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_FISH, listed));
  }

  // ——— the timed contest

  static getFishChallengeHighestScore(): number {
    return mgrFishing.record.highestScore;
  }
  static setFishChallengeHighestScore(score: number): void {
    if (score <= mgrFishing.record.highestScore) return;
    mgrFishing.record.highestScore = score;
    mgrFishing.save(mgrFishing.record);
  }
  static readonly freshShift = { score: 0 };
  /** Called at the next start if the page was closed during a challenge. A challenge without points begins again, because there is only one a day. */
  static settleShift({ score }: typeof mgrFishing.freshShift): void {
    const rod = GameController.ins?.role?.parts.fishing;
    if (score === 0 && rod && !game.mgrGameTimer.isDayOver()) rod.startFishChallenge();
    else mgrFishing.breakOff(score);
  }
  /** Pays tickets for the points, however the challenge ends. */
  static breakOff(score: number): void {
    const amount = mgrFishing.payChallenge(score);
    if (amount > 0) game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET, amount);
  }
  /** Pays for the points. Returns the number of tickets. */
  static payChallenge(score: number): number {
    game.mgrShift.close('mgrFishing');
    mgrFishing.setFishChallengeHighestScore(score);
    const online = game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1;
    const amount = Math.floor(score / mgrFishing.fishScoreRatio) * (online ? 10 : 1);
    if (amount > 0) game.mgrBag.addItemAmount(ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET, amount, '');
    return amount;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrFishing: typeof mgrFishing;
  }
}
