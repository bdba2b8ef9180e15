/** Lines over a meal, one after the other, each with its speaker by his name in the town; `role` is the player. */
export type TableTalk = readonly (readonly [who: string, says: string])[];
export interface Meal {
  /** What stands in the middle of the table. */
  icon: string;
  talk: TableTalk;
}

/** Where a bed stands. */
export interface BedPlace {
  x: number;
  y: number;
  villaFloor: number;
}

/** Something for an evening hour: what one finds alone in one's room, or the family round one lamp. */
export type Pastime = 'window' | 'wall' | 'letter' | 'stool' | 'together';

/** What one does at home beside being there, in a house as in a single room. */
export interface Comforts {
  /** Whether it is evening, and the player has not eaten at home yet. */
  isSupperTime(): boolean;
  /** Lets him choose what there is. `served`: it is paid for and eaten, whatever closes the scene from now on. */
  laySupper(guests: readonly string[], served: (meal: Meal) => void): void;
  /** The bowls are empty, and it has got later. */
  clearTable(): void;
  /** Whether it is evening, and the player has not had it today. */
  mayPass(pastime: Pastime): boolean;
  pass(pastime: Pastime): void;
  /** The player has lain down: in the evening he may end the day there, before that he may rest. */
  lieDown(): void;
  /** The bed in which he lay down last in a home, a `live_type`: it is his there. */
  getBed(home: number): BedPlace | undefined;
  keepBed(home: number, bed: BedPlace): void;
  /** Lets the player cook on his own stove, beside the family that is at home; `back` leads home again. */
  cook(guests: readonly string[], back: () => void): void;
}

/**
 * What one does at home beside being there, in a house as in a single room. `laySupper(guests, served)` lets the player choose what is eaten and
 * tells what is said over it, `lieDown()` ends the day in bed or gives an hour's rest, `cook(back)` leads to the stove. `mgrAtHome` has the rules,
 * `content/goods/suppers.ts` the talk. A line that names a thing asks whether it stands there: `THINGS(table)>0`; one that speaks of debts asks
 * `OWES`.
 * @piece home
 */
export const comforts = {} as Comforts;
export const bringComforts = (answers: Comforts): void => void Object.assign(comforts, answers);
