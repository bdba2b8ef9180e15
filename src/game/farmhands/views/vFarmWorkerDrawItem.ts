import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmWorkerDrawItem.prefab';

/** A worker, and the chance of drawing them. */
export class vFarmWorkerDrawItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(workerId: number, percent: number): void {
    const row = cfg.get_farm_worker_db(workerId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.headIcon);
    this.labelRatio.string = `${percent}%`;
    this.labelWorkerName.string = row.name;
  }
}
