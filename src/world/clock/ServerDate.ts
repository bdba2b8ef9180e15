import { type FeastName, feasts } from '#content/town/feasts';
import { platform } from '@/engine/platform/platform';
import { dateShift, feastMoment, isFeast, moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';

/** Seconds between two requests for the server's time. */
const LOOK_EVERY = 30;

/** The real date by the server's clock, not the device's. Ranks, festivals and seasons follow it, and testers can shift it. */
export abstract class ServerDate extends Manager {
  /** 1 once the server has sent its time, else 0. */
  static timeCode = 0;
  /** Milliseconds since 1970; 0 before the server's first answer. */
  static serverTime = 0;
  private static serverCheck: Timer | null = null;

  protected static followServer(): void {
    if (this.serverCheck) return;
    MsgHandler.registerListeners(this, { SDK_CHECK_TIME_CHANGE_RESULT: this.onCheckTime });
    game.mgrSdk.checkTimeChange();
    this.serverCheck = Timer.callLoop(LOOK_EVERY, () => game.mgrSdk.checkTimeChange(), true);
  }
  private static onCheckTime({ serverTime }: { serverTime: number }): void {
    if (!serverTime) return;
    this.serverTime = serverTime;
    dateShift.server = serverTime - platform.now();
    this.timeCode = 1;
  }
  static getRealWorldTime(): number {
    return platform.now();
  }
  /** Advances the time with each frame, until the server is asked again. */
  static addServerTime(seconds: number): void {
    if (this.serverTime) this.serverTime += seconds * 1000;
  }
  /** Calls back with the server's time; 0 if it is unknown. `retry`: the player may try again first. */
  static getServerTime(callback: (time: number) => void, retry = false): void {
    if (this.timeCode !== 0) {
      callback(this._debugCurServerTime);
      return;
    }
    if (!retry) {
      callback(0);
      return;
    }
    game.mgrSdk.checkTimeChange();
    game.mgrTip.alertPrompt2(
      '提示',
      '获取时间失败,请检查网络后重试',
      '不了',
      '重试',
      () => callback(0),
      () => this.getServerTime(callback, true),
    );
  }

  // ——— other dates, for testers

  static get deltaDay(): number {
    return dateShift.days;
  }
  static set deltaDay(days: number) {
    dateShift.days = days;
  }
  static get deltaHour(): number {
    return dateShift.hours;
  }
  static set deltaHour(hours: number) {
    dateShift.hours = hours;
  }
  static get _debugCurServerTime(): number {
    return this.serverTime + this.deltaDay * 86_400_000 + this.deltaHour * 3_600_000;
  }
  static _addDeltaDay(): void {
    this.shiftDate(1, 0);
  }
  static _reduceDeltaDay(): void {
    this.shiftDate(-1, 0);
  }
  static _addDeltaHour(): void {
    this.shiftDate(0, 1);
  }
  static _reduceDeltaHour(): void {
    this.shiftDate(0, -1);
  }
  static _addDeltaMinite(): void {
    this.shiftDate(0, 1 / 60);
  }
  private static shiftDate(days: number, hours: number): void {
    this.deltaDay += days;
    this.deltaHour += hours;
    this.tellDate();
  }
  /** Moves the date to the first day of a festival; called during that festival, it moves the date back. */
  static _visitFeast(name: FeastName): void {
    const bThere = isFeast(name);
    dateShift.days = dateShift.hours = 0;
    if (!bThere) moveDate(feastMoment(name, -feasts[name].opens, 9));
    this.tellDate();
  }
  private static tellDate(): void {
    if (this.timeCode !== 1) return;
    const shifted = new Date(this._debugCurServerTime);
    const date = `${shifted.getFullYear()}年${shifted.getMonth() + 1}月${shifted.getDate()}日${shifted.getHours()}时${shifted.getMinutes()}分`;
    game.mgrTip.showMsgTip(`当前服务器日期偏移${this.deltaDay}天${Math.round(this.deltaHour * 100) / 100}时\n,时间为${date}`);
    MsgHandler.sendMsg('MSG_SERVER_DATE_MOVED', shifted.getTime());
  }
}
