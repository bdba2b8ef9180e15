/*
 * Fills one tile of the collection grid from a row of the influence table, and opens the details
 * of its item when touched. `fillData` has to come first, since the touch uses the item id it
 * stores.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { isMet } from '../standing/influence';
import { sourceOf } from '../standing/source';
import type prefab from './vCataclysm2InfluenceCollectItem.prefab';

export class vCataclysm2InfluenceCollectItem extends view<typeof prefab>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(influenceId: number): void {
    const row = cfg.get_influence_get_db(influenceId)!;
    this.itemId = row.itemId ?? 0;
    show(this.spriteIcon, sourceOf(row).icon);
    // Grey marks a source whose condition is not met now.
    this.spriteIcon.material = isMet(row) ? 'normal' : 'grey';
    this.labelValue.string = `+${row.value}`;
  }
  /** Shows what the item is and where it comes from. */
  onTouchButtonItem(): void {
    game.mgrDirector.openDialog('vBagDetailDialog', { itemId: this.itemId });
  }
}
