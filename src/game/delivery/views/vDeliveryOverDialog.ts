import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDeliveryOverDialog.prefab';

/** Shows the results of a rider's shift. All its money has been paid before. */
export class vDeliveryOverDialog extends dialog<typeof prefab, { earned: number; also: string }>() {
  override onResourceLoaded(): void {
    const { earned, also } = this.context;
    this.labelWhat.string = earned < 0 ? '赔了' : '挣了';
    this.labelEarned.string = formatNumToStr(Math.abs(earned));
    this.labelAlso.string = also;
  }
  onTouchButtonOk(): void {
    this.closeDialog(true);
  }
}
