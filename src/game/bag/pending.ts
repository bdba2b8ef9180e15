/** Until there is a bag: it is empty, and takes nothing. */
export const mgrBag = {
  getItemAmount: (_itemId: number): number => 0,
  getSavedGold: (_slot: number): number => 0,
  addItemAmount: (_itemId: number, _amount: number, _reason: string): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrBag: typeof mgrBag;
  }
}
