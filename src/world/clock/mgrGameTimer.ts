import { engine } from '@/engine/engine';
import { tellDeed } from '@/world/deeds';
import { scene } from '@/world/scene';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { mgrRecord } from '@/zvframework/record/mgrRecord';
import { CUR_PRE } from '@/zvframework/record/recordKeys';
import { slot } from '@/zvframework/slot';
import { clamp } from '@/zvframework/tools/data';
import { MINUTE } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { finishChallenge, isInChallenge, startChallenge } from './challenge';
import { dayEndIsHeld, notEndDayDialogs } from './dayEndHolds';
import { Lives } from './Lives';
import { runNewDay } from './newDay';
import { _debugImportRecordJson, inputCompressedRecord } from './pastedRecord';
import { standsStill } from './standstill';

export { CUR_PRE };

/** Day 1 is Monday, the 2nd of January 2023. */
const FIRST_DAY = { year: 2023, month: 0, day: 2 } as const;
/** Latest time of a day in game seconds: 30:50. The clock of a day that is held open stops there. */
const LATEST_TIME = 111_000;
/** Longest step in game seconds for things that live by the clock, so that they miss no moment: a tenth of an hour. */
const LONGEST_STEP = 360;
/** Game seconds between two updates while the page is hidden. */
const HIDDEN_INTERVAL = 3 * MINUTE;
/** Game seconds of frames that the clock hasn't counted yet. */
const lazy = slot.memory(() => ({ seconds: 0 }));

export const E_GAME_FAILD_REASION = { task_failed: 'task_failed' } as const;
export const E_SEASON = { spring: 1, summer: 2, autumn: 3, winter: 4 } as const;

/** The clock of the life that is being played. Its record is in `Lives`, the real date in `ServerDate`. */
export class mgrGameTimer extends Lives {
  static override readonly RECORD_KEY = 'mgrGameTimer';
  /** Nine in the evening, in game seconds since midnight. */
  static readonly dayEndTime = 75_600;
  /** The day doesn't end while one of these dialogs is open. */
  static readonly notEndDayDialogs = notEndDayDialogs;

  /** Called once for each whole game hour that passes. */
  static registeredHourTipFuncs: (() => void)[] = [];
  static bTodayUseBreakAway = false;
  private static curTime = 0;
  /** The latest time of this evening, from nine on; 0 before. */
  private static latest = 0;
  /** Start of the current day, stored because every frame needs it. */
  private static midnight = { day: 0, time: 0 };
  private static readonly passing = new Set<(gameSeconds: number, bSkipped: boolean) => void>();
  private static readonly living = new Set<(gameSeconds: number) => void>();

  static override onLoad(): void {
    super.onLoad();
    mgrGameTimer.followServer();
  }
  /** Removes all listeners that the managers of the last life had registered. */
  protected static override loadLife(): void {
    mgrGameTimer.registeredHourTipFuncs = [];
    mgrGameTimer.passing.clear();
    mgrGameTimer.living.clear();
    mgrGameTimer.bTodayUseBreakAway = false;
    mgrGameTimer.latest = 0;
    mgrGameTimer.calcCurTime();
    super.loadLife();
  }

  // ——— reading the clock

