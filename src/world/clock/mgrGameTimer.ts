import { type FeastName, feasts } from '#content/town/feasts';
import { platform } from '@/engine/platform/platform';
import { scene } from '@/world/scene';
import { trips } from '@/world/trips';
import { dateShift, feastMoment, isFeast, moveDate } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Base64 } from '@/zvframework/record/Base64';
import { decompress, packText, unpackText } from '@/zvframework/record/compress';
import { mgrRecord } from '@/zvframework/record/mgrRecord';
import { RecordKeyRegister } from '@/zvframework/record/RecordKeyRegister';
import { CUR_PRE, ROLES, roleKey, roleOfKey } from '@/zvframework/record/recordKeys';
import { type Part, readJson } from '@/zvframework/record/recordLayouts';
import { replaceRecord } from '@/zvframework/record/replaceRecord';
import { slot } from '@/zvframework/slot';
import { Timer } from '@/zvframework/Timer';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { finishChallenge, isInChallenge, keptByChallenge, startChallenge } from './challenge';
import { dayEndIsHeld } from './dayEndHolds';
import { runNewDay } from './newDay';

export { CUR_PRE };

/** Day 1 is Monday, the 2nd of January 2023. */
const FIRST_DAY = { year: 2023, month: 0, day: 2 } as const;
/** 30:50: a day that is held open runs no further. */
const LATEST = 111_000;
const DAY_START = 'dayStart';
/** Game seconds in which nothing that lives by the clock misses its moment: a tenth of an hour. */
const STEP = 360;

export const E_GAME_FAILD_REASION = { task_failed: 'task_failed' } as const;
export const E_SEASON = { spring: 1, summer: 2, autumn: 3, winter: 4 } as const;

/** One life alone, as `outputCurRecord` writes it, comes back beside the other one. */
function besideTheOther(record: Part): Part {
  const role = ROLES.find((one) => roleKey('day', one) in record && Object.keys(record).every((key) => roleOfKey(key) === one));
  return role ? { ...structuredClone(mgrRecord.getAllRecord()), [`ROLE${role}`]: record } : record;
}

/** The clock of the role slot that is played, and the store in which its managers keep their records. */
export class mgrGameTimer extends Manager {
  static override readonly RECORD_KEY = 'mgrGameTimer';
  static readonly dayStartTime = 25_200;
  static readonly dayEndTime = 75_600;

  /** Called once for each whole game hour that passes. */
  static registeredHourTipFuncs: (() => void)[] = [];
  static bTodayUseBreakAway = false;
  static timeCode = 0;
  static serverTime = 0;
  /** The slot whose managers are in memory; 0 on the title screen before anything was played. */
  static loadedRoleId = 0;
  private static curTime = 0;
  /** When the present day began: asked for in every frame. */
  private static midnight = { day: 0, time: 0 };
  private static readonly passing = new Set<(gameSeconds: number) => void>();
  private static readonly living = new Set<(gameSeconds: number) => void>();
  private static serverCheck: Timer | null = null;
  /** The slot's part of the record while a life is on trial: the save knows nothing of it. */
  private static onTrial: Part | null = null;

  // ——— slots

  static override onLoad(): void {
    super.onLoad();
    mgrGameTimer.loadedRoleId = game.mgrGameRole.gameRoleId;
    mgrGameTimer.onTrial = null;
    mgrGameTimer.loadLife();
    // A save from elsewhere may bring no copy of its morning, and a damaged one none that can be read.
    if (!mgrGameTimer.isNewGame() && !mgrGameTimer.hasDayStart()) mgrGameTimer.keepDayStart();
    if (mgrGameTimer.serverCheck) return;
    MsgHandler.registerListeners(mgrGameTimer, { SDK_CHECK_TIME_CHANGE_RESULT: mgrGameTimer.onCheckTime });
    game.mgrSdk.checkTimeChange();
    mgrGameTimer.serverCheck = Timer.callLoop(30, () => game.mgrSdk.checkTimeChange(), true);
  }

