/** Places to fill for breeding: a male, a female, and an item that helps. */
export const SLOT = { bull: 0, cow: 1, prop: 2 } as const;
export type BreedSlot = (typeof SLOT)[keyof typeof SLOT];
/** An animal with its kind; for an item only `id` counts. */
export interface BreedEntry {
  uid: number;
  id: number;
}
