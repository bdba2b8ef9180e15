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

/** The names that are written on it look as small as other letters of this size. */
const NAMES = 13;

/**
 * The town from above, at its hour, which a finger moves about below a window and which always fills it: `placeOf('BuildingBank')`, `moveTo`.
 * @piece screens
 */
export class TownPicture {
  /** Size of one map unit on the picture. */
  readonly zoom: number;
  /** The names written on it. Each node is called like its place. */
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
    // On a small screen one looks closer.
    root.scale = Math.max(1, eye.wants / NAMES);
    this.writeNames(sprites[1].node);
  }
  /** As sharp as all words are: the picture has one dot for each of its units. In print, for they are small on every screen. */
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
  /** The picture of the moment, left and right: to be loaded before it is shown. */
  static halves(): readonly [string, string] {
    const rows = Object.values(cfg.get_mini_map_db_map());
    const now = rows.findLast(({ id, Condition: condition }) => Condition.holds(condition, `mini_map_db ${id}`));
    return now ? [now.mapUrlLeft, now.mapUrlRight] : ['game/_mapBg/mapSmall1/map', 'game/_mapBg/mapSmall2/map'];
  }
  /** What is laid over the picture of the evening gets its colour. */
  static readonly DARK = 0x998ade;
  /** How far above its door the middle of a house is. */
  static readonly ABOVE = 30;
  static isDark([left]: readonly [string, string]): boolean {
    return left.endsWith('/evening');
  }
  toPicture({ x, y }: Readonly<Point>): Point {
    return { x: x * this.zoom, y: y * this.zoom };
  }
  /** Where something of the map lies on the picture; nothing for what is nowhere. */
  placeOf(name: string): Point | undefined {
    const way = MapData.getPathPointData(name);
    return way && this.toPicture(way);
  }
  /** The house that a finger means, where several stand close together. A house is seen above the point at which one enters it. */
  touched<Place extends { at: Point }>(places: readonly Place[], touch: Touch): Place | undefined {
    const { x, y } = this.root.toLocal(touch.getLocation());
    const far = ({ at }: Place) => Math.hypot(at.x - x, at.y + TownPicture.ABOVE - y);
    return [...places].sort((a, b) => far(a) - far(b))[0];
  }
  /** Brings a place of the picture into the middle of the window. */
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
