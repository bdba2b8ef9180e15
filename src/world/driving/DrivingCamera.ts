import { Camera } from '@/engine/camera';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import type { DrivingTest2Car } from './DrivingTest2Car';
import { aheadAt } from './DrivingTest2Car';

/** Seconds of its way that one sees ahead of the car, and units at least. */
const AHEAD = 0.55;
const ALWAYS = 24;
/** Share of the missing way that is made good in a second. */
const PULL = 2.6;

/** Looks ahead of a car, nearer while it manoeuvres. */
export class DrivingCamera extends Component {
  map!: Node;
  car!: DrivingTest2Car;
  /** The panel covers the lower edge: the car stands so far above the middle of the screen, in design units. */
  abovePanel = 62;
  /** Zoom while the car creeps, and on the way. */
  near = 1.3;
  far = 1;
  /** km/h from which one looks from afar. */
  farFrom = 14;

  override start(): void {
    this.follow(1);
  }
  override lateUpdate(dt: number): void {
    this.follow(Math.min(1, PULL * dt));
  }
  private follow(pull: number): void {
    const { car, node, map } = this;
    const camera = node.needComponent(Camera);
    const speed = Math.min(1, Math.abs(car.speedPerHour) / this.farFrom);
    camera.zoomRatio += (this.near + (this.far - this.near) * speed - camera.zoomRatio) * pull * 0.5;
    camera.bounds = map.localBounds;
    const ahead = aheadAt(car.body.angle);
    const reach = car.curSpeed * AHEAD + (car.gearState === 'R' ? -ALWAYS : ALWAYS);
    const x = car.body.x + ahead.x * reach;
    const y = car.body.y + ahead.y * reach * 0.7 - this.abovePanel / camera.zoomRatio;
    camera.lookAt(node.x + (x - node.x) * pull, node.y + (y - node.y) * pull);
  }
}
