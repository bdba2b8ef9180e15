import type { SpriteFrame } from '@/engine/assets';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vShareDialog.prefab';

/** Offers the video of the day for sharing, before the next day. A failed attempt can be repeated. */
export class vShareDialog extends dialog<typeof prefab, { renderTexture?: SpriteFrame | null }>() {
  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_SHARE_VIDEO_SUCCESS: () => this.closeDialog() });
    const { renderTexture } = this.context;
    if (renderTexture) this.spritePicture.spriteFrame = renderTexture;
    else this.spritePicture.node.active = false;
  }
  onTouchButtonShare(): void {
    game.mgrSdk.shareGameVideo();
  }
  onTouchButtonLater(): void {
    this.closeDialog();
  }
}
