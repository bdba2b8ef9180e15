/*
 * Draws one kind of unidentified lump with the amount in the bag, and reports a click with its id.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumIdentify.prefab';

/** A kind of mud lumps, with the number in the bag. */
export class vMuseumIdentify extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, selectedId: number): void {
    const amount = game.mgrBag.getItemAmount(itemId);
    this.itemId = itemId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_museum_unknown_relic_db(itemId)!.icon);
    // Kinds the player has none of stay in the list, but faded and without a number. They can
    // still be clicked, and the dialog answers that click.
    this.spriteIcon.node.opacity = amount > 0 ? 255 : 90;
    this.labelCount.string = amount > 0 ? `x${amount}` : '';
    this.nodeSelect.active = itemId === selectedId;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.itemId);
  }
}
