/** Until there is a warehouse: nothing is in it. */
export const mgrWarehouse2 = {
  getItemAmount: (_itemId: number): number => 0,
  addItemAmount: (_itemId: number, _amount: number, _reason: string): void => {},
  getLargestUuid: (): number => 0,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrWarehouse2: typeof mgrWarehouse2;
  }
}
