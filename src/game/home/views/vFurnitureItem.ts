import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFurnitureItem.prefab';

const GONE = 90;

/** A kind of furniture in the bag. A touch takes a piece out. */
export class vFurnitureItem extends view<typeof prefab, { fOnClick?(furnitureId: number, touch: Touch): void }>() {
  private furnitureId = 0;

  override onResourceLoaded(): void {
    registerTouchHandler(this.nodeItem, (touch) => {
      if (!touch.bBegin || game.mgrBag.getItemAmount(this.furnitureId) > 0) this.context.fOnClick?.(this.furnitureId, touch);
    });
  }
  @requireResourceLoaded
  fillData(furnitureId: number): void {
    this.furnitureId = furnitureId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_furniture_db(furnitureId)?.icon ?? '');
    const amount = game.mgrBag.getItemAmount(furnitureId);
    this.labelAmount.string = `×${amount}`;
    this.nodeItem.opacity = amount > 0 ? 255 : GONE;
  }
}
