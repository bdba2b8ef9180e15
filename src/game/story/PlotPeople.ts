import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { getNumberStr } from '@/zvframework/tools/texts';
import type { Card } from './card';
import type { ChatEntry } from './chatHistory';

export interface SeriesEntry {
  curTaskId: number;
  /** Game time at which that step began. */
  taskStartTime: number;
  /** 2 pinned, 1 pinned before, 0 all others. */
  sortOrder: number;
}
interface Feelings {
  /** Filled only in early saves: `mgrSocialize` keeps the favour now. */
  favorability: number;
  rely: number;
  trust: number;
}
export interface NpcInfo extends Feelings {
  /** Whether the person is in the messenger's list. */
  bUnlocked: boolean;
  historyChat: ChatEntry[];
  /** First message of the talk that goes on; 0 when none does. */
  curStartChatId: number;
}
const chat: ChatEntry = { chatId: 0, time: 0, bRead: true, bInputing: false, nextDelay: 0 };
const stranger = (): NpcInfo => ({ favorability: 0, rely: 0, trust: 0, bUnlocked: false, historyChat: listOf(chat), curStartChatId: 0 });

interface PlotRecord {
  /** First step of a series → its state. A series that never began has none. */
  taskInfos: Record<number, SeriesEntry>;
  npcInfos: Record<number, NpcInfo>;
  /** Series that have begun since the player last opened the list. */
  newTaskNum: number;
  /**
   * Series → day on which the player last answered the invitation to it, plus a half in the evening. Key 0: the same for the last invitation of all.
   */
  askedOn: Record<number, number>;
  /** Task for which the player saves money. */
  dream: number;
  /** Steps that were finished and claimed on `day`. */
  done: { day: number; taskIds: number[] };
  /** All claimed steps, the newest last. Skipped steps aren't in it. */
  claimed: number[];
  /** The last day on which the card named a treat while the player saved for something large. */
  treatOn: number;
  /** People who have spoken with the player on `day`, the newest last. */
  met: { day: number; names: string[] };
  /** Saved, so that the card is the same after a restart. */
  card: Card;
}

const feelings = {
  favorability: { name: '好感度', changed: 'MSG_FAVORABILITY_CHANGED' },
  rely: { name: '依赖度', changed: 'MSG_RELY_CHANGED' },
  trust: { name: '信赖度', changed: 'MSG_TRUST_CHANGED' },
} as const;

/** Keeps the feelings of the people in the stories for the player: favour, reliance and trust. */
export class PlotPeople extends GameManager {
  static override readonly RECORD_KEY = 'mgrPlot';
  /** The record is always changed in place, so that no copy of it is outdated. */
  protected static record: PlotRecord;

  protected static loadRecord(): void {
    this.record = this.read<PlotRecord>({
      taskInfos: mapOf({ curTaskId: 0, taskStartTime: 0, sortOrder: 0 }),
      npcInfos: mapOf(stranger()),
      newTaskNum: 0,
      askedOn: mapOf(0),
      dream: 0,
      done: { day: 0, taskIds: listOf(0) },
      claimed: listOf(0),
      treatOn: 0,
      met: { day: 0, names: listOf('') },
      card: { day: 0, rows: listOf(0), left: mapOf(0), tended: mapOf(0) },
    });
    cfg.forDb_plot_npc_db((_id, { id }) => {
      this.record.npcInfos[id] = { ...stranger(), ...this.record.npcInfos[id] };
    });
  }
  static getNpcInfo(npcId: number): NpcInfo | undefined {
    return this.record.npcInfos[npcId];
  }

  protected static moveFavour(): void {
    for (const [npcId, info] of Object.entries(this.record.npcInfos)) {
      const person = cfg.get_plot_npc_db(npcId);
      if (!person || !info.favorability) continue;
      game.mgrSocialize.addFavorite(person.npcTag, info.favorability);
      info.favorability = 0;
      this.save(this.record);
    }
  }

  static getFavorite(npcId: number): number {
    return game.mgrSocialize.getFavorite(cfg.get_plot_npc_db(npcId)?.npcTag ?? '');
  }
  static addFavorability(npcId: number, amount: number): void {
    const person = cfg.get_plot_npc_db(npcId);
    if (!person || !amount || !game.mgrSocialize.knows(person.npcTag)) return;
    const change = scaled(amount);
    game.mgrSocialize.addFavorite(person.npcTag, change);
    this.keepFavour(npcId);
    this.save(this.record);
    this.tell(person.name, 'favorability', change);
  }
  static addRely(npcId: number, amount: number): void {
    this.feel(npcId, 'rely', amount);
  }
  static addTrust(npcId: number, amount: number): void {
    this.feel(npcId, 'trust', amount);
  }
  private static feel(npcId: number, kind: 'rely' | 'trust', amount: number): void {
    const person = cfg.get_plot_npc_db(npcId);
    if (!person || !amount) return;
    const info = this.record.npcInfos[npcId]!;
    const change = scaled(amount);
    info[kind] = Math.max(0, info[kind] + change, leastOf(npcId)[kind]);
    this.save(this.record);
    this.tell(person.name, kind, change);
  }
  private static keepFavour(npcId: number): void {
    const { favorability } = leastOf(npcId);
    if (favorability && this.getFavorite(npcId) < favorability) game.mgrSocialize.setFavorite(cfg.get_plot_npc_db(npcId)!.npcTag, favorability);
  }
  /** Lifts a partner's favour to at least the level of the relationship. */
  static loadResetLoverInfos(): void {
    for (const [id, info] of Object.entries(this.record.npcInfos)) {
      const { rely, trust } = leastOf(Number(id));
      this.keepFavour(Number(id));
      info.rely = Math.max(info.rely, rely);
      info.trust = Math.max(info.trust, trust);
    }
    this.save(this.record);
  }
  private static tell(who: string, kind: keyof Feelings, amount: number): void {
    const { name, changed } = feelings[kind];
    game.mgrTip.showMsgTip(`${who}${name}${getNumberStr(amount)}`);
    MsgHandler.sendMsg(changed);
  }
}

/** Returns a change of feelings, which is larger for testers, so that they get on faster with people. */
const scaled = (amount: number): number => (amount > 0 ? amount * game.mgrGame.getAlphaTestAddScale() : amount);
/** Returns the lowest values that a girlfriend's feelings can have; 0 for everybody else. */
function leastOf(npcId: number): Feelings {
  const { mgrLove } = game;
  if (!mgrLove.isLover(npcId)) return { favorability: 0, rely: 0, trust: 0 };
  return {
    favorability: mgrLove.getLoverMinFavorability(npcId),
    rely: mgrLove.getLoverMinRely(npcId),
    trust: mgrLove.getLoverMinTrust(npcId),
  };
}
