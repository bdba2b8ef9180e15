import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vLiveStreamingGiftItem.prefab';

/** A gift for an anchor. It costs money, or a video a few times a day. */
export class vLiveStreamingGiftItem extends view<typeof prefab, { fOnClick?(giftId: number): void }>() {
  giftId = 0;

  @requireResourceLoaded
  fillData(giftId: number, chosen: number, anchorId: number): void {
    const { name, icon, bAd, price } = cfg.get_live_streaming_gift_db(giftId)!;
    const { mgrLiveStreaming } = game;
    this.giftId = giftId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.nodeAd.active = bAd;
    this.nodePrice.active = !bAd;
    const most = mgrLiveStreaming.baseConfig.adGiftSendAmount;
    if (bAd) this.labelAd.string = `${most - (mgrLiveStreaming.getAnchorInfor(anchorId).dailyADSendAmount[giftId] ?? 0)}/${most}`;
    else this.labelPrice.string = String(price);
    this.nodeSelect.active = giftId === chosen;
  }
  onTouchButtonItem(): void {
    if (this.giftId) this.context.fOnClick?.(this.giftId);
  }
}
