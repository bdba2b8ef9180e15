import { HouseMovingCameraFollow } from './HouseMovingCameraFollow';

/** How far the camera looks ahead of a walker, in seconds of the walk. */
const AHEAD = 0.9;
/** Fraction of the missing distance that the camera covers in a second. */
const PULL = 3.2;

/**
 * A camera that glides along with a walker, and shows more of what is ahead than of what is behind.
 * @piece stage
 */
export class StageCamera extends HouseMovingCameraFollow {
  override above: number | null = null;
  private last = 0;
  private speed = 0;

  /** Begins where the target stands, without gliding there. */
  override start(): void {
    this.last = this.target?.x ?? 0;
    this.look(this.last, this.height);
  }

  override lateUpdate(dt: number): void {
    const { target } = this;
    if (!target || dt <= 0) return;
    // The speed is smoothed, or every sidestep would shake the view.
    this.speed += ((target.x - this.last) / dt - this.speed) * Math.min(1, 2 * dt);
    this.last = target.x;
    const pull = Math.min(1, PULL * dt);
    const { x, y } = this.node;
    this.look(x + (target.x + this.speed * AHEAD - x) * pull, this.above === null ? this.level : y + (this.height - y) * pull);
  }
}
