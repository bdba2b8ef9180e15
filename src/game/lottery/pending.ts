/** Until there is a lottery: none is drawn. */
export const mgrLottery = { addShowLotteryCount: (): void => {}, openLotterDialog: (): void => {} };
declare module '@/zvframework/game' {
  interface Game {
    mgrLottery: typeof mgrLottery;
  }
}
