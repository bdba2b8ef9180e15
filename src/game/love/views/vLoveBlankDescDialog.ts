import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLoveBlankDescDialog.prefab';

/** One thought, white on black, until it has been read. */
export class vLoveBlankDescDialog extends dialog<typeof prefab, { id: number }>() {
  override getShadowOpacity(): number {
    return 255;
  }
  override onResourceLoaded(): void {
    this.labelBlankDesc.string = cfg.get_love_option_effect_db(this.context.id)?.optionTitle ?? '';
    tween(this.labelTip.node).set({ opacity: 0 }).delay(3).to(0.5, { opacity: 255 }).start();
    registerTouchHandler(this.nodeSplash, () => this.closeDialog());
  }
}
