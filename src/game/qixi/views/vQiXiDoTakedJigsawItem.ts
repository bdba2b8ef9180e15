/*
 * Offers a missed piece in exchange for a video. A tap sends the piece's id along with the video
 * event, and the success message brings it back to onVideo, which grants the piece, tells the
 * owner and removes the button.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vQiXiDoTakedJigsawItem.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_to_take_jigsaw;

/** A missed piece of an earlier day, offered for a video. */
export class vQiXiDoTakedJigsawItem extends view<typeof prefab, { fOnClick?(): void }>() {
  /**
   * 0 until fillData has run, and a tap does nothing while it is 0.
   */
  jigsawId = 0;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideo });
  }
  @requireResourceLoaded
  fillData(jigsawId: number): void {
    this.jigsawId = jigsawId;
    const bOffered = game.mgrAd.preCheckAdNoCd(VIDEO);
    this.buttonGet.node.active = bOffered;
    if (bOffered) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  onTouchButtonGet(): void {
    if (this.jigsawId > 0) game.mgrAd.triggerAdEvent(VIDEO, { jigsawId: this.jigsawId }, true);
  }
  private onVideo({ adEventId, userData }: VideoSeen<{ jigsawId?: number }>): void {
    // Several of these buttons can listen at once, so both the event and the piece must match.
    if (adEventId !== VIDEO || userData?.jigsawId !== this.jigsawId) return;
    game.mgrQiXi.doTakedJigsaw(this.jigsawId);
    // The piece is granted before this call, so the owner already counts it when it redraws.
    this.context.fOnClick?.();
    this.destroy();
  }
}
