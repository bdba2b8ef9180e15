/*
 * Shows the title of a love option, looked up by the id in the context, and closes on a touch of
 * the splash.
 */
import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLoveBlankDescDialog.prefab';

/** A thought in white on black. It closes after it has been read. */
export class vLoveBlankDescDialog extends dialog<typeof prefab, { id: number }>() {
  override getShadowOpacity(): number {
    return 255;
  }
  override onResourceLoaded(): void {
    this.labelBlankDesc.string = cfg.get_love_option_effect_db(this.context.id)?.optionTitle ?? '';
    // The tip fades in after 3 seconds, but the touch handler below is registered at once and
    // doesn't wait for it.
    tween(this.labelTip.node).set({ opacity: 0 }).delay(3).to(0.5, { opacity: 255 }).start();
    registerTouchHandler(this.nodeSplash, () => this.closeDialog());
  }
}
