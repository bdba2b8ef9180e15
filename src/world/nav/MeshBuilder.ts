import type { Point, Rect } from '@/engine/geometry';
import { calcIntersectPointForLine, isLineIntersect } from '@/zvframework/tools/geometry';
import { DelaunayTriangulation } from './DelaunayTriangulation';
import { MeshEdge } from './MeshEdge';
import { MeshPolygon } from './MeshPolygon';
import type { MeshTriangle } from './MeshTriangle';

/** The box round the map lies this far outside it, besides the margin of the triangulation. */
const MARGIN = 500;
/** Points that are closer than this on both axes count as the same point. */
const SAME = 1;

/** Turns the outlines of obstacles on a map into a navigation mesh, in steps, so that an editor can show the progress. */
export class MeshBuilder {
  readonly delaunay = new DelaunayTriangulation();
  polygons: MeshPolygon[] = [];
  /** The last side of a triangle that crossed a boundary, and this boundary. */
  intersectEdge: MeshEdge | null = null;
  intersectBound: MeshEdge | null = null;
  /** Corners of the first triangles. */
  points: Point[] = [];

  /** `spacing`: distance between the points on the map's border. Outlines are in map units from the middle of the map. */
  constructor(
    readonly width: number,
    readonly height: number,
    readonly spacing: number,
    readonly outlines: readonly (readonly Point[])[],
  ) {}

  /** The border clockwise from its upper left corner, then the outlines. */
  getPoints(): Point[] {
    const { width, height, spacing } = this;
    const left = -width / 2;
    const bottom = -height / 2;
    const columns = Array.from({ length: Math.floor(width / spacing) + 1 }, (_, i) => spacing * i + left);
    const rows = Array.from({ length: Math.floor(height / spacing) + 1 }, (_, j) => spacing * j + bottom);
    return [
      ...columns.map((x) => ({ x, y: -bottom })),
      { x: -left, y: -bottom },
      ...rows.toReversed().map((y) => ({ x: -left, y })),
      ...columns.toReversed().map((x) => ({ x, y: bottom })),
      ...rows.map((y) => ({ x: left, y })),
      ...this.outlines.flat(),
    ];
  }

  getPolygonEdges(): MeshEdge[][] {
    return this.outlines.map((outline) => outline.map((point, k) => new MeshEdge(point, outline[(k + 1) % outline.length]!)));
  }

  getBoundaryEdges(): MeshEdge[] {
    return this.getPolygonEdges().flat();
  }

  /** Triangulates until no side crosses an outline. Yields the number of passes so far. */
  *trianglation(): Generator<number, void> {
    const { delaunay } = this;
    const outlines = this.getPolygonEdges();
    const boundaries = this.getBoundaryEdges();
    const insert = (points: readonly Point[]) => {
      delaunay.triangulateBowyerWaston(points);
      delaunay.generateRelation();
      delaunay.generateObstacle(outlines);
    };
    const rect: Rect = {
      x: -this.width / 2 - MARGIN,
      y: -this.height / 2 - MARGIN,
      width: this.width + 2 * MARGIN,
      height: this.height + 2 * MARGIN,
    };
    delaunay.init(rect);
    this.points = withoutDoubles([...this.getPoints(), ...crossings(boundaries)]);
    insert(this.points);
    for (let pass = 1; ; pass++) {
      const [side, boundary] = delaunay.checkIntersect(boundaries);
      if (!side || !boundary) break;
      this.intersectEdge = side;
      this.intersectBound = boundary;
      insert(this.slice(boundary));
      yield pass;
    }
    delaunay.deleteOutSidePoints();
    delaunay.generateRelation();
    delaunay.generateObstacle(outlines);
  }

  /** New points on a boundary: its middle at first, then the quarters, the eighths … */
  private slice(boundary: MeshEdge): Point[] {
    const { START, END } = boundary;
    const parts = 2 ** ++boundary._slice_count_;
    return Array.from({ length: parts / 2 }, (_, i) => {
      const t = (2 * i + 1) / parts;
      return { x: START.x + (END.x - START.x) * t, y: START.y + (END.y - START.y) * t };
    });
  }

  /** Joins triangles to convex polygons, the walkable ones first, and finds the neighbours of each. */
  toConvexPolygon(): void {
    const used = new Set<MeshTriangle>();
    this.polygons = [];
    for (const bObstacle of [false, true]) {
      for (const triangle of this.delaunay.triangles) {
        if (triangle.bObstacle !== bObstacle || used.has(triangle)) continue;
        const polygon = this.findNeighbourConvexPolygon(triangle, bObstacle, used);
        for (const one of polygon.triangles) used.add(one);
        this.polygons.push(polygon);
      }
    }
    for (const polygon of this.polygons) polygon.autoCalc();
    for (const polygon of this.polygons) for (const other of this.polygons) polygon.addNeighbour(other);
    for (const polygon of this.polygons) if (!polygon.points.some((point) => this.isOnMap(point))) polygon.bObstacle = true;
  }

  private findNeighbourConvexPolygon(seed: MeshTriangle, bObstacle: boolean, used: ReadonlySet<MeshTriangle>): MeshPolygon {
    const polygon = new MeshPolygon([seed]);
    polygon.bObstacle = bObstacle;
    const seen = new Set([seed]);
    const queue = [seed];
    for (const current of queue) {
      for (const triangle of current.getAllAdjoinTriangle()) {
        if (seen.has(triangle) || triangle.bObstacle !== bObstacle || used.has(triangle)) continue;
        seen.add(triangle);
        polygon.addNewTriangle(triangle);
        if (polygon.isConvex()) queue.push(triangle);
        else polygon.removeTriangle(triangle);
      }
    }
    return polygon;
  }

  private isOnMap({ x, y }: Point): boolean {
    return Math.abs(x) <= this.width / 2 && Math.abs(y) <= this.height / 2;
  }
}

/** Returns the points where outlines cross each other. Without a corner there, some side would always cross one of them. */
function crossings(boundaries: readonly MeshEdge[]): Point[] {
  return boundaries.flatMap((a, i) =>
    boundaries
      .slice(i + 1)
      .filter((b) => isLineIntersect(a.START, a.END, b.START, b.END))
      .map((b) => calcIntersectPointForLine(a.START, a.END, b.START, b.END)),
  );
}

/** Keeps the first of points that lie on top of each other. */
function withoutDoubles(points: readonly Point[]): Point[] {
  return points.filter((point, i) => !points.slice(0, i).some((other) => Math.abs(other.x - point.x) <= SAME && Math.abs(other.y - point.y) <= SAME));
}
