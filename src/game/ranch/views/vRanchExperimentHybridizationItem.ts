/*
 * Shows a hybrid crop with the amount in the bag and passes a touch on to the owner of the list
 * through the context.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vRanchExperimentHybridizationItem.prefab';

/** A hybrid crop that the player can feed. */
export class vRanchExperimentHybridizationItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number): void {
    this.itemId = itemId;
    this.spriteItmeIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelHaveAmount.string = String(game.mgrBag.getItemAmount(itemId));
  }
  onTouchButtonItem(): void {
    // 0 means the item hasn't been filled yet, so a touch does nothing.
    if (this.itemId) this.context.fOnClick?.(this.itemId);
  }
}
