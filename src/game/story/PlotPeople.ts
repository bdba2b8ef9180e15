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
  /** Of earlier saves only: it has moved to where the whole town keeps it. */
  favorability: number;
  rely: number;
  trust: number;
}
export interface NpcInfo extends Feelings {
  /** On the list of the messenger. */
  bUnlocked: boolean;
  historyChat: ChatEntry[];
  /** First message of the talk that goes on; 0 when none does. */
  curStartChatId: number;
}
const chat: ChatEntry = { chatId: 0, time: 0, bRead: true, bInputing: false, nextDelay: 0 };
const stranger = (): NpcInfo => ({ favorability: 0, rely: 0, trust: 0, bUnlocked: false, historyChat: listOf(chat), curStartChatId: 0 });

interface PlotRecord {
  /** First step → where the series is. A series that never began has none. */
  taskInfos: Record<number, SeriesEntry>;
  npcInfos: Record<number, NpcInfo>;
  /** Series that began since the list was last looked at. */
  newTaskNum: number;
  /** Series → day on which the player last answered whether he joins in, and a half when it was in the evening; 0 → when anybody asked. */
  askedOn: Record<number, number>;
  /** What the card has the player save for. */
  dream: number;
  /** Steps that were done and claimed on this day. */
  done: { day: number; taskIds: number[] };
  /** All of them, the last one last. A step that was passed over is none. */
  claimed: number[];
  /** The last day on which he got something small beside a large sum. */
  treatOn: number;
  /** Who has spoken with the player on this day, the last one last. */
  met: { day: number; names: string[] };
  /** It is the same one after a closed page. */
  card: Card;
}

const feelings = {
  favorability: { name: '好感度', changed: 'MSG_FAVORABILITY_CHANGED' },
  rely: { name: '依赖度', changed: 'MSG_RELY_CHANGED' },
  trust: { name: '信赖度', changed: 'MSG_TRUST_CHANGED' },
} as const;

/** What the people of the stories think of the player. */
export class PlotPeople extends GameManager {
  static override readonly RECORD_KEY = 'mgrPlot';
  /** Changed in place: no copy of the save is ever behind. */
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

/** Testers get on faster with people. */
const scaled = (amount: number): number => (amount > 0 ? amount * game.mgrGame.getAlphaTestAddScale() : amount);
/** 0: there is no least. */
function leastOf(npcId: number): Feelings {
  const { mgrLove } = game;
  if (!mgrLove.isLover(npcId)) return { favorability: 0, rely: 0, trust: 0 };
  return {
    favorability: mgrLove.getLoverMinFavorability(npcId),
    rely: mgrLove.getLoverMinRely(npcId),
    trust: mgrLove.getLoverMinTrust(npcId),
  };
}
