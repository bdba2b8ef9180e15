import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vNightBBQActiveDialog.prefab';

/** The way to the grill: when, until when, and for how much. */
export class vNightBBQActiveDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const [from, to] = game.mgrNightBBQ.baseConfig.openTimes;
    this.labelOpenTime.string = `${from}:00-${to}:00 点火`;
  }
  onTouchButtonStart(touch: Touch): void {
    if (!touch.isClick() || this.bClosing || !game.mgrNightBBQ.checkCanBBQ()) return;
    this.closeDialog();
    game.mgrDirector.openDialog('vNightBBQDialog', {}, true);
  }
}
