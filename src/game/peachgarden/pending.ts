import type { Point } from '@/engine/geometry';

/** Until ore is dug: nobody has any, and nobody looks for it. */
export const mgrPeachGarden = {
  digToolId: 0,
  isInPeachGarden: (): boolean => false,
  isInDig: (): boolean => false,
  getMiningLevel: (): number => 1,
  getCurStayPos: (): Point | null => null,
  transformToMgrItems: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrPeachGarden: typeof mgrPeachGarden;
  }
}
