import type { Collider } from '@/engine/physics/collider';
import { watch } from '@/world/driving/watch';
import { CourseItem, send } from '../course/CourseItem';

/** A lane that bends twice. */
export class DrivingTest2SCurve extends CourseItem {
  static readonly ST_IN = 1;
  static readonly ST_FINISHED = 2;
  colliderStart!: Collider;
  colliderEnd!: Collider;
  protected readonly crimping = 'MSG_DRIVING_TEST2_CRIMPING';

  override onLoad(): void {
    super.onLoad();
    const { ST_IN, ST_FINISHED } = DrivingTest2SCurve;
    this.FSM.rgState(CourseItem.ST_READY, () => Object.assign(this, { notCrimping: 'none' }), null, null);
    this.FSM.rgState(ST_IN, null, null, null);
    this.FSM.rgState(ST_FINISHED, null, null, null);
    this.reset();
    watch(this.colliderStart, {
      enter: (half) => {
        if (half !== 'front' || !this.is(CourseItem.ST_READY)) return;
        this.FSM.setNextState(ST_IN);
        send('MSG_SCURVE_IN');
      },
    });
    watch(this.colliderEnd, {
      enter: (half) => {
        if (half !== 'back') return;
        this.passLines();
        this.FSM.setNextState(ST_FINISHED);
        send('MSG_SCURVE_FINISHED', { bRight: this.is(ST_IN) });
      },
    });
  }
}
