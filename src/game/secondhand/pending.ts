/** Until second-hand goods are traded: nobody has any. */
export const mgrSecondHand = {
  isInSecondHand: (): boolean => false,
  unlockSceondHandSystem: (): void => {},
  buySecondItem: (_npcId: number, _secondItemId: number, _price: number): void => {},
  transformToMgrItems: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrSecondHand: typeof mgrSecondHand;
  }
}
