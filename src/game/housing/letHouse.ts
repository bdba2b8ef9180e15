import { PAID_FOR } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/**
 * Base task that is finished once the sister has bought back her parents' house in the village, which a tenant then rents. The story's own step ends
 * only later, with its reward.
 */
const BOUGHT_BACK = 606_201_540;
const RENT = 60;

/** Whether the house was bought back today: the rent comes from the next morning on. */
export const isBoughtBackToday = (): boolean => game.mgrTask.isBaseTaskFinised(BOUGHT_BACK) && game.mgrHouseBuy.getDailyBill().rent === 0;

/** Takes the morning's rent, and returns it; 0 without the house. */
export function takeRent(): number {
  const { mgrTask, mgrBag, mgrTip } = game;
  if (!mgrTask.isBaseTaskFinised(BOUGHT_BACK)) return 0;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, RENT, PAID_FOR.rent);
  mgrTip.showMsgTip(`马村长的堂弟交了老屋的房租，${RENT}元`);
  return RENT;
}
