import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRanchDetailedInforTipDialog.prefab';

export class vRanchDetailedInforTipDialog extends dialog<typeof prefab, { canDoUUID: number[]; fDialogClose?(): void }>() {
  onTouchButtonEnsureDoAll(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    game.mgrRanch.doAllAnimeOperation(this.context.canDoUUID);
    this.context.fDialogClose?.();
    this.closeDialog();
  }
}
