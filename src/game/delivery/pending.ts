/** Until meals are delivered: the player is on no tour. */
export const mgrDelivery = {
  isWorking: (): boolean => false,
  isNpcDeliveryStart: (_name: string): boolean => false,
  isNpcDeliveryEnd: (_name: string): boolean => false,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrDelivery: typeof mgrDelivery;
  }
}
