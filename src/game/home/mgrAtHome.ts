import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import type { BedPlace, TableTalk } from '@/world/home/comforts';
import { EVENING } from '@/world/home/household';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { getNumberStr } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { nightsAt } from './nightsAtHome';
import type { SupperTalkRow } from './rows';
import { type Course, coursesFor } from './supper';

/** Chance that the talk over supper is about the day. */
const TALK_OF_DAY_CHANCE = 0.6;
/** The key for remembering talks over supper. */
const TALKS = 'supper';
/**
 * Mood and health that the first rest of a day gives, in bed or anywhere else. `first`: for its first hour, and less for a shorter rest. `next`: for
 * each full hour after that.
 */
const REST = { first: 6, next: 2 } as const;
const { feel, full, healthy } = E_PLAYER_STATE;

interface HomeRecord {
  /** Days of the last supper and of the last rest at home. */
  supperDay: number;
  napDay: number;
  /** Day of the last big fish. */
  feastDay: number;
  /** The bed in which the player last lay down in each home, by `live_type`. */
  beds: Record<number, BedPlace>;
}

/** An evening at home: supper with the family, once a day, and a rest. */
export class mgrAtHome extends GameManager {
  static override readonly RECORD_KEY = 'mgrAtHome';
  /** Minutes of a supper. */
  static readonly SUPPER = 30;
  private static record: HomeRecord;
  /** `dish`: icon of the dish on the table. `gains`: mood, fullness and health that it gives. */
  private static dish = '';
  private static gains: readonly number[] = [];

  static override onLoad(): void {
    mgrAtHome.record = mgrAtHome.read<HomeRecord>({ supperDay: 0, napDay: 0, feastDay: 0, beds: mapOf({ x: 0, y: 0, villaFloor: 1 }) });
    mgrAtHome.dish = '';
    mgrAtHome.gains = [];
  }
  private static store(): void {
    mgrAtHome.save(mgrAtHome.record);
  }
  private static get today(): number {
    return game.mgrGameTimer.getCurDayIndex();
  }

  // ——— supper

  static hasSupped(): boolean {
    return mgrAtHome.record.supperDay === mgrAtHome.today;
  }
  static isSupperTime(): boolean {
    return !mgrAtHome.hasSupped() && game.mgrGameTimer.getHour() >= EVENING && !game.mgrGameTimer.isDayOver();
  }
  /** Called when the family has eaten out with the player, so that no second supper waits at home. */
  static haveSuppedOut(): void {
    if (!mgrAtHome.isSupperTime()) return;
    mgrAtHome.record.supperDay = mgrAtHome.today;
    mgrAtHome.store();
  }
  static readonly getCourses = coursesFor;

  /** Returns the text of a dish: its price, its minutes, and how full the player will be after the meal. */
  static tellCourse({ says, price, feel, full, health, buffId }: Course): string {
    const [, filled = 0] = game.mgrPlayerState.foreseeTreat([feel, full, health], mgrAtHome.SUPPER);
    return `${says}${price ? ` [${price}块]` : ''} ${mgrAtHome.SUPPER}分钟 饱腹${filled ? getNumberStr(filled) : '满了'}${buffId ? `\n心态${getNumberStr(feel)}，明天一天${game.mgrBuff.tell(buffId)}` : ''}`;
  }
  /** Pays and eats in one step, so that closing the game can't cost a supper or give a second one. Returns the reason for a refusal, or null. */
  static eat({ price, itemId, icon, buffId, ...gains }: Course): string | null {
    const { mgrBag, mgrPlayerState } = game;
    if (!mgrAtHome.isSupperTime()) return '今晚吃过了';
    if (itemId && mgrBag.getItemAmount(itemId) < 1) return '包里没有了!';
    if (!mgrBag.pay(price, ITEM_REASON_DB_ID.purchase)) return '金钱不足!';
    mgrAtHome.record.supperDay = mgrAtHome.today;
    mgrAtHome.dish = icon;
    mgrAtHome.gains = [gains.feel, gains.full, gains.health];
    if (itemId) mgrBag.addItemAmount(itemId, -1, ITEM_REASON_DB_ID.purchase);
    mgrPlayerState.addStateByType(full, gains.full);
    mgrPlayerState.addStateByType(feel, gains.feel);
    if (gains.health) mgrPlayerState.addStateByType(healthy, gains.health);
    if (buffId) {
      mgrAtHome.record.feastDay = mgrAtHome.today;
      game.mgrBuff.addBuff(buffId);
    }
    mgrAtHome.store();
    game.mgrShift.owe(60 * mgrAtHome.SUPPER);
    MsgHandler.sendMsg('MSG_EAT_SOMETHING');
    return null;
  }
  static readonly isOnTable = (dish: string): boolean => mgrAtHome.dish === `icon/${dish}`;
  /** Days since the player last treated everybody at home to a big fish. */
  static getDaysSinceFeast(): number {
    return mgrAtHome.today - mgrAtHome.record.feastDay;
  }
  /** Returns a talk for the people at the table, if possible one that the player hasn't heard. Talks about the dish and the day come first. */
  static drawTalk(guests: readonly string[]): TableTalk {
    const here = new Set(['role', ...guests]);
    const isTheirs = ({ lines }: SupperTalkRow) =>
      lines.every(([who]) => here.has(who)) && (guests.length === 0 || lines.some(([who]) => who !== 'role'));
    const fitting = Object.values(cfg.get_supper_talk_db_map()).filter(
      (row) => isTheirs(row) && Condition.holds(row.Condition, `supper_talk_db ${row.id}`),
    );
    const bOfToday = random() < TALK_OF_DAY_CHANCE;
    const bFeast = mgrAtHome.getDaysSinceFeast() === 0;
    const isMeant = ({ Condition: when }: SupperTalkRow) => (bFeast ? when.includes('FISHDAYS') : !bOfToday || when !== '');
    const talk = game.mgrOptions.turnOf(TALKS, fitting, isMeant);
    if (talk) game.mgrOptions.hear(TALKS, talk.id);
    return talk?.lines ?? [];
  }
  static clearTable(): void {
    game.mgrPlayerState.savour(mgrAtHome.gains);
  }

  static readonly getNights = nightsAt;

  static getBed(home: number): BedPlace | undefined {
    return mgrAtHome.record.beds[home];
  }
  static keepBed(home: number, bed: BedPlace): void {
    mgrAtHome.record.beds[home] = bed;
    mgrAtHome.store();
  }

  // ——— a rest: an hour on the bed, or until the evening

  static hasRested(): boolean {
    return mgrAtHome.record.napDay === mgrAtHome.today;
  }
  private static goodOf(hours: number): readonly number[] {
    const gain = Math.round(REST.first * Math.min(1, hours)) + REST.next * Math.max(0, Math.floor(hours) - 1);
    return mgrAtHome.hasRested() ? [] : [gain, 0, gain];
  }
  static tellRest(hours = 1): string {
    return `${game.mgrPlayerState.tellRest(hours, mgrAtHome.goodOf(hours)).join('，') || '坐着坐着天就晚了'}。`;
  }
  static rest(hours = 1): void {
    game.mgrPlayerState.rest(hours * HOUR, mgrAtHome.goodOf(hours));
    mgrAtHome.record.napDay = mgrAtHome.today;
    mgrAtHome.store();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrAtHome: typeof mgrAtHome;
  }
}
