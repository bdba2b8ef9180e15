import type { Camera } from '@/engine/camera';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point, Rect } from '@/engine/geometry';
import type { Touch } from '@/engine/touch';
import { type Tween, tween } from '@/engine/tween';
import { clamp } from '@/zvframework/tools/data';

/** From how near one looks at first, and how far off or near one can go. */
const FAR = 0.5;
const [FARTHEST, NEAREST] = [0.3, 1];
const WHEEL = 0.0012;
/** A finger has to go so far before the map moves under it. */
const PAN_AFTER = 20;
/** So near the edge of the screen the map glides along under what one carries, and so fast. */
const EDGE = 70;
const GLIDE = 620;

/** How one looks down on a building ground: fingers and the wheel move it and bring it nearer, and its middle stays within limits. */
export class GroundCamera {
  /** Those that lie on the map now, and where. */
  readonly fingers = new Map<number, Point>();
  private pinched: { at: Point; distance: number } | null = null;
  private approach: Tween<Camera> | null = null;

  constructor(
    private readonly camera: Camera,
    private readonly limits: () => Rect,
  ) {
    camera.zoomRatio = FAR;
  }

  moveTo(x: number, y: number): void {
    const limits = this.limits();
    this.camera.lookAt(clamp(x, limits.x, limits.x + limits.width), clamp(y, limits.y, limits.y + limits.height));
  }
  /** What lies under that point of the screen stays there. */
  zoomTo(zoom: number, x: number, y: number): void {
    this.camera.zoomTo(clamp(zoom, FARTHEST, NEAREST), { x, y });
    this.moveTo(this.camera.node.x, this.camera.node.y);
  }

  /** First the whole place, then near enough to take hold of something. Any finger on the map knows better. */
  comeNearer(zoom: number, at: number): void {
    this.approach = tween(this.camera)
      .delay(0.5)
      .over(1.1, (part) => this.zoomTo(FAR + (zoom - FAR) * part, engine.width / 2, engine.height * at), ease.sineInOut)
      .start();
  }
  stay(): void {
    this.approach?.stop();
  }

  /** One finger moves the map, two bring it nearer. */
  follow(touch: Touch): void {
    if (this.fingers.size > 1) this.pinch();
    else if (touch.strayed >= PAN_AFTER) {
      const { node, zoomRatio } = this.camera;
      this.moveTo(node.x - touch.getDeltaX() / zoomRatio, node.y - touch.getDeltaY() / zoomRatio);
    }
  }
  private pinch(): void {
    const [a, b] = [...this.fingers.values()] as [Point, Point];
    const distance = Math.max(1, Math.hypot(a.x - b.x, a.y - b.y));
    this.pinched ??= { at: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 }, distance };
    this.zoomTo((this.camera.zoomRatio * distance) / this.pinched.distance, this.pinched.at.x, this.pinched.at.y);
    this.pinched.distance = distance;
  }
  lift(finger: number): void {
    this.fingers.delete(finger);
    if (this.fingers.size < 2) this.pinched = null;
  }
  turnWheel(at: Point, down: number): void {
    this.zoomTo(this.camera.zoomRatio * Math.exp(-down * WHEEL), at.x, at.y);
  }

  /** What one carries to the edge of the screen goes on: whether the map has moved under it. Out of the drawer one starts at the lower edge. */
  glide(dt: number, { x, y }: Point, bOutOfDrawer: boolean): boolean {
    const push = (at: number, size: number) => (at < EDGE ? at / EDGE - 1 : at > size - EDGE ? 1 - (size - at) / EDGE : 0);
    const [dx, dy] = [push(x, engine.width), push(y, engine.height)];
    if ((dx === 0 && dy === 0) || (dy < 0 && bOutOfDrawer)) return false;
    const { node, zoomRatio } = this.camera;
    const step = (GLIDE * dt) / zoomRatio;
    this.moveTo(node.x + dx * step, node.y + dy * step);
    return true;
  }
}
