import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { hoursText } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vNightBBQActiveDialog.prefab';

/** Offers a night at the grill and shows from when to when it can be opened. */
export class vNightBBQActiveDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.labelOpenTime.string = `${hoursText(...game.mgrNightBBQ.baseConfig.openTimes)} 点火`;
  }
  onTouchButtonStart(): void {
    if (this.bClosing || !game.mgrNightBBQ.checkCanBBQ()) return;
    this.closeDialog();
    // The night at the grill lasts beyond the end of the day, so any appointment would be missed.
    takeTime({ minutes: Number.POSITIVE_INFINITY, price: 0 }, () => game.mgrDirector.openDialog('vNightBBQDialog', {}, true));
  }
}
