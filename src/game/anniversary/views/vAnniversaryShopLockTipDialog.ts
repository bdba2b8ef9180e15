/*
 * Closes the notice about a locked item when its button is touched.
 */
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAnniversaryShopLockTipDialog.prefab';

export class vAnniversaryShopLockTipDialog extends dialog<typeof prefab>() {
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
