import { Component } from './component';
import { engine } from './engine';
import { contains, type Point } from './geometry';
import { MOUSE, TOUCH, type Touch } from './touch';

/** Design units that a finger must move to drag. Until then the touch belongs to the thing under it. */
const DRAG_DISTANCE = 10;
/** Design units per second. If the content glides faster, a touch stops it, and doesn't count for the thing under the finger. */
const STOPPABLE_SPEED = 60;

/**
 * Lets a finger drag the content of a node. It takes the touch away from buttons and cells once the finger has moved far enough, and tells the
 * finger's speed when it is lifted.
 */
export class Dragging extends Component {
  horizontal = false;
  vertical = true;
  /** Called with the distance since the last call, in design units to the right and up. */
  fOnDrag: (dx: number, dy: number) => void = () => {};
  /** Called when the finger is lifted, with its speed in design units per second. */
  fOnDrop: (speedX: number, speedY: number) => void = () => {};
  /** Called when a finger comes down: stops the gliding content, and returns its speed. */
  fOnHold: () => number = () => 0;

  private finger: number | null = null;
  private gripped = false;
  private way: Point = { x: 0, y: 0 };
  private speed: Point = { x: 0, y: 0 };

  get isDragging(): boolean {
    return this.gripped;
  }

  override onLoad(): void {
    const { node } = this;
    // Without this a touch would go through empty places, so that they couldn't be dragged.
    node.blocksTouch = true;
    node.on(TOUCH.start, (touch: Touch) => this.began(touch), this, true);
    node.on(TOUCH.move, (touch: Touch) => this.moved(touch), this);
    node.on(TOUCH.end, (touch: Touch) => this.lifted(touch), this);
    node.on(TOUCH.cancel, (touch: Touch) => this.lifted(touch), this);
    engine.on(MOUSE.wheel, (at: Point, down: number) => this.wheel(at, down), this);
  }
  override onDisable(): void {
    this.finger = null;
    this.gripped = false;
  }
  override onDestroy(): void {
    this.node.offTarget(this);
    engine.offTarget(this);
  }

  override update(dt: number): void {
    if (!this.gripped || dt <= 0) return;
    this.speed = { x: (this.speed.x + this.way.x / dt) / 2, y: (this.speed.y + this.way.y / dt) / 2 };
    this.way = { x: 0, y: 0 };
  }

  private began(touch: Touch): void {
    if (!this.enabled || this.finger !== null) return;
    this.finger = touch.getID();
    this.speed = { x: 0, y: 0 };
    this.way = { x: 0, y: 0 };
    this.gripped = this.fOnHold() > STOPPABLE_SPEED;
    if (this.gripped) touch.stopPropagation();
  }

  private moved(touch: Touch): void {
    if (this.finger !== touch.getID()) return;
    if (!this.gripped) {
      const start = touch.getStartLocation();
      const at = touch.getLocation();
      const across = Math.abs(at.x - start.x);
      const up = Math.abs(at.y - start.y);
      const grips =
        (this.vertical && up > DRAG_DISTANCE && (this.horizontal || up >= across)) ||
        (this.horizontal && across > DRAG_DISTANCE && (this.vertical || across > up));
      if (!grips) return;
      this.gripped = true;
      engine.touches.claim(touch.getID(), this.node);
    }
    const dx = this.horizontal ? touch.getDeltaX() : 0;
    const dy = this.vertical ? touch.getDeltaY() : 0;
    this.way = { x: this.way.x + dx, y: this.way.y + dy };
    this.fOnDrag(dx, dy);
  }

  private lifted(touch: Touch): void {
    if (this.finger !== touch.getID()) return;
    const dragged = this.gripped;
    this.finger = null;
    this.gripped = false;
    if (dragged) this.fOnDrop(this.speed.x, this.speed.y);
  }

  private wheel(at: Point, down: number): void {
    if (!this.enabled || !this.node.activeInHierarchy || !contains(this.node.worldBounds, at)) return;
    if (!engine.touches.reaches(this.node, at)) return;
    this.fOnHold();
    this.fOnDrag(this.vertical ? 0 : -down, this.vertical ? down : 0);
    this.fOnDrop(0, 0);
  }
}
