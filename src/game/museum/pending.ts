import type { Point } from '@/engine/geometry';

/** Until the museum digs: its floor holds. */
export const mgrMuseum = {
  digToolId: 0,
  bNearPit: false,
  /** Where something lies, once a detector has found it. */
  getPitInfo: (): Point | null => null,
  enterCollapseArea: (_bFell: boolean): void => {},
  /** From the player to that place: map units, and degrees from the right upwards. */
  getDistance: (): number => 0,
  getAngle: (): number => 0,
  openDetector: (): void => {},
  digTreasure: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrMuseum: typeof mgrMuseum;
  }
}
