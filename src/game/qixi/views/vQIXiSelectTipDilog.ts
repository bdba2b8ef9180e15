/*
 * Shows the chosen woman's answer and reports her id to the caller through fcnNotarize if the
 * player confirms. The other button closes the window without a report.
 */
import { show } from '@/kit/build';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vQIXiSelectTipDilog.prefab';

/** The answer of each woman to the player's choice. */
const answers: Record<number, readonly [portrait: string, words: string]> = {
  4: ['NPCqiaoqiyue', '“七个晚上？我看看……成色不错。不退不换。”'],
  11: ['NPCTingEr', '“你的手先答应了，我听见了。七天，一天三次。”'],
  18: ['NPCGuDaVuz', '“我都可以的呀。……我七天晚上都空出来了，上个月就空了。”'],
};

export class vQIXiSelectTipDilog extends dialog<typeof prefab, { loverId: number; fcnNotarize(npcId: number): void }>() {
  override onResourceLoaded(): void {
    // loverId must be a key of answers, as destructuring a missing entry throws.
    const [portrait, words] = answers[this.context.loverId]!;
    show(this.spriteFace, `portrait/${portrait}/shy`);
    this.labelWords.string = words;
  }
  onTouchButtonLater(): void {
    this.closeDialog();
  }
  onTouchButtonOk(): void {
    // Without this check, a second tap during closing would report the choice twice.
    if (this.bClosing) return;
    this.closeDialog();
    this.context.fcnNotarize(this.context.loverId);
  }
}
