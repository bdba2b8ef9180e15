import type { Point } from '@/engine/geometry';

/** Until the museum digs: its floor holds. */
export const mgrMuseum = {
  digToolId: 0,
  bNearPit: false,
  getPitInfo: (): Point | null => null,
  enterCollapseArea: (_bFell: boolean): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrMuseum: typeof mgrMuseum;
  }
}
