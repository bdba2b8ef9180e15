/*
 * Judges the corner in two steps: the signal when the front of the car reaches the turn, and the
 * lines when its back crosses the end. Both count only in ST_IN, so a car that has not entered
 * through the start gets no verdict from them.
 */
import type { Collider } from '@/engine/physics/collider';
import { watch } from '@/world/driving/watch';
import { CourseItem, send, type Verdict } from '../course/CourseItem';

/** Judges the turn round a corner with the right signal on. */
export class DrivingTest2RightAngleTurn extends CourseItem {
  static readonly ST_FINISHED = 2;
  colliderTurn!: Collider;
  colliderEnd!: Collider;
  /** Areas beside the course, where the manoeuvre is over. */
  outColliders: Collider[] = [];
  turnLightState: Verdict = 'none';
  protected readonly crimping = 'MSG_DRIVING_TEST2_CRIMPING';
  protected readonly message = 'MSG_RIGHT_ANGLE_TURN';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_FINISHED } = DrivingTest2RightAngleTurn;
    this.FSM.rgState(ST_IN, null, null, null);
    this.FSM.rgState(ST_FINISHED, null, null, null);
    this.when('front', this.colliderTurn, () => {
      if (!this.is(ST_IN)) return;
      const bRight = this.car.turnSingleState === 'right';
      this.turnLightState = bRight ? 'success' : 'fail';
      send('MSG_RIGHT_ANGLE_TURN_LIGHT', { bRight });
    });
    this.when('back', this.colliderEnd, () => {
      if (!this.is(ST_IN)) return;
      this.passLines();
      this.FSM.setNextState(ST_FINISHED);
      send('MSG_RIGHT_ANGLE_TURN_FINISHED');
    });
    // Leaving sideways ends the manoeuvre without passLines and without a message. In the test the
    // next item then counts as out of order, since isDone needs a success here.
    for (const out of this.outColliders) watch(out, { enter: () => this.is(ST_IN) && this.FSM.setNextState(ST_FINISHED) });
  }
  protected override clear(): void {
    super.clear();
    this.turnLightState = 'none';
  }
}
