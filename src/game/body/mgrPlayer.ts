import { cfg } from '@/cfg';
import type { ItemRecoverRow } from '@/game/bag/rows';
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { isOneDay, time } from '@/zvframework/tools/texts';
import type { ItemChangePointEventRow } from './rows';

interface PlayerRecord {
  playerName: string;
  items: Record<string, number>;
  /** Real time, in seconds, from which the next refill of an item counts; 0 while the item is full. */
  recoverCostTimes: Record<string, number>;
  lastDailyRefreshTime: number;
  uid: string;
  beginGameTime: number;
  __curVersionId?: string | undefined;
  __lastReportBugTime: number;
  __todayReportBugCount: number;
  /** Which of the two lives has got the contest prize, by season. */
  prizeLives: Record<number, number>;
}

/** A box with random contents. Ratios are in ten-thousandths. */
export interface ItemBox {
  triggerRatio: number;
  /** 1: each item is drawn for itself. 2: one item is drawn by weight. 3: all items. */
  ratioType: 1 | 2 | 3;
  items: { itemId: number; ratio: number; minAmount: number; maxAmount: number }[];
}
const SURE = 10_000;
const happens = (ratio: number): boolean => ratio >= SURE || random(SURE) <= ratio;

/** Item amounts and settings that both lives share. Some amounts refill by themselves. */
export class mgrPlayer extends Manager {
  static override readonly RECORD_KEY = 'player';
  private static record: PlayerRecord;

  static override onLoad(): void {
    super.onLoad();
    mgrPlayer.loadRecord();
  }

  static override loadRecord(): void {
    const saved = mgrPlayer.read({ beginGameTime: 0, uid: '' });
    mgrPlayer.record = mgrPlayer.read<PlayerRecord>({
      playerName: '',
      lastDailyRefreshTime: 0,
      uid: `${Math.floor(time())}${random(100, 999)}`,
      beginGameTime: time(),
      __lastReportBugTime: 0,
      __todayReportBugCount: 0,
      items: mapOf(0),
      recoverCostTimes: mapOf(0),
      prizeLives: mapOf(0),
    });
    if (!saved.beginGameTime || !saved.uid) mgrPlayer.saveRecord();
    mgrPlayer.refreshRecoverItem();
  }
  static override saveRecord(): void {
    game.mgrRecord.setData('player', mgrPlayer.record);
    game.mgrRecord._requestFlush('player');
  }

  static getUid(): string {
    return mgrPlayer.record.uid;
  }

  // ——— contest prizes, for only one of the lives

  /** Whether this life may take the contest prize. The first life that asks gets it, and may ask again when its day is repeated. */
  static claimPrize(seasonId: number): boolean {
    const life = (mgrPlayer.record.prizeLives[seasonId] ??= game.mgrGameRole.gameRoleId);
    mgrPlayer.saveRecord();
    return life === game.mgrGameRole.gameRoleId;
  }

  // ——— problem reports

  static get todayReportBugCount(): number {
    return isOneDay(mgrPlayer.record.__lastReportBugTime, time()) ? mgrPlayer.record.__todayReportBugCount : 0;
  }
  static set todayReportBugCount(count: number) {
    Object.assign(mgrPlayer.record, { __todayReportBugCount: count, __lastReportBugTime: time() });
    mgrPlayer.saveRecord();
  }

  // ——— amounts

