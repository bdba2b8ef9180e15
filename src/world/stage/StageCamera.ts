import { HouseMovingCameraFollow } from './HouseMovingCameraFollow';

/** How far the camera looks ahead of a walker, in seconds of his way. */
const AHEAD = 0.9;
/** Share of the missing way that the camera makes good in a second. */
const PULL = 3.2;

/**
 * A camera that glides along with somebody, and shows him more of where he is going than of where he was.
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
    // A change of direction swings the view round slowly, or every sidestep would shake it.
    this.speed += ((target.x - this.last) / dt - this.speed) * Math.min(1, 2 * dt);
    this.last = target.x;
    const pull = Math.min(1, PULL * dt);
    const { x, y } = this.node;
    this.look(x + (target.x + this.speed * AHEAD - x) * pull, this.above === null ? this.level : y + (this.height - y) * pull);
  }
}
