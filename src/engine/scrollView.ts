import { Component } from './component';
import { Dragging } from './dragging';
import { ease } from './easing';
import type { Point, Rect } from './geometry';
import { CHANGED, Node } from './node';
import { eye } from './text/legible';
import { stopTweens, tween } from './tween';

/** Events of the node that scrolls. */
export const SCROLL = { moved: 'scrolling', pastEnd: 'scroll-past-end' } as const;

/** Share of its speed that a gliding content keeps after a second. */
const GLIDE = 0.04;
/** Seconds in which a content that was pulled too far comes back. */
const RETURN = 0.25;
const STILL = 8;
/** How far a tag hangs over the edge of its cell. */
const TAG = 10;

/**
 * Shows a part of `content` through its node's rectangle. The offset counts from the upper left corner, to the right and
 * downward; it can be pulled past both ends and comes back.
 */
export class ScrollView extends Component {
  readonly content = new Node('content');
  private dragging!: Dragging;
  private readonly at: Point = { x: 0, y: 0 };
  private speed: Point = { x: 0, y: 0 };
  private clipping = true;

  /** Call once, right after the component was added. */
  open(horizontal: boolean, vertical: boolean): this {
    const { node } = this;
    this.dragging = node.addComponent(Dragging);
    this.setDirection(horizontal, vertical);
    Object.assign(this.dragging, {
      fOnHold: () => this.hold(),
      fOnDrag: (dx: number, dy: number) => this.drag(-dx, dy),
      fOnDrop: (x: number, y: number) => this.drop(-x, y),
    } satisfies Partial<Dragging>);
    this.content.setAnchorPoint(0, 1);
    node.addChild(this.content);
    node.on('size-changed', () => this.refit(), this);
    this.content.on('size-changed', () => this.refit(), this);
    this.refit();
    return this;
  }
  setDirection(horizontal: boolean, vertical: boolean): void {
    this.dragging.horizontal = horizontal;
    this.dragging.vertical = vertical;
  }
  override onDestroy(): void {
    this.node.offTarget(this);
    stopTweens(this.at);
  }

  get touchEnabled(): boolean {
    return this.dragging.enabled;
  }
  set touchEnabled(on: boolean) {
    const held = this.dragging.isDragging;
    this.dragging.enabled = on;
    // Switched off in mid-touch: nobody else would bring back what was pulled past its end.
    if (held && !on) this.drop(0, 0);
  }
  get clippingEnabled(): boolean {
    return this.clipping;
  }
  set clippingEnabled(on: boolean) {
    this.clipping = on;
    this.refit();
  }

  get offset(): Point {
    return { ...this.at };
  }
  get maxOffset(): Point {
    return { x: Math.max(0, this.content.width - this.node.width), y: Math.max(0, this.content.height - this.node.height) };
  }

  /** Never past the ends. `attenuated` slows down before it arrives. */
  scrollTo(offset: Point, seconds = 0, attenuated = true): void {
    this.stopAutoScroll();
    const goal = this.within(offset);
    if (seconds > 0) {
      const from = this.offset;
      const glide = (part: number) => this.moveTo({ x: from.x + (goal.x - from.x) * part, y: from.y + (goal.y - from.y) * part });
      tween(this.at)
        .over(seconds, glide, attenuated ? ease.quadOut : ease.linear)
        .start();
    } else this.moveTo(goal);
  }
  scrollToTop(seconds = 0): void {
    this.scrollTo({ x: this.at.x, y: 0 }, seconds);
  }
  scrollToBottom(seconds = 0): void {
    this.scrollTo({ x: this.at.x, y: this.maxOffset.y }, seconds);
  }
  stopAutoScroll(): void {
    stopTweens(this.at);
    this.speed = { x: 0, y: 0 };
  }

  override update(dt: number): void {
    const { x, y } = this.speed;
    if (this.dragging.isDragging || (x === 0 && y === 0)) return;
    const kept = GLIDE ** dt;
    this.speed = { x: x * kept, y: y * kept };
    this.moveTo({ x: this.at.x + x * dt, y: this.at.y + y * dt });
    const inside = this.within(this.at);
    if (inside.x !== this.at.x || inside.y !== this.at.y) this.comeBack();
    else if (Math.hypot(this.speed.x, this.speed.y) < STILL) this.speed = { x: 0, y: 0 };
  }

  private hold(): number {
    const speed = Math.hypot(this.speed.x, this.speed.y);
    this.stopAutoScroll();
    return speed;
  }
  private drag(dx: number, dy: number): void {
    const inside = this.within(this.at);
    // What is pulled past its end follows reluctantly.
    const lag = inside.x === this.at.x && inside.y === this.at.y ? 1 : 0.4;
    this.moveTo({ x: this.at.x + dx * lag, y: this.at.y + dy * lag });
  }
  /** The finger lets go at that speed, in units a second. */
  protected drop(x: number, y: number): void {
    const inside = this.within(this.at);
    if (inside.x === this.at.x && inside.y === this.at.y) this.speed = { x, y };
    else this.comeBack();
  }
  private comeBack(): void {
    const { x, y } = this.maxOffset;
    if (this.at.x > x || this.at.y > y) this.node.emit(SCROLL.pastEnd);
    this.scrollTo(this.at, RETURN);
  }

  private within({ x, y }: Point): Point {
    const most = this.maxOffset;
    return { x: Math.max(0, Math.min(most.x, x)), y: Math.max(0, Math.min(most.y, y)) };
  }

  private moveTo({ x, y }: Point): void {
    if (this.at.x === x && this.at.y === y) return;
    this.at.x = x;
    this.at.y = y;
    this.place();
    this.node.emit(SCROLL.moved);
  }

  /** After the window or its content has another size or anchor. */
  refit(): void {
    if (!this.dragging.isDragging) this.moveTo(this.within(this.at));
    this.place();
  }

  private place(): void {
    const bounds = this.node.localBounds;
    this.content.setPosition(bounds.x - this.at.x, bounds.y + bounds.height + this.at.y);
    this.node.clip = this.clipping ? this.window(bounds) : null;
    this.node.mark(CHANGED.look);
  }
  /** Where nothing goes on, there is room for the tags on the corners of cells, which have grown on a small screen. */
  private window({ x, y, width, height }: Rect): Rect {
    if (eye.wants === 0) return { x, y, width, height };
    const { at, maxOffset: most } = this;
    const room = (bEnds: boolean) => (bEnds ? TAG : 0);
    const [left, below] = [room(at.x <= 0), room(at.y >= most.y)];
    return { x: x - left, y: y - below, width: width + left + room(at.x >= most.x), height: height + below + room(at.y <= 0) };
  }
}
