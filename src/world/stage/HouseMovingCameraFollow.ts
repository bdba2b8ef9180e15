import { Camera } from '@/engine/camera';
import { Component } from '@/engine/component';
import { engine } from '@/engine/engine';
import type { Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';

/** Distance beyond the edges of the screen at which something still counts as seen. */
const AROUND = 200;

/**
 * A camera that follows a node on a stage wider than the screen, and shows nothing beyond this stage.
 * @piece stage
 */
export class HouseMovingCameraFollow extends Component {
  /** The part of the stage that may be seen. */
  map: Node | null = null;
  target: Node | null = null;
  /** Whether a small map is shown in its whole width, so that the camera stands still. */
  bWhole = false;
  /** Height above the target's feet at which the camera looks; null to look always at `level`. */
  above: number | null = 100;
  /** Height on the stage at which the camera looks if `above` is null. It is below the middle, so that the player's thumbs don't cover the game. */
  level = 0;
  /** The visible part of the stage, and a little around it. */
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
