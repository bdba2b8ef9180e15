import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';

/**
 * Somebody who goes about on a stage in straight lines, in the time of its game: whoever leads him calls `goOn` in each frame.
 * @piece stage
 */
export class StageWalker extends Node {
  moveSpeed = 100;
  spine: Spine | null = null;
  /** People look to the left as they are drawn, animals to the right. */
  protected readonly looks: -1 | 1 = -1;
  protected targetPos: Point = { x: 0, y: 0 };
  /** What comes when he is there. */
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
  /** Which way he looks: −1 to the left. */
  look(side: -1 | 1): void {
    if (this.spine) this.spine.scaleX = side * this.looks * Math.abs(this.spine.scaleX);
  }

  /** Two steps before the end he has arrived, so that he never turns round on the spot. */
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
  /** The lower he stands, the nearer he is. */
  protected sortIn(): void {
    this.zIndex = Math.round(-this.y);
  }

  override destroy(): void {
    if (this.isValid) this.takeOff();
    super.destroy();
  }
}
