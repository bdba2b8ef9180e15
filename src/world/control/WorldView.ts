import type { Camera } from '@/engine/camera';
import { Component } from '@/engine/component';
import { engine } from '@/engine/engine';
import type { Point, Rect } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { MapData } from '@/world/MapData';
import { clamp } from '@/zvframework/tools/data';
import { randomFloat } from '@/zvframework/tools/random';
import { MapGround } from './MapGround';

/** The camera's distance above and beside the feet of whom it follows, in map units, and its zoom. */
export interface View {
  readonly up: number;
  readonly aside?: number;
  readonly zoom: number;
}
export const USUAL_VIEW: View = { up: 150, zoom: 1 };
/** Map units that pictures are loaded ahead of a player on foot. */
const WALKING_AHEAD = 256;
/** Share of the change to another view that is left after a second. */
const VIEW_LAG = 0.02;

const grown = ({ x, y, width, height }: Rect, across: number, up: number): Rect => ({
  x: x - across,
  y: y - up,
  width: width + 2 * across,
  height: height + 2 * up,
});
export const around = ({ x, y }: Point, width: number, height: number): Rect => ({ x: x - width / 2, y: y - height / 2, width, height });

/** The part of the map that is seen. The camera follows the player or another target, stays on the map, can shake, and can zoom in. */
export abstract class WorldView extends Component {
  bGameMode = true;
  curUpdateDt = 0;
  camera!: Camera;
  readonly ground = new MapGround('ground');
  abstract role: (Readonly<Point> & { readonly haste: { readonly now: number } }) | null;

  visibleRect: Rect = { x: -100_000, y: 0, width: 10, height: 10 };
  cacheResRect: Rect = { ...this.visibleRect };
  lazyUpdateRect: Rect = { x: 0, y: 0, width: 0, height: 0 };
  /** Map units around the screen in which pictures are loaded in advance: one and a half seconds ahead of a walking player. */
  cacheExRange: number = WALKING_AHEAD;
  readonly lazyUpdateRangeW = 2048;
  readonly lazyUpdateRangeH = 1152;
  readonly shifting: Point = { x: 0, y: 0 };
  private ditheringShifting: Point = { x: 0, y: 0 };
  /** Shakes the picture until it is set to null again. */
  ditheringInfo: { interval: number; rangeX: number; rangeY: number } | null = null;
  private lastDitheringTime = 0;
  /**
   * Set this to see a place closer or lower. The camera takes a moment to get there, and `lookAsUsual()` ends it.
   * @piece street
   */
  wantedView: View = USUAL_VIEW;
  private view: View = USUAL_VIEW;
  /** The person whom the camera follows; null for the player. */
  cameraFollowTarget: Readonly<Point> | null = null;

  changeShiftingY(x: number, y: number): void {
    this.shifting.x = x;
    this.shifting.y = y;
  }

  /** Returns to the usual view of the town. */
  lookAsUsual(): void {
    this.wantedView = USUAL_VIEW;
    this.cacheExRange = WALKING_AHEAD;
  }
  private changeView(): void {
    const { view, wantedView: wanted } = this;
    if (view === wanted) return;
    const left = VIEW_LAG ** this.curUpdateDt;
    const lacks = {
      up: left * (view.up - wanted.up),
      aside: left * ((view.aside ?? 0) - (wanted.aside ?? 0)),
      zoom: left * (view.zoom - wanted.zoom),
    };
    const next = { up: wanted.up + lacks.up, aside: (wanted.aside ?? 0) + lacks.aside, zoom: wanted.zoom + lacks.zoom };
    const bThere = Math.abs(lacks.up) < 0.5 && Math.abs(lacks.aside) < 0.5 && Math.abs(lacks.zoom) < 0.001;
    this.view = bThere ? wanted : next;
    this.camera.zoomRatio = this.view.zoom;
  }
  /** Returns the point in the middle of the screen while the camera follows a target. It never shows anything beyond the edge of the town. */
  middleOf(target: Readonly<Point>, { up, aside = 0, zoom }: View): Point {
    const [width, height] = [engine.width / zoom, engine.height / zoom];
    const { mapId, mapWidth, mapHeight } = MapData;
    const bounds = MapData.getCurInArea(target)?.rect ?? around({ x: 0, y: 0 }, mapWidth[mapId]!, mapHeight[mapId]!);
    return {
      x: clamp(target.x + aside, bounds.x + width / 2, bounds.x + bounds.width - width / 2),
      y: clamp(target.y + up, bounds.y + height / 2, bounds.y + bounds.height - height / 2),
    };
  }
  updateCamera(): void {
    const target = this.cameraFollowTarget ?? this.role;
    this.changeView();
    const area = target && MapData.getCurInArea(target);
    if (target && (area || this.bGameMode)) {
      this.shake();
      const { up, aside = 0, zoom } = this.view;
      const [right, above] = [this.shifting.x + this.ditheringShifting.x, this.shifting.y + this.ditheringShifting.y];
      const { x, y } = this.middleOf(target, { up: up + above, aside: aside + right, zoom });
      this.camera.lookAt(x, y);
    }
    const { view } = this.camera;
    this.visibleRect = area ? around(this.camera.node.position, area.rect.width, area.rect.height) : view;
    const ahead = this.cacheExRange * Math.min(this.role?.haste.now ?? 1, 2);
    this.cacheResRect = grown(this.visibleRect, ahead, ahead);
    this.lazyUpdateRect = grown(this.visibleRect, this.lazyUpdateRangeW, this.lazyUpdateRangeH);
    this.ground.show(view);
  }
  private shake(): void {
    const info = this.ditheringInfo;
    if (!info) {
      this.ditheringShifting = { x: 0, y: 0 };
      return;
    }
    const now = platform.ticks() / 1000;
    if (now - this.lastDitheringTime <= info.interval) return;
    this.lastDitheringTime = now;
    this.ditheringShifting = { x: randomFloat(-info.rangeX, info.rangeX), y: randomFloat(-info.rangeY, info.rangeY) };
  }
}
