/*
 * Draws one reward from an id and amount pair, and opens the bag's detail dialog for that item on
 * a click.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumCollect2.prefab';

/** A reward for a whole collection. */
export class vMuseumCollect2 extends view<typeof prefab>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData([itemId, amount]: readonly [itemId: number, amount: number]): void {
    this.itemId = itemId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
    // A single item shows no number: 1 gives an empty label, 30 gives x30.
    this.labelCount.string = amount > 1 ? `x${amount}` : '';
  }
  onTouchButtonItem(): void {
    game.mgrDirector.openDialog('vBagDetailDialog', { itemId: this.itemId });
  }
}
