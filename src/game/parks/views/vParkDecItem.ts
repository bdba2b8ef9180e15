/*
 * Fills one cell with an item's icon and hands a tap to the callback that the owner of the list
 * has put into `context`.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vParkDecItem.prefab';

/** A decoration to choose, marked when it stands at the chosen place. */
export class vParkDecItem extends view<typeof prefab, { id: number; fOnClick(id: number): void }>() {
  private shownId = 0;

  @requireResourceLoaded
  fillData(id: number, gridId: number): void {
    this.context.id = id;
    this.nodeSelect.active = game.mgrParkDecoration.getGridItemId(gridId) === id;
    // The mark above is set first, because it can change while the item stays the same; only the
    // icon is skipped.
    if (id === this.shownId) return;
    this.shownId = id;
    show(this.spriteIcon, cfg.get_item_template_db(id)!.icon);
  }
  onTouchButtonItem(): void {
    this.context.fOnClick(this.context.id);
  }
}
