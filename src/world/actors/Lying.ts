import type { Point } from '@/engine/geometry';
import { CustomTween } from '@/zvframework/CustomTween';
import { reachFor } from '../role/reachFor';
import { Actor } from './Actor';
import type { TitlePlace } from './theWorld';

const reach: TitlePlace = { interactiveDisX: 100, interactiveDisY: 25, titleOffsetX: 0, titleOffsetY: 35 };

/** Something small on the ground that the player can pick up. */
export abstract class Lying extends Actor {
  /** Place of the thing; undefined when it has been taken. */
  protected abstract get info(): Readonly<Point> | undefined;
  protected abstract get size(): number;
  /** Called when the player's hand has reached the thing. Another person may have been quicker. */
  protected abstract pickUp(): void;

  override loadBaseData(): void {
    const { x, y } = this.info!;
    this.x = x;
    this.y = y;
    this.setContentSize(this.size, this.size);
    this.setAnchorPoint(0.5, 0);
  }
  override get bLies(): boolean {
    return true;
  }
  protected offer(label: string): void {
    this.showSpecialInteractiveTitle({ label, kind: 'take', place: reach, onClick: () => this.stoop() });
  }
  protected stoop(): void {
    // Answers the tap at once, because the player's hand takes longer.
    if (reachFor(this, () => this.pickUp()) && this.resNode) CustomTween.callOut(this.resNode);
  }
}
