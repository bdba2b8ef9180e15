/*
 * Shows a native ad in a dialog. Loading copies the ad's content into the labels and connects
 * picture, text and button to the same click. When the node is destroyed, the ad manager is told
 * to clean up and whether the player closed the ad.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { AdUserData } from '@/zvsdk/adUserData';
import type prefab from './vNativeDialog.prefab';

/** An ad over the whole screen that the game draws. Only taps on its picture, words and button follow it. */
export class vNativeDialog extends dialog<typeof prefab, { adEventId: string; userData: AdUserData }>() {
  private bByPlayer = false;

  override onResourceLoaded(): void {
    const data = game.mgrAdNative.getNativeDataByAdEventId(this.context.adEventId);
    this.labelTitle.string = data?.title ?? '';
    this.labelDesc.string = data?.desc ?? '';
    this.labelAdSource.string = data?.adSource ?? '';
    this.labelTargetTitle.string = data?.targetTitle || '点击下载';
    this.buttonContentSmall.node.active = Boolean(data?.spriteFrame);
    // An ad without a picture loses the whole picture area, so no empty space stays there to be
    // tapped.
    if (data?.spriteFrame) this.spriteIcon.setSpriteFrameAndKeepSize(data.spriteFrame);
    for (const part of [this.buttonContentSmall, this.buttonContent, this.buttonGo]) {
      part.registerOnTouchCallback(() => game.mgrAdNative.clickNative(this.context.adEventId));
    }
  }
  protected override onDestroy(): void {
    super.onDestroy();
    game.mgrAdNative.onNativeAdViewClenup(this.context.adEventId, true, this.bByPlayer);
  }
  override onTouchButtonClose(): void {
    // Has to be set before closing, because `onDestroy` passes it on. If something else closes the
    // dialog it stays false.
    this.bByPlayer = true;
    this.closeDialog();
  }
}
