/** Until meals are delivered: the player is on no tour. */
export const mgrDelivery = {
  isWorking: (): boolean => false,
  /** What is on its way. */
  getReceivedOrders: (): object[] => [],
  isNpcDeliveryStart: (_name: string): boolean => false,
  isNpcDeliveryEnd: (_name: string): boolean => false,
  /** A meal to fetch from, or to bring to, somebody. */
  getTalkOptions: (_npcTag: string): { content: string; bDelivery: true; callback(): void }[] => [],
};
declare module '@/zvframework/game' {
  interface Game {
    mgrDelivery: typeof mgrDelivery;
  }
}
