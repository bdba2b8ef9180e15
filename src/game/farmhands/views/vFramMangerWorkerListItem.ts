/*
 * Shows who holds one place on a field and what they are doing. The first filling stores the field
 * and the index; from then on a timer fills the view again from the same two numbers, so hiring,
 * dismissal and changes of state appear without any message. Both buttons open the same dialog for
 * this place.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFramMangerWorkerListItem.prefab';

/** Seconds between two updates of the worker. */
const SECONDS_PER_UPDATE = 0.3;

/** A place on a field, with its worker. */
export class vFramMangerWorkerListItem extends view<typeof prefab>() {
  /**
   * Stays -1 until the first filling; the timer does nothing as long as it is negative.
   */
  fieldId = -1;
  workerIndex = -1;
  bHaveWorker = false;

  override onResourceLoaded(): void {
    Timer.callLoop(SECONDS_PER_UPDATE, () => this.fieldId >= 0 && this.fillData(this.fieldId, this.workerIndex), this);
  }
  @requireResourceLoaded
  fillData(fieldId: number, workerIndex: number): void {
    this.fieldId = fieldId;
    this.workerIndex = workerIndex;
    // An unknown field and an empty place both end in id 0, which has no row, so the scarecrow is
    // shown.
    const row = cfg.get_farm_worker_db(game.mgrFarmWorker.getFieldInfoByFieldId(fieldId)?.workerIds[workerIndex] ?? 0);
    this.bHaveWorker = row !== undefined;
    this.nodeNull.active = !row;
    this.nodeHave.active = this.bHaveWorker;
    if (!row) return;
    const state = game.mgrFarmWorker.getWorkerWorkState(row.id);
    const bOnHill = game.mgrFarmWorker.isOutOfTown(row.id);
    // Being out of town takes precedence over coming and ending: a worker who is coming but on the
    // hill gets the fourth line instead of the first.
    this.nodeState1.active = state === 'coming' && !bOnHill;
    this.nodeState4.active = bOnHill;
    this.nodeState2.active = state === 'executing';
    this.nodeState3.active = state === 'ending' && !bOnHill;
    this.nodeLazy.active = state === 'executing' && game.mgrFarmWorker.isWorkerLazy(row.id);
    this.labelWorkerWages.string = game.mgrFarmWorker.tellWages(game.mgrFarmWorker.getWorkerWages(row.id));
    this.figureWorker.show(row.spineId, this.motionOf(row.id, state), row.spineSkin);
  }
  private motionOf(workerId: number, state: string): string {
    const { mgrFarmWorker } = game;
    // Outside working time only a worker on the way in town walks; one who is out of town or has
    // finished stands still.
    if (state !== 'executing') return state === 'coming' && !mgrFarmWorker.isOutOfTown(workerId) ? 'walk' : 'ty_tf_idle';
    if (mgrFarmWorker.isWorkerLazy(workerId)) return mgrFarmWorker.getLazyAnim(workerId);
    const task = mgrFarmWorker.getWorkerTask(workerId);
    // A worker can be hired on several fields. Only the field of the current task shows its
    // motion; on the others the same worker idles.
    return task?.fieldId === this.fieldId ? mgrFarmWorker.getTaskAnim(task.type) : 'idle';
  }

  /**
   * Passing the index along even for an empty place is what tells the dialog which place to fill.
   */
  private openDetail(): void {
    game.mgrDirector.openDialog('vFarmWorkerWorkerDetailDialog', { fieldId: this.fieldId, workerIndex: this.workerIndex });
  }
  onTouchButtonAdd(): void {
    this.openDetail();
  }
  onTouchButtonAdministration(): void {
    this.openDetail();
  }
}
