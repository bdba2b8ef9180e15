/*
 * Fills the result window from its context as soon as the layout is loaded. The closing words
 * depend on the tickets alone: a high score with 0 tickets still gets the losing line.
 */
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFishChanllengeOverDialog.prefab';

/** Result of the fishing challenge, after its five minutes. */
export class vFishChanllengeOverDialog extends dialog<typeof prefab, { score: number; ticketNum: number }>() {
  override onResourceLoaded(): void {
    const { score, ticketNum } = this.context;
    this.labelScore.string = String(score);
    this.labelTicket.string = `x${ticketNum}`;
    this.labelWord.string = ticketNum > 0 ? '鱼都放回去了，它们说下次还来。' : '鱼赢了。它们很客气，没有声张。';
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
