import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { offerVideo } from '../videoOffer';
import type prefab from './vAdIncreaseWeight.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_brick_buff_left;

/** Offers a strong drink before a shift at the brick site. The site gives it to the player when the video is over. */
export class vAdIncreaseWeight extends dialog<typeof prefab>() {
  private readonly buffId = Const.MOVE_BRICK_V2_DAJIXUE_BUFF_ID;

  override onResourceLoaded(): void {
    this.spriteIcon.loadSpriteFrame(cfg.get_move_brick_buff_db(this.buffId)!.icon);
    this.labelLeft.string = `还能喝${game.mgrAd.getAdEventRemainCount(VIDEO)}次，再多就要打鸣了`;
    offerVideo(this, VIDEO);
  }
  /** A tap beside the dialog closes it, for a player who would rather work. */
  override isClickShadowClose(): boolean {
    return true;
  }
  onTouchButton1(): void {
    this.closeDialog();
  }
  onTouchButton2(): void {
    game.mgrAd.triggerAdEvent(VIDEO, { buffId: this.buffId }, true);
  }
}
