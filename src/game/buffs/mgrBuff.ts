import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { trips } from '@/world/trips';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { mapOf } from '@/zvframework/tools/shape';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { TrialOffer } from './TrialOffer';

interface BuffEntry {
  buffId: number;
  /** Game time in seconds at which the buff began. */
  startTime: number;
}
interface BuffRecord {
  /** Kind of buff → buff id → entry. */
  buffs: Record<number, Record<number, BuffEntry>>;
  /** The day on which a rider was last offered a video for more speed. */
  lastAdDeliveryDay: number;
  /** The last days on which the player watched a video for a faster walk, or to try something on. */
  lastLookAdBuffDay: number;
  lastAdTrialDay: number;
}
const fresh = (): BuffRecord => ({ buffs: mapOf(mapOf({ buffId: 0, startTime: 0 })), lastAdDeliveryDay: 0, lastLookAdBuffDay: 0, lastAdTrialDay: 0 });
/** Reported for a buff with `bPersist`, which has no end: its bar always shows a quarter as gone. */
const LASTING = { left: 7500, max: 10_000 } as const;
const OVER = { left: 0, max: 1000 } as const;

const { UMBRELLA_BUFF, TINGER_UMBRELLA_BUFF, GUYUYAN_UMBRELLA_BUFF, MACROHEART, INCOME_ALL } = E_BUFF_TYPE;

/** The player's buffs: effects that last for a while, such as a faster walk or higher wages. */
export class mgrBuff extends GameManager {
  static override readonly RECORD_KEY = 'mgrBuff';
  /** Buffs that the player gets for videos. */
  static readonly adSpeedBuffId = 704_002_011;
  static readonly deliveryBuffId = 704_002_012;
  static readonly umbrellaBuffId = 704_002_013;
  private static record = fresh();
  private static trial = new TrialOffer();

  static override onLoad(): void {
    mgrBuff.loadRecord();
    mgrBuff.trial = new TrialOffer();
    mgrBuff.show(() => mgrBuff.trial);
  }
  static loadRecord(): void {
    mgrBuff.record = mgrBuff.read(fresh());
  }
  static saveRecord(): void {
    mgrBuff.save(mgrBuff.record);
  }

  // ——— adding and removing

  /** Starts a buff, or starts it anew if it is active. One with `bPersist` just stays. */
  static addBuff(buffId: number): void {
    const row = cfg.get_buff_db(buffId);
    if (!row || (row.bPersist && mgrBuff.isHaveBuffId(buffId))) return;
    const kind = (mgrBuff.record.buffs[row.type] ??= {});
    kind[buffId] = { buffId, startTime: game.mgrGameTimer.getCurTime() };
    mgrBuff.saveRecord();
  }
  static removeBuff(buffId: number): void {
    const kind = mgrBuff.record.buffs[cfg.get_buff_db(buffId)?.type ?? 0];
    if (!kind?.[buffId]) return;
    delete kind[buffId];
    mgrBuff.saveRecord();
  }

  // ——— active effects

