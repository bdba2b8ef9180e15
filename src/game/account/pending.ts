/** Until players are ranked: nobody watches. */
export const mgrRank = {
  moneyChange: (_amount: number): void => {},
  moneyChangeAndReason: (_amount: number, _reason: string): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrRank: typeof mgrRank;
  }
}
