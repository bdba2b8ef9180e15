/*
 * Shows the festival's dates and leads on to the choice of a partner. The invitation is marked as
 * seen on loading, not on the tap.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vQiXiFirstDialog.prefab';

/** The first invitation to the festival. */
export class vQiXiFirstDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    game.mgrQiXi.doMarkFirstTip();
    const { timeStart, timeEnd } = game.mgrQiXi.config;
    // Takes entries 1 and 2 of each date, so 8 and 19 give 8.19.
    this.labelTime.string = `${timeStart[1]}.${timeStart[2]}-${timeEnd[1]}.${timeEnd[2]}`;
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    game.mgrDirector.openDialog('vQiXiVegaSelectDialog');
    this.closeDialog();
  }
}
