/*
 * Gives callers a mgrLottery whose counting and opening calls do nothing, while the closing switch
 * is still read from the SDK.
 */
import { game } from '@/zvframework/game';

/** Until there is a lottery: none is drawn. */
export const mgrLottery = {
  addShowLotteryCount: (): void => {},
  addLottery2Score: (): void => {},
  // The context is ignored, so fOnDialogClose isn't called.
  openLotterDialog: (_context?: { fOnDialogClose(): void }): void => {},
  isCopCloseLottery: (): boolean => game.mgrSdk.getCopNumberValueByKey('b_close_lottery') !== 0,
  isCanShowLottery: (): boolean => false,
  lottery2Score: 0,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrLottery: typeof mgrLottery;
  }
}
