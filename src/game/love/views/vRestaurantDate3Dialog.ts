import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { DinnerForTwo } from '../table/DinnerForTwo';

/** Skewers at the night market. */
export class vRestaurantDate3Dialog extends DinnerForTwo {
  protected readonly reason = ITEM_REASON_DB_ID.dinnerAtGrill;
}
