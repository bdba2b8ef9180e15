/*
 * Asks one question and takes one answer: the config row of the item gives the picture, the
 * customer's words, the right answer and the reason. After a press the reason replaces the
 * question, a mark grows in place of the pressed button, and the dialog closes before it calls
 * `fSuc` or `fFail`.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { dialog } from '@/zvframework/view/view';
import { figureIn } from './figure';
import type { vExpressBubble } from './vExpressBubble';
import type prefab from './vExpressSendDialog.prefab';

/** Asks the player whether something may be sent, and tells the reason after the answer. */
export class vExpressSendDialog extends dialog<typeof prefab, { npcId: number; sendItemId: number; fSuc?: () => void; fFail?: () => void }>() {
  _bubble: vExpressBubble | null = null;

  override onResourceLoaded(): void {
    const { npcId, sendItemId } = this.context;
    const { icon, desc } = cfg.get_express_item_send_db(sendItemId)!;
    this.spriteIcon.loadSpriteFrame(icon);
    CustomTween.rotateForever(this.nodeLight);
    this.labelAsk.string = '能寄吗？';
    this._bubble = figureIn(this.nodeNpc, npcId, desc);
    // All marks start at scale 0; just the chosen one grows.
    for (const node of [this.nodeRight1, this.nodeRight2, this.nodeWrong1, this.nodeWrong2]) node.scale = 0;
  }

  onTouchButton1(): void {
    this.clickType(1);
  }
  onTouchButton2(): void {
    this.clickType(2);
  }
  clickType(answer: 1 | 2): void {
    // Counts the first press only.
    if (!this.button1.node.active || this.bClosing) return;
    this.button1.node.active = false;
    this.button2.node.active = false;
    const { type, why } = cfg.get_express_item_send_db(this.context.sendItemId)!;
    const right = type === answer;
    this.labelAsk.string = why;
    // Each pair is ordered wrong, right, so `Number(right)` is its index. With `type` 2 and answer
    // 1, `right` is false and index 0 gives `nodeWrong1`, which stays for 1.6 instead of 0.6
    // seconds to leave time for the reason.
    const marks = { 1: [this.nodeWrong1, this.nodeRight1], 2: [this.nodeWrong2, this.nodeRight2] } as const;
    tween(marks[answer][Number(right)]!)
      .to(0.3, { scale: 1 }, ease.backOut)
      .delay(right ? 0.6 : 1.6)
      .call(() => {
        this.closeDialog(true);
        if (right) this.context.fSuc?.();
        else this.context.fFail?.();
      })
      .start();
  }
}
