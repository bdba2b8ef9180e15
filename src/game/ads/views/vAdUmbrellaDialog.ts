import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { SmallOffer } from '../smallOffer';

/** Lends an umbrella from the stand in the street, in any weather. */
export class vAdUmbrellaDialog extends SmallOffer {
  protected readonly video = AD_EVENT_DB_ID.kvideo_umbrella_buff;
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    if (!game.mgrWeather.isRain()) this.keeper.say('天上一滴雨也没有。先备着？', 'smile');
  }
  protected pay(): void {
    game.mgrBuff.addBuff(game.mgrBuff.umbrellaBuffId);
  }
}
