/*
 * Fills one gift cell: the item id becomes an icon through the item table, and an amount of 3
 * becomes the text x3.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './v2024YearDragonLightRewardItem.prefab';

/** A gift inside the dragon lantern. */
export class v2024YearDragonLightRewardItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ itemId, amount }: { itemId: number; amount: number }): void {
    // An id without a table row falls back to an empty path.
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelAmount.string = `x${amount}`;
  }
}
