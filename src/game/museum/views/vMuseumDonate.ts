/*
 * Draws one place in the donation grid, either a relic with its amount in the bag or an empty
 * slot.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumDonate.prefab';

/** A relic from the bag to donate. */
export class vMuseumDonate extends view<typeof prefab, { fOnClick?(itemId: number): void; itemId?: number }>() {
  @requireResourceLoaded
  fillData(itemId: number, selectedId: number): void {
    this.context.itemId = itemId;
    const row = cfg.get_item_template_db(itemId);
    // The grid is filled up with 0, which has no item row: the button disappears and the slot
    // below it remains.
    this.buttonItem.node.active = row !== undefined;
    this.nodeSelect.active = row !== undefined && itemId === selectedId;
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelCount.string = `x${game.mgrBag.getItemAmount(itemId)}`;
  }
  onTouchButtonItem(): void {
    // Falls back to 0, which the dialog's click handler ignores.
    this.context.fOnClick?.(this.context.itemId ?? 0);
  }
}
