/*
 * Shows the size of the daily login reward and hands it out when the button is tapped.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vLoyaltyLoginDialog.prefab';

/** The points for a daily visit. */
export class vLoyaltyLoginDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.labelCount.string = `x${game.mgrLoyalty.config.loginRewardCount}`;
  }
  onTouchButtonOk(): void {
    // A second tap during closing would otherwise take the reward again.
    if (this.bClosing) return;
    game.mgrLoyalty.takeLoginReward();
    this.closeDialog();
  }
}
