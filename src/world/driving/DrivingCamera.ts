import { Camera } from '@/engine/camera';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { DrivingTest2Car } from './DrivingTest2Car';
import { aheadAt } from './pose';

/** Seconds of its way that one sees ahead of the car, and units at least. */
const AHEAD = 0.55;
const ALWAYS = 24;
/** Upward one sees so much less. */
const UPWARD = 0.7;
/** Share of the way to a new view that is made good in a second. */
const PULL = 2.6;

/** Looks ahead of a car, nearer while it manoeuvres. */
export class DrivingCamera extends Component {
  map!: Node;
  car!: DrivingTest2Car;
  /** The panel covers the lower edge: the car stands so far above the middle of the screen, in design units. */
  abovePanel = 62;
  /** It never sinks so far below that middle that the panel would hide it. */
  lowest = 96;
  /** Zoom while the car creeps, and on the way. */
  near = 1.3;
  far = 1;
  /** km/h from which one looks from afar. */
  farFrom = 14;
  /** Where a car that drives down the screen stands, from its middle and in design units, if the road there would lie below the panel. */
  down: Point | null = null;
  /** From the car to where one looks. */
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
    const reach = car.curSpeed * AHEAD + (car.gearState === 'R' ? -ALWAYS : ALWAYS);
    const highest = (this.lowest + this.abovePanel) / camera.zoomRatio;
    const goal = { x: ahead.x * reach, y: Math.min(highest, ahead.y * reach * UPWARD) };
    if (this.down && ahead.y < 0) {
      goal.x += (ahead.y * this.down.x) / camera.zoomRatio;
      goal.y = (ahead.y * (this.down.y - this.abovePanel)) / camera.zoomRatio;
    }
    lead.x += (goal.x - lead.x) * pull;
    lead.y += (goal.y - lead.y) * pull;
    camera.lookAt(car.body.x + lead.x, car.body.y + lead.y - this.abovePanel / camera.zoomRatio);
  }
}