  static getCurDayIndex(): number {
    return mgrGameTimer.getData<number>('day') ?? 0;
  }
  static getTodayTime(): number {
    return mgrGameTimer.getData<number>('time') ?? 0;
  }
  static getHour(): number {
    return mgrGameTimer.getTodayTime() / 3600;
  }
  /**
   * Seconds of the day for clocks that the player sees. After an evening that was held open the day ends at nine, but a shown clock never goes back.
   */
  static getShownTime(): number {
    return Math.max(mgrGameTimer.getTodayTime(), mgrGameTimer.latest);
  }
  /** Game date and time in seconds since 1970, read as local time. */
  static getCurTime(): number {
    return mgrGameTimer.curTime;
  }
  static calcCurTime(): void {
    const day = mgrGameTimer.getCurDayIndex();
    if (day !== mgrGameTimer.midnight.day) mgrGameTimer.midnight = { day, time: mgrGameTimer.dateOf(day).getTime() / 1000 };
    mgrGameTimer.curTime = Math.floor(mgrGameTimer.midnight.time + mgrGameTimer.getTodayTime());
  }
  private static dateOf(day: number): Date {
    return new Date(FIRST_DAY.year, FIRST_DAY.month, FIRST_DAY.day + Math.max(1, day) - 1);
  }
  static getWeekDay(): number {
    return mgrGameTimer.dateOf(mgrGameTimer.getCurDayIndex()).getDay();
  }
  static getSeason(day = mgrGameTimer.getCurDayIndex()): number {
    const month = mgrGameTimer.dateOf(day).getMonth() + 1;
    return month === 12 || month <= 2 ? E_SEASON.winter : Math.floor(month / 3);
  }
  static getDataByDay(day: number): string {
    const date = mgrGameTimer.dateOf(day);
    return `${date.getMonth() + 1}月${date.getDate()}日`;
  }
  /** Game seconds since a stored moment. If a day begins again, that moment may lie ahead: then 0. */
  static elapsed(since: number): number {
    return Math.max(0, mgrGameTimer.curTime - since);
  }
  /** Returns a stored moment, or now if it isn't between the first day and now. */
  static pastOrNow(time: number): number {
    return time >= mgrGameTimer.dateOf(1).getTime() / 1000 && time <= mgrGameTimer.curTime ? time : mgrGameTimer.curTime;
  }
  static isDayOver(): boolean {
    return mgrGameTimer.getTodayTime() >= mgrGameTimer.dayEndTime;
  }

  // ——— running and setting the clock

  /** Whether the clock stands still, as in stories, talks and videos. */
  static isHeld(): boolean {
    return (
      mgrGameTimer.isPauseTime() ||
      !DialogBase.isTimeLapse() ||
      // A scene in the street stops behind a full-screen job, and must not stop that job's clock.
      ((scene.cast !== null || trips.bHoldClock) && !DialogBase.isFullScreen()) ||
      standsStill()
    );
  }
  private static timeOnClock(): number {
    return clamp(mgrGameTimer.getTodayTime(), mgrGameTimer.dayStartTime, LATEST_TIME);
  }
  /** Adds time, but only up to nine in the evening, unless something holds the day open. */
  private static timeAfter(gameSeconds: number): number {
    const time = Math.min(LATEST_TIME, mgrGameTimer.timeOnClock() + gameSeconds);
    return time >= mgrGameTimer.dayEndTime && !dayEndIsHeld() ? mgrGameTimer.dayEndTime : time;
  }
  /** Returns how much of `gameSeconds` would still pass today. */
  static lasting(gameSeconds: number): number {
    return mgrGameTimer.isPauseTime() ? 0 : Math.max(0, mgrGameTimer.timeAfter(gameSeconds) - mgrGameTimer.timeOnClock());
  }
  /** Counts a frame. While the page is hidden, the frames of some game minutes are counted together. */
  static updateTimerLazy(gameSeconds: number, bTimeLapse: boolean): void {
    lazy.seconds += gameSeconds;
    if (!engine.bWatched && lazy.seconds < HIDDEN_INTERVAL) return;
    mgrGameTimer.updateTimer(lazy.seconds, bTimeLapse);
    lazy.seconds = 0;
  }
  /** Lets the game seconds pass that an action takes, up to nine in the evening. Nothing passes in a trial. */
  static trySkipTime(gameSeconds: number, hourTips = true): void {
    mgrGameTimer.updateTimer(gameSeconds, false, hourTips);
  }
  /** Lets time pass. `bTimeLapse`: only if the clock isn't stopped, as for frames. */
  static updateTimer(gameSeconds: number, bTimeLapse = false, hourTips = true): void {
    if (bTimeLapse ? mgrGameTimer.isHeld() : mgrGameTimer.isPauseTime()) return;
    const before = mgrGameTimer.timeOnClock();
    const now = mgrGameTimer.timeAfter(gameSeconds);
    const over = now >= mgrGameTimer.dayEndTime && !dayEndIsHeld();
    for (let at = before; mgrGameTimer.living.size > 0 && at < now; ) {
      const next = Math.min(now, at + LONGEST_STEP);
      mgrGameTimer.setTime(next);
      for (const live of mgrGameTimer.living) live(next - at);
      at = next;
    }
    mgrGameTimer.setTime(now);
    if (now > before) for (const pass of mgrGameTimer.passing) pass(now - before, !bTimeLapse);
    if (hourTips) {
      for (let hour = Math.floor(before / 3600); hour < Math.floor(now / 3600); hour++) for (const tip of mgrGameTimer.registeredHourTipFuncs) tip();
    }
    if (over) MsgHandler.sendMsg('MSG_TIME_AT_9_PM');
    MsgHandler.sendMsg('MSG_TIME_HEARTBEAT', now / 3600);
  }
  private static setTime(time: number): void {
    mgrGameTimer.setData('time', time);
    mgrGameTimer.latest = time < mgrGameTimer.dayEndTime ? 0 : Math.max(mgrGameTimer.latest, time);
    mgrGameTimer.calcCurTime();
  }
  static setDayAndTime(day: number, time: number): void {
    const bOtherDay = day !== mgrGameTimer.getCurDayIndex();
    mgrGameTimer.setData('day', day);
    mgrGameTimer.setTime(time);
    if (bOtherDay) mgrGameTimer.keepDayStart();
    mgrRecord._requestFlush('mgrGameTimer');
  }

