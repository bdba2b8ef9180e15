/** Until stones are cut: none are. */
export const mgrGambleStones = {
  makeStones: (_itemId: number, _amount: number): void => {},
  transformToMgrItems: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrGambleStones: typeof mgrGambleStones;
  }
}