  /** Returns the effect in plain words: "脚步+10%". */
  static tell(buffId: number): string {
    return (cfg.get_buff_db(buffId)?.desc ?? '').replace(/<[^>]*>/g, '');
  }
  static isHaveBuffId(buffId: number): boolean {
    return mgrBuff.getBuffLeftTime(buffId).left > 0;
  }
  static isBuffPersist(buffId: number): boolean {
    return cfg.get_buff_db(buffId)?.bPersist ?? false;
  }
  /** Returns the game seconds left, and in all. Buffs of whole days end at midnight. */
  static getBuffLeftTime(buffId: number): { left: number; max: number } {
    const row = cfg.get_buff_db(buffId);
    const entry = row && mgrBuff.record.buffs[row.type]?.[buffId];
    if (!entry) return OVER;
    if (row.bPersist) return LASTING;
    const days = Math.floor(row.dayDuration ?? 0);
    const max = days ? days * DAY : row.duration * HOUR;
    const since = days ? new Date(entry.startTime * 1000).setHours(0, 0, 0, 0) / 1000 : entry.startTime;
    return { left: Math.max(0, max - game.mgrGameTimer.elapsed(since)), max };
  }
  /** Returns the active buffs of one kind, or of all kinds for 0, and deletes those that are over. */
  static getBuffsByType(type = 0): number[] {
    const kinds = type ? [mgrBuff.record.buffs[type] ?? {}] : Object.values(mgrBuff.record.buffs);
    return kinds.flatMap((kind) => {
      for (const { buffId } of Object.values(kind)) if (!mgrBuff.isHaveBuffId(buffId)) delete kind[buffId];
      return Object.values(kind).map(({ buffId }) => buffId);
    });
  }
  static isHaveUmbrellaBuff(): boolean {
    return [UMBRELLA_BUFF, TINGER_UMBRELLA_BUFF, GUYUYAN_UMBRELLA_BUFF].some((type) => mgrBuff.getBuffsByType(type).length > 0);
  }
  /** Whether the player has an umbrella, borrowed or their own. */
  static hasUmbrella(): boolean {
    return mgrBuff.isHaveUmbrellaBuff() || game.mgrBag.getItemAmount(ItemConst.ITEM_ID_UMBRELLA) > 0;
  }
  static isHaveMacroheartBuff(): boolean {
    return mgrBuff.getBuffsByType(MACROHEART).length > 0;
  }

  // ——— for a video

  /** Whether to offer a video for a faster walk: once a day, and not while its buff is active. */
  static isShowAddSpeedBtn(): boolean {
    const { record, adSpeedBuffId } = mgrBuff;
    return record.lastLookAdBuffDay !== game.mgrGameTimer.getCurDayIndex() && !mgrBuff.isHaveBuffId(adSpeedBuffId);
  }
  static doMarkLookAdAddSpeed(): void {
    mgrBuff.record.lastLookAdBuffDay = game.mgrGameTimer.getCurDayIndex();
    mgrBuff.saveRecord();
  }
  /** Offers a working rider a video for more speed, at most once a day. Called while the player walks about. */
  static tryTipDeliverySpeedAd(): void {
    const today = game.mgrGameTimer.getCurDayIndex();
    const { mgrDelivery } = game;
    if (!mgrDelivery.isWorking() || mgrBuff.record.lastAdDeliveryDay === today) return;
    // No offer while the player carries meals, because they get cold.
    if (mgrDelivery.getReceivedOrders().length > 0) return;
    if (!game.mgrAd.preCheckCanTriggerAdEvent(AD_EVENT_DB_ID.kvideo_delivery_buff)) return;
    mgrBuff.record.lastAdDeliveryDay = today;
    mgrBuff.saveRecord();
    game.mgrDirector.openDialog('vAdDeliverySpeedDialog');
  }
  /** Adds the map units that the player has just walked. */
  static addMoveDis(way: number): void {
    mgrBuff.trial.moveDisTrial += way;
  }
  /** Offers clothes or a vehicle to try. Never during work, where the dialog would cover the screen. */
  static tryTipAdAddTrial(): void {
    if (!trips.busyTip && mgrBuff.record.lastAdTrialDay !== game.mgrGameTimer.getCurDayIndex()) mgrBuff.trial.tryTip();
  }
  static doMarkLookAdAddTrial(): void {
    mgrBuff.record.lastAdTrialDay = game.mgrGameTimer.getCurDayIndex();
    mgrBuff.saveRecord();
  }

  // ——— effect on values and wages

  /** Percentages add up: ten and ten are twenty. */
  static calcBuffValue(value: number, types: readonly number[]): number {
    const active = types.filter(Boolean).flatMap((type) => mgrBuff.getBuffsByType(type));
    const percent = active.reduce((sum, id) => sum + cfg.get_buff_db(id)!.percent, 0);
    return (value * (100 + percent)) / 100;
  }
  static getSalaryAfaterBuff(type: number, value: number): number {
    return mgrBuff.calcBuffValue(value, [...new Set([type, INCOME_ALL])]);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBuff: typeof mgrBuff;
  }
}
