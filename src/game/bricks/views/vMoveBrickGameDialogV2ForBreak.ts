import { ease } from '@/engine/easing';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { BrickHud } from './BrickHud';

/** The brick site after the flood: bricks for rebuilding the town, and with gloves on, finds in the mud. */
export class vMoveBrickGameDialogV2ForBreak extends BrickHud {
  declare nodeGloveGift: Node;
  declare labelGloveGiftNum: Label;
  declare nodeSpineGift: Node;
  protected override readonly ground = 'game/bricks/groundFlooded';

  override onResourceLoaded(): void {
    this.bUseGlove = this.context.bUseGlove ?? false;
    this.nodeGloveGift.active = this.bUseGlove;
    this.totalAcceEnergy = game.mgrCataclysm2.calcValueByMedalBuff('move_brick_buff2', 100);
    super.onResourceLoaded();
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isResourceLoaded()) this.labelGloveGiftNum.string = `x${this.gloveGiftNum}`;
  }

  override playGloveGiftAnim(callback: (boxes: number) => void): void {
    const { nodeSpineGift: box } = this;
    box.active = true;
    box.scale = 0;
    tween(box)
      .to(0.4, { scaleX: 1, scaleY: 1 }, ease.backOut)
      .to(0.12, { angle: 8 })
      .to(0.2, { angle: -8 })
      .to(0.12, { angle: 0 })
      .to(0.25, { scaleX: 1.5, scaleY: 1.5, opacity: 0 }, ease.quadIn)
      .call(() => {
        box.active = false;
        callback(this.gloveGiftNum);
      })
      .start();
  }
}
