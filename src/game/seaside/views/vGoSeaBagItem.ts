/*
 * Fills one cell of the bucket from a kind of creature and its amount.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vGoSeaBagItem.prefab';

export interface Catch {
  creatureId: number;
  amount: number;
}

/** A kind of creature in the bucket, with its number. */
export class vGoSeaBagItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ creatureId, amount }: Catch): void {
    // Creature ids double as item ids here, and each one must have an item row, as there is no
    // fallback.
    const item = cfg.get_item_template_db(creatureId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    this.labelAmount.string = `x${amount}`;
  }
}
