import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { rollWheels } from '../truck';
import type prefab from './vPigCar.prefab';

/** The truck that brings the first sow to the farm. */
export class vPigCar extends view<typeof prefab, { moveSpeed?: number }>() {
  moveSpeed = this.context.moveSpeed ?? 100;
  bStopWheel = false;

  override onResourceLoaded(): void {
    const { mgrPig } = game;
    const sow = mgrPig.getPigByUid(mgrPig.getInitPigUid());
    const row = sow && mgrPig.getPigDbData(sow.pigId);
    if (sow && row) this.figurePig.show(row.spineId, mgrPig.getPigAnim('idle', sow.stage, true));
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded() || this.bStopWheel) return;
    rollWheels(this, this.moveSpeed, dt);
  }

  hidePig(): void {
    this.figurePig.node.active = false;
  }
  getPigGPos(): Point {
    return this.figurePig.node.toWorld();
  }
}
