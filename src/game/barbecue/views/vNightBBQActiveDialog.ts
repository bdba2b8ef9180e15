import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { hoursText } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vNightBBQActiveDialog.prefab';

/** The way to the grill: when, until when, and for how much. */
export class vNightBBQActiveDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.labelOpenTime.string = `${hoursText(...game.mgrNightBBQ.baseConfig.openTimes)} 点火`;
  }
  onTouchButtonStart(): void {
    if (this.bClosing || !game.mgrNightBBQ.checkCanBBQ()) return;
    this.closeDialog();
    // The street goes to bed later than anybody who waits for him.
    takeTime({ minutes: Number.POSITIVE_INFINITY, price: 0 }, () => game.mgrDirector.openDialog('vNightBBQDialog', {}, true));
  }
}
