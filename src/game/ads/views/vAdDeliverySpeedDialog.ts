import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { SmallOffer } from '../smallOffer';

/** Offers more speed to a player who delivers meals. */
export class vAdDeliverySpeedDialog extends SmallOffer {
  protected readonly video = AD_EVENT_DB_ID.kvideo_delivery_buff;
  protected pay(): void {
    game.mgrBuff.addBuff(game.mgrBuff.deliveryBuffId);
  }
}
