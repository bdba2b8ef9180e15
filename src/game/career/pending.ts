/** Until somebody looks ahead: no dream of the future. */
export const mgrWorkingRoad = { isCanEnterFutureDream: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrWorkingRoad: typeof mgrWorkingRoad;
  }
}
