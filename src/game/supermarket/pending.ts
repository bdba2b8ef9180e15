/** Until the supermarket opens: nothing is cheaper today. */
export const mgrSuperMarket = { isDiscount: (_shopId: number): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrSuperMarket: typeof mgrSuperMarket;
  }
}
