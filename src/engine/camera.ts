import { Component } from './component';
import { engine, FRAME } from './engine';
import type { Point, Rect } from './geometry';
import type { Node } from './node';

/**
 * Shows a place of `content` in the middle of the screen: the position of the camera's node. To do so, the camera moves and scales `content` itself,
 * so that touches and places on the screen are right without asking the camera.
 */
export class Camera extends Component {
  /** The part of the content that may be seen. If it is smaller than the screen, it stands in the middle. */
  bounds: Rect | null = null;
  private _content: Node | null = null;
  private _zoomRatio = 1;

  get content(): Node | null {
    return this._content;
  }
  set content(content: Node | null) {
    this._content = content;
    if (content) content.isGround = true;
    this.show();
  }
  get zoomRatio(): number {
    return this._zoomRatio;
  }
  set zoomRatio(ratio: number) {
    this._zoomRatio = ratio;
    this.show();
  }
  /** The part of the content that fills the screen. */
  get view(): Rect {
    const width = engine.width / this._zoomRatio;
    const height = engine.height / this._zoomRatio;
    return { x: this.node.x - width / 2, y: this.node.y - height / 2, width, height };
  }

  override onLoad(): void {
    // Moves the content at the end of the frame, because a camera that follows somebody is moved during the frame.
    engine.on(FRAME.beforeDraw, () => this.show(), this);
  }
  override onDestroy(): void {
    engine.offTarget(this);
  }

  /** Moves to a place, as far as the bounds allow. */
  lookAt(x: number, y: number): void {
    const { width, height } = this.view;
    const { bounds } = this;
    this.node.setPosition(bounds ? within(x, bounds.x, bounds.width, width) : x, bounds ? within(y, bounds.y, bounds.height, height) : y);
    this.show();
  }
  /** Zooms so that the content under the point `fixed` of the screen stays there. */
  zoomTo(ratio: number, fixed: Point = { x: engine.width / 2, y: engine.height / 2 }): void {
    const { x, y } = this.toContent(fixed);
    const nearer = 1 - this._zoomRatio / ratio;
    this._zoomRatio = ratio;
    this.lookAt(this.node.x + (x - this.node.x) * nearer, this.node.y + (y - this.node.y) * nearer);
  }

  toScreen(point: Point): Point {
    this.show();
    return this._content?.toWorld(point) ?? point;
  }
  toContent(screen: Point): Point {
    this.show();
    return this._content?.toLocal(screen) ?? screen;
  }

  private show(): void {
    if (!this._content?.isValid || !this.enabled) return;
    this._content.scale = this._zoomRatio;
    this._content.setPosition(-this.node.x * this._zoomRatio, -this.node.y * this._zoomRatio);
  }
}

const within = (at: number, start: number, size: number, view: number): number =>
  size <= view ? start + size / 2 : Math.max(start + view / 2, Math.min(start + size - view / 2, at));
