/*
 * Shows the first message that has no answer yet, sends the chosen answer to `mgrOutdoorLive` and
 * moves on to the next. No queue is kept here: `showNext` reads the messages again each time, and
 * `audienceId` alone links the message on screen to the button tapped.
 */
import { cfg } from '@/cfg';
import { BarrageLine } from '@/kit/barrage';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { TASKS } from '../taskLine';
import type prefab from './vOutdoorLiveMessageDialog.prefab';

export class vOutdoorLiveMessageDialog extends dialog<typeof prefab, { fOnClick?(): void }>() {
  private audienceId = 0;

  override onResourceLoaded(): void {
    this.showNext();
  }
  private showNext(): void {
    const messages = game.mgrOutdoorLive.getMessages();
    const open = messages.filter(({ replyId }) => replyId === 0);
    const next = open[0];
    const who = cfg.get_outdoor_live_audience_db(next?.audienceId ?? 0);
    const message = cfg.get_outdoor_live_message_db(next?.messageId ?? 0);
    this.nodeWho.removeAllChildren();
    this.nodeAnswers.active = message !== undefined;
    this.audienceId = next?.audienceId ?? 0;
    this.labelCount.string = open.length > 0 ? `还有${open.length}条没回` : '都回完了';
    this.labelMessage.string =
      message?.content ?? (messages.length > 0 ? '信箱空了。下次直播完，又会有人留话。' : '还没有人留言。先播一场，回来再看。');
    if (!who || !message) return;
    const name = this.nodeWho.addChild(new BarrageLine({ name: who.name, title: who.iconType, says: '给你留了话' }));
    name.x = -name.width / 2;
    // Buttons count from 1 and `answers` from 0, so button 2 shows `answers[1]`. The reply sent is
    // also 1 to 3, since a `replyId` of 0 marks an open message.
    for (const n of TASKS) this[`labelAnswer${n}`].string = message.answers[n - 1]!;
  }
  private answer(replyId: number): void {
    const fans = game.mgrOutdoorLive.replyMessage(this.audienceId, replyId);
    // A result of 0 keeps the same message on screen, without a tip or callback.
    if (fans === 0) return;
    game.mgrTip.showMsgTip(`粉丝+${fans}`);
    this.context.fOnClick?.();
    this.showNext();
  }
  onTouchButtonAnswer1(): void {
    this.answer(1);
  }
  onTouchButtonAnswer2(): void {
    this.answer(2);
  }
  onTouchButtonAnswer3(): void {
    this.answer(3);
  }
}
