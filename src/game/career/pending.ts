/** Until a life is looked back on: nobody counts. */
export const mgrWorkingStage = {
  addTotalExpend: (_amount: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrWorkingStage: typeof mgrWorkingStage;
  }
}
