import type { Collider } from '@/engine/physics/collider';
import { watch } from '@/world/driving/watch';
import { CourseItem, send, type Verdict } from '../course/CourseItem';

/** Round a corner, with the right signal on. */
export class DrivingTest2RightAngleTurn extends CourseItem {
  static readonly ST_IN = 1;
  static readonly ST_FINISHED = 2;
  colliderStart!: Collider;
  colliderTurn!: Collider;
  colliderEnd!: Collider;
  /** Off the course. */
  outColliders: Collider[] = [];
  turnLightState: Verdict = 'none';
  protected readonly crimping = 'MSG_DRIVING_TEST2_CRIMPING';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_FINISHED } = DrivingTest2RightAngleTurn;
    this.FSM.rgState(CourseItem.ST_READY, () => Object.assign(this, { turnLightState: 'none', notCrimping: 'none' }), null, null);
    this.FSM.rgState(ST_IN, null, null, null);
    this.FSM.rgState(ST_FINISHED, null, null, null);
    this.reset();
    watch(this.colliderStart, {
      enter: (half) => {
        if (half !== 'front' || !this.is(CourseItem.ST_READY)) return;
        this.FSM.setNextState(ST_IN);
        send('MSG_RIGHT_ANGLE_TURN_IN');
      },
    });
    watch(this.colliderTurn, {
      enter: (half) => {
        if (half !== 'front' || !this.is(ST_IN)) return;
        const bRight = this.car.turnSingleState === 'right';
        this.turnLightState = bRight ? 'success' : 'fail';
        send('MSG_RIGHT_ANGLE_TURN_LIGHT', { bRight });
      },
    });
    watch(this.colliderEnd, {
      enter: (half) => {
        if (half !== 'back' || !this.is(ST_IN)) return;
        this.passLines();
        this.FSM.setNextState(ST_FINISHED);
        send('MSG_RIGHT_ANGLE_TURN_FINISHED');
      },
    });
    for (const out of this.outColliders) watch(out, { enter: () => this.is(ST_IN) && this.FSM.setNextState(ST_FINISHED) });
  }
}
