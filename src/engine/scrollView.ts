import { Component } from './component';
import { Dragging } from './dragging';
import { ease } from './easing';
import type { Point, Rect } from './geometry';
import { CHANGED, Node } from './node';
import { eye } from './text/legible';
import { stopTweens, tween } from './tween';

/** Events that the scrolling node emits. */
export const SCROLL = { moved: 'scrolling', pastEnd: 'scroll-past-end' } as const;

/** Share of the speed that gliding content keeps after a second. */
const GLIDE = 0.04;
/** Seconds in which content returns that was pulled past its end. */
const RETURN = 0.25;
/** Design units a second. Slower content stops. */
const STILL = 8;
/** Design units by which a tag on a cell's corner hangs over the cell on a small screen. */
const TAG = 10;

/**
 * Shows a part of `content` through its node's rectangle. The offset counts from the upper left corner, to the right and down. Content can be pulled past
 * its ends and returns.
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
    // `dragging` no longer reports the end of the touch once it is disabled, so content that was pulled past its end has to return from here.
    if (held && !on) this.drop(0, 0);
  }
  get clippingEnabled(): boolean {
    return this.clipping;
  }
  set clippingEnabled(on: boolean) {
    this.clipping = on;
    this.refit();
  }

  /** Whether a finger pulls at the content. */
  get isDragging(): boolean {
    return this.dragging.isDragging;
  }
  get offset(): Point {
    return { ...this.at };
  }
  get maxOffset(): Point {
    return { x: Math.max(0, this.content.width - this.node.width), y: Math.max(0, this.content.height - this.node.height) };
  }

  /** Scrolls to an offset, never past the ends. `attenuated`: slows down before it arrives. */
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
    // Content that is pulled past its end moves more slowly.
    const lag = inside.x === this.at.x && inside.y === this.at.y ? 1 : 0.4;
    const goal = { x: this.at.x + dx * lag, y: this.at.y + dy * lag };
    if (this.dragging.isDragging) {
      this.moveTo(goal);
      return;
    }
    // A mouse wheel can't pull content past its end.
    this.noticeEnd(goal);
    this.moveTo(this.within(goal));
  }
  /** Called when the finger lets go. Speed in design units a second. */
  protected drop(x: number, y: number): void {
    const inside = this.within(this.at);
    if (inside.x === this.at.x && inside.y === this.at.y) this.speed = { x, y };
    else this.comeBack();
  }
  private comeBack(): void {
    this.noticeEnd(this.at);
    this.scrollTo(this.at, RETURN);
  }
  private noticeEnd(at: Point): void {
    const { x, y } = this.maxOffset;
    if (at.x > x || at.y > y) this.node.emit(SCROLL.pastEnd);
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

  /** Call after the node or its content got another size or anchor. */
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
  /** The part that is seen. On a small screen it leaves room for the tags on the cells, on each side where the content ends. */
  private window({ x, y, width, height }: Rect): Rect {
    const { at, maxOffset: most } = this;
    const tag = (bEnds: boolean) => (bEnds && eye.wants > 0 ? TAG : 0);
    const [left, right, top, bottom] = [tag(at.x <= 0), tag(at.x >= most.x), tag(at.y <= 0), tag(at.y >= most.y)];
    return { x: x - left, y: y - bottom, width: width + left + right, height: height + top + bottom };
  }
}
