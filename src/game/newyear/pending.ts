import type { Node } from '@/engine/node';
import type { Greeting } from './world/greeting';

/** Until the New Year is celebrated: money is just money, and there is no gala to go to. */
export const mgrNewYear2024 = {
  /** The stage. */
  nodeWuTai: null as Node | null,
  /** A greeting that its person has not heard yet. */
  npcPaoInfo: null as Greeting | null,
  trySendRedPacket: (_npcTag: string): void => {},
  /** While the gala's people play on the stage. */
  isPerforming: (): boolean => false,
  setMySeat: (_seatId: number): void => {},
  getRebateDragonCloud: (_amount: number): void => {},
  openOnlineDragonLightGift: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrNewYear2024: typeof mgrNewYear2024;
  }
}
