/** Until there are fields: nobody works on them. */
export const mgrFarmWorker = { getTotalWages: (): number => 0 };
declare module '@/zvframework/game' {
  interface Game {
    mgrFarmWorker: typeof mgrFarmWorker;
  }
}
