import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { DinnerForTwo } from '../table/DinnerForTwo';

/** One pot between two. */
export class vRestaurantDateDialog extends DinnerForTwo {
  protected readonly reason = ITEM_REASON_DB_ID.dinnerAtPot;
  protected override readonly byDay = 'chinaDay';
}
