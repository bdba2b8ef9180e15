import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCarAutoDriveDialog.prefab';
import type { vCarAutoDriveItem } from './vCarAutoDriveItem';

/** Lets the player choose a place to which the car drives by itself. */
export class vCarAutoDriveDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells<number, vCarAutoDriveItem>('vCarAutoDriveItem', (cell, targetId) => {
      cell.context.fOnClick = () => this.goTo(targetId);
      cell.fillData(targetId);
    });
    this.nodeList.setDatas(Object.values(cfg.get_car_auto_drive_target_db_map()).map(({ id }) => id));
  }
  private goTo(targetId: number): void {
    if (this.bClosing) return;
    if (game.mgrCar.isDriving() && game.mgrCar.checkCurCarTank(true)) game.mgrCar.goTo(targetId);
    this.closeDialog();
  }
}
