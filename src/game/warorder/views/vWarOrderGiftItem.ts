/*
 * Draws one gift from an item id and an amount; the icon comes from the item table, with an empty
 * path when the item has no row.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWarOrderGiftItem.prefab';

export class vWarOrderGiftItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ itemId, count }: { itemId: number; count: number }): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelCount.string = `x${count}`;
  }
}
