/*
 * Fills the window from the item's template as it opens. The tickets are in the bag before that,
 * so the button only closes it.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGetDigTreasureItemDialog.prefab';

/** Shows a find, and the festival tickets for which it was exchanged. */
export class vGetDigTreasureItemDialog extends dialog<typeof prefab, { itemId: number; ticketNum?: number }>() {
  override onResourceLoaded(): void {
    const { itemId, ticketNum } = this.context;
    const { icon, name, desc } = cfg.get_item_template_db(itemId)!;
    this.labelAmount.node.active = false;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    // A missing or zero `ticketNum` shows the item's own description instead.
    this.labelDesc.string = ticketNum ? `已兑换为:${ticketNum}张永兴节券` : desc;
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog();
  }
}
