import { ASSET } from '@/engine/assets';
import { Component } from '@/engine/component';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { color } from '@/kit/style';
import { MeshBuilder } from '@/world/nav/MeshBuilder';
import type { MeshPolygon } from '@/world/nav/MeshPolygon';
import { PolygonGrid } from '@/world/nav/PolygonGrid';
import { game } from '@/zvframework/game';
import { elementsOf } from './layers';

/** The file `cfg/outlines1`: what nobody walks through. */
export interface Outlines {
  /** By the name of a thing, its corners as seen from where it stands: left, bottom, right, top. */
  walls: Record<string, [number, number, number, number]>;
  water: [number, number, number, number][];
}

/** Between the points on the border of what is looked at. */
const SPACING = 200;
const CELL = 200;
/** With more walls at once it would take minutes. */
const MOST = 120;
/** Milliseconds of a frame for it. */
const PORTION = 12;

const corners = ({ x, y, width, height }: Rect): Point[] => [
  { x, y },
  { x: x + width, y },
  { x: x + width, y: y + height },
  { x, y: y + height },
];
const boxAt = ([left, bottom, right, top]: readonly number[], { x, y }: Point = { x: 0, y: 0 }): Rect => ({
  ...{ x: x + left!, y: y + bottom! },
  ...{ width: right! - left!, height: top! - bottom! },
});

/**
 * On the map's root: shows where one could walk if everything stayed as it stands in the editor now, and tries ways. The game's own
 * ways are worked out by the next build.
 */
export class MapPretreatment extends Component {
  polygons: MeshPolygon[] = [];
  startPos: Point | null = null;
  endPos: Point | null = null;
  private outlines: Outlines | null = null;
  private graphics!: Graphics;
  /** The middle of what is looked at: the builder's origin. */
  private middle: Point = { x: 0, y: 0 };
  private work: { builder: MeshBuilder; passes: Generator<number, void>; area: Rect } | null = null;
  private grid: PolygonGrid | null = null;

  override onLoad(): void {
    this.graphics = this.node.addChild(new Node('ways'), 1).addComponent(Graphics);
    game.mgrDirector.loadRes('cfg/outlines1', ASSET.json, (_error, asset) => {
      this.outlines = (asset?.data ?? null) as Outlines | null;
    });
  }
  get bShown(): boolean {
    return this.work !== null || this.grid !== null;
  }

  /** Begins with the walls in a part of the map; what comes of it is drawn a little later. */
  trianglation(area: Rect): void {
    this.clear();
    const walls = this.wallsIn(area);
    if (walls.length > MOST) {
      game.mgrTip.showMsgTip('地方太大了，放大一点再看');
      return;
    }
    this.middle = { x: area.x + area.width / 2, y: area.y + area.height / 2 };
    const outlines = walls.map((wall) => corners(wall).map((point) => this.inside(point)));
    const builder = new MeshBuilder(area.width, area.height, SPACING, outlines);
    this.work = { builder, passes: builder.trianglation(), area };
  }
  clear(): void {
    Object.assign(this, { polygons: [], startPos: null, endPos: null, work: null, grid: null });
    this.graphics.clear();
  }

  private wallsIn(area: Rect): Rect[] {
    if (!this.outlines) return [];
    const { walls, water } = this.outlines;
    const standing = this.node.children.flatMap(elementsOf).flatMap((element) => {
      const wall = walls[element.name] ?? walls[element.prefabName];
      return wall ? [boxAt(wall, element)] : [];
    });
    const all = [...standing, ...water.map((strip) => boxAt(strip))].filter((wall) => overlaps(wall, area));
    return all.map((wall) => {
      const [x, y] = [Math.max(wall.x, area.x), Math.max(wall.y, area.y)];
      const width = Math.min(wall.x + wall.width, area.x + area.width) - x;
      return { x, y, width, height: Math.min(wall.y + wall.height, area.y + area.height) - y };
    });
  }
  private inside({ x, y }: Point): Point {
    return { x: x - this.middle.x, y: y - this.middle.y };
  }

  override update(): void {
    const { work } = this;
    if (!work) return;
    for (const until = platform.ticks() + PORTION; platform.ticks() < until; ) {
      if (!work.passes.next().done) continue;
      this.work = null;
      work.builder.toConvexPolygon();
      this.polygons = work.builder.polygons;
      this.grid = new PolygonGrid(work.area.width, work.area.height, CELL, this.polygons);
      this.drawPolygon();
      return;
    }
  }

  /** A tap shows the piece of ground and its neighbours; two taps, the way between them. */
  tap(at: Point): void {
    const point = this.inside(at);
    const polygon = this.grid?.findPolygon(point);
    if (!this.grid || !polygon) return;
    this.startPos = this.endPos;
    this.endPos = point;
    this.drawPolygon();
    for (const one of polygon.neighbours) this.outline(one, color.plate, 6);
    this.outline(polygon, color.sun, 8);
    const way = this.startPos ? this.grid.findPath(this.startPos, point) : [];
    if (way.length === 0) return;
    Object.assign(this.graphics, { strokeColor: color.white, lineWidth: 6 });
    for (const [i, { x, y }] of way.entries()) i ? this.graphics.lineTo(x, y) : this.graphics.moveTo(x, y);
    this.graphics.stroke();
  }

  drawPolygon(): void {
    this.graphics.node.setPosition(this.middle.x, this.middle.y);
    this.graphics.clear();
    for (const polygon of this.polygons) {
      Object.assign(this.graphics, { fillColor: polygon.bObstacle ? color.tomato : color.leaf, fillAlpha: 0.3 });
      this.graphics.polygon(polygon.points).fill();
      this.outline(polygon, polygon.bObstacle ? color.tomato : color.leaf, 2);
    }
  }
  private outline({ points }: MeshPolygon, strokeColor: number, lineWidth: number): void {
    Object.assign(this.graphics, { strokeColor, lineWidth });
    this.graphics.polygon(points).stroke();
  }

  isWalkable(at: Point): boolean {
    return this.grid?.findPolygon(this.inside(at))?.bObstacle === false;
  }
}
