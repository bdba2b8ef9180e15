import type { Point } from '@/engine/geometry';

/** Until treasures lie in the ground: nobody looks for one. */
export const mgrDigTreasure = {
  /** In the hand; 0 none. */
  digToolId: 0,
  getCurStayPos: (): Point | null => null,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrDigTreasure: typeof mgrDigTreasure;
  }
}
