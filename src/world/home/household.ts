import type { HouseBuyEventRow } from './rows';

/** The hour at which everybody is back from work, until bedtime. */
export const EVENING = 17;

/** What a home from inside has to know of the player's family. */
export interface Household {
  todayOf(parent: 'NPCFather' | 'NPCMother'): 'work' | 'overtime' | 'errands';
  isSisterComed(): boolean;
  /** Whether the player is to look for one of them somewhere in town. */
  isSought(npcName: string): boolean;
  /** Whether the father lives near enough to take hold of the other end. */
  doesFatherHelp(): boolean;
  /** Of the rows from which this night is drawn. */
  getTriggerEventType(): HouseBuyEventRow['type'];
  /** A night can bring harm to one of the parents. */
  parentsFall(kind: HouseBuyEventRow['fallType']): void;
}

/**
 * What a home from inside has to know of the family, such as who works late. The feature that houses them answers.
 * @piece home
 */
export const household = {} as Household;
export const keepHouse = (answers: Household): void => void Object.assign(household, answers);
