import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { DAY } from '@/zvframework/tools/time';
import { Crew, type InvitedWorker, type WorkerChatEntry } from './Crew';
import type { WorkerChatRow } from './rows';

const CHANGED = 'MSG_WORKER_CHAT_CHANGED';
/** Seconds between the end of typing and the line. */
const PAUSE = 0.2;
/** Last lines with a worker that the save keeps. */
const MAX_SAVED_LINES = 40;

const rowOf = (chatId: number | undefined): WorkerChatRow | undefined => cfg.get_worker_chat_db(chatId ?? 0);
const rounded = (seconds: number): number => Math.round(seconds * 1e4) / 1e4;

/** The chats between the player and the workers, in the app 工友圈. */
export class WorkerChats extends Crew {
  /** Worker → first lines of talks, sorted by who writes them. */
  protected static chatCfgs = new Map<number, { playerChatIds: number[]; npcChatIds: number[] }>();

  protected static loadConfig(): void {
    this.chatCfgs = new Map();
    cfg.forDb_worker_chat_db((_id, { id, workerId, bFirst, bPlayer }) => {
      const talks = this.chatCfgs.get(workerId) ?? { playerChatIds: [], npcChatIds: [] };
      this.chatCfgs.set(workerId, talks);
      if (bFirst) talks[bPlayer ? 'playerChatIds' : 'npcChatIds'].push(id);
    });
  }
  /** Drops lines that this version no longer has, and lets an interrupted talk go on. */
  protected static mendChats(): void {
    for (const info of Object.values(this.record.invitedWorkders)) {
      info.historyChat = info.historyChat.filter(({ chatId }) => rowOf(chatId));
      for (const entry of info.historyChat) entry.nextDelay = rounded(entry.nextDelay);
      const last = info.historyChat.at(-1);
      if (last) last.bInputing = false;
      if (!rowOf(info.curStartChatId)) info.curStartChatId = 0;
    }
  }

  /** Returns the chats as they are saved: the last lines, and older lines that mark the topic of a talk, so that no talk comes twice. */
  static getLimitHistoryChat(): Record<string, InvitedWorker> {
    const limited = (history: WorkerChatEntry[]) =>
      history.filter(({ chatId }, i) => i >= history.length - MAX_SAVED_LINES || Boolean(rowOf(chatId)?.mutexGroup));
    return Object.fromEntries(
      Object.entries(this.record.invitedWorkders).map(([id, info]) => [id, { ...info, historyChat: limited(info.historyChat) }]),
    );
  }
  static override saveRecord(): void {
    this.save({ ...this.record, invitedWorkders: this.getLimitHistoryChat() });
  }

  // ——— lists and counts

  /** Workers with a chat, the latest writer first. */
  static getHaveChatWorkerIds(): string[] {
    const written = (id: string) => this.getWorkerInfo(id)!.historyChat.at(-1)?.time ?? 0;
    return Object.keys(this.record.invitedWorkders).sort((a, b) => written(b) - written(a));
  }
  /** Unread lines, and talks that the player could begin. */
  static getNpcMessageAmount(workerId: number | string): number {
    const unread = this.getWorkerInfo(workerId)?.historyChat.filter(({ bRead }) => !bRead).length ?? 0;
    return unread + this.getPlayerChatIds(workerId).filter((chatId) => rowOf(chatId)?.mutexGroup).length;
  }
  static getMessageAmount(): number {
    return Object.keys(this.record.invitedWorkders).reduce((sum, id) => sum + this.getNpcMessageAmount(id), 0);
  }

  // ——— talking

