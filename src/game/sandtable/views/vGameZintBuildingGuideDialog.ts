/*
 * Uncovers three explanation boxes one by one, with a blinking cursor on the current one. Both
 * buttons lead to goOn, which moves curBoxNum from 1 to 3 and then reports to fOnClose and closes.
 */
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameZintBuildingGuideDialog.prefab';

const BOXES = 3;

/** Explains the sand table in three sentences. */
export class vGameZintBuildingGuideDialog extends dialog<typeof prefab, { fOnClose?(): void }>() {
  curBoxNum = 1;
  /**
   * True while a box fades in, so that a quick second tap does not skip it.
   */
  bBanClick = false;

  override onResourceLoaded(): void {
    this.spriteBox2.opacity = 0;
    this.spriteBox3.opacity = 0;
    this.showBox();
    // Cancelling closes the dialog without calling fOnClose.
    MsgHandler.registerListeners(this, { MSG_CANCEL_GUIDE: () => this.closeDialog() });
  }
  private get cursors(): Node[] {
    return [this.spriteCursor1, this.spriteCursor2, this.spriteCursor3];
  }
  private showBox(): void {
    for (const [i, cursor] of this.cursors.entries()) {
      stopTweens(cursor);
      cursor.active = i + 1 === this.curBoxNum;
      // A stopped blink can leave the cursor half faded, so each one starts again from full
      // opacity.
      cursor.opacity = 255;
      if (cursor.active) tween(cursor).to(0.8, { opacity: 0 }).to(0.8, { opacity: 255 }).repeat().start();
    }
    this.labelContinue.string = this.curBoxNum < BOXES ? '接着说' : '吵去！';
    // The first box is visible from the start and needs neither a fade nor the block on taps.
    if (this.curBoxNum === 1) return;
    this.bBanClick = true;
    const box = [this.spriteBox1, this.spriteBox2, this.spriteBox3][this.curBoxNum - 1]!;
    tween(box)
      .to(0.3, { opacity: 255 })
      .call(() => (this.bBanClick = false))
      .start();
  }
  private goOn(): void {
    if (this.bBanClick || this.bClosing) return;
    if (this.curBoxNum < BOXES) {
      this.curBoxNum++;
      this.showBox();
      return;
    }
    this.context.fOnClose?.();
    this.closeDialog();
  }
  onTouchButtonContinue(): void {
    this.goOn();
  }
  onTouchButtonBigContinue(): void {
    this.goOn();
  }
}
