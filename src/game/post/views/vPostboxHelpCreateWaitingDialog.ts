/*
 * Counts down frame by frame, then closes itself and opens the result dialog.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPostboxHelpCreateWaitingDialog.prefab';

/** Shows scaffolding for ten seconds, however quickly the result is known. */
export class vPostboxHelpCreateWaitingDialog extends dialog<typeof prefab>() {
  private rest = 10;

  override update(dt: number): void {
    // Holds the countdown until the label exists, and keeps later frames from opening the result
    // twice.
    if (!this.labelWaitTime || this.bClosing) return;
    this.rest -= dt;
    // Rounds up, so 9.2 shows as 10 and 0 appears only when the time is over.
    this.labelWaitTime.string = String(Math.max(0, Math.ceil(this.rest)));
    if (Math.ceil(this.rest) > 0) return;
    this.closeDialog();
    game.mgrDirector.openDialog('vPostboxHelpCreateResultDialog');
  }
}
