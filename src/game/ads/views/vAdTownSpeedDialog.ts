/*
 * Shows an offer to watch a video in return for the town speed buff. Loading the dialog registers
 * what a finished video pays, picks one of three button groups from an online parameter and
 * connects the buttons: three of them close the dialog, three start the same video. The reward
 * lives in the listener, not in the buttons, so each video button leads to the same payment.
 */
import { AD_EVENT_DB_ID, COP_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { followNativeBanner } from '@/zvframework/view/followNativeBanner';
import { dialog } from '@/zvframework/view/view';
import { listenForVideo } from '../videoOffer';
import type prefab from './vAdTownSpeedDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_add_speed_in_town;

/** Offers a faster walk for three game hours. */
export class vAdTownSpeedDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    listenForVideo(this, VIDEO, () => {
      game.mgrBuff.addBuff(game.mgrBuff.adSpeedBuffId);
      game.mgrBuff.doMarkLookAdAddSpeed();
    });
    const mode = game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kview_ads_mode);
    // Exactly one group stays visible: 1 shows the first, 2 the second, and any other value, such
    // as 0, falls back to the simple one.
    this.nodeBtnsViewAds1.active = mode === 1;
    this.nodeBtnsViewAds2.active = mode === 2;
    this.nodeBtnsSimple.active = mode !== 1 && mode !== 2;
    for (const button of [this.button1, this.buttonClose1, this.buttonClose2]) {
      button.registerOnTouchCallback(() => this.closeDialog());
    }
    for (const button of [this.button2, this.buttonAd1, this.buttonAd2]) {
      button.registerOnTouchCallback(() => game.mgrAd.triggerAdEvent(VIDEO, {}, true));
    }
    followNativeBanner(this, [this.buttonNativeBanner1, this.buttonNativeBanner2], () => {
      this.labelNative2.string = game.mgrNativeAdSdk.getBannerTitle();
    });
  }
}
