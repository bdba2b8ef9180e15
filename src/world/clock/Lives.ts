import { game } from '@/zvframework/game';
import { packText, unpackText } from '@/zvframework/record/compress';
import { mgrRecord } from '@/zvframework/record/mgrRecord';
import { RecordKeyDict } from '@/zvframework/record/RecordKeyDict';
import { RecordKeyRegister } from '@/zvframework/record/RecordKeyRegister';
import { CUR_PRE, roleKey } from '@/zvframework/record/recordKeys';
import { type Part, readJson } from '@/zvframework/record/recordLayouts';
import { slot } from '@/zvframework/slot';
import { keptByChallenge } from './challenge';
import { ServerDate } from './ServerDate';

const DAY_START = 'dayStart';

/** The life that is being played: its part of the record, and how it begins, begins again and is left. */
export abstract class Lives extends ServerDate {
  /** Seven in the morning, in game seconds since midnight. */
  static readonly dayStartTime = 25_200;
  /** The slot whose managers are loaded; 0 on the title screen before anything was played. */
  static loadedRoleId = 0;
  /** The record of a life on trial, which isn't saved; null otherwise. */
  private static onTrial: Part | null = null;

  static override onLoad(): void {
    super.onLoad();
    this.loadedRoleId = game.mgrGameRole.gameRoleId;
    this.onTrial = null;
    this.loadLife();
    // An imported save may have no copy of the morning, and a damaged one an unreadable copy.
    if (!this.isNewGame() && !this.hasDayStart()) this.keepDayStart();
  }
  /** Starts the managers with the life in the slot. */
  protected static loadLife(): void {
    game.mgrGameRole.loadRoleManagers();
  }
  /** Ends the timers and listeners of this life, so that they can't change the next one. */
  static leaveRole(): void {
    slot.leave();
    this.onTrial = null;
    this.loadedRoleId = 0;
  }

  // ——— the slot's part of the record

  static registerKey(key: string): void {
    RecordKeyRegister.registerKeyMap(CUR_PRE + key, ['mgrGameTimer', 'curRecord', key]);
    RecordKeyDict.checkDictKey(roleKey(key, 1), false);
  }
  /** The loaded slot, or on the title screen the chosen one. */
  private static get role(): number {
    return this.loadedRoleId || game.mgrGameRole.gameRoleId;
  }
  private static get part(): Part {
    return this.onTrial ?? mgrRecord.rolePart(this.role);
  }
  static getData<T>(key: string): T | undefined {
    const { role } = this;
    return (this.onTrial ?? mgrRecord.rolePart(role))[roleKey(key, role)] as T | undefined;
  }
  static setData(key: string, value: unknown): void {
    if (!this.loadedRoleId) {
      console.warn('no role slot is loaded, so this is not kept:', key);
      return;
    }
    this.part[roleKey(key, this.loadedRoleId)] = value;
  }
  static outputCurRecord(): string {
    return JSON.stringify(Object.fromEntries(Object.entries(this.part).filter(([key]) => !key.includes(`${CUR_PRE}${DAY_START}_`))));
  }

  static isNewGame(): boolean {
    return !mgrRecord.getRoleData<number>(game.mgrGameRole.gameRoleId, 'day');
  }
  /** The day that a slot has reached, for the title screen. */
  static getDayOf(role: number): number {
    return mgrRecord.getRoleData<number>(role, 'day') ?? 0;
  }

  // ——— beginning again

  /** Puts another life into the slot and starts its managers. */
  static beginLife(part: Part, values: Record<string, number | string>): void {
    this.putLife(part, values);
    slot.leave();
    this.loadLife();
    this.keepDayStart();
    mgrRecord._requestFlush('mgrGameTimer');
  }
  private static putLife(part: Part, values: Record<string, number | string>): void {
    const { role } = this;
    // Otherwise the host's copy of the old life could come back, if it got further.
    if (!this.isNewGame()) mgrRecord.decide();
    this.onTrial = null;
    mgrRecord.replaceRolePart(role, part);
    for (const [key, value] of Object.entries(values)) mgrRecord.setRoleData(role, key, value);
  }
  /** Begins a new life in this slot. */
  static reStart(): void {
    this.beginLife({}, this.firstMorning());
  }
  /** Like `reStart`, before the managers have started. */
  static clearSlot(): void {
    this.leaveRole();
    this.putLife({}, this.firstMorning());
  }
  private static firstMorning(): Record<string, number | string> {
    const count = this.getGameRestartCount() + (this.isNewGame() ? 0 : 1);
    return { ...keptByChallenge(), day: 1, time: this.dayStartTime, gameRestartCount: count };
  }
  /** Begins the current day again. */
  static reStartToday(): void {
    const count = this.getGameRestartTodayCount() + 1;
    this.beginLife(readJson(this.outputDayRecord()) as Part, { gameRestartTodayCount: count });
  }
  static getGameRestartCount(): number {
    return this.getData<number>('gameRestartCount') ?? 0;
  }
  static getGameRestartTodayCount(): number {
    return this.getData<number>('gameRestartTodayCount') ?? 0;
  }

  /** Stores a copy of the record, from which this day can begin again. */
  static keepDayStart(): void {
    this.setData(DAY_START, packText(this.outputCurRecord()));
  }
  static outputDayRecord(): string {
    const start = this.getData<string>(DAY_START);
    return start ? unpackText(start) : '{}';
  }
  private static hasDayStart(): boolean {
    try {
      return roleKey('day', this.role) in (readJson(this.outputDayRecord()) as Part);
    } catch {
      return false;
    }
  }

  // ——— a life on trial

  /** Starts a trial: all changes are lost when it ends, even if the game is closed meanwhile. The clock stands still. */
  static enterModeOnTrial(): void {
    if (this.onTrial) return;
    const { role } = this;
    // The managers change their parts of the record in place, so the save gets a copy.
    const life = mgrRecord.rolePart(role);
    mgrRecord.replaceRolePart(role, structuredClone(life));
    this.onTrial = life;
  }
  static leaveModeOnTrial(): void {
    if (!this.onTrial) return;
    this.onTrial = null;
    this.loadLife();
  }
  static isPauseTime(): boolean {
    return this.onTrial !== null;
  }
}
