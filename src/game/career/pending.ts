/** Until a life is looked back on: nobody counts. */
export const mgrWorkingStage = {
  addTotalExpend: (_amount: number): void => {},
};
/** Until somebody looks ahead: no dream of the future. */
export const mgrWorkingRoad = { isCanEnterFutureDream: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrWorkingStage: typeof mgrWorkingStage;
    mgrWorkingRoad: typeof mgrWorkingRoad;
  }
}
