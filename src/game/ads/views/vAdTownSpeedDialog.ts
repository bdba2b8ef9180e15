import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { listenForVideo } from '../videoOffer';
import type prefab from './vAdTownSpeedDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_add_speed_in_town;

/** Faster feet for a few hours. */
export class vAdTownSpeedDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    listenForVideo(this, VIDEO, () => {
      game.mgrBuff.addBuff(game.mgrBuff.adSpeedBuffId);
      game.mgrBuff.doMarkLookAdAddSpeed();
    });
  }
  onTouchButton1(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
  onTouchButton2(touch: Touch): void {
    if (touch.isClick()) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
}
