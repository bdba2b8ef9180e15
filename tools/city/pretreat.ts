import type { Point } from '@/engine/geometry';
import type { Box } from '@/world/nav/layGround';
import { MeshBuilder } from '@/world/nav/MeshBuilder';
import { PolygonGrid } from '@/world/nav/PolygonGrid';
import { obstacles } from './walkable';

/**
 * Distance between the points on the border of a piece of map. With fewer of them, ground at the edge is lost together with the box round the piece.
 */
const SPACING = 50;
/** Side of the cells by which polygons are found. */
const CELL = 200;

/** The walkable ground of a part of the town, computed anew from its outlines: triangles, joined to polygons. */
export class Pretreatment {
  readonly middle: Point;
  readonly builder: MeshBuilder;
  private readonly grid: PolygonGrid;

  constructor([left, bottom, right, top]: Box) {
    this.middle = { x: (left + right) / 2, y: (bottom + top) / 2 };
    const within = obstacles
      .map(([l, b, r, t]): Box => [Math.max(l, left), Math.max(b, bottom), Math.min(r, right), Math.min(t, top)])
      .filter(([l, b, r, t]) => l < r && b < t);
    const corners = ([l, b, r, t]: Box): Point[] =>
      [
        [l, b],
        [r, b],
        [r, t],
        [l, t],
      ].map(([x = 0, y = 0]) => this.inside({ x, y }));
    this.builder = new MeshBuilder(right - left, top - bottom, SPACING, within.map(corners));
    for (const _pass of this.builder.trianglation());
    this.builder.toConvexPolygon();
    this.grid = new PolygonGrid(right - left, top - bottom, CELL, this.builder.polygons);
  }
  /** The builder's origin is the middle of the piece. */
  private inside({ x, y }: Point): Point {
    return { x: x - this.middle.x, y: y - this.middle.y };
  }

  isWalkable(point: Point): boolean {
    return this.grid.findPolygon(this.inside(point))?.bObstacle === false;
  }
  findPath(from: Point, to: Point): Point[] {
    return this.grid.findPath(this.inside(from), this.inside(to)).map(({ x, y }) => ({ x: x + this.middle.x, y: y + this.middle.y }));
  }
}
