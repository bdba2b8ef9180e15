import type { Touch } from '@/engine/touch';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSecurityParkingGuideDialog.prefab';

/** Before the first car. */
export class vSecurityParkingGuideDialog extends dialog<typeof prefab>() {
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
