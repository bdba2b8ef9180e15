/** Until there are fields: nobody works on them. */
export const mgrFarmWorker = { getTotalWages: (): number => 0, curWardenId: 0, isWardenWorking: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrFarmWorker: typeof mgrFarmWorker;
  }
}
