/*
 * Asks whether the visit is paid for or a video is watched for it, and calls the matching
 * callback. The money button leaves at once, while the video button waits for the success message
 * of VIDEO.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAdMassageTingerDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_massage_tinger;
interface Context {
  fMoneyCallback(): void;
  fOneAdCallback(): void;
}

export class vAdMassageTingerDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.leave(this.context.fOneAdCallback),
    });
  }
  private leave(then: () => void): void {
    // A late success message after the money choice must not run a second callback.
    if (this.bClosing) return;
    this.closeDialog(true);
    then?.();
  }
  onTouchButton1(): void {
    this.leave(this.context.fMoneyCallback);
  }
  onTouchButton2(): void {
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
}
