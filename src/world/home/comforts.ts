/** The talk during a meal: its lines in order, each with the speaker's name on the map; `role` is the player. */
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

/** Something that the player can do for an hour in the evening: alone in their room, or `together` with the family. */
export type Pastime = 'window' | 'wall' | 'letter' | 'stool' | 'together';

/** What the player can do at home, in a house as in a single room. */
export interface Comforts {
  /** Whether it is evening, and the player hasn't eaten at home yet. */
  isSupperTime(): boolean;
  /**
   * Lets the player choose a meal. `served`: called once the meal is paid for and its effects are applied, so that it counts even if the player
   * leaves before the talk.
   */
  laySupper(guests: readonly string[], served: (meal: Meal) => void): void;
  /** Called after the meal, and lets its time pass. */
  clearTable(): void;
  /** Whether it is evening, and the player hasn't done this today. */
  mayPass(pastime: Pastime): boolean;
  pass(pastime: Pastime): void;
  /** Called when the player has lain down. In the evening they may end the day there, before that they may rest. */
  lieDown(): void;
  /** Returns the bed in which the player last lay down in this home, where they also sleep at night. `home`: a `live_type`. */
  getBed(home: number): BedPlace | undefined;
  keepBed(home: number, bed: BedPlace): void;
  /** Lets the player cook on their own stove. `guests`: the family at home. `back`: leads home again. */
  cook(guests: readonly string[], back: () => void): void;
}

/**
 * Lets the player eat, cook, rest and pass the evening at home.
 * `laySupper(guests, served)` lets them choose a meal and gives the talk during it, `lieDown()` ends the day in bed or offers an hour's rest,
 * `cook(guests, back)` leads to the stove. `mgrAtHome` has the rules.
 * The talks are in `content/goods/suppers.ts`. If a line mentions a piece of furniture, its condition asks whether the player has one:
 * `THINGS(table)>0`. If it mentions debts, the condition is `OWES`.
 * @piece home
 */
export const comforts = {} as Comforts;
export const bringComforts = (answers: Comforts): void => void Object.assign(comforts, answers);
