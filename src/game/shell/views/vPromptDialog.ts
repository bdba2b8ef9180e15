import type { Touch } from '@/engine/touch';
import type { PromptContext } from '@/zvframework/mgrTip';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPromptDialog.prefab';

/** A question with one or two answers. */
export class vPromptDialog extends dialog<typeof prefab, PromptContext>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { title, content, btnTexts, horizontalAlign, bAd } = this.context;
    this.labelTitle.string = title ?? '标题';
    this.labelContent.align = horizontalAlign ?? 'center';
    this.labelContent.string = content ?? '内容';
    this.button1.node.active = btnTexts.length === 2;
    this.button2.node.active = btnTexts.length > 0;
    if (btnTexts.length === 2) this.label1.string = btnTexts[0]!;
    this.label2.string = btnTexts.at(-1) ?? '';
    this.spriteAd.node.active = Boolean(bAd);
  }

  onTouchButton1(touch: Touch): void {
    this.answer(touch, 0);
  }
  onTouchButton2(touch: Touch): void {
    this.answer(touch, this.context.btnTexts.length - 1);
  }

  /** Closes first: the answer may open the next question. */
  private answer(touch: Touch, index: number): void {
    if (!touch.isClick() || this.bClosing) return;
    const callback = this.context.callbacks[index];
    this.closeDialog(true);
    callback?.();
  }
}
