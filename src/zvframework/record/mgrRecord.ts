import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { game } from '../game';
import { lend } from '../lend';
import { MsgHandler } from '../MsgHandler';
import { Timer } from '../Timer';
import { cloudRecord } from './cloudRecord';
import { packItem, packText } from './compress';
import { doExportRecordIn, doExportRecordOut, doRecordMoveEnter } from './exportRecord';
import { RecordKeyDictConst } from './RecordKeyDictConst';
import { forgetMorning, keepMorning, lastAside, morningOf } from './recordCopies';
import { commonKey, HEAD, MAIN_PARTS, type MainPart, ROLES, type RoleId, roleKey, roleOfKey, VERSION } from './recordKeys';
import {
  complete,
  copyTimes,
  freshRecord,
  type GameRecord,
  mendTimes,
  type Part,
  packPart,
  type ReadResult,
  readPart,
  readStored,
  storeTogether,
  toCurrentLayout,
} from './recordLayouts';
import { compareVersionId } from './recordText';

/** Seconds between two writes. */
const WRITE_INTERVAL = 3;
const TICK = 0.5;
/** Milliseconds after which the player is told again that the game can't be saved. */
const REMINDER_MS = 120_000;

/**
 * The whole save: one common part and one for each role slot. A change stays in memory until its key asks for a flush; then its
 * part is written whole within three seconds.
 */
export class mgrRecord {
  static sRecord: GameRecord = freshRecord();
  /** Parts waiting to be written. */
  static _cachedKeys: MainPart[] = [];
  static bNeedFlush = false;
  static _timerCd = 0;
  static recordSyncCalls: (() => void)[] = [];
  static readState: ReadResult['state'] = 'new';
  /** Parts that could not be read at the start. */
  private static hurt: MainPart[] = [];
  /** Game day of the last morning copy, for each part. */
  private static mornings: Partial<Record<MainPart, number>> = {};
  /** Role slots that have been empty since another save replaced this one. Their morning copies are deleted only when that save is written. */
  private static givenUp: RoleId[] = [];
  private static timer: Timer | null = null;
  /** When the player was last told that the game can't be saved, in milliseconds. */
  private static toldAt: number | null = null;

  static init(): void {
    mgrRecord._readRecord();
    cloudRecord.init();
    MsgHandler.sendMsg('MSG_WRITE_WHOLE_SINGLE_RECORD_OVER');
  }
  /** Called when another window has played meanwhile: reads what it has saved. */
  static readAgain(): void {
    mgrRecord._readRecord();
    mgrRecord.tellReplaced();
  }
  /** Tells all parts of the game that another save has replaced this one: first managers, which read their parts again, then the other listeners. */
  private static tellReplaced(): void {
    MsgHandler.sendMsg('MSG_RECORD_RESET');
    MsgHandler.sendMsg('MSG_RECORD_UPDATE');
  }
  private static _readRecord(): void {
    const { record, state, layout, hurt } = readStored(platform.storage);
    Object.assign(mgrRecord, { sRecord: record, readState: state, hurt, mornings: {}, givenUp: [], bNeedFlush: false });
    if (hurt.includes('COMMON')) record.COMMON = mgrRecord.readMorning('COMMON');
    // Parts that can't be read are overwritten with the first change. Otherwise they would cause the same trouble at the next start.
    mgrRecord._cachedKeys = [...hurt];
    if (layout === 0) game.mgrTip?.showMsgTip('这里需要存档');
    // An old layout is written anew as a whole, so that the next start does not depend on it.
    if (state !== 'new' && layout !== 2) for (const part of MAIN_PARTS) mgrRecord.mark(part);
  }

  // ——— lives that can't be read

