/*
 * Asks before a trial begins, and calls `gotoCb` only if the player agrees.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import { showThings } from '../trialThings';
import type prefab from './vZevEduRovAdidoConfirmDialog.prefab';

export class vZevEduRovAdidoConfirmDialog extends dialog<typeof prefab, { timeId: number; gotoCb(): void }>() {
  override onResourceLoaded(): void {
    const { name = '', extraItems = [] } = cfg.get_zevedurovadido_time_db(this.context.timeId) ?? {};
    this.labelName.string = name;
    // Without lent items, the line that announces them goes as well.
    this.nodeLent.active = extraItems.length > 0;
    showThings(this, extraItems);
  }
  onTouchButton1(): void {
    this.closeDialog();
  }
  onTouchButton2(): void {
    // A second tap while the dialog is closing would call `gotoCb` twice.
    if (this.bClosing) return;
    this.closeDialog();
    this.context.gotoCb();
  }
}
