/*
 * Fills the notice from its context once the resources are loaded, and closes on the button
 * without calling anyone back.
 */
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { figureIn } from './figure';
import type prefab from './vExpressNoticeDialog.prefab';

/** Tells of a fine, and shows who has caused it. */
export class vExpressNoticeDialog extends dialog<typeof prefab, { penalty: number; npcId: number; desc?: string }>() {
  override onResourceLoaded(): void {
    const { penalty, npcId, desc } = this.context;
    this.labelFine.string = formatNumToStr(penalty);
    // A missing or empty `desc` keeps the text of the prefab.
    if (desc) this.labelTip.string = desc;
    figureIn(this.nodeSpine, npcId, undefined, 1);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
