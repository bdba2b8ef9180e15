import type { Point, Rect } from '@/engine/geometry';
import { isLineIntersect } from '@/zvframework/tools/geometry';
import type { MeshEdge } from './MeshEdge';
import { MeshTriangle } from './MeshTriangle';

/** Space round the points, so that the first two triangles contain them all. */
const MARGIN = 500;
/** Length of a line to the right that ends beyond every obstacle. */
const FAR = 10_000_000;

/** Remembers objects that were already compared with something, so that they aren't compared again. */
class Judged<T extends object> {
  private known = new WeakSet<T>();
  private by: unknown = null;

  fresh(list: readonly T[], by: unknown): T[] {
    if (by !== this.by) this.known = new WeakSet();
    this.by = by;
    return list.filter((one) => !this.known.has(one));
  }
  add(one: T): void {
    this.known.add(one);
  }
}

/**
 * Cuts an area into triangles, point by point. Each new point removes the triangles whose circles contain it, and fills the hole with new ones around
 * it.
 */
export class DelaunayTriangulation {
  triangles: MeshTriangle[] = [];
  points: Point[] = [];
  /** The corners of the box round everything. */
  extraPoints: Point[] = [];
  /** Results of earlier checks: a map is refined in thousands of passes, and each changes only a few triangles. */
  private judged = new Judged<MeshTriangle>();
  private clear = new Judged<MeshEdge>();

  /** Begins with two triangles round all points. Enlarges `rect` itself. */
  init(rect: Rect): void {
    this.points = [];
    rect.x -= MARGIN;
    rect.y -= MARGIN;
    rect.width += 2 * MARGIN;
    rect.height += 2 * MARGIN;
    this.generateBoxTriangle(rect);
  }

  private generateBoxTriangle({ x, y, width, height }: Rect): void {
    const topLeft = { x, y: y + height };
    const bottomLeft = { x, y };
    const bottomRight = { x: x + width, y };
    const topRight = { x: x + width, y: y + height };
    this.triangles = [new MeshTriangle(topLeft, bottomLeft, bottomRight), new MeshTriangle(topLeft, bottomRight, topRight)];
    this.extraPoints = [topLeft, bottomLeft, bottomRight, topRight];
  }

  triangulateBowyerWaston(points: readonly Point[]): void {
    this.points.push(...points);
    for (const point of points) this.insertOnePoint(point);
  }

  private insertOnePoint(point: Point): void {
    const hit = this.triangles.filter((triangle) => triangle.getOutsideCircle().isInside(point)).reverse();
    if (hit.length === 0) return;
    this.remove(hit);
    const corners = new Set(hit.flatMap(({ pointA, pointB, pointC }) => [pointA, pointB, pointC]));
    const star = this.generateStarPolygon([...corners], point);
    this.triangles.push(...star.map((corner, k) => new MeshTriangle(corner, star[(k + 1) % star.length]!, point)));
  }

  /** Returns the corners sorted by their direction from the point, counterclockwise from the right. */
  private generateStarPolygon(corners: readonly Point[], { x, y }: Point): Point[] {
    const turn = 2 * Math.PI;
    return corners
      .map((corner) => ({ corner, angle: (Math.atan2(corner.y - y, corner.x - x) + turn) % turn }))
      .sort((a, b) => a.angle - b.angle)
      .map(({ corner }) => corner);
  }

  private remove(gone: readonly MeshTriangle[]): void {
    const names = new Set(gone);
    this.triangles = this.triangles.filter((triangle) => !names.has(triangle));
    for (const triangle of gone) triangle.clearRelation();
  }

  generateRelation(): void {
    for (const triangle of this.triangles) triangle.generateRelation();
  }

  /** Marks the triangles whose middle lies inside one of the outlines. */
  generateObstacle(outlines: readonly (readonly MeshEdge[])[]): void {
    for (const triangle of this.judged.fresh(this.triangles, outlines)) {
      this.judged.add(triangle);
      const from = triangle.centerOfGravity;
      const to = { x: from.x + FAR, y: from.y };
      const inside = outlines.some((outline) => outline.filter(({ START, END }) => isLineIntersect(from, to, START, END)).length % 2 === 1);
      if (inside) triangle.bObstacle = true;
    }
  }

  /** Returns the first side of a triangle that crosses a boundary, with that boundary; empty if there is none. */
  checkIntersect(boundaries: readonly MeshEdge[]): [side: MeshEdge, boundary: MeshEdge] | [] {
    const sides = new Set(this.triangles.flatMap((triangle) => triangle.edges));
    for (const side of this.clear.fresh([...sides], boundaries)) {
      const boundary = boundaries.find(({ START, END }) => isLineIntersect(side.START, side.END, START, END));
      if (boundary) return [side, boundary];
      this.clear.add(side);
    }
    return [];
  }

  /** Removes the triangles at the corners of the box round everything. */
  deleteOutSidePoints(): void {
    this.remove(this.triangles.filter((triangle) => this.extraPoints.some((corner) => triangle.isHavePoint(corner))));
  }
}
