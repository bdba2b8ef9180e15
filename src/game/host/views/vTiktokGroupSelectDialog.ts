/*
 * Shows as many group buttons as the channel has groups, and joins the group that is tapped.
 */
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTiktokGroupSelectDialog.prefab';

/** Lets the player join one of the channel's fan groups. */
export class vTiktokGroupSelectDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    for (const [i, group] of this.nodeGroups.children.entries()) {
      // With a tiktokGroupNum of 2, positions 0 and 1 stay visible and stand for groups 1 and 2.
      group.active = i < game.mgrSdk.tiktokGroupNum;
      group.getComponent(ScleableButton)!.registerOnTouchCallback(() => {
        // A tap while the window is already closing must not join a second group.
        if (this.bClosing) return;
        game.mgrSdk.joinGroup(i + 1);
        this.closeDialog();
      });
    }
  }
}
