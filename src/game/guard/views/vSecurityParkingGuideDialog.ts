import { dialog } from '@/zvframework/view/view';
import type prefab from './vSecurityParkingGuideDialog.prefab';

/** The instructions before the first shift. */
export class vSecurityParkingGuideDialog extends dialog<typeof prefab>() {
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
