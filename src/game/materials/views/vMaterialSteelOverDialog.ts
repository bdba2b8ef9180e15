import { tellHour } from '@/world/work/tellHour';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMaterialSteelOverDialog.prefab';

interface Context {
  /** Moulds carried out, by stars. */
  movedTemplateInfo: Record<number, number>;
  totalPrice: number;
  /** 元 that good days and privileges have added. */
  added?: number;
  hours: number;
}
const PROUD = 200;

/** The result of a shift in the steel workshop. It is paid already. */
export class vMaterialSteelOverDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { movedTemplateInfo, totalPrice, added = 0, hours } = this.context;
    this.nodeAdded.active = added >= 0.05;
    this.labelAdded.string = `+${formatNumToStr(added)}`;
    for (const level of [1, 2, 3] as const) this[`labelAmount${level}`].string = String(movedTemplateInfo[level] ?? 0);
    this.labelTotal.string = formatNumToStr(totalPrice);
    const { 1: plain = 0, 2: good = 0, 3: best = 0 } = movedTemplateInfo;
    this.labelHour.string = tellHour(totalPrice + added, hours, good + best > plain ? '两炉都别断火，槽一满就转轮子' : '先浇星多的，更值钱');
    if (totalPrice === 0) this.keeper.say('炉子都没热，你就走了？', 'sad');
    else if (totalPrice > PROUD) this.keeper.say('这车压得弹簧都笑了！', 'happy');
  }
  onTouchButtonOk(): void {
    this.onTouchButtonClose();
  }
}
