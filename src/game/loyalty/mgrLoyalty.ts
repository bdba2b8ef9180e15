/*
 * Keeps the daily visit and the purchases in a saved record, while the points themselves lie in
 * the bag as an item. Visits and finished videos add points; `exchange` takes them and gives the
 * item of an offer. The shop changes its offers every three real days, and the number of the turn,
 * derived from the day, decides both what is on offer and which purchases count against a limit.
 */
import { cfg } from '@/cfg';
import { type DayCount, newDayCount, realDay, usedToday, useToday } from '@/zvframework/DayCount';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { slot } from '@/zvframework/slot';
import { mapOf } from '@/zvframework/tools/shape';
import { formatTime, time } from '@/zvframework/tools/texts';
import { DAY } from '@/zvframework/tools/time';

interface LoyaltyRecord {
  login: DayCount;
  /** The turn in which the pieces of `bought` were bought. Turns are numbered without end. */
  turnIndex: number;
  /** Pieces bought, by offer. */
  bought: Record<number, number>;
  /**
   * Unlike `bought`, this is not emptied when a new turn starts.
   */
  everBought: Record<number, number>;
}

/** Number of different turns. */
const TURNS = 3;
/**
 * Counted by the real calendar, not by days in the game.
 */
const REAL_DAYS_PER_TURN = 3;
const POINTS = ItemConst.ITEM_ID_LOYALTY;

/** Points for daily visits, videos and old things, and the shop that takes them. */
export class mgrLoyalty extends GameManager {
  static override readonly RECORD_KEY = 'mgrLoyalty';
  static readonly config = { adRewardCount: 10, loginRewardCount: 10 } as const;
  private static record: LoyaltyRecord;

  static override onLoad(): void {
    mgrLoyalty.record = mgrLoyalty.read<LoyaltyRecord>({ login: newDayCount(), turnIndex: 0, bought: mapOf(0), everBought: mapOf(0) });
    // Listens to every successful video, whichever view asked for it, so views need not give these
    // points themselves.
    slot.on(mgrLoyalty, { MSG_AD_EVENT_SUCCESSD: () => mgrLoyalty.add(mgrLoyalty.config.adRewardCount) });
  }
  private static changed(): void {
    mgrLoyalty.save(mgrLoyalty.record);
  }
  private static add(points: number): void {
    game.mgrBag.addItemAmount(POINTS, points, '', true);
  }

  // ——— daily reward

  static isHaveLoginReward(): boolean {
    return usedToday(mgrLoyalty.record.login, realDay()) === 0;
  }
  static takeLoginReward(): void {
    // Makes a second call on the same day harmless: it neither adds points nor saves.
    if (!mgrLoyalty.isHaveLoginReward()) return;
    useToday(mgrLoyalty.record.login, 1, realDay());
    mgrLoyalty.add(mgrLoyalty.config.loginRewardCount);
    mgrLoyalty.changed();
  }

  // ——— turns of the shop

  static isUseTurn(): boolean {
    // Turns are in use unless the remote value is exactly 1. Switching them off only opens the
    // offers of all turns; limits are still counted by turn.
    return game.mgrSdk.getCopNumberValueByKey('b_loyalty_not_use_turn') !== 1;
  }
  /**
   * Days 300, 301 and 302 give 100, and day 303 gives 101. This number keeps growing, so a
   * purchase from three turns ago is not mistaken for one of today, as it would be with
   * `getCurTurn`.
   */
  private static get turnIndex(): number {
    return Math.floor(realDay() / REAL_DAYS_PER_TURN);
  }
  /** The present turn, from 1. */
  static getCurTurn(): number {
    return (mgrLoyalty.turnIndex % TURNS) + 1;
  }
  static getTurnEndTimeStr(): string {
    const now = new Date(time() * 1000);
    const ofToday = (now.getHours() * 60 + now.getMinutes()) * 60 + now.getSeconds();
    // Whole days up to the first day of the next turn, less the seconds gone since local midnight.
    // On day 301 at 18:00: (101 * 3 - 301) days is 2 days, less 64,800 seconds, which leaves 1 day
    // and 6 hours.
    const left = ((mgrLoyalty.turnIndex + 1) * REAL_DAYS_PER_TURN - realDay()) * DAY - ofToday;
    return `${Math.floor(left / DAY)}天 ${formatTime(left % DAY, '%H:%M:%S')}`;
  }

  // ——— the shop

  static getShopIds(): number[] {
    // An offer without a `life` takes the present one as its default, and so passes in both.
    const turn = mgrLoyalty.getCurTurn();
    return Object.values(cfg.get_loyalty_shop_db_map())
      .filter(
        ({ turns, life = game.mgrGameRole.gameRoleId }) => life === game.mgrGameRole.gameRoleId && (!mgrLoyalty.isUseTurn() || turns.includes(turn)),
      )
      .map(({ id }) => id);
  }
  /** Pieces that the player can still buy in this turn; infinite without a limit. */
  static getLeftCount(shopId: number): number {
    const { limit = 0 } = cfg.get_loyalty_shop_db(shopId) ?? {};
    // Purchases of an older turn count as none here, though they stay in the record until the next
    // purchase.
    const bought = mgrLoyalty.record.turnIndex === mgrLoyalty.turnIndex ? (mgrLoyalty.record.bought[shopId] ?? 0) : 0;
    return limit ? Math.max(0, limit - bought) : Number.POSITIVE_INFINITY;
  }
  /** Pieces bought in all turns. */
  static getShopItemBuyCount(shopId: number): number {
    return mgrLoyalty.record.everBought[shopId] ?? 0;
  }
  /**
   * Returns true only if the item was handed over. Whatever is refused changes neither the record
   * nor the bag.
   */
  static exchange(shopId: number): boolean {
    const { mgrBag, mgrTip } = game;
    const row = cfg.get_loyalty_shop_db(shopId);
    if (!row || !mgrLoyalty.getShopIds().includes(shopId)) return false;
    // The limit comes first: a player who lacks points too is told that the offer is used up,
    // since collecting more would not help.
    const why = mgrLoyalty.getLeftCount(shopId) < 1 ? '这一期换完了，下期再来!' : mgrBag.getItemAmount(POINTS) < row.price ? '积分不够，再攒攒!' : '';
    if (why) return mgrTip.refuse(why);
    const { record } = mgrLoyalty;
    // Must come before the counting below, or the first purchase of a new turn would be added to
    // the old turn's pieces.
    if (record.turnIndex !== mgrLoyalty.turnIndex) Object.assign(record, { turnIndex: mgrLoyalty.turnIndex, bought: {} });
    record.bought[shopId] = (record.bought[shopId] ?? 0) + 1;
    record.everBought[shopId] = mgrLoyalty.getShopItemBuyCount(shopId) + 1;
    mgrLoyalty.changed();
    mgrBag.addItemAmount(POINTS, -row.price, '');
    mgrBag.addItemAmount(row.itemId, 1, '');
    mgrTip.addGotItemTip(row.itemId, 1);
    return true;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrLoyalty: typeof mgrLoyalty;
  }
}
