/*
 * Fills the preview once when it opens and then waits for the ticket video. The button only starts
 * the video; the pass is unlocked when the success message arrives, and the preview then gives way
 * to the pass dialog.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { previewRewards, superReward } from '../superReward';
import type prefab from './vWarOrderPreviewDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_warorder_unlock;
const TURN = 10;

/** Shows the rewards of the pass to a player without a ticket. A video pays for the ticket. */
export class vWarOrderPreviewDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.spriteLight.node, TURN);
    const { spriteIcon1, spriteIcon2, spriteIcon3, spriteIcon4, spriteIcon5, spriteIcon6, spriteIcon7, spriteIcon8, spriteIcon9, spriteIcon10 } =
      this;
    const rewards = previewRewards();
    // The slots are fixed at ten: with seven rewards the last three sprites are hidden, and from
    // the eleventh on rewards are not shown.
    for (const [i, sprite] of [
      ...[spriteIcon1, spriteIcon2, spriteIcon3, spriteIcon4, spriteIcon5],
      ...[spriteIcon6, spriteIcon7, spriteIcon8, spriteIcon9, spriteIcon10],
    ].entries()) {
      const item = cfg.get_item_template_db(rewards[i]?.[0] ?? 0);
      sprite.node.active = item !== undefined;
      if (item) sprite.loadSpriteFrameAdaptDouble(item.icon);
    }
    const best = superReward();
    if (best) this.spriteIconMax.loadSpriteFrame(best.icon);
    this.labelNameMax.string = best?.desc ?? '';
    // Reported once for each opening, since the offer is there as long as the window is.
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId !== VIDEO) return;
        // Unlocks before the pass dialog opens, because that dialog reads the state of the pass
        // while it loads.
        game.mgrWarOrder.unlockWarOrder();
        this.closeDialog(true);
        game.mgrDirector.openDialog('vWarOrderDialog');
      },
    });
  }
  onTouchButtonUnlock(): void {
    game.mgrAd.triggerAdEvent(VIDEO, undefined, true);
  }
}
