import { dialog } from '@/zvframework/view/view';
import type prefab from './vMaterialSteelMessageDialog.prefab';

/** The amount of a bribe that the player has taken. */
export class vMaterialSteelMessageDialog extends dialog<typeof prefab, { rebates: number }>() {
  override onResourceLoaded(): void {
    this.labelRebates.string = `+${this.context.rebates}`;
  }
  onTouchButtonOk(): void {
    this.onTouchButtonClose();
  }
}