  private static readMorning(part: MainPart): Part {
    const item = morningOf(platform.storage, part);
    try {
      return item === null ? {} : readPart(item);
    } catch (error) {
      console.error('the copy can not be read either', part, error);
      return {};
    }
  }
  /**
   * Returns what is left of a life that can't be read, or null if it can or was given up. `day`: the day of the copy with which the life can go on, 0
   * without a copy. `item`: the damaged text, which was kept aside.
   */
  static getLostLife(role: RoleId): { day: number; item: string } | null {
    const part = `ROLE${role}` as const;
    if (mgrRecord.getRoleData(role, 'day') || mgrRecord.givenUp.includes(role)) return null;
    const day = Number(mgrRecord.readMorning(part)[roleKey('day', role)]) || 0;
    return day || mgrRecord.hurt.includes(part) ? { day, item: lastAside(platform.storage, part) } : null;
  }
  /**
   * Returns whether a life can't be read. If so, `copy` must not replace the whole save, although it seems to have got further: the other life is
   * still well. The lost life in `copy` becomes the morning copy, unless the one on this device is of a later day.
   */
  static offerLostLives(copy: GameRecord): boolean {
    const days = mgrRecord.getRecordDays(copy);
    const lost = ROLES.flatMap((role) => {
      const life = mgrRecord.getLostLife(role);
      return life ? { role, kept: life.day } : [];
    });
    for (const { role, kept } of lost)
      if (days[role - 1]! >= Math.max(1, kept)) keepMorning(platform.storage, `ROLE${role}`, packPart(copy[`ROLE${role}`]));
    return lost.length > 0;
  }
  /** Continues a lost life with its morning copy. */
  static takeMorning(role: RoleId): void {
    mgrRecord.replaceRolePart(role, mgrRecord.readMorning(`ROLE${role}`));
    mgrRecord.flush();
  }

  // ——— the common part

  static getData<T>(key: string): T | undefined {
    return mgrRecord.sRecord.COMMON[commonKey(key)] as T | undefined;
  }
  static setData(key: string, value: unknown): void {
    mgrRecord.sRecord.COMMON[commonKey(key)] = value;
  }

  // ——— the parts of the role slots, for the role-record store

  static getRoleData<T>(role: number, key: string): T | undefined {
    return mgrRecord.rolePart(role)[roleKey(key, role)] as T | undefined;
  }
  static setRoleData(role: number, key: string, value: unknown): void {
    mgrRecord.rolePart(role)[roleKey(key, role)] = value;
  }
  static rolePart(role: number): Part {
    return mgrRecord.sRecord[role === 2 ? 'ROLE2' : 'ROLE1'];
  }
  static replaceRolePart(role: number, part: Part): void {
    mgrRecord.sRecord[role === 2 ? 'ROLE2' : 'ROLE1'] = part;
    mgrRecord.mark(role === 2 ? 'ROLE2' : 'ROLE1');
  }

  // ——— writing

  /** Asks for the part that holds the key to be written soon. A role key means the slot that is being played. */
  static _requestFlush(key: string): void {
    const role = game.mgrGameTimer?.loadedRoleId ?? 0;
    const common = !key || Object.hasOwn(RecordKeyDictConst.common, key);
    // The clock has a key of its own in the common part, but it is the slot's day that has changed.
    if (common && key !== 'mgrGameTimer') mgrRecord.mark('COMMON');
    else if (role) mgrRecord.mark(role === 2 ? 'ROLE2' : 'ROLE1');
  }

  private static mark(part: MainPart): void {
    if (!mgrRecord._cachedKeys.includes(part)) mgrRecord._cachedKeys.push(part);
    mgrRecord.bNeedFlush = true;
  }

  static registerSyncCalls(call: () => void): void {
    if (!mgrRecord.recordSyncCalls.includes(call)) mgrRecord.recordSyncCalls.push(call);
  }

  static beginRecordWriteTimer(): void {
    mgrRecord.timer ??= Timer.callLoop(TICK, () => mgrRecord.onTimerSpan(TICK), true);
  }

