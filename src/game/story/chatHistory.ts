import { cfg } from '@/cfg';
import type { PlotChatRow } from './rows';

/** A message as it is saved. */
export interface ChatEntry {
  chatId: number;
  /** Game time. */
  time: number;
  bRead: boolean;
  /** Whether somebody is typing the next message. */
  bInputing: boolean;
  /** Seconds until the next message comes. */
  nextDelay: number;
}

const rowOf = (chatId: number | undefined): PlotChatRow | undefined => cfg.get_plot_chat_db(chatId ?? 0);
export const nextsOf = (chatId: number | undefined): readonly number[] => rowOf(chatId)?.nextIds ?? [];

/** Whether a talk was left unfinished after this message, and another one began. */
const isLeft = ({ chatId }: ChatEntry, i: number, history: readonly ChatEntry[]): boolean =>
  nextsOf(chatId).length > 0 && rowOf(history[i + 1]?.chatId)?.bFirst === true;

/** Shortens a history to what can't be found again in the rows: where talks begin and end, which way they went, and the last message. */
export function optimizeOneHistoryChatLinkList(history: readonly ChatEntry[]): ChatEntry[] {
  if (history.length < 2) return [...history];
  const afterFork = new Set(Object.values(cfg.get_plot_chat_db_map()).flatMap(({ nextIds = [] }) => (nextIds.length > 1 ? nextIds : [])));
  return history.filter((entry, i) => {
    const { chatId } = entry;
    const bEnd = i === history.length - 1 || nextsOf(chatId).length === 0 || isLeft(entry, i, history);
    return bEnd || rowOf(chatId)?.bFirst || afterFork.has(chatId);
  });
}

/** Restores all messages of a shortened history. Kept messages are returned as the same objects. */
export function wholeHistory(history: readonly ChatEntry[]): ChatEntry[] {
  const kept = new Map(history.map((entry) => [entry.chatId, entry]));
  const ends = new Set([...history.filter(isLeft), ...history.slice(-1)].map(({ chatId }) => chatId));
  const whole: ChatEntry[] = [];
  for (const { chatId: start } of history.filter(({ chatId }) => rowOf(chatId)?.bFirst)) {
    const seen = new Set<number>();
    for (let chatId: number | undefined = start; chatId && !seen.has(chatId); ) {
      seen.add(chatId);
      whole.push(kept.get(chatId) ?? { chatId, time: 0, bRead: true, bInputing: false, nextDelay: 0 });
      if (ends.has(chatId)) break;
      const nexts = nextsOf(chatId);
      chatId = nexts.findLast((id) => nexts.length > 1 && kept.has(id)) ?? nexts[0];
    }
  }
  return whole;
}
