import type { OptionRow } from '@/game/options/rows';
import type { StoryRow, TaskTriggerConditionRow } from '@/game/story/rows';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import type { Told } from './goods/series/series';
import type { Speakers } from './goods/talk';
import type { Thank } from './goods/thanks';

/**
 * A person's row in `fix_NPC_feedback_db`, his portrait, his lines by turns, and his offers, by name. `/angry …` says it
 * with that face. People with lines already get new offers by `[23, '', [], ['sellVase']]`.
 */
export type Talk = readonly [id: number, portrait: string, lines: readonly string[], offers?: readonly string[]];
/**
 * One more line of a person who talks already, as long as its condition holds; '' always does. With 'first' he introduces himself by it, and with 'now'
 * he says nothing else as long as it holds.
 */
export type Moment = readonly [id: number, when: string, line: string, mark?: 'first' | 'now'];
/** What can be done, by the name under which somebody offers it. */
export type Offers = Readonly<Record<string, Omit<OptionRow, 'effects'> & Partial<Pick<OptionRow, 'effects'>>>>;

/**
 * All by which the town leads to a feature: the file `wayIn.ts` beside its rows. A storyline is told the same way in a file of its own,
 * such as `river.story.ts`: the invitation and its first day, the steps, and the talks. Everything may be left out.
 */
export interface WayIn {
  /** New people and houses that answer: `person` and `house` of `goods/answering.ts`. */
  answers?: readonly FixNpcFeedbackRow[];
  /** Names and portraits that nobody else knows; `tellWith` lets them speak in stories. */
  speakers?: Speakers;
  offers?: Offers;
  talk?: readonly Talk[];
  moments?: readonly Moment[];
  /** What people say when the player passes, by their names on the map: at most 16 signs. */
  passing?: Readonly<Record<string, readonly string[]>>;
  /** From which day on he is asked along, and she. */
  asksHim?: readonly TaskTriggerConditionRow[];
  asksHer?: readonly TaskTriggerConditionRow[];
  /** What follows when the player says yes, the same in both lives. */
  series?: readonly Told[];
  /** What only he lives through, or lives through in his own way; and she. */
  seriesForHim?: readonly Told[];
  seriesForHer?: readonly Told[];
  stories?: readonly StoryRow[];
  /** The client's thanks at the end, where the story does not end in a talk: `[FIRST, 'xin/smile', '刻得不错。']`. */
  thanks?: readonly Thank[];
  /** What answers in these stories do. */
  options?: readonly OptionRow[];
}

export const wayIn = (way: WayIn): WayIn => way;
