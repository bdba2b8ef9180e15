/*
 * Fills one card with an item's name and picture, marks it when it is the selected one, and hands
 * its id back on a touch.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vManorCoreBuildingItem.prefab';

/** A thing that the workshop can make. */
export class vManorCoreBuildingItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, selected: number): void {
    // Kept for onTouchButtonItem, which has to report the item that the card was last filled with.
    this.itemId = itemId;
    const { name, icon } = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAndKeepSize(icon);
    this.labelName.string = name;
    this.nodeActive.active = itemId === selected;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.itemId);
  }
}
