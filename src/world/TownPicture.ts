import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { eye } from '@/engine/text/legible';
import type { Touch } from '@/engine/touch';
import { show, words } from '@/kit/build';
import { color } from '@/kit/style';
import { clamp } from '@/zvframework/tools/data';
import { Condition } from './condition/Condition';
import { MapData } from './MapData';
import { NAME_SIZE } from './mapFile';

/** Letter size in the picture for which no zoom is needed. If the screen needs larger letters, the picture is enlarged. */
const READABLE_SIZE = 13;

/**
 * A picture of the town at the current hour that can be dragged in its frame: `placeOf('BuildingBank')`, `moveTo`.
 * @piece screens
 */
export class TownPicture {
  /** Units of the picture for one map unit. */
  readonly zoom: number;
  /** The place names. Each node has the name of its place. */
  readonly names = new Node('names');

  constructor(
    private readonly root: Node,
    sprites: readonly [Sprite, Sprite],
    halves: readonly [string, string],
    private readonly window: () => { width: number; height: number },
  ) {
    const { mapId, mapWidth, mapHeight } = MapData;
    for (const [i, sprite] of sprites.entries()) {
      sprite.sizeMode = 'raw';
      sprite.node.setAnchorPoint(1 - i, 0.5);
      show(sprite, halves[i]!);
    }
    this.zoom = (2 * sprites[0].node.width) / mapWidth[mapId]!;
    root.setContentSize(mapWidth[mapId]! * this.zoom, mapHeight[mapId]! * this.zoom);
    // Enlarges the picture on small screens.
    root.scale = Math.max(1, eye.wants / READABLE_SIZE);
    this.writeNames(sprites[1].node);
  }
  /** Writes the names at the enlarged size and scales them down again, so that they are sharp. */
  private writeNames(picture: Node): void {
    const { scale } = this.root;
    this.names.isLayer = true;
    picture.addChild(this.names);
    for (const { name, sign, x, y, width, height } of MapData.placeNames) {
      const { node } = words(sign, 'title', { size: NAME_SIZE * scale, outline: { color: color.paper, width: 4 * scale } });
      this.names.addChild(node).position = this.toPicture({ x: x + width / 2, y: y + height / 2 });
      node.name = name;
      node.scale = 1 / scale;
    }
  }
  /** Paths of the left and right half for the current hour, to load before the picture is shown. */
  static halves(): readonly [string, string] {
    const rows = Object.values(cfg.get_mini_map_db_map());
    const now = rows.findLast(({ id, Condition: condition }) => Condition.holds(condition, `mini_map_db ${id}`));
    return now ? [now.mapUrlLeft, now.mapUrlRight] : ['game/_mapBg/mapSmall1/map', 'game/_mapBg/mapSmall2/map'];
  }
  /** Colour for things that are drawn onto the evening picture. */
  static readonly DARK = 0x998ade;
  /** Units from a door up to the middle of its house. */
  static readonly ABOVE = 30;
  static isDark([left]: readonly [string, string]): boolean {
    return left.endsWith('/evening');
  }
  toPicture({ x, y }: Readonly<Point>): Point {
    return { x: x * this.zoom, y: y * this.zoom };
  }
  /** The position of a place in the picture; undefined if it isn't on the map. */
  placeOf(name: string): Point | undefined {
    const way = MapData.getPathPointData(name);
    return way && this.toPicture(way);
  }
  /** Returns the place nearest to a tap. Measured from the middle of its house, not from its door. */
  touched<Place extends { at: Point }>(places: readonly Place[], touch: Touch): Place | undefined {
    const { x, y } = this.root.toLocal(touch.getLocation());
    const far = ({ at }: Place) => Math.hypot(at.x - x, at.y + TownPicture.ABOVE - y);
    return [...places].sort((a, b) => far(a) - far(b))[0];
  }
  /** Moves a point of the picture to the middle of the frame. */
  lookAt({ x, y }: Point): void {
    this.moveTo(-x * this.root.scale, -y * this.root.scale);
  }
  moveTo(x: number, y: number): void {
    const { width, height } = this.window();
    const { root } = this;
    const across = Math.max(0, (root.width * root.scale - width) / 2);
    const up = Math.max(0, (root.height * root.scale - height) / 2);
    root.setPosition(clamp(x, -across, across), clamp(y, -up, up));
  }
}
