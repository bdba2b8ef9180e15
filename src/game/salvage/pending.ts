/** Until treasures can be found: none is, and nobody drags the river. */
export const mgrSalvage = {
  /** While the magnet flies. */
  bInSalvageAnim: false,
  isInSalvage: (): boolean => false,
  closeSalvage: (): void => {},
  /** Whether the river lies to the right of the role. */
  checkIfRoleRight: (): boolean => false,
  /** Whether one more treasure may be held. */
  isCanOpenIronBox: (): boolean => true,
  /** Uses up a box, and answers which treasure was in it. */
  openIronBox: (): number | undefined => undefined,
  /** Makes the treasure of that row. */
  addItem: (_treasureId: number): void => {},
  addItemByItemId: (_itemId: number): void => {},
  transformToMgrItems: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrSalvage: typeof mgrSalvage;
  }
}
