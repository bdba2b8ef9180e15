import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMaterialSteelOverDialog.prefab';

interface Context {
  /** Moulds that were carried out, by their stars. */
  movedTemplateInfo: Record<number, number>;
  totalPrice: number;
}
const PROUD = 200;

/** The castings of the day stand on the lorry. They are paid for already. */
export class vMaterialSteelOverDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { movedTemplateInfo, totalPrice } = this.context;
    for (const level of [1, 2, 3] as const) this[`labelAmount${level}`].string = String(movedTemplateInfo[level] ?? 0);
    this.labelTotal.string = formatNumToStr(totalPrice);
    if (totalPrice === 0) this.keeper.say('炉子都没热，你就走了？', 'sad');
    else if (totalPrice > PROUD) this.keeper.say('这车压得弹簧都笑了！', 'happy');
  }
  onTouchButtonOk(): void {
    this.onTouchButtonClose();
  }
}
