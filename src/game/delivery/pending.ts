/** An order of the player as a rider. */
interface DeliveryOrder {
  id: number;
  /** Counted over the day. */
  serialNumber: number;
  /** Its picture. */
  icon: string;
  /** 元, and the people between whom it goes. */
  reward: number;
  from: string;
  to: string;
  /** Game minutes; below 0 it is late. */
  leftMinutes: number;
  state: 'offered' | 'running' | 'finished' | 'damaged' | 'timeout';
}

/** Until meals are delivered: the player is on no tour. */
export const mgrDelivery = {
  isWorking: (): boolean => false,
  /** What is on its way. */
  getReceivedOrders: (): object[] => [],
  isNpcDeliveryStart: (_name: string): boolean => false,
  isNpcDeliveryEnd: (_name: string): boolean => false,
  /** A meal to fetch from, or to bring to, somebody. */
  getTalkOptions: (_npcTag: string): { content: string; bDelivery: true; callback(): void }[] => [],
  getAllOrders: (): DeliveryOrder[] => [],
  receiveOrder: (_id: number): void => {},
  rejectOrder: (_id: number): void => {},
  /** Pays or fines for an order that has ended, once; answers what the customer says, with one to three stars or none. */
  settleOrder: (_id: number): { says: string; stars: number } => ({ says: '', stars: 0 }),
  /** Its card has left the screen. */
  deleteOrder: (_id: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrDelivery: typeof mgrDelivery;
  }
}
