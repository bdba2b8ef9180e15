/*
 * Tells the player how much the chance of this pool grows after a failure, and closes on the
 * button.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2024YearBlessingFailDialog.prefab';

export class v2024YearBlessingFailDialog extends dialog<typeof prefab, { poolId: number }>() {
  override onResourceLoaded(): void {
    // An unknown pool or a missing value counts as 0.
    const { addSuccessRatio = 0 } = game.mgrNewYear2024.getBlessPool(this.context.poolId) ?? {};
    // Rounding hides floating-point dust: 100 * 0.29 is 28.999999999999996 and prints as 29.
    this.labelAddRatio.string = `增加${Math.round(100 * addSuccessRatio)}%`;
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
