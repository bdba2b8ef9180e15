import { dialog } from '@/zvframework/view/view';
import type prefab from './vCarAssembleLockDialog.prefab';

/** Asks before each use of a lock, because locks are expensive. */
export class vCarAssembleLockDialog extends dialog<typeof prefab, { fOnClick(): void }>() {
  onTouchButtonOk(): void {
    if (this.bClosing) return;
    this.closeDialog();
    this.context.fOnClick();
  }
}
