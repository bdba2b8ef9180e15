/** Until meals are delivered: the player is on no tour. */
export const mgrDelivery = { isWorking: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrDelivery: typeof mgrDelivery;
  }
}
