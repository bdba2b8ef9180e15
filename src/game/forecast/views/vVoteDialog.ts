import type { Touch } from '@/engine/touch';
import { dialog } from '@/zvframework/view/view';
import { vote } from '../told';
import type prefab from './vVoteDialog.prefab';

/** Asks who touched a poster whether he means it. */
export class vVoteDialog extends dialog<typeof prefab, { itemInfoName: string; itemUid: string }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelInfo.string = `确定要投给${this.context.itemInfoName}吗?`;
  }
  onTouchButtonCancel(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
  onTouchButtonConfirm(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    vote(this.context.itemUid);
    this.closeDialog();
  }
}
