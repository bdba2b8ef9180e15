import type { Point } from '@/engine/geometry';
import { pDistance } from '@/zvframework/tools/geometry';
import { MeshPathAStar, TIGHT } from './MeshPathAStar';
import type { MeshPolygon } from './MeshPolygon';

/** A route is looked at this closely. */
const STEP = 10;
/** Bends that may be left out at once. */
const LOOK_AHEAD = 8;

/** Files polygons by the cells that they touch, so that the one under a point is found among a few. */
export class PolygonGrid {
  /** Row → column → polygons. Cell (r, s) reaches from y = r × `unitGap` and x = s × `unitGap` to the next one. */
  readonly cells: Record<number, Record<number, MeshPolygon[]>> = {};

  /** The grid lies round the origin. */
  constructor(
    width: number,
    height: number,
    readonly unitGap: number,
    polygons: readonly MeshPolygon[],
  ) {
    const rows = Math.ceil(height / unitGap / 2);
    const columns = Math.ceil(width / unitGap / 2);
    for (let r = -rows; r <= rows; r++) {
      const row: Record<number, MeshPolygon[]> = {};
      for (let s = -columns; s <= columns; s++) row[s] = [];
      this.cells[r] = row;
    }
    for (const polygon of polygons) {
      const { xMin, xMax, yMin, yMax } = polygon.getRect();
      for (let r = Math.floor(yMin / unitGap); r <= Math.ceil(yMax / unitGap); r++)
        for (let s = Math.floor(xMin / unitGap); s <= Math.ceil(xMax / unitGap); s++) this.cells[r]?.[s]?.push(polygon);
    }
  }

  /** The first polygon that holds the point; off the mesh there is none. */
  findPolygon(point: Point): MeshPolygon | undefined {
    const cell = this.cells[Math.floor(point.y / this.unitGap)]?.[Math.floor(point.x / this.unitGap)];
    return cell?.find((polygon) => polygon.containsPoint(point));
  }

  /** The points of a walk, the start first; empty when no way leads there. */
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

  /** The chain of polygons can lead round a corner that is none: leaves out the bends past which one can walk straight. */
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
    // One for the whole way: it has thousands of steps.
    const point = { x: 0, y: 0 };
    return route.slice(1).every((to, i) => {
      const from = route[i]!;
      const steps = Math.ceil(pDistance(to, from) / STEP);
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
