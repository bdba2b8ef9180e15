import type { OptionRow } from '@/game/options/rows';
import type { StoryRow, TaskTriggerConditionRow } from '@/game/story/rows';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import type { Told } from './goods/series/series';
import type { Speakers } from './goods/talk';
import type { Thank } from './goods/thanks';

/**
 * All that a person says: the row in `fix_NPC_feedback_db`, the portrait, the lines in turn, and the offers by name. `/angry …` says a line with that
 * face. People who have lines already get new offers by `[23, '', [], ['sellVase']]`.
 */
export type Talk = readonly [id: number, portrait: string, lines: readonly string[], offers?: readonly string[]];
/**
 * One more line of a person who has lines already, for as long as its condition holds; '' for always. 'first': the person begins with it. 'now': the
 * person says nothing else as long as it holds.
 */
export type Moment = readonly [id: number, when: string, line: string, mark?: 'first' | 'now'];
/** What the player can do at people and houses, by the names that `Talk` uses. */
export type Offers = Readonly<Record<string, Omit<OptionRow, 'effects'> & Partial<Pick<OptionRow, 'effects'>>>>;

/**
 * Everything by which the town leads the player to a feature, in a file `wayIn.ts` beside its rows. A storyline has a file of its own in the same
 * form, such as `river.story.ts`: the question that begins it and its first day, the steps, and the talks. All fields are optional.
 */
export interface WayIn {
  /** New people and houses that answer, made by `person` and `house` of `goods/answering.ts`. */
  answers?: readonly FixNpcFeedbackRow[];
  /** Names and portraits of people who speak only here. `tellWith` lets them speak in stories. */
  speakers?: Speakers;
  offers?: Offers;
  talk?: readonly Talk[];
  moments?: readonly Moment[];
  /** Lines that people say when the player passes, by their names on the map. At most 16 characters each. */
  passing?: Readonly<Record<string, readonly string[]>>;
  /** First day on which the player is asked to join: in the son's life, and in the sister's. */
  asksHim?: readonly TaskTriggerConditionRow[];
  asksHer?: readonly TaskTriggerConditionRow[];
  /** The steps after the player has said yes, the same in both lives. */
  series?: readonly Told[];
  /** Steps that only one life has, or has in its own form: the son's, and the sister's. */
  seriesForHim?: readonly Told[];
  seriesForHer?: readonly Told[];
  stories?: readonly StoryRow[];
  /** A person's words at the end of a story that doesn't end in a talk: `[FIRST, 'xin/smile', '刻得不错。']`. */
  thanks?: readonly Thank[];
  /** Effects of the answers in these stories. */
  options?: readonly OptionRow[];
}

export const wayIn = (way: WayIn): WayIn => way;
