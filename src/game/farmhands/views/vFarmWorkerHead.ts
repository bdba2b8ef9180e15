import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showStars } from './handParts';
import type prefab from './vFarmWorkerHead.prefab';

/** A worker's card, with the field where they work. */
export class vFarmWorkerHead extends view<typeof prefab>() {
  private workerId = 0;
  private fOnClick: (workerId: number) => void = () => {};

  @requireResourceLoaded
  fillData(workerId: number, fOnClick: (workerId: number) => void, isPitch: (workerId: number) => boolean): void {
    const { mgrFarmWorker } = game;
    this.workerId = workerId;
    this.fOnClick = fOnClick;
    const fieldId = mgrFarmWorker.getWorkerByWorkerId(workerId)?.hireFields[0];
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_farm_worker_db(workerId)?.headIcon ?? '');
    showStars(this.nodeStars, mgrFarmWorker.getStartLevel(workerId), mgrFarmWorker.getStartLevel(workerId));
    this.nodeTouch.active = isPitch(workerId);
    this.nodeField.active = fieldId !== undefined;
    this.labelWorkFiled.string = `区域${fieldId}`;
  }
  onTouchButtonHead(): void {
    this.fOnClick(this.workerId);
  }
}
