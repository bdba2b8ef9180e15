/** Until treasures can be found: none is, and nobody drags the river. */
export const mgrSalvage = {
  /** While the magnet flies. */
  bInSalvageAnim: false,
  isInSalvage: (): boolean => false,
  closeSalvage: (): void => {},
  /** Whether the river lies to the right of the role. */
  checkIfRoleRight: (): boolean => false,
  addItemByItemId: (_itemId: number): void => {},
  transformToMgrItems: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrSalvage: typeof mgrSalvage;
  }
}
