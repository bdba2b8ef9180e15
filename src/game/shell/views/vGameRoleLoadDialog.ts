import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameRoleLoadDialog.prefab';

/** Loads the tables of the chosen slot and starts its managers, with the saved life or a new one. */
export class vGameRoleLoadDialog extends dialog<typeof prefab, { loadOverCb: () => void; bAfresh?: boolean }>() {
  override onResourceLoaded(): void {
    tween(this.nodeBus).by(0.2, { y: 6 }, ease.quadOut).by(0.2, { y: -6 }, ease.quadIn).repeat().start();
    const { mgrGameRole } = game;
    mgrGameRole.prepareLife(() =>
      mgrGameRole.loadSlotTables(() => {
        // Nothing starts here if the player has gone on in another window meanwhile.
        if (!this.isValid) return;
        if (this.context.bAfresh) game.mgrGameTimer.clearSlot();
        mgrGameRole.startConfigAddManagers();
        this.closeDialog(true);
        this.context.loadOverCb();
      }),
    );
  }
}
