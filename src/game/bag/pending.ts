/** Until there is a bag: it is empty. */
export const mgrBag = { getItemAmount: (_itemId: number): number => 0, getSavedGold: (_slot: number): number => 0 };
declare module '@/zvframework/game' {
  interface Game {
    mgrBag: typeof mgrBag;
  }
}
