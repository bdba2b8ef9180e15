/*
 * Shows the text of the day's order and lets the keeper say the configured line. The shift runs
 * behind its own dialog, so the button has nothing to start and just closes this one.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { orderOfTheDay } from '../subway/orders';
import type prefab from './vSubwayCheckPreDialog.prefab';

/** 安站长's announcement before a shift. */
export class vSubwayCheckPreDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    [this.labelToday.string] = orderOfTheDay();
    this.keeper.say(game.mgrSubway.baseConfig.says, 'talk');
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
