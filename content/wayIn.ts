import type { OptionRow } from '@/game/options/rows';
import type { StoryRow, TaskTriggerConditionRow } from '@/game/story/rows';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import type { Told } from './goods/series/series';
import type { Speakers } from './goods/talk';
import type { Thank } from './goods/thanks';

/**
 * Who answers (his row in `fix_NPC_feedback_db`), his portrait, what he says by turns, and what he offers, by name. `/angry …` says it
 * with that face. Whoever talks already gets new offers by `[23, '', [], ['sellVase']]`.
 */
export type Talk = readonly [id: number, portrait: string, lines: readonly string[], offers?: readonly string[]];
/** What somebody who talks already says as well, as long as it fits; '' always does. With 'first' he makes himself known to who meets him then. */
export type Moment = readonly [id: number, when: string, line: string, meets?: 'first'];
/** What can be done, by the name under which somebody offers it. */
export type Offers = Readonly<Record<string, Omit<OptionRow, 'effects'> & Partial<Pick<OptionRow, 'effects'>>>>;

/**
 * All by which the town leads to a feature: the file `wayIn.ts` beside its rows. A storyline is told the same way in a file of its own,
 * such as `river.story.ts`: who asks the player along and from which day on, the steps, and the talks. Everything may be left out.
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
  /** What who asked says when it is done, where the story does not end in a talk: `[FIRST, 'xin/smile', '刻得不错。']`. */
  thanks?: readonly Thank[];
  /** What answers in these stories do. */
  options?: readonly OptionRow[];
}

export const wayIn = (way: WayIn): WayIn => way;
