/*
 * Shows one shop of the list and reports a tap on it. What the tap leads to is up to the callback;
 * the row itself only tells by a sign whether a menu (type 0) or a video (type 1) follows.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMeituanShop.prefab';

export class vMeituanShop extends view<typeof prefab>() {
  /**
   * Set by fillData, so a tap before that does nothing, and later taps concern the shop that was
   * filled in last.
   */
  private fOnEnter: () => void = () => {};

  @requireResourceLoaded
  fillData(shopId: number, enterMeituanShop: (shopId: number) => void): void {
    const { name, desc, icon, type } = cfg.get_meituan_shop_db(shopId)!;
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.labelDesc.string = desc;
    this.nodeVideo.active = type === 1;
    this.nodeEnter.active = type === 0;
    this.fOnEnter = () => enterMeituanShop(shopId);
  }
  onTouchButtonShop(): void {
    this.fOnEnter();
  }
}
