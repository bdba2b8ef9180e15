import { Component } from '@/engine/component';
import type { Collider } from '@/engine/physics/collider';
import { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { watch } from '@/world/driving/watch';

/** The start of every drive. Stopping here again starts the drive anew. */
export class DrivingTest2Start extends Component {
  colliderStay!: Collider;
  startState: 'none' | 'ready' | 'start' = 'none';

  override onLoad(): void {
    const look = () => {
      this.startState = DrivingTest2Car.instance.curSpeed === 0 ? 'ready' : 'start';
    };
    watch(this.colliderStay, { enter: look, stay: look });
  }
}
