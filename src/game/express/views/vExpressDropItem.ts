import type { Touch } from '@/engine/touch';
import { stopTweens } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { view } from '@/zvframework/view/view';
import type prefab from './vExpressDropItem.prefab';

/** A thing that a customer has lost. */
export class vExpressDropItem extends view<typeof prefab, { npcId: number; icon: string }>() {
  private _bClick = false;

  override onResourceLoaded(): void {
    this.spriteIcon.loadSpriteFrame(this.context.icon);
  }
  showTouchNode(): void {
    this.switchTouchNode(true);
  }
  hideTouchNode(): void {
    this.switchTouchNode(false);
  }
  private switchTouchNode(on: boolean): void {
    this.waitLoadingFinished(() => {
      if (this._bClick) return;
      this.nodeToucHNode.active = on;
      if (on) CustomTween.tipShake(this.spriteIcon.node);
    });
  }
  checkClick(touch: Touch): boolean {
    return this.isResourceLoaded() && this.nodeToucHNode.active && this.nodeToucHNode.hitTest(touch.getLocation());
  }
  doClick(): void {
    this.hideTouchNode();
    this._bClick = true;
    stopTweens(this);
  }
}
