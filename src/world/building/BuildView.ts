import { Camera } from '@/engine/camera';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point, Rect } from '@/engine/geometry';
import { MOUSE, type Touch } from '@/engine/touch';
import { type Tween, tween } from '@/engine/tween';
import { clamp } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';
import { scene } from '@/zvframework/view/view';
import type { buildStage } from './buildStage';

/** The first zoom, which shows the whole place. */
const FAR = 0.5;
const WHEEL = 0.0012;
/** Design units that a finger has to move before the map follows it. */
const PAN_AFTER = 20;

/** The view from above on a building ground. One finger moves the map; two fingers or the wheel zoom. */
export abstract class BuildView extends scene<ReturnType<typeof buildStage<[], []>>>() {
  camera!: Camera;
  minZoomScale = 0.3;
  maxZoomScale = 1;
  _touchingIds: number[] = [];
  _touchingPoints: Point[] = [];
  _touchScaleCenterPoint: Point | null = null;
  _touchScaleLastDistance = 0;

  /** Area in which the middle of the view stays. */
  protected abstract get limits(): Rect;
  /**
   * The nearer view to which the camera moves after the first one. `zoom`: its scale. `at`: height of the point that keeps its place, as a part of
   * the screen's height. It lies above the drawer.
   */
  protected readonly approachTo: { zoom: number; at: number } = { zoom: 0.7, at: 0.64 };
  /** The running movement to `approachTo`. Any finger on the map ends it. */
  protected approach: Tween<Camera> | null = null;

  override onResourceLoaded(): void {
    this.camera = this.nodeCammera.addComponent(Camera);
    this.camera.content = this.nodeRoot;
    this.camera.zoomRatio = FAR;
    engine.on(MOUSE.wheel, (at: Point, down: number) => this.onMouseWheel(at, down), this);
  }
  /** Shows the whole place first, and then comes near enough to take hold of something. */
  protected comeNearer(): void {
    const { zoom, at } = this.approachTo;
    this.approach = tween(this.camera)
      .delay(0.5)
      .over(1.1, (part) => this.zoomTo(FAR + (zoom - FAR) * part, engine.width / 2, engine.height * at), ease.sineInOut)
      .start();
  }
  changeTouchWpToLPos(touch: Point): Point {
    return this.camera.toContent(touch);
  }

  // ——— touches

  protected isDown(touch: Touch): boolean {
    return this._touchingIds.includes(touch.getID());
  }
  /** Notes a new touch. Returns false if this finger was down already. */
  protected putFinger(touch: Touch): boolean {
    if (this.isDown(touch)) return false;
    this._touchingIds.push(touch.getID());
    this._touchingPoints.push(touch.getLocation());
    return true;
  }
  protected moveFinger(touch: Touch, bMovesMap: boolean): void {
    this._touchingPoints[this._touchingIds.indexOf(touch.getID())] = touch.getLocation();
    if (!bMovesMap) return;
    if (this._touchingIds.length > 1) this.pinch();
    else if (touch.strayed >= PAN_AFTER) this.pan(touch);
  }
  protected liftFinger(touch: Touch): void {
    const index = this._touchingIds.indexOf(touch.getID());
    this._touchingIds.splice(index, 1);
    this._touchingPoints.splice(index, 1);
    if (this._touchingIds.length < 2) this._touchScaleCenterPoint = null;
  }
  private pan(touch: Touch): void {
    const { node, zoomRatio } = this.camera;
    this.moveTo(node.x - touch.getDeltaX() / zoomRatio, node.y - touch.getDeltaY() / zoomRatio);
  }
  private pinch(): void {
    const [a, b] = this._touchingPoints as [Point, Point];
    const distance = Math.max(1, pDistance(a, b));
    if (!this._touchScaleCenterPoint) {
      this._touchScaleCenterPoint = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
      this._touchScaleLastDistance = distance;
    }
    this.zoomTo((this.camera.zoomRatio * distance) / this._touchScaleLastDistance, this._touchScaleCenterPoint.x, this._touchScaleCenterPoint.y);
    this._touchScaleLastDistance = distance;
  }
  getLimitXY(x: number, y: number): Point {
    const { limits } = this;
    return { x: clamp(x, limits.x, limits.x + limits.width), y: clamp(y, limits.y, limits.y + limits.height) };
  }
  moveTo(x: number, y: number): void {
    const at = this.getLimitXY(x, y);
    this.camera.lookAt(at.x, at.y);
  }
  /** Zooms so that this point of the screen keeps its place on the map. */
  zoomTo(zoom: number, x: number, y: number): void {
    this.camera.zoomTo(clamp(zoom, this.minZoomScale, this.maxZoomScale), { x, y });
    this.moveTo(this.camera.node.x, this.camera.node.y);
  }
  onMouseWheel(at: Point, down: number): void {
    // The wheel zooms only over the map, because over lists it scrolls.
    if (engine.touches.reaches(this.nodeTouch, at) || engine.touches.reaches(this.nodeRoot, at))
      this.zoomTo(this.camera.zoomRatio * Math.exp(-down * WHEEL), at.x, at.y);
  }

  protected override onDestroy(): void {
    this.approach?.stop();
    engine.offTarget(this);
    super.onDestroy();
  }
}