  static registerHourTip(call: () => void): void {
    mgrGameTimer.registeredHourTipFuncs.push(call);
  }
  /** Calls `call` whenever time has passed during the day, in frames or skipped. The same function is registered only once. */
  static timePassed(call: (gameSeconds: number, bSkipped: boolean) => void): void {
    mgrGameTimer.passing.add(call);
  }
  /**
   * Calls `call` as time passes, in short steps even when hours are skipped: for plants, workers and the like.
   * @piece work
   */
  static whileTimePasses(call: (gameSeconds: number) => void): void {
    mgrGameTimer.living.add(call);
  }

  // ——— end of the day, and the next one

  /** Lets the player rest until the evening, or until `until`, in seconds of the day. */
  static tryEndToday(until = mgrGameTimer.dayEndTime): void {
    if (mgrGameTimer.isPauseTime()) game.mgrTip.showMsgTip('正在体验中');
    game.mgrPlayerState.rest(Math.max(0, until - mgrGameTimer.getTodayTime()));
  }
  static tryOpenNewDay(): void {
    const day = mgrGameTimer.getCurDayIndex() + 1;
    mgrGameTimer.setData('day', day);
    runNewDay();
    mgrGameTimer.reportDay(day);
    mgrGameTimer.setTime(mgrGameTimer.dayStartTime);
    mgrGameTimer.setData('gameRestartTodayCount', 0);
    tellDeed('MSG_SURVIVAL_DAYS', day);
    tellDeed('MSG_ALIVE_TO_DAYINDEX', day);
    tellDeed('MSG_START_NEW_DAY', 1);
    mgrGameTimer.bTodayUseBreakAway = false;
    mgrGameTimer.keepDayStart();
    mgrRecord._requestFlush('mgrGameTimer');
  }
  /** Reports day 3, and from day 100 on the player's wealth: a separate event for each 10,000 元. */
  private static reportDay(day: number): void {
    const wealth = Math.min(1000, Math.floor(mgrGameTimer.getTotalAssets() / 10_000));
    if (day >= 100) game.mgrSdk.statisCommonEvent(64_000 + wealth);
    if (day === 3) game.mgrSdk.statisCommonEvent(78_002);
  }
  static getTotalAssets(): number {
    return Math.max(0, game.mgrBag.gold + Math.max(0, game.mgrBank.getBalance()));
  }

  /** Shows that the life has failed. The player can begin the day or the life again. */
  static gameFailed(reason: keyof typeof E_GAME_FAILD_REASION): void {
    console.log('gameFailed', reason);
    game.mgrDirector.openDialog('vEndingDialog', { reason });
  }

  // ——— the challenge of seven days

  static readonly isInChallenge = isInChallenge;
  static readonly startChallenge = startChallenge;
  static readonly finishChallenge = finishChallenge;

  // ——— imported saves

  static readonly inputCompressedRecord = inputCompressedRecord;
  static readonly _debugImportRecordJson = _debugImportRecordJson;
  static sdkCoverLocalStorage(): void {
    mgrGameTimer.calcCurTime();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGameTimer: typeof mgrGameTimer;
  }
}
