import { dialog } from '@/zvframework/view/view';
import type prefab from './vCarAssembleLockDialog.prefab';

/** Locks are dear: one is asked before each. */
export class vCarAssembleLockDialog extends dialog<typeof prefab, { fOnClick(): void }>() {
  onTouchButtonOk(): void {
    if (this.bClosing) return;
    this.closeDialog();
    this.context.fOnClick();
  }
}
