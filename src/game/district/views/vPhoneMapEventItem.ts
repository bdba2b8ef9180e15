/*
 * Fills one cell of the hand-in list with an item's icon, the amount in the bag and the amount
 * needed, and reports a tap with the item's id if a callback is set.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { shortAmount } from '../amounts';
import type prefab from './vPhoneMapEventItem.prefab';

const [ENOUGH, SHORT] = [0x58ff1d, 0xfa7575];

/** An item that is to be handed in. */
export class vPhoneMapEventItem extends view<typeof prefab, { fOnClick?: (itemId: number) => void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, needed: number, bGiven: boolean): void {
    this.itemId = itemId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
    const has = game.mgrBag.getItemAmount(itemId);
    this.labelCur.string = bGiven ? '' : shortAmount(has);
    // The full amount is compared, not the shortened text: with 5 needed, 5 counts as enough and 4
    // does not.
    this.labelCur.node.color = has >= needed ? ENOUGH : SHORT;
    this.labelNeed.string = bGiven ? '已提交' : `/${needed}`;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.itemId);
  }
}
