/** Until second-hand goods are traded: nobody has any. */
export const mgrSecondHand = {
  isInSecondHand: (): boolean => false,
  transformToMgrItems: (): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrSecondHand: typeof mgrSecondHand;
  }
}
