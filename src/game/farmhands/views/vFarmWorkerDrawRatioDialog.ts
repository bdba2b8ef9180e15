import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type { vFarmWorkerDrawItem } from './vFarmWorkerDrawItem';
import type prefab from './vFarmWorkerDrawRatioDialog.prefab';

/** The chance of each worker in a draw. */
export class vFarmWorkerDrawRatioDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList
      .setCells('vFarmWorkerDrawItem', (item: vFarmWorkerDrawItem, chance: [workerId: number, percent: number]) => item.fillData(...chance))
      .setDatas(cfg.get_farm_worker_draw_db(1)!.probabilityPublicity);
  }
}
