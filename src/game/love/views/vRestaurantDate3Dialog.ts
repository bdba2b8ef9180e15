import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { DinnerForTwo } from '../table/DinnerForTwo';

/** Skewers, smoke, and a song from the grill. */
export class vRestaurantDate3Dialog extends DinnerForTwo {
  protected readonly reason = ITEM_REASON_DB_ID.dinnerAtGrill;
}
