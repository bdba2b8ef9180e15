import type { Point } from '@/engine/geometry';
import { pDistance } from '@/zvframework/tools/geometry';
import { MeshPathAStar, TIGHT } from './MeshPathAStar';
import type { MeshPolygon } from './MeshPolygon';

/** Distance between two points of a route that are checked. */
const CHECK_DISTANCE = 10;
/** Most bends that are left out at once. */
const LOOK_AHEAD = 8;

/** Sorts polygons by the cells that they touch, so that the one under a point is found among a few. */
export class PolygonGrid {
  /** Row → column → polygons, from the corner at the lower left on. */
  private readonly cells: readonly (readonly MeshPolygon[][])[];
  /** Rows and columns between the lower left corner and the origin. */
  private readonly rows: number;
  private readonly columns: number;

  constructor(
    width: number,
    height: number,
    readonly unitGap: number,
    polygons: readonly MeshPolygon[],
  ) {
    this.rows = Math.ceil(height / unitGap / 2);
    this.columns = Math.ceil(width / unitGap / 2);
    this.cells = Array.from({ length: 2 * this.rows + 1 }, () => Array.from({ length: 2 * this.columns + 1 }, () => []));
    for (const polygon of polygons) {
      const { xMin, xMax, yMin, yMax } = polygon.getRect();
      for (let y = yMin; y < yMax + unitGap; y += unitGap) for (let x = xMin; x < xMax + unitGap; x += unitGap) this.cellAt(x, y)?.push(polygon);
    }
  }
  private cellAt(x: number, y: number): MeshPolygon[] | undefined {
    return this.cells[Math.floor(y / this.unitGap) + this.rows]?.[Math.floor(x / this.unitGap) + this.columns];
  }

  /** Returns the polygon that contains the point; undefined outside the mesh. */
  findPolygon(point: Point): MeshPolygon | undefined {
    return this.cellAt(point.x, point.y)?.find((polygon) => polygon.containsPoint(point));
  }

  /** Returns the points of a walk, the start first; empty if no way leads there. */
  findPath(from: Point, to: Point): Point[] {
    const start = this.findPolygon(from);
    const end = this.findPolygon(to);
    if (!start || !end) return [];
    const { bFind, path } = MeshPathAStar.findPath(start, end);
    if (!bFind) return [];
    const target = { x: to.x, y: to.y };
    const route = MeshPathAStar.smoothPath(from, target, path);
    return this.straighten(this.isClear(route) ? route : MeshPathAStar.smoothPath(from, target, path, TIGHT));
  }

  /** Leaves out bends past which the way can go straight, because the chain of polygons can lead round a corner without need. */
  private straighten(route: readonly Point[]): Point[] {
    const way = [route[0]!];
    for (let at = 0; at < route.length - 1; ) {
      let next = Math.min(route.length - 1, at + LOOK_AHEAD);
      while (next > at + 1 && !this.isClear([route[at]!, route[next]!])) next--;
      way.push(route[next]!);
      at = next;
    }
    return way;
  }

  /** Whether the whole route lies on walkable ground: in narrow places a wide bend can lead through a wall. */
  private isClear(route: readonly Point[]): boolean {
    // A walk that starts inside a wall may leave it.
    let outside = false;
    let polygon: MeshPolygon | undefined;
    // One object for the whole way, because it has thousands of steps.
    const point = { x: 0, y: 0 };
    return route.slice(1).every((to, i) => {
      const from = route[i]!;
      const steps = Math.ceil(pDistance(to, from) / CHECK_DISTANCE);
      for (let k = 0; k < steps; k++) {
        point.x = from.x + ((to.x - from.x) * k) / steps;
        point.y = from.y + ((to.y - from.y) * k) / steps;
        if (!polygon?.containsPoint(point)) polygon = this.findPolygon(point);
        const free = polygon !== undefined && !polygon.bObstacle;
        if (outside && !free) return false;
        outside ||= free;
      }
      return true;
    });
  }
}
