/*
 * Puts the poster's name into the question, and votes with a ticket if the player confirms.
 */
import { dialog } from '@/zvframework/view/view';
import { vote } from '../told';
import type prefab from './vVoteDialog.prefab';

/** Asks the player to confirm a vote. */
export class vVoteDialog extends dialog<typeof prefab, { itemInfoName: string; itemUid: string }>() {
  override onResourceLoaded(): void {
    this.labelInfo.string = `确定要投给${this.context.itemInfoName}吗?`;
  }
  onTouchButtonCancel(): void {
    this.closeDialog();
  }
  onTouchButtonConfirm(): void {
    // A second tap while the dialog is closing would cast another vote.
    if (this.bClosing) return;
    vote(this.context.itemUid);
    this.closeDialog();
  }
}
