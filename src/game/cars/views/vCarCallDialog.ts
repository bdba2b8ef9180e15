import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { vCarAssembleItem } from './vCarAssembleItem';
import type prefab from './vCarCallDialog.prefab';

/** Sends one car away and calls another. */
export class vCarCallDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells<ItemStack, vCarAssembleItem>('vCarAssembleItem', (cell, car) => {
      cell.context.fOnClick = (chosen) => this.call(chosen);
      cell.fillData(car, game.mgrCar.curCar);
    });
    this.nodeList.setDatas(game.mgrCarModification.getAllModifiedCars());
  }
  private call(car: ItemStack): void {
    if (!this.bClosing && game.mgrCar.doCallCar({ ...car, amount: 1 })) this.closeDialog();
  }
}
