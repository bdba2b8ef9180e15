/** Until the player can lead others: nobody asks for a contractor. */
export const mgrContracter = {
  isShowJob: (): boolean => false,
  isShowLongTermJob: (): boolean => false,
  checkCanContracterNoCd: (): boolean => false,
  checkCanContracterLongTerm: (): boolean => false,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrContracter: typeof mgrContracter;
  }
}
