import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRebornDialog.prefab';

const VIDEO = 'video_reborn';

/** Gives the player five seconds to go on, for a video. What going on means is up to the opener. */
export class vRebornDialog extends dialog<typeof prefab, { sureCallback?(): void; cancleCallback?(): void }>() {
  private seconds = 5;
  private countdown: Timer | null = null;

  override onResourceLoaded(): void {
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId !== VIDEO) return;
        this.closeDialog();
        this.context.sureCallback?.();
      },
      MSG_AD_EVENT_FAILED: ({ adEventId }) => adEventId === VIDEO && this.count(),
    });
    this.count();
  }
  private count(): void {
    this.countdown?.stop();
    this.labelTime.string = String(this.seconds);
    this.countdown = Timer.callLoop(
      1,
      () => {
        this.labelTime.string = String(--this.seconds);
        if (this.seconds <= 0) this.giveUp();
      },
      this,
    );
  }
  private giveUp(): void {
    this.countdown?.stop();
    if (this.bClosing) return;
    this.closeDialog();
    this.context.cancleCallback?.();
  }
  onTouchButtonSure(): void {
    this.countdown?.stop();
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  override onTouchButtonClose(): void {
    this.giveUp();
  }
}
