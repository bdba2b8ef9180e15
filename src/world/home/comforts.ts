/** The lines over a meal in their order, each with its speaker's name on the map; `role` is the player. */
export type TableTalk = readonly (readonly [who: string, says: string])[];
export interface Meal {
  /** Icon of the dish in the middle of the table. */
  icon: string;
  talk: TableTalk;
}

export interface BedPlace {
  x: number;
  y: number;
  villaFloor: number;
}

/** Something to do in an evening hour: alone in one's room, or `together` with the family. */
export type Pastime = 'window' | 'wall' | 'letter' | 'stool' | 'together';

/** What the player can do at home, in a house as in a single room. */
export interface Comforts {
  /** Whether it is evening, and the player hasn't eaten at home yet. */
  isSupperTime(): boolean;
  /** Lets the player choose a meal. `served`: called once it is paid for and eaten, so that it counts even if the scene closes then. */
  laySupper(guests: readonly string[], served: (meal: Meal) => void): void;
  /** Called after the meal, and lets its time pass. */
  clearTable(): void;
  /** Whether it is evening, and the player hasn't done this today. */
  mayPass(pastime: Pastime): boolean;
  pass(pastime: Pastime): void;
  /** Called when the player has lain down. In the evening they may end the day there, before that they may rest. */
  lieDown(): void;
  /** The bed in which the player lay down last in this home, a `live_type`. It stays theirs. */
  getBed(home: number): BedPlace | undefined;
  keepBed(home: number, bed: BedPlace): void;
  /** Lets the player cook on their own stove. `guests`: the family at home. `back`: leads home again. */
  cook(guests: readonly string[], back: () => void): void;
}

/**
 * Lets the player eat, cook, rest and pass the evening at home. `laySupper(guests, served)` lets them choose a meal and gives the talk over it,
 * `lieDown()` ends the day in bed or offers an hour's rest, `cook(guests, back)` leads to the stove. `mgrAtHome` has the rules,
 * `content/goods/suppers.ts` the talks. A line that names a thing asks whether it stands there: `THINGS(table)>0`; one that speaks of debts asks
 * `OWES`.
 * @piece home
 */
export const comforts = {} as Comforts;
export const bringComforts = (answers: Comforts): void => void Object.assign(comforts, answers);
