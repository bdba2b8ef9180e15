/*
 * Fills energy up to its maximum once `SmallOffer` reports the video as seen.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SmallOffer } from '../smallOffer';

/** Refills energy for a video. */
export class vAdFreeEnergyDialog extends SmallOffer {
  protected readonly video = AD_EVENT_DB_ID.kvi_free_energy;
  protected pay(): void {
    const { mgrPlayer } = game;
    // With a maximum of 100 and 30 left, 70 are added; at or above the maximum nothing changes.
    const missing = mgrPlayer.getRecoverMaxAmount(ItemConst.ITEM_ID_ENERGY) - mgrPlayer.getItemAmount(ItemConst.ITEM_ID_ENERGY);
    if (missing > 0) mgrPlayer.addItemAmount(ItemConst.ITEM_ID_ENERGY, missing, '广告发奖');
  }
}
