import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFollowDialog.prefab';

/** Leads to the game's account on its channel. The channel itself rewards followers. */
export class vFollowDialog extends dialog<typeof prefab>() {
  onTouchButtonFollow(): void {
    if (this.bClosing) return;
    game.mgrSdk.followOfficialAccount();
    this.closeDialog();
  }
}
