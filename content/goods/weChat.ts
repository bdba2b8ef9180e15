import type { OptionRow } from '@/game/options/rows';
import type { PlotChatRow } from '@/game/story/rows';

/** People who write to the player, with their ids. */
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

/** An answer of the player: the text of its button, the message, the reply, and the favour that it adds. */
export type Answer = readonly [title: string, message: string, reply?: string, favour?: number];
/** A message of the writer, or the player's possible answers. */
export type Turn = string | readonly Answer[];

interface When {
  Condition?: string;
  /** Least favour that the player needs with the writer. */
  favour?: number;
  /** Effects that come with the last message. */
  effects?: OptionRow['effects'];
  /**
   * First words to a player who is a good friend already. Questions for a first meeting are left out then, and the talk comes before all others of
   * this writer.
   */
  friend?: string;
}
export interface Talk {
  rows: PlotChatRow[];
  options: OptionRow[];
}

/** Added to the id of a talk for the ids of its options. Never changes, because saves know them. */
const OPTIONS = 507_100_000;
/** `FRIEND`: favour of a good friend. `TO_A_FRIEND`: place of the words to a friend, after all other messages of a talk. */
const [FRIEND, TO_A_FRIEND] = [60, 99];
/** Returns the seconds for which the writer types. The time is short, so that the player doesn't think that no answer comes. */
const typing = (message: string): number => (message.length > 24 ? 1.2 : 0.6);

/**
 * Returns a talk in the messenger, which comes only once. After each answer it goes on the same way.
 * `id`: its first message, below 100 or above 10,000. The other ids are built from it, so that a talk can grow without touching the next one.
 */
export function talk(id: number, npcId: number, turns: readonly Turn[], when: When = {}): Talk {
  const rows: PlotChatRow[] = [];
  /** Messages that the next one follows: more than one after a choice, because each answer can have its own reply. */
  let ends: PlotChatRow[] = [];
  const add = (after: readonly PlotChatRow[], row: Partial<PlotChatRow>): PlotChatRow => {
    const one: PlotChatRow = { id: rows.length ? id * 100 + rows.length : id, npcId, mutexGroup: id, ...row };
    rows.push(one);
    for (const before of after) before.nextIds = [...(before.nextIds ?? []), one.id];
    return one;
  };
  /** Message with which the talk goes on after the words to a friend: the first one after all questions. */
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
