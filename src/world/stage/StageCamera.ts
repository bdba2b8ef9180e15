import { Camera } from '@/engine/camera';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';

/** So far ahead of a walker one sees, in seconds of his way. */
const AHEAD = 0.9;
/** Share of the missing way that the camera makes good in a second. */
const PULL = 3.2;

/** Glides along with somebody on a stage that is wider than the screen, and shows him more of where he is going than of where he was. */
export class StageCamera extends Component {
  map: Node | null = null;
  target: Node | null = null;
  private last = 0;
  private speed = 0;

  get camera(): Camera {
    return this.node.needComponent(Camera);
  }

  /** Begins where the target stands, without gliding there. */
  override start(): void {
    this.last = this.target?.x ?? 0;
    this.look(this.last);
  }

  override lateUpdate(dt: number): void {
    const { target } = this;
    if (!target || dt <= 0) return;
    // A change of direction swings the view round slowly, or every sidestep would shake it.
    this.speed += ((target.x - this.last) / dt - this.speed) * Math.min(1, 2 * dt);
    this.last = target.x;
    this.look(this.node.x + (target.x + this.speed * AHEAD - this.node.x) * Math.min(1, PULL * dt));
  }

  private look(x: number): void {
    const { camera, map } = this;
    camera.bounds = map?.localBounds ?? null;
    camera.lookAt(x, 0);
  }
}