  /** Writes changes every three seconds. Changes that are made while the page is hidden are written when the player sees it again. */
  static onTimerSpan(elapsed: number): void {
    mgrRecord._timerCd += elapsed;
    if (mgrRecord._timerCd < WRITE_INTERVAL || !mgrRecord.bNeedFlush || !engine.bWatched) return;
    mgrRecord.flush();
  }

  /** Writes the waiting parts, unless another window plays. Parts that the storage refuses go on waiting, and the player is told. */
  private static flush(): boolean {
    mgrRecord._timerCd = 0;
    if (!platform.seat.isOurs()) {
      platform.seat.leave();
      return false;
    }
    mgrRecord.bNeedFlush = false;
    for (const call of mgrRecord.recordSyncCalls) call();
    const { sRecord } = mgrRecord;
    copyTimes(sRecord);
    const waiting = mgrRecord._cachedKeys.filter((part) => part !== HEAD);
    mgrRecord._cachedKeys = [];
    mgrRecord.bNeedFlush = false;
    try {
      const items = waiting.map((part) => [part, packPart(sRecord[part], sRecord[HEAD].keys)] as [string, string]);
      // The head is stored last: until then an older save is still read in its old form.
      storeTogether(platform.storage, [...items, [HEAD, packItem(JSON.stringify(sRecord[HEAD]))]]);
      for (const role of mgrRecord.givenUp) forgetMorning(platform.storage, `ROLE${role}`);
      mgrRecord.givenUp = [];
      for (const [part, item] of items) mgrRecord.keepMorning(part as MainPart, item);
    } catch (error) {
      console.error('the save could not be written', waiting, error);
      for (const part of [...waiting, HEAD] as MainPart[]) mgrRecord.mark(part);
    }
    const done = mgrRecord._cachedKeys.length === 0;
    const now = platform.ticks();
    if (done) mgrRecord.toldAt = null;
    else if (mgrRecord.toldAt === null || now - mgrRecord.toldAt > REMINDER_MS) {
      mgrRecord.toldAt = now;
      game.mgrTip?.showMsgTip('存档写不进去：请清理一下浏览器的存储空间');
    }
    return done;
  }

  /** Keeps a second copy of a part, once a game day. An empty life doesn't replace the last copy. */
  private static keepMorning(part: MainPart, item: string): void {
    const role = ROLES.find((one) => part === `ROLE${one}`);
    const day = role ? (mgrRecord.getRoleData<number>(role, 'day') ?? 0) : 1;
    if (day > 0 && mgrRecord.mornings[part] !== day && keepMorning(platform.storage, part, item)) mgrRecord.mornings[part] = day;
  }

  /** The sign on the screen that the game is being saved. */
  private static progress: Node | null = null;
  /** Writes the whole save at once and shows the progress, unless `bHideUiTip` is set or writing has failed. Returns whether it was written. */
  static tryWriteCurRecord(options: { bHideUiTip?: boolean; bNeedHideTip?: boolean } = {}): boolean {
    for (const part of MAIN_PARTS) mgrRecord.mark(part);
    const total = MAIN_PARTS.length;
    const done = mgrRecord.flush();
    if (done && !options.bHideUiTip) {
      mgrRecord.progress = game.mgrDirector?.createView('vWriteCurRecordTip', { bFirstWrite: false }) ?? null;
      if (mgrRecord.progress) game.mgrDirector.getUIRoot().addChild(mgrRecord.progress, 3900);
      MsgHandler.sendMsg('MSG_WRITE_CUR_RECORD_PROGRESS', { cur: total, total });
    }
    return done;
  }
  /** Calls `done` when the player has seen the end of the progress. */
  static afterProgress(done: () => void): void {
    if (mgrRecord.progress?.isValid) mgrRecord.progress.on('destroyed', done);
    else done();
  }
  static forceRecord(): boolean {
    return mgrRecord.tryWriteCurRecord({ bHideUiTip: true });
  }

  // ——— the whole record

