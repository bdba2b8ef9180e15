/*
 * Lets the bends count as passed when the back of the car crosses the end of the lane, and reports
 * this to the exam. Touching an edge is reported under the message name in crimping.
 */
import type { Collider } from '@/engine/physics/collider';
import { CourseItem, send } from '../course/CourseItem';

/** Judges the drive through a lane with two bends. */
export class DrivingTest2SCurve extends CourseItem {
  static readonly ST_FINISHED = 2;
  colliderEnd!: Collider;
  protected readonly crimping = 'MSG_DRIVING_TEST2_CRIMPING';
  protected readonly message = 'MSG_SCURVE';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_FINISHED } = DrivingTest2SCurve;
    this.FSM.rgState(ST_IN, null, null, null);
    this.FSM.rgState(ST_FINISHED, null, null, null);
    this.when('back', this.colliderEnd, () => {
      // Runs in whatever state the item is; bRight in the message tells whether it was in ST_IN.
      this.passLines();
      this.FSM.setNextState(ST_FINISHED);
      send('MSG_SCURVE_FINISHED', { bRight: this.is(ST_IN) });
    });
  }
}
