export interface CarSlot {
  bUnlock: boolean;
  /** 0 for an empty slot. */
  partId: number;
  /** Chance that a locked slot opens at the next try. It may grow past 1. */
  unlockRatio: number;
}
/** The changes to a rebuilt car. They are stored in the params of its item. */
export interface CarModifyInfo {
  modifyCount: number;
  /** Slots by their numbers, 1 to 4. */
  slots: Record<number, CarSlot>;
}

/** Returns the slots of a car that wasn't rebuilt yet: two are open, two are locked. */
export const newCarModifyInfo = (unlockRatio = 0): CarModifyInfo => {
  const slot = (bUnlock: boolean): CarSlot => ({ bUnlock, partId: 0, unlockRatio: bUnlock ? 0 : unlockRatio });
  return { modifyCount: 0, slots: { 1: slot(true), 2: slot(true), 3: slot(false), 4: slot(false) } };
};
