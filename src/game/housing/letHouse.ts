import { PAID_FOR } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** The task in which the sister buys back the parents' house in the village, to let it. */
const BOUGHT_BACK = 30_000_540;
const RENT = 60;

/** She has it since today: the rent comes from the next morning on. */
export const isBoughtBackToday = (): boolean => game.mgrPlot.isTaskFinished(BOUGHT_BACK) && game.mgrHouseBuy.getDailyBill().rent === 0;

/** Takes the rent in the morning, and answers with it. */
export function takeRent(): number {
  const { mgrPlot, mgrBag, mgrTip } = game;
  if (!mgrPlot.isTaskFinished(BOUGHT_BACK)) return 0;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, RENT, PAID_FOR.rent);
  mgrTip.showMsgTip(`马村长的堂弟交了老屋的房租，${RENT}元`);
  return RENT;
}
