import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRanchDetailedInforTipDialog.prefab';

export class vRanchDetailedInforTipDialog extends dialog<typeof prefab, { canDoUUID: number[]; fDialogClose?(): void }>() {
  onTouchButtonEnsureDoAll(): void {
    if (this.bClosing) return;
    game.mgrRanch.doAllAnimeOperation(this.context.canDoUUID);
    this.context.fDialogClose?.();
    this.closeDialog();
  }
}
