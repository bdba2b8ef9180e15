import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { DinnerForTwo } from '../table/DinnerForTwo';

/** A hot pot for two. */
export class vRestaurantDateDialog extends DinnerForTwo {
  protected readonly reason = ITEM_REASON_DB_ID.dinnerAtPot;
  protected override readonly byDay = 'chinaDay';
}