  static getItemAmount(itemId: number): number {
    mgrPlayer.refreshRecoverItem();
    return mgrPlayer.held(itemId);
  }
  private static held(itemId: number): number {
    return mgrPlayer.record.items[itemId] ?? cfg.get_item_template_db(itemId)?.defaultAmount ?? 0;
  }
  private static setItemAmount(itemId: number, amount: number): void {
    mgrPlayer.record.items[itemId] = amount;
    mgrPlayer.saveRecord();
  }
  static addItemAmount(itemId: number, delta: number, reason?: ItemChangePointEventRow['desc']): void {
    if (!itemId || !Number.isFinite(delta)) {
      console.warn('警告] mgrPlayer.addItemAmount arg is wrong!', itemId, delta);
      return;
    }
    if (delta > 0 && !cfg.get_item_template_db(itemId)) {
      console.warn('警告] mgrPlayer.addItemAmount itemId 不存在! itemId: ', itemId);
      return;
    }
    mgrPlayer.setItemAmount(itemId, mgrPlayer.getItemAmount(itemId) + delta);
    // If the item was full before, its refill time begins now.
    mgrPlayer.refreshRecoverItem();
    const point = Object.values(cfg.get_item_change_point_event_db_map()).find(({ desc, pointEventId }) => desc === reason && pointEventId);
    if (point) game.mgrSdk.statisOnAddItemAmount(itemId, delta, point.pointEventId);
  }

  // ——— items that refill over time

  static getRecoverMaxAmount(itemId: number): number {
    return cfg.get_item_recover_db(itemId)?.ceiling ?? 0;
  }

  /** Adds all refills that are due. Called before an amount is read. */
  static refreshRecoverItem(): void {
    cfg.forDb_item_recover_db((_id, row) => mgrPlayer.recover(row));
  }

  private static recover(row: ItemRecoverRow): void {
    const { id, ceiling, step } = row;
    const amount = mgrPlayer.held(id);
    const begun = mgrPlayer.record.recoverCostTimes[id] ?? 0;
    const { steps, from } = row.mode === 1 ? mgrPlayer.byInterval(row, amount, begun) : mgrPlayer.byDay(begun);
    const next = steps > 0 ? Math.min(ceiling, amount + step * steps) : amount;
    const start = next >= ceiling && (steps > 0 || row.mode === 1) ? 0 : from;
    if (next === amount && start === begun) return;
    mgrPlayer.record.recoverCostTimes[id] = start;
    mgrPlayer.setItemAmount(id, next);
  }
  /**
   * Returns how many intervals have passed. The rest of an interval counts for the next call; if the clock was set back, the interval begins anew.
   */
  private static byInterval({ interval, ceiling }: ItemRecoverRow, amount: number, begun: number): { steps: number; from: number } {
    const now = time();
    if (amount >= ceiling) return { steps: 0, from: 0 };
    const from = begun <= 0 || now < begun ? now : begun;
    const steps = Math.floor((now - from) / interval);
    return { steps, from: from + steps * interval };
  }
  /** Refills one step on a new day, however many days have passed. */
  private static byDay(begun: number): { steps: number; from: number } {
    const now = time();
    if (begun <= 0 || now < begun) return { steps: 0, from: now };
    return isOneDay(begun, now) ? { steps: 0, from: begun } : { steps: 1, from: now };
  }

  /** Returns the seconds until the next refill, undefined while none is due. */
  static getRecoverRemainTime(itemId: number): number | undefined {
    const row = cfg.get_item_recover_db(itemId);
    if (!row) return undefined;
    mgrPlayer.refreshRecoverItem();
    const now = time();
    if (row.mode === 1) {
      const begun = mgrPlayer.record.recoverCostTimes[itemId] ?? 0;
      return begun > 0 ? Math.max(0, row.interval - (now - begun)) : undefined;
    }
    if (mgrPlayer.held(itemId) >= row.ceiling) return undefined;
    const midnight = new Date(now * 1000).setHours(24, 0, 0, 0);
    return midnight / 1000 - now;
  }

  static openItemBoxByBoxData({ triggerRatio, ratioType, items }: ItemBox): [itemId: number, amount: number][] {
    if (!happens(triggerRatio)) return [];
    const drawn = ratioType === 2 ? RoundTableProbability(items, 'ratio') : undefined;
    const got = ratioType === 3 ? items : ratioType === 1 ? items.filter(({ ratio }) => happens(ratio)) : drawn ? [drawn] : [];
    return got.map(({ itemId, minAmount, maxAmount }) => [itemId, random(minAmount, maxAmount)]);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrPlayer: typeof mgrPlayer;
  }
}
