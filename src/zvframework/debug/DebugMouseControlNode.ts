import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { MOUSE } from '@/engine/touch';
import { clamp } from '../tools/data';
import { registerTouchHandler } from '../touchHandler';

/** A movable background for previews: dragging anywhere moves it, and the mouse wheel zooms. */
export class DebugMouseControlNode extends Node {
  constructor() {
    super('DebugMouseControlNode');
    this.setContentSize(engine.width, engine.height);
    registerTouchHandler(this, (touch) => {
      if (touch.bMove) this.setPosition(this.x + touch.getDeltaX(), this.y + touch.getDeltaY());
    });
    const zoom = (_at: Point, down: number) => {
      if (this.activeInHierarchy) this.scale = clamp(this.scale * 2 ** (-down / 300), 0.1, 10);
    };
    engine.on(MOUSE.wheel, zoom, this);
  }
  /** This node gets all touches that no other node wants. */
  override hitTest(): boolean {
    return true;
  }
  protected override onDestroy(): void {
    engine.offTarget(this);
  }
}
