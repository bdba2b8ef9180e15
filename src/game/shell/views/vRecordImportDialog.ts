import { dialog } from '@/zvframework/view/view';
import { creepTo } from '../creepTo';
import type prefab from './vRecordImportDialog.prefab';

/** Shows the progress while a save is encrypted or read. That work sets `target`, from 0 to 1. */
export class vRecordImportDialog extends dialog<typeof prefab>() {
  target = 0;
  private shown = 0;

  override update(): void {
    if (!this.isResourceLoaded() || this.bClosing) return;
    this.shown = creepTo(this.target, this.shown);
    this.progressBar.progress = this.shown;
    this.labelProgress.string = `${Math.floor(100 * this.shown)}%`;
    if (this.shown >= 1) this.closeDialog();
  }
}
