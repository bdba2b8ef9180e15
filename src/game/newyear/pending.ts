import type { Node } from '@/engine/node';

/** Until the New Year is celebrated: money is just money, and there is no gala to go to. */
export const mgrNewYear2024 = {
  /** The stage. */
  nodeWuTai: null as Node | null,
  setMySeat: (_seatId: number): void => {},
  getRebateDragonCloud: (_amount: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrNewYear2024: typeof mgrNewYear2024;
  }
}
