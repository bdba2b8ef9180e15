import type { StoryRow } from '@/game/story/rows';
import { people, readLine, type Who } from '../talk';

/**
 * An answer of the player: the text of its button, the player's words, the heroine's reply, the favour that it adds, and an option that it triggers.
 */
export type Reply = readonly [title: string, says: string, answer?: string, favour?: number, effect?: number];
/**
 * A turn of a talk with a heroine. `/smile …` is hers, with that face; `我：/shy …` the player's; `~ …` narration; `song：/happy …` somebody else's. A
 * list holds the possible answers to the turn before it; the talk then goes on the same way for all.
 */
export type Line = string | readonly Reply[];
export interface Heroine {
  who: Who;
  npcId: number;
}

type Link = (next: number) => void;

export function tell(id: number, { who, npcId }: Heroine, lines: readonly Line[]): StoryRow[] {
  const rows: StoryRow[] = [];
  /** Turns that the next one follows: more than one after a choice, because each answer has its own reply. */
  let ends: Link[] = [];
  const add = (line: string, more: Partial<StoryRow> = {}): StoryRow => {
    const [, name = '', rest = line] = /^(我|~|[a-z]+)(?:：| )([\s\S]*)$/.exec(line) ?? [];
    const speaker = name === '我' ? 'role' : name === '~' ? null : ((name || who) as Who);
    const { face = 'talk', hears, words } = readLine(rest);
    const [talker, portrait] = speaker ? people[speaker] : [];
    const turn: Partial<StoryRow> = speaker
      ? { talker: talker!, iconHead: `portrait/${portrait}/${face}`, ...(hears && { hears }), conversation: words }
      : { narrator: words };
    const row: StoryRow = { id: id + rows.length, ...turn, ...more };
    rows.push(row);
    return row;
  };
  const goesOn =
    (row: StoryRow): Link =>
    (next) => {
      row.continueJumpId = next;
    };
  for (const line of lines) {
    if (typeof line === 'string') {
      const row = add(line);
      for (const end of ends) end(row.id);
      ends = [goesOn(row)];
      continue;
    }
    const asked = rows.at(-1)!;
    const jumps = line.map(() => 0);
    Object.assign(asked, {
      textOptionTitles: line.map(([title]) => title),
      textOptions: line.map(([, says]) => says),
      optionEffects: line.map(([, , , , effect = 0]) => effect),
      optionJumpId: jumps,
    });
    ends = line.map(([, , answer, addFavority = 0], i) => {
      if (!answer) return (next) => void (jumps[i] = next);
      const row = add(answer, addFavority ? { npcId, addFavority } : {});
      jumps[i] = row.id;
      return goesOn(row);
    });
  }
  return rows;
}

/** Returns several talks with a heroine. `talks`: lines by the id with which the talk begins. */
export const told = (her: Heroine, talks: Readonly<Record<number, readonly Line[]>>): StoryRow[] =>
  Object.entries(talks).flatMap(([id, lines]) => tell(Number(id), her, lines));
/** Returns talks of the heroine with other people. The player sees them with her as the one who speaks and answers. */
export const throughHerEyes = (her: Heroine, talks: Readonly<Record<number, readonly Line[]>>): StoryRow[] =>
  told(her, talks).map((row) => ({ ...row, self: people[her.who][1] }));
