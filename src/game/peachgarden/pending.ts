import type { Point } from '@/engine/geometry';
import type { Detection } from '@/world/digging/detection';

/** Until ore is dug: nobody has any, and nobody looks for it. */
export const mgrPeachGarden = {
  digToolId: 0,
  getAllHoe: (): readonly number[] => [],
  changeDigToolId: (_itemId: number): void => {},
  isInPeachGarden: (): boolean => false,
  isInDig: (): boolean => false,
  getMiningLevel: (): number => 1,
  getCurStayPos: (): Point | null => null,
  transformToMgrItems: (): void => {},
  getDetectionState: (): Detection => 'none',
  /** A pulse of the detector shows what lies near. */
  tryExposeOrePile: (): void => {},
  digOre: (): void => {},
  /** Seconds. */
  getRestTime: (): number => 0,
  addRestTime: (_seconds: number): void => {},
  isAddedTime: (): boolean => false,
  /** Kilograms of this visit, and how they are written. */
  getDugOresWeight: (): number => 0,
  handleOreWeight: (weight: number): string => `${weight}kg`,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrPeachGarden: typeof mgrPeachGarden;
  }
}
