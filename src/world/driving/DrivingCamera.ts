import { Camera } from '@/engine/camera';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { DrivingTest2Car } from './DrivingTest2Car';
import { aheadAt } from './pose';

/** `LOOK_AHEAD_TIME`: seconds of the car's way that the camera looks ahead. `MIN_LOOK_AHEAD`: units that it looks ahead at least. */
const LOOK_AHEAD_TIME = 0.55;
const MIN_LOOK_AHEAD = 24;
/** Factor on that distance for a car that drives up the screen. */
const UPWARD_FACTOR = 0.7;
/** Share of the distance to a new view that the camera covers in a second. */
const PULL = 2.6;

/** Looks ahead of the car, and closer while it is slow. */
export class DrivingCamera extends Component {
  map!: Node;
  car!: DrivingTest2Car;
  /** Design units from the middle of the screen up to the car, because the panel covers the lower edge. */
  abovePanel = 62;
  /** The car is never shown farther below that point than this, or the panel would hide it. */
  lowest = 96;
  /** Zoom of a slow car, and of a fast one. */
  near = 1.3;
  far = 1;
  /** km/h from which on the zoom is `far`. */
  farFrom = 14;
  /** Place of a car that drives down, in design units from the middle of the screen. Null where the panel wouldn't hide the road. */
  down: Point | null = null;
  /** From the car to the point at which the camera looks. */
  private readonly lead: Point = { x: 0, y: 0 };

  override start(): void {
    this.follow(1);
  }
  override lateUpdate(dt: number): void {
    this.follow(Math.min(1, PULL * dt));
  }
  private follow(pull: number): void {
    const { car, node, map, lead } = this;
    const camera = node.needComponent(Camera);
    const speed = Math.min(1, Math.abs(car.speedPerHour) / this.farFrom);
    camera.zoomRatio += (this.near + (this.far - this.near) * speed - camera.zoomRatio) * pull * 0.5;
    camera.bounds = map.localBounds;
    const ahead = aheadAt(car.body.angle);
    const reach = car.curSpeed * LOOK_AHEAD_TIME + (car.gearState === 'R' ? -MIN_LOOK_AHEAD : MIN_LOOK_AHEAD);
    const highest = (this.lowest + this.abovePanel) / camera.zoomRatio;
    const goal = { x: ahead.x * reach, y: Math.min(highest, ahead.y * reach * UPWARD_FACTOR) };
    if (this.down && ahead.y < 0) {
      goal.x += (ahead.y * this.down.x) / camera.zoomRatio;
      goal.y = (ahead.y * (this.down.y - this.abovePanel)) / camera.zoomRatio;
    }
    lead.x += (goal.x - lead.x) * pull;
    lead.y += (goal.y - lead.y) * pull;
    camera.lookAt(car.body.x + lead.x, car.body.y + lead.y - this.abovePanel / camera.zoomRatio);
  }
}
