import type { Touch } from '@/engine/touch';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSecurityPostTaskReceiveDialog.prefab';

/** The order of the day. */
export class vSecurityPostTaskReceiveDialog extends dialog<typeof prefab>() {
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
