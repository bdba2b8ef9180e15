import type { Touch } from '@/engine/touch';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAnniversaryShopLockTipDialog.prefab';

export class vAnniversaryShopLockTipDialog extends dialog<typeof prefab>() {
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
