/** Until the river rises: the town is whole. */
export const mgrCataclysm = { getCataclysmStage: (): number => 0, isRainstorm: (): boolean => false, isParentsLeave: (): boolean => false };
/** Until the town is rebuilt: no medal changes anything. */
export const mgrCataclysm2 = {
  isInClean: (): boolean => false,
  isAterCataclysm: (): boolean => false,
  /** By the project's number. */
  isFinishedRebuilding: (_projectId: number): boolean => false,
  /** By its item: what the flood has broken and nobody has mended. */
  isVehicleBad: (_itemId: number): boolean => false,
  addPlayMethodExp: (_playMethodId: number, _exp: number): void => {},
  calcValueByMedalBuff: (_type: string, value: number): number => value,
  /** Percent of the usual prices. */
  priceWave: 100,
};
/** Until people miss each other: nothing is left to be heard of those who are gone. */
export const mgrCataclysm3 = {
  /** What she wrote waits for the player, and he has not read it to the end. */
  isDiaryLeft: (_npcId: number): boolean => false,
  /** Tonight he remembers her. */
  isCanEnterGuyuyanMemory: (): boolean => false,
  isCanEnterQiyueMemory: (): boolean => false,
  isPlayedShadowStory: (_place: number): boolean => false,
  getNextGuyuyanShadowStoryId: (): number => 0,
  playGuyuyanShadowStoryId: (_place: number): void => {},
  isPlayedQiyueShadowStory: (_place: number): boolean => false,
  getNextQiyueShadowStoryId: (): number => 0,
  playQiyueShadowStoryId: (_place: number): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrCataclysm: typeof mgrCataclysm;
    mgrCataclysm2: typeof mgrCataclysm2;
    mgrCataclysm3: typeof mgrCataclysm3;
  }
}
