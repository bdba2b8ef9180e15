import type { OptionRow } from '@/game/options/rows';
import type { PlotChatRow } from '@/game/story/rows';

/** The writers, by the numbers of the cast. */
export const who = {
  mother: 2,
  qiyue: 4,
  miao: 7,
  lei: 8,
  tinger: 11,
  song: 13,
  yuan: 16,
  yuyan: 18,
  nuan: 20,
  bai: 23,
  lu: 24,
  feng: 25,
  ling: 26,
  chai: 28,
} as const;

/** What the player may say: the words on the button, the message, what the other answers, and what he thinks of it. */
export type Answer = readonly [title: string, message: string, reply?: string, favour?: number];
/** A message of the other, or what may be answered. */
export type Turn = string | readonly Answer[];

interface When {
  Condition?: string;
  /** What the other has to think of the player, at least. */
  favour?: number;
  /** What comes with the last message. */
  effects?: OptionRow['effects'];
  /**
   * How he writes for the first time to somebody who is a good friend by then. What is asked at a first meeting is left out. A talk with such
   * words comes before all others of this writer.
   */
  friend?: string;
}
export interface Talk {
  rows: PlotChatRow[];
  options: OptionRow[];
}

/** Beside the id of the talk: saves know them. */
const OPTIONS = 507_100_000;
/** What one thinks of a good friend, and the place of what he writes to one, behind all messages of a talk. */
const [FRIEND, TO_A_FRIEND] = [60, 99];
/** Seconds: long messages take longer, and nobody thinks that he gets no answer. */
const typing = (message: string): number => (message.length > 24 ? 1.2 : 0.6);

/**
 * A talk in the messenger, which is had once. `id`, below 100 or above 10,000, is its first message; the others follow from it, so that a talk may grow
 * without touching the next one. After each answer the ways come together again.
 */
export function talk(id: number, npcId: number, turns: readonly Turn[], when: When = {}): Talk {
  const rows: PlotChatRow[] = [];
  /** Messages that what is added next follows. */
  let ends: PlotChatRow[] = [];
  const add = (after: readonly PlotChatRow[], row: Partial<PlotChatRow>): PlotChatRow => {
    const one: PlotChatRow = { id: rows.length ? id * 100 + rows.length : id, npcId, mutexGroup: id, ...row };
    rows.push(one);
    for (const before of after) before.nextIds = [...(before.nextIds ?? []), one.id];
    return one;
  };
  /** Where it goes on once all questions are answered. */
  let rest: PlotChatRow | undefined;
  const says = (after: readonly PlotChatRow[], content: string) => add(after, { content, ...(after.length && { inputDelay: typing(content) }) });
  for (const turn of turns) {
    const before = ends;
    if (typeof turn === 'string') {
      ends = [says(before, turn)];
      if (before.length) rest ??= ends[0];
    } else {
      rest = undefined;
      ends = turn.map(([title, content, reply, addFavorability = 0]) => {
        const mine = add(before, { bPlayer: true, title, content, addFavorability });
        return reply ? says([mine], reply) : mine;
      });
    }
  }
  const { Condition, favour, effects, friend } = when;
  const firsts = [rows[0]!];
  if (friend) {
    const greeting = { id: id * 100 + TO_A_FRIEND, npcId, mutexGroup: id, content: friend, ...(rest && { nextIds: [rest.id] }) };
    rows.push(greeting);
    firsts.push(greeting);
    if (!rest) ends.push(greeting);
  }
  const options: OptionRow[] = [];
  const attach = (to: readonly PlotChatRow[], id: number, row: Partial<OptionRow>) => {
    options.push({ id, name: '街坊聊', effects: [], ...row });
    for (const one of to) one.effectOptionId = id;
  };
  const range = (i: number) => (friend ? [i * FRIEND, (1 - i) * FRIEND] : favour && [favour, 0]);
  for (const [i, first] of firsts.entries())
    Object.assign(first, { bFirst: true, ...(friend && { bMeeting: true }), ...(range(i) && { favorabilityRange: range(i) }) });
  if (Condition) attach(firsts, OPTIONS + id, { Condition });
  if (effects) attach(ends, OPTIONS + 100 + id, { effects });
  return { rows, options };
}
