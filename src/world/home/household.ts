import type { HouseBuyEventRow } from './rows';

/** Hour at which everybody is back from work. */
export const EVENING = 17;

/** Facts about the player's family that a home needs. */
export interface Household {
  todayOf(parent: 'NPCFather' | 'NPCMother'): 'work' | 'overtime' | 'errands';
  isSisterComed(): boolean;
  /** Whether the player has to find this person somewhere in town. */
  isSought(npcName: string): boolean;
  /** Whether the father lives near enough to help with carrying. */
  doesFatherHelp(): boolean;
  /** Kind of the event that is drawn for this night. */
  getTriggerEventType(): HouseBuyEventRow['type'];
  /** Called when a night brings harm to one of the parents. */
  parentsFall(kind: HouseBuyEventRow['fallType']): void;
}

/**
 * Facts about the player's family that a home needs, such as who works late. The feature with the family's houses gives them, through `keepHouse`.
 * @piece home
 */
export const household = {} as Household;
export const keepHouse = (answers: Household): void => void Object.assign(household, answers);
