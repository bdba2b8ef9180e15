import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showStars } from './handParts';
import type prefab from './vFarmWorkerOperateItem.prefab';

interface Context {
  fOnClick(workerId: number): void;
  isPitch(workerId: number): boolean;
}

/** A worker who can learn, with their stars and those that they can still get. */
export class vFarmWorkerOperateItem extends view<typeof prefab, Context>() {
  workerId = 0;

  @requireResourceLoaded
  fillData(workerId: number): void {
    const { mgrFarmWorker } = game;
    this.workerId = workerId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_farm_worker_db(workerId)?.headIcon ?? '');
    showStars(this.nodeStars, mgrFarmWorker.getStartLevel(workerId), mgrFarmWorker.getMaxStarLevel(workerId));
    this.nodeTouch.active = this.context.isPitch(workerId);
  }
  onTouchButtonHead(): void {
    this.context.fOnClick(this.workerId);
  }
}
