/*
 * Shows one of the day's gifts with the hearts it needs, and passes taps to the owner. All its
 * marks are derived from mgrQiXi in fillData, so it must be filled again when hearts or claims
 * change.
 */
import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { Tier } from '../mgrQiXi';
import type prefab from './vQiXiMainDailyRewardItem.prefab';

export interface TierGift {
  /**
   * An item id for gifts 1 and 2, but the id of a picture piece for gift 3.
   */
  itemId: number;
  amount: number;
  index: Tier;
}

/** One of the three gifts of a day. */
export class vQiXiMainDailyRewardItem extends view<typeof prefab, { fOnClick?(item: vQiXiMainDailyRewardItem): void }>() {
  gift: TierGift = { itemId: 0, amount: 0, index: 1 };

  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.nodeLight);
  }
  @requireResourceLoaded
  fillData(gift: TierGift): void {
    const { mgrQiXi } = game;
    this.gift = gift;
    // The two kinds of id live in different tables, so the index decides where the icon is looked
    // up.
    const icon = gift.index === 3 ? cfg.get_qixi_jigsaw_db(gift.itemId)?.icon : cfg.get_item_template_db(gift.itemId)?.icon;
    if (icon) this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelAmount.string = `x${gift.amount}`;
    const [hearts, need] = [mgrQiXi.getTodayHeartNum(), mgrQiXi.needOf(gift.index)];
    this.labelNeedAmount.string = `${hearts}/${need}`;
    const bCan = mgrQiXi.isCanTakeDayReward(mgrQiXi.getTaskDay(), gift.index);
    this.nodeGet.active = mgrQiXi.isTakedDayReward(mgrQiXi.getTaskDay(), gift.index);
    this.nodeLock.active = hearts < need;
    // A claimable gift gets the bright card and the rays. One that is locked or already taken gets
    // the plain card.
    this.nodeBgCanget.active = this.nodeLight.active = bCan;
    this.nodeUn.active = this.nodeBgOther.active = !bCan;
  }
  onTouchButtonBg(): void {
    this.context.fOnClick?.(this);
  }
}
