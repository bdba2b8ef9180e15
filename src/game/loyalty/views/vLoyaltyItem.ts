/*
 * Fills one cell of the shop from the offer and item tables, and reports a tap with the offer's
 * id.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vLoyaltyItem.prefab';

/** An offer in the shop for points. */
export class vLoyaltyItem extends view<typeof prefab, { fOnClick?(shopId: number): void }>() {
  /**
   * Zero means not filled yet, and a tap is then ignored.
   */
  private shopId = 0;

  @requireResourceLoaded
  fillData(shopId: number): void {
    const { itemId, price } = cfg.get_loyalty_shop_db(shopId)!;
    const { name, icon } = cfg.get_item_template_db(itemId)!;
    const left = game.mgrLoyalty.getLeftCount(shopId);
    this.shopId = shopId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.spriteIcon.node.opacity = left > 0 ? 255 : 90;
    this.labelName.string = name;
    this.labelAmount.string = String(price);
    // An unlimited offer has a left count that is not finite: it shows ∞ and an empty label, while
    // 3 left shows 剩3.
    this.nodeNoLimit.active = !Number.isFinite(left);
    this.labelLeftCount.string = Number.isFinite(left) ? `剩${left}` : '';
    this.nodeOver.active = left === 0;
  }
  onTouchButtonItem(): void {
    if (this.shopId) this.context.fOnClick?.(this.shopId);
  }
}
