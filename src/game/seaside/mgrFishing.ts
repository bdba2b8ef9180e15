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

/** What a day at the water costs, at all spots together. */
export const FISH_FEE = 100;
/** The counter on which rods lie. */
const TACKLE = 16;
/** A market that has not asked for a fish pays this part of its price. */
const UNWANTED = 0.5;
/** Prices move so far up and down from day to day. */
const WAVE = 0.15;

/** What the fish at the hook is doing. */
export type EatStyle = 'none' | 'visual' | 'real';

interface FishingRecord {
  payedDay: number;
  /** Fish that have been landed once. */
  unlocked: number[];
  highestScore: number;
}

/** A number between 0 and 1, always the same for the same day, shop and fish, so that reopening a shop changes no price. */
function dayShare(...numbers: number[]): number {
  const mixed = numbers.reduce((sum, number) => Math.imul(sum ^ number, 0x9e3779b1) ^ (sum >>> 13), 0x2545f491);
  return ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 32;
}

/** What the rest of the game knows of fishing: the fee, the rods, which fish there are, and what they bring. */
export class mgrFishing extends GameManager {
  static override readonly RECORD_KEY = 'mgrFishing';
  static readonly FISH_BAIT_BUFF_TYPE = FISH_BAIT_BUFF_TYPE;
  /** Points for a ticket, when fish are caught against the clock. */
  static readonly fishScoreRatio = 200;
  static fishPool: Record<number, { fishId: number; weight: number }[]> = {};
  /** For the float. */
  static eatStyle: EatStyle = 'none';
  private static record: FishingRecord;
  /** On which something was landed last. */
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

  /** The strongest in the bag; 0 without any. */
  static getFishRodId(): number {
    const held = Object.values(cfg.get_finshing_rod_db_map()).filter(({ id }) => game.mgrBag.getItemAmount(id) > 0);
    return held.sort((a, b) => b.strength - a.strength)[0]?.id ?? 0;
  }
  /** What the place at the water still costs today. */
  private static get fee(): number {
    return mgrFishing.isPayedFishPosToday() ? 0 : FISH_FEE;
  }
  /** With their prices, the cheapest first. */
  private static rodsForSale(): { id: number; price: number }[] {
    const rods = Object.values(cfg.get_finshing_rod_db_map()).map(({ id }) => ({ id, price: game.mgrShop.priceAt(TACKLE, [[id, 1]]) }));
    return rods.sort((a, b) => a.price - b.price);
  }
  /** For whoever has none: the dearest that leaves him enough for a place at the water, else the cheapest. */
  static rodToBuy(): number | undefined {
    if (mgrFishing.getFishRodId()) return undefined;
    const rods = mgrFishing.rodsForSale();
    return (rods.findLast(({ price }) => game.mgrBag.affords(price + mgrFishing.fee)) ?? rods[0])?.id;
  }
  /** What it takes to fish today: the place, and a rod for whoever has none. */
  static priceToFish(): number {
    return mgrFishing.fee + (mgrFishing.getFishRodId() ? 0 : (mgrFishing.rodsForSale()[0]?.price ?? 0));
  }
  static subDurability(amount: number): void {
    const rod = mgrFishing.getFishRodId();
    if (rod) game.mgrItems.subDurability(rod, amount);
  }

  // ——— fish

  /** Some would break the rod: they don't even look at it. */
  static canFishItem(fishId: number): boolean {
    const rod = cfg.get_finshing_rod_db(mgrFishing.getFishRodId());
    return (cfg.get_fish_db(fishId)?.strength ?? 1) <= (rod?.strength ?? 1);
  }
  static getFishScale(fishId: number, weight: number): number {
    const [least, most] = cfg.get_fish_db(fishId)?.weightRange ?? [1, 1];
    return clamp(Math.sqrt(weight / ((least + most) / 2)), 0.6, 1.6);
  }
  /** Whether the player has never landed anything. */
  static get bNovice(): boolean {
    return mgrFishing.record.unlocked.length === 0;
  }
  static isFishUnlocked(fishId: number): boolean {
    return mgrFishing.record.unlocked.includes(fishId);
  }
  /** Whether the player has paid for today and caught nothing yet: the first fish comes soon, and stays on the hook. */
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

  /** 元 a kilogram. */
  static getPurchaseFishInfo(shopId: number, fishId: number): { todayPrice: number; usualPrice: number } {
    const shop = cfg.get_sea_food_market(shopId);
    const usualPrice = (shop?.prices[fishId] ?? 0) * (shop?.willBuyFishIds.includes(fishId) ? 1 : UNWANTED);
    const wave = 1 - WAVE + 2 * WAVE * dayShare(game.mgrGameTimer.getCurDayIndex(), shopId, fishId);
    return { todayPrice: Math.round(usualPrice * wave * 10) / 10, usualPrice };
  }
  /** 元 that come into the purse for them: good days and friends raise the price. `settlement`: they are sold. */
  static getProceeds(
    shopId: number,
    catches: readonly { fishId: number; weight: number }[],
    raise: 'calcValue' | 'settlement' = 'calcValue',
  ): number {
    const sum = catches.reduce((all, { fishId, weight }) => all + weight * mgrFishing.getPurchaseFishInfo(shopId, fishId).todayPrice, 0);
    // As it is written on the board.
    const listed = Math.round(10 * sum) / 10;
    return game.mgrGameVip[raise]('SALE_GOODS', game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_FISH, listed));
  }

  // ——— against the clock

  static getFishChallengeHighestScore(): number {
    return mgrFishing.record.highestScore;
  }
  static setFishChallengeHighestScore(score: number): void {
    if (score <= mgrFishing.record.highestScore) return;
    mgrFishing.record.highestScore = score;
    mgrFishing.save(mgrFishing.record);
  }
  static readonly freshShift = { score: 0 };
  /** Whoever had caught nothing yet begins anew: there is one go a day. */
  static settleShift({ score }: typeof mgrFishing.freshShift): void {
    const rod = GameController.ins?.role?.parts.fishing;
    if (score === 0 && rod && !game.mgrGameTimer.isDayOver()) rod.startFishChallenge();
    else mgrFishing.breakOff(score);
  }
  /** However the minutes end, their points are tickets. */
  static breakOff(score: number): void {
    const amount = mgrFishing.payChallenge(score);
    if (amount > 0) game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET, amount);
  }
  /** How many tickets they were. */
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
