/*
 * Shows one dye in the list and reports taps on it through `context.fOnClick`. The dialog sets
 * that callback before it calls `fillData`, which also decides whether the cell counts as empty.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vHairDyeItem.prefab';

/** A dye with the amount in the bag; an empty cell for 0. */
export class vHairDyeItem extends view<typeof prefab, { fOnClick?(dyeId: number): void }>() {
  hairDyeId = 0;

  @requireResourceLoaded
  fillData(dyeId: number, chosen: number): void {
    const item = cfg.get_item_template_db(dyeId);
    // An id without an item is stored as 0, which makes `onTouchButtonItem` ignore the cell.
    this.hairDyeId = item ? dyeId : 0;
    this.spriteIcon.node.active = item !== undefined;
    this.labelAmount.node.active = item !== undefined;
    this.nodeSelect.active = item !== undefined && dyeId === chosen;
    // The nodes are switched before this return, so a reused cell doesn't keep the last dye's
    // picture.
    if (!item) return;
    show(this.spriteIcon, item.icon);
    this.labelAmount.string = `x${game.mgrBag.getItemAmount(dyeId)}`;
  }
  onTouchButtonItem(): void {
    if (this.hairDyeId) this.context.fOnClick?.(this.hairDyeId);
  }
}