  static addNewChat(workerId: number | string, chatId: number): void {
    const info = this.getWorkerInfo(workerId);
    const row = rowOf(chatId);
    if (!row || !info) {
      console.error(`${chatId} 不存在, 这个问题必须处理!!!`);
      return;
    }
    const entry: WorkerChatEntry = { chatId, time: game.mgrGameTimer.getCurTime(), bRead: false, bInputing: false, nextDelay: 0 };
    info.historyChat.push(entry);
    const typing = rowOf(row.nextIds[0])?.inputDelay ?? 0;
    if (typing > 0) {
      entry.bInputing = true;
      slot.after(typing, () => Object.assign(entry, { bInputing: false, nextDelay: PAUSE }));
    }
    if (row.bFirst) info.curStartChatId = chatId;
    if (row.nextIds.length === 0) info.curStartChatId = 0;
    if ((row.addFavorability ?? 0) > 0) this.addWorderFavorability(workerId, row.addFavorability!);
    if (row.effectOptionId) game.GameProxy.useOption(cfg.get_fix_NPC_option_db(row.effectOptionId));
    this.saveRecord();
    MsgHandler.sendMsg(CHANGED);
  }

  /** First lines from which the player can choose; none for a new worker, who writes first. */
  static getPlayerChatIds(workerId: number | string): number[] {
    const info = this.getWorkerInfo(workerId);
    if (!info?.historyChat.length || info.curStartChatId) return [];
    return this.openings(info, this.chatCfgs.get(Number(workerId))?.playerChatIds ?? []);
  }
  private static openings(info: InvitedWorker, chatIds: readonly number[]): number[] {
    const had = new Set(info.historyChat.map(({ chatId }) => rowOf(chatId)?.mutexGroup).filter(Boolean));
    const silence = game.mgrGameTimer.elapsed(info.historyChat.at(-1)?.time ?? 0) / DAY;
    return chatIds.filter((chatId) => {
      const { mutexGroup, afterGroup, daysLater = 0, Condition: when, favorabilityRange: [least = 0, most = 0] = [] } = rowOf(chatId)!;
      return (
        !had.has(mutexGroup) &&
        (!least || info.favorability >= least) &&
        (!most || info.favorability <= most) &&
        (!afterGroup || had.has(afterGroup)) &&
        silence >= daysLater &&
        Condition.holds(when, `worker_chat_db ${chatId}`)
      );
    });
  }

  /** Lets each worker go on with a talk, or begin one. */
  static wantTalkWithPlayer(seconds: number): void {
    for (const [id, info] of Object.entries(this.record.invitedWorkders)) {
      if (info.curStartChatId) this.goOn(id, info, seconds);
      // A worker who has left doesn't begin a talk.
      else if (!this.isWorkerGone(id)) this.begin(id, info);
    }
  }
  private static begin(workerId: string, info: InvitedWorker): void {
    const all = this.chatCfgs.get(Number(workerId))?.npcChatIds ?? [];
    const open = this.openings(info, all).filter((opening) => !rowOf(opening)!.bBanAutoTrigger);
    // Talks with a condition come first: news of an illness, for example, can't wait for a joke.
    const pressing = open.filter((opening) => rowOf(opening)!.Condition);
    const chatId = randomOne(pressing.length > 0 ? pressing : open);
    if (chatId) this.addNewChat(workerId, chatId);
  }
  private static goOn(workerId: string, info: InvitedWorker, seconds: number): void {
    const last = info.historyChat.at(-1);
    if (!last) {
      info.curStartChatId = 0;
      this.saveRecord();
      return;
    }
    if (last.bInputing) return;
    last.nextDelay = rounded(last.nextDelay - seconds);
    if (last.nextDelay > 0) return;
    const row = rowOf(last.chatId);
    if (!row) {
      console.error(`微信聊天id: ${last.chatId} 不存在!`);
      return;
    }
    const next = rowOf(row.nextIds[0]);
    if (!next) {
      info.curStartChatId = 0;
      this.saveRecord();
      MsgHandler.sendMsg(CHANGED);
    } else if (!next.bPlayer && !this.isWaiting(next)) this.addNewChat(workerId, randomOne(row.nextIds)!);
  }
  /** Whether the worker writes this line only after a task that isn't finished yet. */
  static isWaiting({ preMainTaskId }: WorkerChatRow): boolean {
    return Boolean(preMainTaskId) && !game.mgrPlot.isTaskFinished(preMainTaskId!);
  }

  /** Called about three times a second while the player is in town. */
  static tryUpdate(seconds = 0.3): void {
    this.wantTalkWithPlayer(seconds);
  }
}