  /** Nothing that the managers in memory still do may reach another game. */
  static leaveRole(): void {
    slot.leave();
    mgrGameTimer.onTrial = null;
    mgrGameTimer.loadedRoleId = 0;
  }

  static registerKey(key: string): void {
    RecordKeyRegister.registerKeyMap(CUR_PRE + key, ['mgrGameTimer', 'curRecord', key]);
  }
  /** The slot that is shown on the title screen; in play the one whose managers are loaded. */
  private static get role(): number {
    return mgrGameTimer.loadedRoleId || game.mgrGameRole.gameRoleId;
  }
  private static get part(): Part {
    return mgrGameTimer.onTrial ?? mgrRecord.rolePart(mgrGameTimer.role);
  }
  static getData<T>(key: string): T | undefined {
    return mgrGameTimer.part[roleKey(key, mgrGameTimer.role)] as T | undefined;
  }
  static setData(key: string, value: unknown): void {
    if (!mgrGameTimer.loadedRoleId) {
      console.warn('no role slot is loaded, so this is not kept:', key);
      return;
    }
    mgrGameTimer.part[roleKey(key, mgrGameTimer.loadedRoleId)] = value;
  }

  static isNewGame(): boolean {
    return !mgrRecord.getRoleData<number>(game.mgrGameRole.gameRoleId, 'day');
  }
  /** Day of any slot, for the title screen. */
  static getDayOf(role: number): number {
    return mgrRecord.getRoleData<number>(role, 'day') ?? 0;
  }

  /** Clears the slot for a new game and starts its managers afresh. */
  static reStart(): void {
    const count = mgrGameTimer.getGameRestartCount() + (mgrGameTimer.isNewGame() ? 0 : 1);
    mgrGameTimer.beginLife({}, { ...keptByChallenge(), day: 1, time: mgrGameTimer.dayStartTime, gameRestartCount: count });
  }
  /** Back to this morning. */
  static reStartToday(): void {
    const count = mgrGameTimer.getGameRestartTodayCount() + 1;
    mgrGameTimer.beginLife(readJson(mgrGameTimer.outputDayRecord()) as Part, { gameRestartTodayCount: count });
  }
  /** Puts another life into the slot, and starts its managers with it. */
  static beginLife(part: Part, values: Record<string, number | string>): void {
    const role = mgrGameTimer.role;
    mgrGameTimer.onTrial = null;
    mgrRecord.replaceRolePart(role, part);
    for (const [key, value] of Object.entries(values)) mgrRecord.setRoleData(role, key, value);
    slot.leave();
    mgrGameTimer.loadLife();
    mgrGameTimer.keepDayStart();
    mgrRecord._requestFlush('mgrGameTimer');
  }
  /** The managers of the life that lies in the slot. What those of the last one had asked the clock for goes with them. */
  private static loadLife(): void {
    mgrGameTimer.registeredHourTipFuncs = [];
    mgrGameTimer.passing.clear();
    mgrGameTimer.living.clear();
    mgrGameTimer.bTodayUseBreakAway = false;
    mgrGameTimer.calcCurTime();
    game.mgrGameRole.loadRoleManagers();
  }
  static getGameRestartCount(): number {
    return mgrGameTimer.getData<number>('gameRestartCount') ?? 0;
  }
  static getGameRestartTodayCount(): number {
    return mgrGameTimer.getData<number>('gameRestartTodayCount') ?? 0;
  }

  /** This life has failed; the day, or all of it, can begin again. */
  static gameFailed(reason: keyof typeof E_GAME_FAILD_REASION): void {
    console.log('gameFailed', reason);
    game.mgrDirector.openDialog('vEndingDialog', { reason });
  }

