import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { DinnerForTwo } from '../table/DinnerForTwo';

/** A candlelight dinner in the western restaurant. */
export class vRestaurantDate2Dialog extends DinnerForTwo {
  protected readonly reason = ITEM_REASON_DB_ID.dinnerByCandle;
  protected override readonly byDay = 'westDay';
  protected override readonly bCandlelight = true;
}
