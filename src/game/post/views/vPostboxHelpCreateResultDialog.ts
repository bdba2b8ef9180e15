/*
 * Shows success or failure depending on whether the player has a group by the time the window
 * loads, and leads on to the help group when confirmed.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPostboxHelpCreateResultDialog.prefab';

export class vPostboxHelpCreateResultDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const guild = game.mgrPostbox.getMyGuildInfo();
    this.nodeSuccess.active = guild !== null;
    this.nodeFail.active = guild === null;
    this.labelGuildId.string = `id：${this.code}`;
  }
  private get code(): string {
    // Pads to five digits, so uid 42 reads 00042; without a group it is empty, and the copy button
    // then does nothing.
    return game.mgrPostbox.getMyGuildInfo()?.uid.padStart(5, '0') ?? '';
  }
  onTouchButtonOk(): void {
    // A second press during closing would call tryOpenHelpEachOther again.
    if (this.bClosing) return;
    this.closeDialog();
    game.mgrPostbox.tryOpenHelpEachOther();
  }
  onTouchButtonCopyGuildId(): void {
    if (this.code) game.mgrSdk.setClipboardData(this.code);
  }
}
