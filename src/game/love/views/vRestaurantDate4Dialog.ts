import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { DinnerForTwo } from '../table/DinnerForTwo';

/** The table at the window, for a couple. */
export class vRestaurantDate4Dialog extends DinnerForTwo {
  protected readonly reason = ITEM_REASON_DB_ID.dinnerAtWindow;
  protected override readonly bCandlelight = true;
}
