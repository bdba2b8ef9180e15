/*
 * Shows one card of the rack's list and reports taps with its item's id. The dialog passes in the
 * amount, because fireworks already in the rack have to be subtracted.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './v2024YearFireworksEmitItem1.prefab';

/** A firework that can be set into the rack, and how many are left. */
export class v2024YearFireworksEmitItem1 extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, amount: number): void {
    this.itemId = itemId;
    const { icon, name } = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelAmount.string = `x${amount}`;
    this.labelName.string = name;
    // At zero the card is only dimmed; the dialog refuses the tap.
    this.buttonItem.node.opacity = amount > 0 ? 255 : 130;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.itemId);
  }
}
