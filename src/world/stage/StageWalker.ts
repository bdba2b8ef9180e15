import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';

/**
 * A person or animal who walks about on a stage in straight lines, in the time of its game. The code that leads the walker calls `goOn` in each
 * frame.
 * @piece stage
 */
export class StageWalker extends Node {
  moveSpeed = 100;
  spine: Spine | null = null;
  /** Side to which the figure looks as it is drawn: −1, the left, for people, 1 for animals. */
  protected readonly looks: -1 | 1 = -1;
  protected targetPos: Point = { x: 0, y: 0 };
  /** Called on arrival. */
  protected targetFunc: (() => void) | null = null;

  wear(figure: string, scale: number): void {
    this.takeOff();
    this.spine = game.mgrPool.get('spine', figure);
    if (!this.spine) return;
    this.addChild(this.spine).setPosition(0, 0);
    this.spine.scale = scale;
  }
  private takeOff(): void {
    if (this.spine) game.mgrPool.put(this.spine);
    this.spine = null;
  }
  play(animation: string): void {
    if (this.spine && this.spine.skeleton.animation !== animation) this.spine.play(animation);
  }
  /** Turns the figure to a side: −1 is the left. */
  look(side: -1 | 1): void {
    if (this.spine) this.spine.scaleX = side * this.looks * Math.abs(this.spine.scaleX);
  }

  /** Walks on for one frame. The walker has arrived two steps before the end, so that they never turn round on the spot. */
  protected goOn(dt: number): void {
    const step = dt * this.moveSpeed;
    const [dx, dy] = [this.targetPos.x - this.x, this.targetPos.y - this.y];
    const distance = Math.hypot(dx, dy);
    if (distance > 0) {
      const part = Math.min(1, step / distance);
      this.setPosition(this.x + dx * part, this.y + dy * part);
    }
    if (distance <= 2 * step) this.targetFunc?.();
  }
  /** Draws the walker before everything that stands higher on the screen. */
  protected sortIn(): void {
    this.zIndex = Math.round(-this.y);
  }

  override destroy(): void {
    if (this.isValid) this.takeOff();
    super.destroy();
  }
}
