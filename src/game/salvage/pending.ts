/** Until treasures can be found: none is. */
export const mgrSalvage = {
  addItemByItemId: (_itemId: number): void => {},
  transformToMgrItems: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrSalvage: typeof mgrSalvage;
  }
}
