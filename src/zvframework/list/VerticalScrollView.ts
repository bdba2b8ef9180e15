import { Component } from '@/engine/component';
import { Dragging } from '@/engine/dragging';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';

/** Share of its speed that the content keeps after a second. */
const GLIDE = 0.04;
const STILL = 8;

/** A scrolling stack of messages with different heights. It can grow at both ends, and only visible messages are active. */
export class VerticalScrollView extends Component {
  /** The node that contains the messages. `open` creates it if it gets none. */
  nodeContent!: Node;
  gap = 5;
  topCallback: (() => void) | null = null;
  /** Upper edge of the topmost item and lower edge of the lowest, in the content's space. */
  private top = 0;
  private bottom = 0;
  private _cursor = 0;
  private speed = 0;
  private dragging: Dragging | null = null;

  /** Call once, after the node has its size. */
  open(content = new Node('content')): this {
    const { node } = this;
    this.nodeContent = content;
    content.setContentSize(node.width, node.height);
    if (content.parent !== node) node.addChild(content);
    this.dragging = node.addComponent(Dragging);
    this.dragging.fOnHold = () => this.hold();
    this.dragging.fOnDrag = (_dx, dy) => {
      this.cursor += dy;
    };
    this.dragging.fOnDrop = (_x, y) => {
      this.speed = y;
    };
    node.clip = node.localBounds;
    this.clear();
    return this;
  }
  override onDestroy(): void {
    stopTweens(this);
  }

  /** How far the content is pushed up; 0 shows the first page. */
  get cursor(): number {
    return this._cursor;
  }
  set cursor(cursor: number) {
    const { minCursor, maxCursor } = this;
    this._cursor = Math.max(minCursor, Math.min(maxCursor, cursor));
    this.nodeContent.y = this._cursor;
    this.cull();
    if (this._cursor === minCursor) this.topCallback?.();
  }
  get minCursor(): number {
    return this.nodeContent.height / 2 - this.top;
  }
  get maxCursor(): number {
    return Math.max(-this.bottom - this.nodeContent.height / 2, 0);
  }

  addItemToTop(item: Node): void {
    item.setPosition(0, this.top + this.gap + item.height * item.anchorY);
    this.top += this.gap + item.height;
    this.nodeContent.addChild(item);
    this.cull();
  }
  addItemToBottom(item: Node): void {
    item.setPosition(0, this.bottom - item.height * (1 - item.anchorY));
    this.bottom -= item.height + this.gap;
    this.nodeContent.addChild(item);
    this.cull();
  }

  scrollToBottom(seconds = 0.5): void {
    this.hold();
    if (seconds > 0) tween<VerticalScrollView>(this).to(seconds, { cursor: this.maxCursor }, ease.quadOut).start();
    else this.cursor = this.maxCursor;
  }
  setTopCallback(callback: (() => void) | null): void {
    this.topCallback = callback;
  }
  clear(): void {
    this.hold();
    this.nodeContent.removeAllChildren();
    this.top = this.nodeContent.height / 2;
    this.bottom = this.top;
    this._cursor = 0;
    this.nodeContent.y = 0;
  }

  override update(dt: number): void {
    if (this.speed === 0 || this.dragging?.isDragging) return;
    this.speed *= GLIDE ** dt;
    const before = this._cursor;
    this.cursor += this.speed * dt;
    if (Math.abs(this.speed) < STILL || this._cursor === before) this.speed = 0;
  }

  private hold(): number {
    const speed = Math.abs(this.speed);
    this.speed = 0;
    stopTweens(this);
    return speed;
  }

  private cull(): void {
    const half = this.node.height / 2;
    for (const item of this.nodeContent.children) {
      const lower = this._cursor + item.y - item.height * item.anchorY;
      item.active = lower < half && lower + item.height > -half;
    }
  }
}
