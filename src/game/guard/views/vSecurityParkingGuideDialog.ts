import { dialog } from '@/zvframework/view/view';
import type prefab from './vSecurityParkingGuideDialog.prefab';

/** Before the first car. */
export class vSecurityParkingGuideDialog extends dialog<typeof prefab>() {
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
