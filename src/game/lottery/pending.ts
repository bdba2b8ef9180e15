/** Until there is a lottery: none is drawn. */
export const mgrLottery = {
  addShowLotteryCount: (): void => {},
  openLotterDialog: (): void => {},
  isCanShowLottery: (): boolean => false,
  lottery2Score: 0,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrLottery: typeof mgrLottery;
  }
}
