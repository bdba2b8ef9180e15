/*
 * Books the finished shift as soon as the dialog loads, then shows commission, fines and income.
 * If there are fines and a video can be played, the player may win them back: the button starts
 * the video, its success message arrives at the listener, and the refund is paid and the figures
 * are redrawn.
 */
import { AD_EVENT_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import { Const } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { bookShift } from '../bookShift';
import type { PostTotals } from '../post/PostTotals';
import type prefab from './vSecurityPostOverDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_security_post_recovery_fines;

/** The result of a shift at the gate. The money is paid already, except for fines that are still due. */
export class vSecurityPostOverDialog extends dialog<typeof prefab, PostTotals>() {
  override onResourceLoaded(): void {
    const { totalPriceUp, totalPriceDown } = this.context;
    this.book();
    this.show(totalPriceDown);
    // A shift with commission at least as high as its fines keeps the keeper's line from the
    // prefab.
    if (totalPriceUp === 0) this.keeper.say('站得挺直。就是谁都没看见。', 'sad');
    else if (totalPriceUp < totalPriceDown) this.keeper.say('好人比坏人难认。明天接着认。', 'talk');
    this.nodeAd.active = totalPriceDown > 0 && game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    if (this.nodeAd.active) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.recover() });
  }
  /**
   * Charges just the part of the fines not yet taken: with 300 in fines and 200 already fined, 100
   * is charged. A shift without commission and fines is still closed and its hours are booked, but
   * it counts neither for the task nor as a finished post.
   */
  private book(): void {
    const { totalPriceUp, totalPriceDown, fined, hours } = this.context;
    const bIdle = totalPriceUp === 0 && totalPriceDown === 0;
    game.mgrShift.close('mgrSecurityGuard');
    game.mgrBag.charge(totalPriceDown - fined, ITEM_REASON_DB_ID.guardPost);
    bookShift(hours, bIdle);
    if (bIdle) return;
    game.mgrTask.commitData('MSG_SECURITY_GUARD_POST_FINISH', 1);
    game.mgrSecurityGuard.finishPost();
  }
  private show(fines: number): void {
    const { totalPriceUp } = this.context;
    this.labelTotalPriceUp.string = formatNumToStr(totalPriceUp);
    this.labelTotalPriceDown.string = formatNumToStr(fines);
    // Rounds up, also below zero: 100 − 30.5 gives 70, and 30.5 − 100 gives −69.
    this.labelIncome.string = `收益：${formatNumToStr(Math.ceil(totalPriceUp - fines))}`;
  }

  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(VIDEO, undefined, true);
  }
  /** Gives the fines back for a video, once. */
  private recover(): void {
    // The visible button doubles as the mark that the refund is still open. It is hidden before
    // anything is paid, so a second message pays nothing.
    if (!this.nodeAd.active || this.bClosing) return;
    this.nodeAd.active = false;
    const { totalPriceDown } = this.context;
    this.show(0);
    game.mgrTip.showMsgTip(`恭喜你成功追回罚款${totalPriceDown}!`);
    const raised = game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_SECURITY_GUARD, totalPriceDown);
    game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, game.mgrGameVip.settlement('INCOME', raised), ITEM_REASON_DB_ID.guardPost);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
