/*
 * Shows what stands in one tube and reports a tap with the tube's index, which the dialog needs
 * because the same firework can stand in several tubes.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './v2024YearFireworksEmitItem2.prefab';

/** The firework in one tube of the rack; nothing in an empty one. */
export class v2024YearFireworksEmitItem2 extends view<typeof prefab, { fOnClick?(index: number, itemId: number): void }>() {
  private index = 0;
  private itemId = 0;

  @requireResourceLoaded
  fillData(index: number, itemId?: number): void {
    this.index = index;
    // 0 stands for an empty tube, which hides both button and icon.
    this.itemId = itemId ?? 0;
    this.buttonItem.node.active = this.itemId > 0;
    this.spriteIcon.node.active = this.itemId > 0;
    if (itemId) this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
  }
  onTouchButtonItem(): void {
    // An empty tube must not report a tap.
    if (this.itemId) this.context.fOnClick?.(this.index, this.itemId);
  }
}
