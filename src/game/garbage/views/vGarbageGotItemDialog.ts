/*
 * Fills the find dialog from the item id and amount in its context. The ad mode picks one of two
 * button rows, and the banner's title is written into the second row's button through a callback.
 */
import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { followNativeBanner } from '@/zvframework/view/followNativeBanner';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGarbageGotItemDialog.prefab';

/** Shows what was just picked up, with a button to the host's banner. Only for hosts that want their banner noticed. */
export class vGarbageGotItemDialog extends dialog<typeof prefab, { itemId: number; amount: number }>() {
  override onResourceLoaded(): void {
    const { itemId, amount } = this.context;
    // The item must exist in the table, or opening the dialog fails here.
    const { name, icon } = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelDesc.string = `恭喜你获得${amount}个${name}`;
    const mode = game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kview_ads_mode);
    this.nodeBtnsViewAds1.active = mode === 1;
    this.nodeBtnsViewAds2.active = mode === 2;
    // Both rows have their own button for accepting, so both get the same handler, whichever row
    // is visible.
    for (const button of [this.buttonAd1, this.buttonAd2]) button.registerOnTouchCallback(() => this.closeDialog());
    followNativeBanner(this, [this.buttonNativeBanner1, this.buttonNativeBanner2], () => {
      this.labelNative2.string = game.mgrNativeAdSdk.getBannerTitle();
    });
  }
}
