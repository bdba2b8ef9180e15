/*
 * Draws one place of the pocket and reports taps with the whole place, not just its item. What a
 * tap means is decided by the owner, which tells the kinds of places apart by their flags.
 */
import { cfg } from '@/cfg';
import { ItemLook } from '@/world/items/ItemLook';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { equalData } from '@/zvframework/tools/data';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { amountText } from '../amountText';
import type prefab from './vBagQuickItem.prefab';

/** A place in the pocket: with an item, empty, available for a video (`bAd`), or locked (`bLock`). */
export interface PocketCell {
  /**
   * `vBagDialog` leaves this null for places with `bAd` or `bLock`.
   */
  item: ItemStack | null;
  bAd: boolean;
  bLock: boolean;
}

export class vBagQuickItem extends view<typeof prefab>() {
  fOnClick: ((cell: PocketCell) => void) | null = null;
  private cell: PocketCell | null = null;
  private look?: ItemLook;

  @requireResourceLoaded
  fillData(cell: PocketCell, selected: ItemStack | null): void {
    this.cell = cell;
    const item = cell.item ? cfg.get_item_template_db(cell.item.itemId) : undefined;
    this.nodeSelect.active = cell.item !== null && equalData(cell.item, selected);
    this.look ??= new ItemLook(this.spriteIcon);
    this.look.show(cell.item);
    // Shows what the whole bag holds of this item, not the amount of this stack: a stack of 3 with
    // 8 in the bag reads as 8.
    this.labelAmount.string = item ? amountText(game.mgrBag.getItemAmount(item.id)) : '';
    this.nodeLock.active = cell.bLock;
    this.nodeAd.active = cell.bAd;
  }

  onTouchButtonItem(): void {
    // Empty and locked places report taps too; `vBagDialog` then shows null, which clears the
    // details.
    if (this.cell) this.fOnClick?.(this.cell);
  }
}