  static getAllRecord(): GameRecord {
    return mgrRecord.sRecord;
  }
  static getRecordDays(record: GameRecord): [number, number] {
    return ROLES.map((role) => Number(record[`ROLE${role}`][roleKey('day', role)]) || 0) as [number, number];
  }
  static getKeyRoleId(longKey: string): number {
    return roleOfKey(longKey);
  }
  /** Converts a save to the current layout. Throws if it isn't a save, because nothing else may replace a game. */
  static transferRecord2CurrentVersion(record: Part): GameRecord {
    const current = toCurrentLayout(record);
    const parts = ROLES.map((role) => current[`ROLE${role}`]);
    const hasParts = parts.every((part) => typeof part === 'object' && part !== null);
    if (!hasParts || (record[VERSION] !== 2 && parts.every((part) => Object.keys(part).length === 0))) throw new Error('this is no save');
    const whole = complete(current as unknown as Part);
    mendTimes(whole);
    return whole;
  }

  /** Replaces this game with another save. The current life ends first, so that nothing it still wants to save gets into the new one. */
  static setWholeSingleRecordDivideKey(record: GameRecord, done: (bWritten: boolean) => void): void {
    game.mgrGameTimer.leaveRole();
    mgrRecord.sRecord = complete(record as unknown as Part);
    mgrRecord._cachedKeys = [...MAIN_PARTS];
    mgrRecord.mornings = {};
    mgrRecord.givenUp = ROLES.filter((role) => !mgrRecord.getRoleData(role, 'day'));
    const bWritten = mgrRecord.flush();
    mgrRecord.hurt = [];
    MsgHandler.sendMsg('MSG_WRITE_WHOLE_SINGLE_RECORD_PROGRESS', { cur: MAIN_PARTS.length, total: MAIN_PARTS.length });
    mgrRecord.tellReplaced();
    MsgHandler.sendMsg('MSG_WRITE_WHOLE_SINGLE_RECORD_OVER');
    done(bWritten);
  }

  static readonly doExportRecordOut = doExportRecordOut;
  static readonly doExportRecordIn = doExportRecordIn;
  static readonly doRecordMoveEnter = doRecordMoveEnter;

  // ——— the copy that the host keeps

  static readonly receiveCloudRecord = cloudRecord.receiveCloudRecord;
  static readonly compareVersionId = compareVersionId;
  static readonly decide = cloudRecord.decide;
  static readonly isLocalRecordLater = cloudRecord.isLocalRecordLater;
  static readonly onSdkCoverLocalStorage = cloudRecord.onSdkCoverLocalStorage;
  static readonly isCanManualUpload = cloudRecord.isCanManualUpload;
  static readonly manualUpload = cloudRecord.manualUpload;
  static readonly automaticUpload = cloudRecord.automaticUpload;
  static readonly setUserCloudStorageResult = cloudRecord.setUserCloudStorageResult;

  /** Prints sizes in KB, largest first, to find what makes saves grow. */
  static debugShowRecordSize(): void {
    const size = (value: unknown) => {
      const text = JSON.stringify(value) ?? '';
      return { json: text.length / 1024, packed: packText(text).length / 1024 };
    };
    const whole = size(mgrRecord.sRecord);
    console.log('总大小:', whole.json, '总大小压缩base64:', whole.packed);
    const entries = [
      { key: HEAD as string, ...size(mgrRecord.sRecord[HEAD]) },
      ...[mgrRecord.sRecord.COMMON, mgrRecord.sRecord.ROLE1].flatMap((part) => Object.entries(part).map(([key, value]) => ({ key, ...size(value) }))),
    ];
    console.table(entries.sort((a, b) => b.json - a.json));
  }
}

// Makes the state of `cloudRecord` available on `mgrRecord`, such as that of the last upload.
lend(mgrRecord, () => cloudRecord);

declare module '../game' {
  interface Game {
    mgrRecord: typeof mgrRecord;
  }
}
