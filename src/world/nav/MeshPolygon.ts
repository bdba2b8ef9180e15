import type { Point } from '@/engine/geometry';
import { isLeft } from './isLeft';
import { MeshEdge } from './MeshEdge';
import type { MeshTriangle } from './MeshTriangle';

/** A convex piece of the ground, put together from triangles: people walk on it, or it is an obstacle. */
export class MeshPolygon {
  static __curUUId = 0;

  readonly UUID = ++MeshPolygon.__curUUId;
  triangles: MeshTriangle[] = [];
  /** The outline, counter-clockwise, each corner once. */
  points: Point[] = [];
  /** Edge k leads from point k to the next one. */
  edges: MeshEdge[] = [];
  /** Polygons that share an edge with this one, and this one itself. */
  neighbours: MeshPolygon[] = [];
  bObstacle = false;
  centerOfGravity: Point = { x: 0, y: 0 };
  readonly rect = { xMin: 0, xMax: 0, yMin: 0, yMax: 0 };

  /** Results of the last search: length of the way from the start, estimate to the end, and the polygon before this one. */
  G = 0;
  H = 0;
  parent: MeshPolygon | null = null;

  constructor(triangles: readonly MeshTriangle[] = []) {
    for (const triangle of triangles) this.addNewTriangle(triangle);
  }

  get F(): number {
    return this.G + this.H;
  }

  /** Adds a triangle that touches the polygon. The outline grows by the triangle's outer corner. */
  addNewTriangle(triangle: MeshTriangle): void {
    const { pointA, pointB, pointC } = triangle;
    if (this.triangles.length === 0) this.points = [pointA, pointB, pointC];
    else {
      const at = this.points.findIndex((point, k) => {
        const next = this.points[(k + 1) % this.points.length];
        return (point === pointB && next === pointA) || (point === pointC && next === pointB) || (point === pointA && next === pointC);
      });
      if (at >= 0) {
        const from = this.points[at];
        this.points.splice(at + 1, 0, from === pointB ? pointC : from === pointC ? pointA : pointB);
      }
    }
    this.triangles.push(triangle);
  }

  removeTriangle(triangle: MeshTriangle): void {
    this.triangles = this.triangles.filter((one) => one !== triangle);
    this.rebuild();
  }

  rebuild(): void {
    const triangles = this.triangles;
    this.triangles = [];
    this.points = [];
    for (const triangle of triangles) this.addNewTriangle(triangle);
  }

  /** Whether the polygon is convex. Corners in one line are allowed. */
  isConvex(): boolean {
    const { points } = this;
    return points.every((point, k) => {
      const next = points[(k + 1) % points.length]!;
      return points.every((other) => other === point || other === next || isLeft(point, next, other));
    });
  }

  /** Calculates centre and edges. Called once, after the last triangle has been added. */
  autoCalc(): void {
    let area = 0;
    const sum = { x: 0, y: 0 };
    for (const { arena = 0, centerOfGravity } of this.triangles) {
      area += arena;
      sum.x += centerOfGravity.x * arena;
      sum.y += centerOfGravity.y * arena;
    }
    this.centerOfGravity = { x: sum.x / area, y: sum.y / area };
    this.edges = this.points.map((point, k) => MeshEdge.createEdge(point, this.points[(k + 1) % this.points.length]!));
  }

  isLeft(a: Point, b: Point, p: Point): boolean {
    return isLeft(a, b, p);
  }

  /** Whether a point lies inside or on the border. */
  containsPoint(p: Point): boolean {
    const { points } = this;
    for (let k = 0; k < points.length; k++) if (!isLeft(points[k]!, points[(k + 1) % points.length]!, p)) return false;
    return true;
  }

  addNeighbour(other: MeshPolygon): void {
    if (!this.neighbours.includes(other) && this.edges.some((edge) => other.edges.includes(edge))) this.neighbours.push(other);
  }

  /** Whether `b` follows `a` on the outline. */
  isOrdered(a: Point, b: Point): boolean {
    const at = this.points.indexOf(a);
    return at >= 0 && this.points[(at + 1) % this.points.length] === b;
  }

  getRect(): Readonly<MeshPolygon['rect']> {
    const xs = this.points.map(({ x }) => x);
    const ys = this.points.map(({ y }) => y);
    return Object.assign(this.rect, { xMin: Math.min(...xs), xMax: Math.max(...xs), yMin: Math.min(...ys), yMax: Math.max(...ys) });
  }
}
