import { Camera } from '@/engine/camera';
import { Component } from '@/engine/component';
import { engine } from '@/engine/engine';
import type { Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';

/** Distance beyond the edges of the screen at which something still counts as seen. */
const AROUND = 200;

/**
 * A camera that keeps somebody in view on a stage wider than the screen, and never shows more than the stage.
 * @piece stage
 */
export class HouseMovingCameraFollow extends Component {
  /** The part of the stage that may be seen. */
  map: Node | null = null;
  target: Node | null = null;
  /** A small map is on the screen with its whole width, and stands still. */
  bWhole = false;
  /** How high over the target's feet the camera looks; with `null` always at the same height of the stage. */
  above: number | null = 100;
  /** Which height that is: below its middle, so that what is played lies over the thumbs. */
  level = 0;
  /** What is on the screen, and a little round it. */
  viewRect: Rect = { x: 0, y: 0, width: 0, height: 0 };

  get camera(): Camera {
    return this.node.needComponent(Camera);
  }
  isOutViewRect(x: number, y: number): boolean {
    const { viewRect: view } = this;
    return x < view.x || x > view.x + view.width || y < view.y || y > view.y + view.height;
  }

  override lateUpdate(_dt: number): void {
    const { map, target } = this;
    if (map && target) this.look(target.x, this.height);
  }

  protected get height(): number {
    return this.above === null ? this.level : (this.target?.y ?? 0) + this.above;
  }
  protected look(x: number, y: number): void {
    const { camera, bounds } = this;
    if (this.bWhole && bounds) camera.zoomRatio = Math.min(1, engine.width / bounds.width);
    camera.bounds = bounds;
    camera.lookAt(x, y);
    const { view } = camera;
    this.viewRect = { x: view.x - AROUND, y: view.y - AROUND, width: view.width + 2 * AROUND, height: view.height + 2 * AROUND };
  }
  /** The map may be the whole stage, or lie anywhere on it. */
  private get bounds(): Rect | null {
    const { map, camera } = this;
    if (!map || map === camera.content) return map?.localBounds ?? null;
    const { x, y, width, height } = map.localBounds;
    return { x: map.x + x, y: map.y + y, width, height };
  }
}
