/** Until the river rises: the town is whole. */
export const mgrCataclysm = { getCataclysmStage: (): number => 0, isRainstorm: (): boolean => false, isParentsLeave: (): boolean => false };
/** Until the town is rebuilt: no medal changes anything. */
export const mgrCataclysm2 = {
  isInClean: (): boolean => false,
  isAterCataclysm: (): boolean => false,
  /** By its item: what the flood has broken and nobody has mended. */
  isVehicleBad: (_itemId: number): boolean => false,
  addPlayMethodExp: (_playMethodId: number, _exp: number): void => {},
  calcValueByMedalBuff: (_type: string, value: number): number => value,
  /** Percent of the usual prices. */
  priceWave: 100,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrCataclysm: typeof mgrCataclysm;
    mgrCataclysm2: typeof mgrCataclysm2;
  }
}
