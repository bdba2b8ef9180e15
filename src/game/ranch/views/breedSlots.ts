/** A male, a female, and something that helps. */
export const SLOT = { bull: 0, cow: 1, prop: 2 } as const;
export type BreedSlot = (typeof SLOT)[keyof typeof SLOT];
/** An animal with its kind; of a thing only the kind. */
export interface BreedEntry {
  uid: number;
  id: number;
}
