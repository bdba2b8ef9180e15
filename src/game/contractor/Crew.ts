import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';
import { random, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { getNumberStr } from '@/zvframework/tools/texts';
import type { sick_type } from './rows';

/** A saved line of the chat with a worker. */
export interface WorkerChatEntry {
  chatId: number;
  /** Game time. */
  time: number;
  bRead: boolean;
  /** Whether the next line is being typed. */
  bInputing: boolean;
  /** Seconds until the next line may come. */
  nextDelay: number;
}
export interface InvitedWorker {
  /** Loyalty, 0 to 999. */
  favorability: number;
  historyChat: WorkerChatEntry[];
  /** First line of the current talk; 0 for none. */
  curStartChatId: number;
}
interface SickWorker {
  /** Game time. */
  startTime: number;
  /** Game hours. */
  recoveryTime: number;
  bSick: boolean;
}
interface LifeNote {
  descId: number;
  bRead: boolean;
}
/** Brick type → brick id → how many. */
export type MovedBricks = Record<number, Record<number, number>>;

interface ContractorRecord {
  /** Exams that the player has passed to become a contractor. */
  finishedTestIds: number[];
  invitedWorkders: Record<string, InvitedWorker>;
  /** Day from which the next shift is offered. */
  nextOpenJobDayIndex: number;
  bUnlockWorkerCircle: boolean;
  bGotLongTermEngineering: boolean;
  lastDoLongTermDayIndex: number;
  curLongTermPhase: number;
  /** Bricks of the current phase. */
  longTermMovedBricks: MovedBricks;
  sickedWorkerInfo: Record<string, SickWorker>;
  workerLifeDescInfo: Record<string, LifeNote>;
  bFinishLongTermEngeering: boolean;
  /** Workers who have left. */
  banWorkerIds: string[];
}
const fresh: ContractorRecord = {
  finishedTestIds: listOf(0),
  invitedWorkders: mapOf<InvitedWorker>({
    favorability: 0,
    historyChat: listOf({ chatId: 0, time: 0, bRead: true, bInputing: false, nextDelay: 0 }),
    curStartChatId: 0,
  }),
  nextOpenJobDayIndex: 0,
  bUnlockWorkerCircle: false,
  bGotLongTermEngineering: false,
  lastDoLongTermDayIndex: 0,
  curLongTermPhase: 1,
  longTermMovedBricks: mapOf(mapOf(0)),
  sickedWorkerInfo: mapOf({ startTime: 0, recoveryTime: 0, bSick: false }),
  workerLifeDescInfo: mapOf({ descId: 0, bRead: false }),
  bFinishLongTermEngeering: false,
  banWorkerIds: listOf(''),
};

/** Workers on a building site: always exactly this many. */
export const MEN = 3;
const MAX_LOYALTY = 999;
/** `FIRST_LOYALTY`: loyalty of a worker who has just joined. `LOYALTY_ON_RETURN`: of a worker whom the player has talked into coming back. */
const FIRST_LOYALTY = 30;
const LOYALTY_ON_RETURN = 10;

/** The player's workers: their loyalty, health and contracts. */
export class Crew extends GameManager {
  static override readonly RECORD_KEY = 'mgrContractor';
  protected static record: ContractorRecord;

  protected static loadRecord(): void {
    const record = this.read(fresh);
    record.curLongTermPhase = clamp(Math.floor(record.curLongTermPhase) || 1, 1, 3);
    this.record = record;
  }
  /** Drops workers from the record who are no longer in the table. */
  protected static forgetStrangers(): void {
    for (const id of Object.keys(this.record.invitedWorkders)) if (!cfg.get_worker_db(id)) delete this.record.invitedWorkders[id];
  }
  static saveRecord(): void {
    this.save(this.record);
  }

  // ——— invited workers

  static invitedWorker(workerId: number | string): void {
    if (!cfg.get_worker_db(workerId) || this.getWorkerInfo(workerId)) return;
    this.record.invitedWorkders[workerId] = { favorability: FIRST_LOYALTY, historyChat: [], curStartChatId: 0 };
    this.saveRecord();
  }
  static getWorkerInfo(workerId: number | string): InvitedWorker | undefined {
    return this.record.invitedWorkders[workerId];
  }
  /** All workers who have not left, the sick included. */
  static getStayingWorkerIds(): string[] {
    return Object.keys(this.record.invitedWorkders).filter((id) => !this.record.banWorkerIds.includes(id));
  }
  /** Today's workers: three. With a fourth, each has a day off in turn. */
  static getCanUseWorders(): string[] {
    const fit = this.getStayingWorkerIds().filter((id) => !this.isWorkerSick(id));
    const off = game.mgrGameTimer.getCurDayIndex() % fit.length;
    return fit.length > MEN ? fit.filter((_, i) => i !== off) : fit;
  }

  // ——— loyalty

  static addWorderFavorability(workerId: number | string, change: number): void {
    const info = this.getWorkerInfo(workerId);
    if (!info) return;
    const { name, walkOutChatId } = cfg.get_worker_db(workerId)!;
    info.favorability = clamp(info.favorability + change, 0, MAX_LOYALTY);
    game.mgrTip.tellInPassing(`${name}忠诚度${getNumberStr(change)}`);
    if (info.favorability <= 0) {
      this.letGo(String(workerId));
      if (walkOutChatId) game.mgrContracter.addNewChat(workerId, walkOutChatId);
    }
    this.saveRecord();
    MsgHandler.sendMsg('MSG_WORKER_FAVORABILITY_CHANGED');
  }
  /** Says what a worker will do better in the long project with more loyalty; '' if nothing more, or if the building is finished. */
  static tellNextGift(workerId: number | string): string {
    const loyalty = this.getWorkerInfo(workerId)?.favorability ?? 0;
    const bands = Object.values(cfg.get_worker_state_db_map())
      .filter((band) => band.workerId === Number(workerId))
      .sort((a, b) => a.favorabilityRange[0] - b.favorabilityRange[0]);
    const next = bands.findIndex(({ favorabilityRange: [from] }) => from > loyalty);
    if (next < 1 || this.record.bFinishLongTermEngeering) return '';
    const { favorabilityRange, brikAmoutsGoodState } = bands[next]!;
    const bCarriesMore = brikAmoutsGoodState[0] > bands[next - 1]!.brikAmoutsGoodState[0];
    return `忠诚到${favorabilityRange[0]}，长工程${bCarriesMore ? '多扛一块' : '走得快'}`;
  }
  /** Lets a worker leave whose loyalty is used up. At least three workers always stay, because no job can begin with fewer. */
  private static letGo(workerId: string): void {
    const staying = this.getStayingWorkerIds();
    if (staying.includes(workerId) && staying.length > MEN) this.record.banWorkerIds.push(workerId);
  }
  /** Whether the worker has left. The player can still talk them into coming back. */
  static isWorkerGone(workerId: number | string): boolean {
    return this.record.banWorkerIds.includes(String(workerId));
  }
  static takeBack(workerId: number | string): void {
    const info = this.getWorkerInfo(workerId);
    if (!info) return;
    this.record.banWorkerIds = this.record.banWorkerIds.filter((id) => id !== String(workerId));
    info.favorability = Math.max(info.favorability, LOYALTY_ON_RETURN);
    this.saveRecord();
    MsgHandler.sendMsg('MSG_WORKER_FAVORABILITY_CHANGED');
  }

  // ——— illness

  static isWorkerSick(workerId: number | string): boolean {
    return this.record.sickedWorkerInfo[workerId]?.bSick ?? false;
  }
  static sickWorker(workerId: number | string, recoveryTime: number, kind: (typeof sick_type)[keyof typeof sick_type] | 0): void {
    this.record.sickedWorkerInfo[workerId] = { startTime: game.mgrGameTimer.getCurTime(), recoveryTime, bSick: true };
    const notes = Object.values(cfg.get_worker_life_desc_db_map()).filter((note) => note.workerId === Number(workerId) && note.sickType === kind);
    const note = randomOne(notes);
    if (note) this.record.workerLifeDescInfo[workerId] = { descId: note.id, bRead: false };
    this.saveRecord();
  }
  /** Called each game hour. */
  static tryRecoveryWorker(): void {
    for (const [id, entry] of Object.entries(this.record.sickedWorkerInfo)) {
      if (!entry.bSick || game.mgrGameTimer.elapsed(entry.startTime) <= 3600 * entry.recoveryTime) continue;
      entry.bSick = false;
      const note = this.record.workerLifeDescInfo[id];
      if (note) note.bRead = false;
      game.mgrTip.showMsgTip(`生病的工友${cfg.get_worker_db(id)?.name ?? ''}好像康复了，去看看吧`);
    }
  }

  static getWorkerLifeDescInfo(workerId: number | string): LifeNote | undefined {
    return this.record.workerLifeDescInfo[workerId];
  }
  static isHaveNotReadWorkerLife(): boolean {
    return Object.values(this.record.workerLifeDescInfo).some(({ bRead }) => !bRead);
  }
  static readWorkerLife(): void {
    if (!this.isHaveNotReadWorkerLife()) return;
    for (const note of Object.values(this.record.workerLifeDescInfo)) note.bRead = true;
    this.saveRecord();
  }

  /** Called after a day of the long project without overtime: a worker waits at the materials factory with something to tell. */
  static tryStartWorkerTip(): void {
    const waits = this.getStayingWorkerIds().filter((id) => AT_THE_FACTORY.includes(id) && !this.isWorkerSick(id));
    const workerId = waits[random(0, waits.length - 1)];
    if (workerId) MsgHandler.sendMsg('MSG_SHOW_WORKER_TIP', workerId);
  }
}
/** Ids of the workers who can wait at the factory. */
const AT_THE_FACTORY = ['1', '3'];
