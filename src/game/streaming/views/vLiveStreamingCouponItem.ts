/*
 * Fills one coupon row from the item table and the discount table, and reports a tap by the
 * entry's index. The item id wouldn't do, because two coupons of a kind share it.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vLiveStreamingCouponItem.prefab';

/** One coupon; two of a kind are two entries. */
export interface CouponEntry {
  itemId: number;
  index: number;
}

export class vLiveStreamingCouponItem extends view<typeof prefab, { fOnClick?(index: number): void }>() {
  /**
   * Stays -1 until the row is filled, and a negative index makes a tap do nothing.
   */
  private index = -1;

  @requireResourceLoaded
  fillData({ itemId, index }: CouponEntry, chosen: number): void {
    const { name, icon } = cfg.get_item_template_db(itemId)!;
    this.index = index;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.labelOff.string = `-${cfg.get_live_streaming_anchor_dipose_db(itemId)!.diposeAmount}`;
    this.nodeSelect.active = index === chosen;
  }
  onTouchButtonItem(): void {
    if (this.index >= 0) this.context.fOnClick?.(this.index);
  }
}
