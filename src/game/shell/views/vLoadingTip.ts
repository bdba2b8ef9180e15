/*
 * Completes the overlay once its prefab is loaded: a tinted ground goes behind the content, the
 * hourglass starts to turn, and the whole appears at once or after `delay` seconds. Progress text
 * comes in later through `setText`.
 */
import { engine } from '@/engine/engine';
import { tween } from '@/engine/tween';
import { LayerColor } from '@/zvframework/LayerColor';
import type { LoadingOverlay } from '@/zvframework/mgrTip';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vLoadingTip.prefab';

/** Covers the screen while something is loaded. */
export class vLoadingTip extends view<typeof prefab, { opacity: number; tip?: string; delay: number }>() implements LoadingOverlay {
  override onResourceLoaded(): void {
    const { opacity, tip, delay } = this.context;
    // An opacity of 255 gives a ground of 153, and 0 a clear one that still spans the screen.
    const ground = new LayerColor(0x3b2a6b, opacity * 0.6).setContentSize(engine.width, engine.height);
    registerTouchHandler(ground, () => {});
    this.addChild(ground, -1);
    this.labelTip.string = tip ?? '';
    // Without a dark ground the screen below shows its own progress.
    this.labelText.node.active = opacity > 0;
    tween(this.nodeMid).by(3, { angle: -360 }).repeat().start();
    // The overlay stays transparent until the delay is over, so a load that ends sooner shows
    // nothing.
    if (!delay) return;
    this.opacity = 0;
    tween<vLoadingTip>(this).delay(delay).set({ opacity: 255 }).start();
  }

  @requireResourceLoaded
  setText(progress: string): void {
    this.labelText.string = progress;
  }
}
