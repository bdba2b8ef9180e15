export interface CarSlot {
  bUnlock: boolean;
  /** 0: empty */
  partId: number;
  /** Of a locked one: the chance that it opens at the next try. It may grow past 1. */
  unlockRatio: number;
}
/** What makes a car a rebuilt one; it lies in the params of the thing. */
export interface CarModifyInfo {
  modifyCount: number;
  /** 1 to 4 */
  slots: Record<number, CarSlot>;
}

/** Two places are open from the start. */
export const newCarModifyInfo = (unlockRatio = 0): CarModifyInfo => {
  const slot = (bUnlock: boolean): CarSlot => ({ bUnlock, partId: 0, unlockRatio: bUnlock ? 0 : unlockRatio });
  return { modifyCount: 0, slots: { 1: slot(true), 2: slot(true), 3: slot(false), 4: slot(false) } };
};
