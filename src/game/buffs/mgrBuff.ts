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
  /** Game time at which it began. */
  startTime: number;
}
interface BuffRecord {
  /** Kind → buff → since when. */
  buffs: Record<number, Record<number, BuffEntry>>;
  /** The day on which a rider was last offered to be quicker. */
  lastAdDeliveryDay: number;
  /** Days on which a video was watched: for a faster walk, and for something to try on. */
  lastLookAdBuffDay: number;
  lastAdTrialDay: number;
}
const fresh = (): BuffRecord => ({ buffs: mapOf(mapOf({ buffId: 0, startTime: 0 })), lastAdDeliveryDay: 0, lastLookAdBuffDay: 0, lastAdTrialDay: 0 });
/** A bar a quarter gone: it lasts as long as what gives it. */
const LASTING = { left: 7500, max: 10_000 } as const;
const OVER = { left: 0, max: 1000 } as const;

const { UMBRELLA_BUFF, TINGER_UMBRELLA_BUFF, GUYUYAN_UMBRELLA_BUFF, MACROHEART, INCOME_ALL } = E_BUFF_TYPE;

/** Good days and bad ones: what makes somebody quicker, luckier or better paid for a while. */
export class mgrBuff extends GameManager {
  static override readonly RECORD_KEY = 'mgrBuff';
  /** What videos bring. */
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

  // ——— coming and going

  /** One that is there already begins anew; what is worn or kept just stays. */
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

  // ——— what is active

  /** What it does, in plain words: "脚步+10%". */
  static tell(buffId: number): string {
    return (cfg.get_buff_db(buffId)?.desc ?? '').replace(/<[^>]*>/g, '');
  }
  static isHaveBuffId(buffId: number): boolean {
    return mgrBuff.getBuffLeftTime(buffId).left > 0;
  }
  static isBuffPersist(buffId: number): boolean {
    return cfg.get_buff_db(buffId)?.bPersist ?? false;
  }
  /** In game seconds. Buffs of whole days end at midnight. */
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
  /** Of one kind, or 0 for all. What is over is forgotten. */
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
  /** Borrowed, or his own. */
  static hasUmbrella(): boolean {
    return mgrBuff.isHaveUmbrellaBuff() || game.mgrBag.getItemAmount(ItemConst.ITEM_ID_UMBRELLA) > 0;
  }
  static isHaveMacroheartBuff(): boolean {
    return mgrBuff.getBuffsByType(MACROHEART).length > 0;
  }

  // ——— for a video

  /** Once a day, and not while one is quick already. */
  static isShowAddSpeedBtn(): boolean {
    const { record, adSpeedBuffId } = mgrBuff;
    return record.lastLookAdBuffDay !== game.mgrGameTimer.getCurDayIndex() && !mgrBuff.isHaveBuffId(adSpeedBuffId);
  }
  static doMarkLookAdAddSpeed(): void {
    mgrBuff.record.lastLookAdBuffDay = game.mgrGameTimer.getCurDayIndex();
    mgrBuff.saveRecord();
  }
  /** Asked while the player walks about. On tour it comes once a day. */
  static tryTipDeliverySpeedAd(): void {
    const today = game.mgrGameTimer.getCurDayIndex();
    const { mgrDelivery } = game;
    if (!mgrDelivery.isWorking() || mgrBuff.record.lastAdDeliveryDay === today) return;
    // Somebody's soup is getting cold.
    if (mgrDelivery.getReceivedOrders().length > 0) return;
    if (!game.mgrAd.preCheckCanTriggerAdEvent(AD_EVENT_DB_ID.kvideo_delivery_buff)) return;
    mgrBuff.record.lastAdDeliveryDay = today;
    mgrBuff.saveRecord();
    game.mgrDirector.openDialog('vAdDeliverySpeedDialog');
  }
  /** Map units that the player has walked. */
  static addMoveDis(way: number): void {
    mgrBuff.trial.moveDisTrial += way;
  }
  /** Offers it never during work, where it would cover the screen. */
  static tryTipAdAddTrial(): void {
    if (!trips.busyTip && mgrBuff.record.lastAdTrialDay !== game.mgrGameTimer.getCurDayIndex()) mgrBuff.trial.tryTip();
  }
  static doMarkLookAdAddTrial(): void {
    mgrBuff.record.lastAdTrialDay = game.mgrGameTimer.getCurDayIndex();
    mgrBuff.saveRecord();
  }

  // ——— what it does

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
