/*
 * Shows one cell of the item list: fillData stores the item's id and whether it may be picked, and
 * a touch passes that id to the callback in the context.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vSecondHandItem.prefab';

const [LIT, GREY] = [0xffffff, 0x7d7d7d];

/** A kind of second-hand items in the list, and how many the player has. */
export class vSecondHandItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  itemId = 0;
  bEnable = true;

  @requireResourceLoaded
  fillData({ itemId, count }: { itemId: number; count: number }, selectedId: number, bEnable: boolean): void {
    const row = cfg.get_second_hand_item_db(itemId);
    // Zero marks an empty cell, for an id without data; onTouchButtonItem then ignores touches.
    this.itemId = row ? itemId : 0;
    this.bEnable = bEnable;
    this.spriteIcon.node.active = row !== undefined;
    // Grey shows the same flag that blocks the touch.
    this.spriteIcon.node.color = bEnable ? LIT : GREY;
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelAmount.string = row ? `x${count}` : '';
    this.nodeSelect.active = row !== undefined && itemId === selectedId;
  }
  onTouchButtonItem(): void {
    if (this.itemId && this.bEnable) this.context.fOnClick?.(this.itemId);
  }
}
