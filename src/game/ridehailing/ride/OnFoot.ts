import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { StageWalker } from '@/world/stage/StageWalker';

/** A person beside the street, who walks only while the shift runs and stands still while the player reads. */
export class OnFoot extends StageWalker {
  constructor(figure: string, street: Node, { x, y }: Point, scale = 0.75) {
    super(figure);
    street.addChild(this).setPosition(x, y).setAnchorPoint(0.5, 0);
    this.wear(figure, scale);
    this.play('idle');
  }

  /** Walks straight to `target`, then calls `arrived`. */
  goTo(target: Point, arrived: () => void, bIdle = true, bWalk = true): void {
    this.look(target.x > this.x ? 1 : -1);
    if (bWalk) this.play('walk');
    this.targetPos = target;
    this.targetFunc = () => {
      this.targetFunc = null;
      if (bIdle) this.play('idle');
      arrived();
    };
  }
  tryUpate(dt: number): void {
    if (this.targetFunc) this.goOn(dt);
  }
}
