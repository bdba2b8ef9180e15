import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { SmallOffer } from '../smallOffer';

/** Umbrellas that stand at the kerb when it rains. */
export class vAdUmbrellaDialog extends SmallOffer {
  protected readonly video = AD_EVENT_DB_ID.kvideo_umbrella_buff;
  protected pay(): void {
    game.mgrBuff.addBuff(game.mgrBuff.umbrellaBuffId);
  }
}
