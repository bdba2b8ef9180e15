import type { Point } from '@/engine/geometry';
import type { Detection } from '@/world/digging/detection';

/** Until treasures lie in the ground: nobody looks for one. */
export const mgrDigTreasure = {
  /** In the hand; 0 none. */
  digToolId: 0,
  getAllHoe: (): readonly number[] => [],
  changeDigToolId: (_itemId: number): void => {},
  getCurStayPos: (): Point | null => null,
  getDetectionState: (): Detection => 'none',
  /** A pulse of the detector shows what lies near. */
  tryExposeTreasure: (): void => {},
  digTreasure: (): void => {},
  /** Puts hoe and detector away. */
  endDig: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrDigTreasure: typeof mgrDigTreasure;
  }
}
