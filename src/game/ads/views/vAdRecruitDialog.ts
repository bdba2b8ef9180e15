/*
 * Shows the caller's texts and runs the callback that belongs to the chosen answer. The two plain
 * buttons answer at once through `answer`, while the video button's callback waits for the success
 * message.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { listenForVideo } from '../videoOffer';
import type prefab from './vAdRecruitDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_free_recruit;

interface RecruitContext {
  content: string;
  btntext1: string;
  btntext2: string;
  /**
   * A callback may be left out; its answer then just closes the dialog.
   */
  callback1?(): void;
  callback2?(): void;
  callbackAd?(): void;
}

/** Offers workers for money or for a video. The caller passes what each answer does. */
export class vAdRecruitDialog extends dialog<typeof prefab, RecruitContext>() {
  override onResourceLoaded(): void {
    this.labelContent.string = this.context.content;
    this.label1.string = this.context.btntext1;
    this.label2.string = this.context.btntext2;
    // `callbackAd` is looked up when the video succeeds, and `listenForVideo` then closes the
    // dialog.
    listenForVideo(this, VIDEO, () => this.context.callbackAd?.());
  }
  onTouchButton1(): void {
    this.answer(this.context.callback1);
  }
  onTouchButton2(): void {
    this.answer(this.context.callback2);
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  private answer(callback?: () => void): void {
    // A second tap while the dialog closes is ignored, so a callback that takes money does not run
    // twice.
    if (this.bClosing) return;
    callback?.();
    this.closeDialog();
  }
}