  private static partWithoutCopy(): Part {
    return Object.fromEntries(Object.entries(mgrGameTimer.part).filter(([key]) => !key.includes(`${CUR_PRE}${DAY_START}_`)));
  }
  /** What this day can begin with once more. */
  static keepDayStart(): void {
    mgrGameTimer.setData(DAY_START, packText(mgrGameTimer.outputCurRecord()));
  }
  private static hasDayStart(): boolean {
    try {
      return roleKey('day', mgrGameTimer.role) in (readJson(mgrGameTimer.outputDayRecord()) as Part);
    } catch {
      return false;
    }
  }
  static outputCurRecord(): string {
    return JSON.stringify(mgrGameTimer.partWithoutCopy());
  }
  static outputDayRecord(): string {
    const start = mgrGameTimer.getData<string>(DAY_START);
    return start ? unpackText(start) : '{}';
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
  /** Whole seconds since 1970 of the game's date and time, read as local time. */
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
  static getSeason(): number {
    const month = mgrGameTimer.dateOf(mgrGameTimer.getCurDayIndex()).getMonth() + 1;
    return month === 12 || month <= 2 ? E_SEASON.winter : Math.floor(month / 3);
  }
  static getDataByDay(day: number): string {
    const date = mgrGameTimer.dateOf(day);
    return `${date.getMonth() + 1}月${date.getDate()}日`;
  }
  static getRealWorldTime(): number {
    return platform.now();
  }
  /** Game seconds since a stored moment. Game time can run backwards, then nothing has passed yet. */
  static elapsed(since: number): number {
    return Math.max(0, mgrGameTimer.curTime - since);
  }
  /** A stored moment, or now if it can't lie behind this life, which began on its first day. */
  static pastOrNow(time: number): number {
    return time >= mgrGameTimer.dateOf(1).getTime() / 1000 && time <= mgrGameTimer.curTime ? time : mgrGameTimer.curTime;
  }
  static getTotalAssets(): number {
    return Math.max(0, game.mgrBag.getItemAmount(2) + Math.max(0, game.mgrBank.getBalance()));
  }
  static isDayOver(): boolean {
    return mgrGameTimer.getTodayTime() >= mgrGameTimer.dayEndTime;
  }

  // ——— moving the clock

  static isPauseTime(): boolean {
    return mgrGameTimer.onTrial !== null;
  }
  /** While the player reads, talks or watches, no time passes for him. */
  static isHeld(): boolean {
    return (
      mgrGameTimer.isPauseTime() ||
      !DialogBase.isTimeLapse() ||
      // What is played in the street stands still behind a work, and must not hold it up.
      ((scene.cast !== null || trips.bHoldClock) && !DialogBase.isFullScreen()) ||
      game.mgrGuide.isGuiding() ||
      game.mgrAd.bInVideo
    );
  }

  /** A frame of the world; held back by dialogs, performances, the guide and videos. */
  static updateTimer(gameSeconds: number): void {
    if (!mgrGameTimer.isHeld()) mgrGameTimer.advance(gameSeconds, true);
  }
  /** Hours that an action takes. What was paid for passes in any case, up to 21:00; what is only tried takes none. */
  static trySkipTime(gameSeconds: number, hourTips = true): void {
    if (!mgrGameTimer.isPauseTime()) mgrGameTimer.advance(gameSeconds, hourTips);
  }
  private static advance(gameSeconds: number, hourTips: boolean): void {
    const before = Math.max(mgrGameTimer.dayStartTime, Math.min(LATEST, mgrGameTimer.getTodayTime()));
    let now = Math.min(LATEST, before + gameSeconds);
    const over = now >= mgrGameTimer.dayEndTime && !dayEndIsHeld();
    if (over) now = mgrGameTimer.dayEndTime;
    for (let at = before; mgrGameTimer.living.size > 0 && at < now; ) {
      const next = Math.min(now, at + STEP);
      mgrGameTimer.setData('time', next);
      mgrGameTimer.calcCurTime();
      for (const live of mgrGameTimer.living) live(next - at);
      at = next;
    }
    mgrGameTimer.setData('time', now);
    mgrGameTimer.calcCurTime();
    if (now > before) for (const pass of mgrGameTimer.passing) pass(now - before);
    if (hourTips) {
      for (let hour = Math.floor(before / 3600); hour < Math.floor(now / 3600); hour++) for (const tip of mgrGameTimer.registeredHourTipFuncs) tip();
    }
    if (over) MsgHandler.sendMsg('MSG_TIME_AT_9_PM');
    MsgHandler.sendMsg('MSG_TIME_HEARTBEAT', now / 3600);
  }
  /** The player goes to bed early: the evening comes with the next frame. */
  static tryEndToday(): void {
    if (mgrGameTimer.isPauseTime()) game.mgrTip.showMsgTip('正在体验中');
    mgrGameTimer.trySkipTime(Math.max(0, mgrGameTimer.dayEndTime - mgrGameTimer.getTodayTime()));
  }
  static registerHourTip(call: () => void): void {
    mgrGameTimer.registeredHourTipFuncs.push(call);
  }
  /** Hears of all time that passes by day, walked or skipped; once, however often it asks. */
  static timePassed(call: (gameSeconds: number) => void): void {
    mgrGameTimer.passing.add(call);
  }
  /** For what goes on by itself: hours that are skipped pass for it in short steps, each at its hour. */
  static whileTimePasses(call: (gameSeconds: number) => void): void {
    mgrGameTimer.living.add(call);
  }
  static setDayAndTime(day: number, time: number): void {
    const bOtherDay = day !== mgrGameTimer.getCurDayIndex();
    mgrGameTimer.setData('day', day);
    mgrGameTimer.setData('time', time);
    mgrGameTimer.calcCurTime();
    if (bOtherDay) mgrGameTimer.keepDayStart();
    mgrRecord._requestFlush('mgrGameTimer');
  }

  static tryOpenNewDay(): void {
    const day = mgrGameTimer.getCurDayIndex() + 1;
    mgrGameTimer.setData('day', day);
    runNewDay();
    if (day >= 100) game.mgrSdk.statisCommonEvent(Math.max(64_000, Math.min(65_000, 64_000 + Math.floor(mgrGameTimer.getTotalAssets() / 10_000))));
    if (day === 3) game.mgrSdk.statisCommonEvent(78_002);
    mgrGameTimer.setData('time', mgrGameTimer.dayStartTime);
    mgrGameTimer.calcCurTime();
    mgrGameTimer.setData('gameRestartTodayCount', 0);
    game.mgrTask.tryResetRunningState();
    game.mgrTask.commitData('MSG_SURVIVAL_DAYS', day);
    game.mgrTask.commitData('MSG_ALIVE_TO_DAYINDEX', day);
    game.mgrTask.commitData('MSG_START_NEW_DAY', 1);
    mgrGameTimer.bTodayUseBreakAway = false;
    mgrGameTimer.keepDayStart();
    mgrRecord._requestFlush('mgrGameTimer');
  }

  // ——— the server's time

  /** By how much testers have moved the date. */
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
  private static onCheckTime({ serverTime }: { serverTime: number }): void {
    if (!serverTime) return;
    mgrGameTimer.serverTime = serverTime;
    dateShift.server = serverTime - platform.now();
    mgrGameTimer.timeCode = 1;
  }
  static addServerTime(seconds: number): void {
    if (mgrGameTimer.serverTime) mgrGameTimer.serverTime += seconds * 1000;
  }
  static getServerTime(callback: (time: number) => void, retry = false): void {
    if (mgrGameTimer.timeCode !== 0) {
      callback(mgrGameTimer._debugCurServerTime);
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
      () => mgrGameTimer.getServerTime(callback, true),
    );
  }

  static get _debugCurServerTime(): number {
    return mgrGameTimer.serverTime + mgrGameTimer.deltaDay * 86_400_000 + mgrGameTimer.deltaHour * 3_600_000;
  }
  static _addDeltaDay(): void {
    mgrGameTimer.shiftServerTime(1, 0);
  }
  static _reduceDeltaDay(): void {
    mgrGameTimer.shiftServerTime(-1, 0);
  }
  static _addDeltaHour(): void {
    mgrGameTimer.shiftServerTime(0, 1);
  }
  static _reduceDeltaHour(): void {
    mgrGameTimer.shiftServerTime(0, -1);
  }
  static _addDeltaMinite(): void {
    mgrGameTimer.shiftServerTime(0, 1 / 60);
  }
  /** Testers visit events and seasons of other dates. */
  private static shiftServerTime(days: number, hours: number): void {
    mgrGameTimer.deltaDay += days;
    mgrGameTimer.deltaHour += hours;
    mgrGameTimer.tellDate();
  }
  /** By one tap to a festival's first day, and by the next one back. */
  static _visitFeast(name: FeastName): void {
    const bThere = isFeast(name);
    dateShift.days = dateShift.hours = 0;
    if (!bThere) moveDate(feastMoment(name, -feasts[name].opens, 9));
    mgrGameTimer.tellDate();
  }
  private static tellDate(): void {
    if (mgrGameTimer.timeCode !== 1) return;
    const shifted = new Date(mgrGameTimer._debugCurServerTime);
    const date = `${shifted.getFullYear()}年${shifted.getMonth() + 1}月${shifted.getDate()}日${shifted.getHours()}时${shifted.getMinutes()}分`;
    const { deltaDay, deltaHour } = mgrGameTimer;
    game.mgrTip.showMsgTip(`当前服务器日期偏移${deltaDay}天${Math.round(deltaHour * 100) / 100}时\n,时间为${date}`);
    game.mgrRank.initSeasonInfo(shifted.getTime());
  }

  // ——— records from outside

  /** A record as a tester or a player pastes it: compressed, wrapped, or plain. */
  static inputCompressedRecord(text: string): boolean {
    let plain = text;
    try {
      plain = decompress(Base64.decode(text));
    } catch {
      // It was no compressed text, so it is read as it stands.
    }
    return mgrGameTimer._debugImportRecordJson(plain.replace("mgrGameTimer.inputCurRecord('", '').replace(/'\);?\s*$/, ''));
  }
  static _debugImportRecordJson(text: string): boolean {
    try {
      const record = readJson(text);
      if (typeof record !== 'object' || record === null || Object.keys(record).length === 0) throw new Error('this is no record');
      replaceRecord('inputCompressedRecord', mgrRecord.transferRecord2CurrentVersion(besideTheOther(record as Part)), '导入存档完成！');
      return true;
    } catch (error) {
      console.warn(error);
      game.mgrTip.showMsgTip('加载存档数据失败!');
      return false;
    }
  }
  static sdkCoverLocalStorage(): void {
    mgrGameTimer.calcCurTime();
  }

  /** Until it is left, all that happens leaves no trace, also when the game is closed meanwhile. The clock stands. */
  static enterModeOnTrial(): void {
    if (mgrGameTimer.onTrial) return;
    const { role } = mgrGameTimer;
    // The managers hold parts of the record and change them in place, so the save gets the copy.
    const life = mgrRecord.rolePart(role);
    mgrRecord.replaceRolePart(role, structuredClone(life));
    mgrGameTimer.onTrial = life;
  }
  static leaveModeOnTrial(): void {
    if (!mgrGameTimer.onTrial) return;
    mgrGameTimer.onTrial = null;
    mgrGameTimer.loadLife();
  }

  // ——— seven days from nothing, for a place on the board

  static readonly isInChallenge = isInChallenge;
  static readonly startChallenge = startChallenge;
  static readonly finishChallenge = finishChallenge;
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGameTimer: typeof mgrGameTimer;
  }
}
