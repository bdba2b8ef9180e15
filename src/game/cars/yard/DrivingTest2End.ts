/*
 * Follows the car through the last box: a halt wholly inside it leads from ST_IN to ST_STAY, while
 * rolling out at the far side without one leads to ST_FINISHED and a failed verdict. The results
 * go out as messages, from which DrivingTest2Controller makes a win, advice or a fault.
 */
import type { Collider } from '@/engine/physics/collider';
import { watch } from '@/world/driving/watch';
import { game } from '@/zvframework/game';
import { CourseItem, send, type Verdict } from '../course/CourseItem';

/** Judges the stop in the box at the end. */
export class DrivingTest2End extends CourseItem {
  static readonly ST_STAY = 2;
  static readonly ST_FINISHED = 3;
  colliderStay!: Collider;
  colliderEnd!: Collider;
  stopRightState: Verdict = 'none';
  protected readonly crimping = 'MSG_DRIVING_TEST2_CRIMPING';
  protected readonly message = 'MSG_TEST2_END';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_STAY, ST_FINISHED } = DrivingTest2End;
    for (const state of [ST_IN, ST_STAY, ST_FINISHED]) this.FSM.rgState(state, null, null, null);
    const stand = (half: string) => half === 'front' && this.stand();
    watch(this.colliderStay, { enter: stand, stay: stand });
    this.when('back', this.colliderEnd, () => {
      // After a good stop, driving out is no fault; the player just learns where to begin again.
      if (this.is(ST_STAY)) game.mgrTip.showMsgTip('在起点停好车, 可以再次模拟!');
      if (!this.is(ST_IN)) return;
      this.FSM.setNextState(ST_FINISHED);
      this.stopRightState = 'fail';
      send('MSG_TEST2_END_OUT');
    });
  }
  protected override clear(): void {
    super.clear();
    this.stopRightState = 'none';
  }

  private stand(): void {
    // The check of the next state keeps a good stop from being reported again while the change to
    // ST_STAY is still pending.
    if (!this.is(DrivingTest2End.ST_IN) || this.FSM.getNextState() !== DrivingTest2End.ST_IN || !this.bHalted) return;
    // Measured against the node of this item, so buildEnd has to give that node the size of the
    // box.
    const bRight = this.car.isColliderContainBody(this.node);
    if (bRight) {
      this.FSM.setNextState(DrivingTest2End.ST_STAY);
      this.passLines();
    }
    this.stopRightState = bRight ? 'success' : 'fail';
    send('MSG_TEST2_END_STAY', { bRight });
  }
}
