import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFollowDialog.prefab';

/** The account of the game on its channel. What following brings, the channel gives. */
export class vFollowDialog extends dialog<typeof prefab>() {
  onTouchButtonFollow(): void {
    if (this.bClosing) return;
    game.mgrSdk.followOfficialAccount();
    this.closeDialog();
  }
}
