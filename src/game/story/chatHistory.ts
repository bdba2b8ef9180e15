import { cfg } from '@/cfg';
import type { PlotChatRow } from './rows';

/** A message as the save keeps it. */
export interface ChatEntry {
  chatId: number;
  /** Game time. */
  time: number;
  bRead: boolean;
  /** Somebody is typing what follows. */
  bInputing: boolean;
  /** Seconds until it comes. */
  nextDelay: number;
}

const rowOf = (chatId: number | undefined): PlotChatRow | undefined => cfg.get_plot_chat_db(chatId ?? 0);
export const nextsOf = (chatId: number | undefined): readonly number[] => rowOf(chatId)?.nextIds ?? [];

/** Keeps only what can't be told from the rows: where talks begin and end, which way they went, and the last message. */
export function optimizeOneHistoryChatLinkList(history: readonly ChatEntry[]): ChatEntry[] {
  if (history.length < 2) return [...history];
  const afterFork = new Set(Object.values(cfg.get_plot_chat_db_map()).flatMap(({ nextIds = [] }) => (nextIds.length > 1 ? nextIds : [])));
  return history.filter(
    ({ chatId }, i) => i === history.length - 1 || rowOf(chatId)?.bFirst || nextsOf(chatId).length === 0 || afterFork.has(chatId),
  );
}

/** All messages again, from what was kept. Those that were kept are given themselves. */
export function wholeHistory(history: readonly ChatEntry[]): ChatEntry[] {
  const kept = new Map(history.map((entry) => [entry.chatId, entry]));
  const last = history.at(-1)?.chatId;
  const whole: ChatEntry[] = [];
  for (const { chatId: start } of history.filter(({ chatId }) => rowOf(chatId)?.bFirst)) {
    const seen = new Set<number>();
    for (let chatId: number | undefined = start; chatId && !seen.has(chatId); ) {
      seen.add(chatId);
      whole.push(kept.get(chatId) ?? { chatId, time: 0, bRead: true, bInputing: false, nextDelay: 0 });
      if (chatId === last) break;
      const nexts = nextsOf(chatId);
      chatId = nexts.findLast((id) => nexts.length > 1 && kept.has(id)) ?? nexts[0];
    }
  }
  return whole;
}
