/*
 * Gives the prize of a single turn through `takePrize`, then fills the window with what that
 * returns. The button only lets the owed time pass and closes.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { MINUTES, type Prize, REASONS, takePrize } from '../prizes';
import type prefab from './vGetTurntableItemDialog.prefab';

/** Shows the prize of one turn. The player gets it as soon as the dialog opens. */
export class vGetTurntableItemDialog extends dialog<typeof prefab, { rewardId: number }>() {
  private prize: Prize | null = null;

  override onResourceLoaded(): void {
    // Given before anything is shown, so the prize doesn't depend on the button.
    this.prize = takePrize(this.context.rewardId, REASONS.one);
    this.spriteIcon.loadSpriteFrameAdaptDouble(this.prize.icon);
    this.labelName.string = this.prize.name;
    this.labelDesc.string = this.prize.desc;
  }

  onTouchButtonSure(): void {
    if (this.bClosing) return;
    const { vehicleId } = this.prize ?? {};
    // Set only if this prize was the part that completed a vehicle.
    if (vehicleId) game.mgrTip.addGotItemTip(vehicleId, 1);
    game.mgrShift.passHours();
    game.mgrTip.showMsgTip(`消耗${MINUTES}分钟时间!`);
    this.closeDialog();
  }
}
