import type { Point } from '@/engine/geometry';
import { approximationZero } from '@/zvframework/tools/data';
import { calcIntersectPointForLine, distance, pDistance } from '@/zvframework/tools/geometry';
import { isLeft } from './isLeft';
import { MeshCircle } from './MeshCircle';
import { MeshEdge } from './MeshEdge';

/** A triangle of the mesh, its corners counter-clockwise. */
export class MeshTriangle {
  private static lastUUID = 0;

  readonly UUID = ++MeshTriangle.lastUUID;
  /** The sides A–B, B–C and C–A. A triangle read from a file has none where the side lies inside its polygon. */
  readonly edge1: MeshEdge | null;
  readonly edge2: MeshEdge | null;
  readonly edge3: MeshEdge | null;
  readonly centerOfGravity: Point;
  /** Signed area; only triangles made from their corners have one. */
  readonly arena: number | undefined;
  /** Neighbouring triangles, searched when they are first needed. */
  neighbours: MeshTriangle[] = [];
  private circle: MeshCircle | null = null;

  constructor(pointA: Point, pointB: Point, pointC: Point);
  constructor(
    pointA: Point,
    pointB: Point,
    pointC: Point,
    edge1: MeshEdge | null,
    edge2: MeshEdge | null,
    edge3: MeshEdge | null,
    bObstacle: boolean,
    centerOfGravity: Point,
  );
  constructor(
    readonly pointA: Point,
    readonly pointB: Point,
    readonly pointC: Point,
    edge1?: MeshEdge | null,
    edge2?: MeshEdge | null,
    edge3?: MeshEdge | null,
    public bObstacle = false,
    centerOfGravity?: Point,
  ) {
    if (centerOfGravity) {
      this.edge1 = edge1 ?? null;
      this.edge2 = edge2 ?? null;
      this.edge3 = edge3 ?? null;
      this.centerOfGravity = centerOfGravity;
      return;
    }
    this.edge1 = MeshEdge.createEdge(pointA, pointB);
    this.edge2 = MeshEdge.createEdge(pointB, pointC);
    this.edge3 = MeshEdge.createEdge(pointC, pointA);
    this.centerOfGravity = { x: (pointA.x + pointB.x + pointC.x) / 3, y: (pointA.y + pointB.y + pointC.y) / 3 };
    this.arena = ((pointB.x - pointA.x) * (pointC.y - pointA.y) - (pointB.y - pointA.y) * (pointC.x - pointA.x)) / 2;
  }

  get edges(): MeshEdge[] {
    return [this.edge1, this.edge2, this.edge3].filter((edge) => edge !== null);
  }

  /** Returns the circle through the three corners. If they lie in one line, it is the circle over their longest side. */
  getOutsideCircle(): MeshCircle {
    this.circle ??= this.circumcircle();
    return this.circle;
  }
  private circumcircle(): MeshCircle {
    const { pointA: a, pointB: b, pointC: c } = this;
    if (approximationZero((b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x))) return circleOver(a, b, c);
    const bisector = (p: Point): [Point, Point] => {
      const middle = { x: (a.x + p.x) / 2, y: (a.y + p.y) / 2 };
      return [middle, { x: middle.x - (p.y - a.y), y: middle.y + (p.x - a.x) }];
    };
    const center = calcIntersectPointForLine(...bisector(b), ...bisector(c));
    return new MeshCircle(center, distance(center.x, center.y, a.x, a.y));
  }

  isHavePoint(point: Point): boolean {
    return point === this.pointA || point === this.pointB || point === this.pointC;
  }

  /** Registers the triangle at its sides, as the one on their left or right. */
  generateRelation(): void {
    this.generateEdgeRelation(this.edge1, this.pointC);
    this.generateEdgeRelation(this.edge2, this.pointA);
    this.generateEdgeRelation(this.edge3, this.pointB);
  }
  generateEdgeRelation(edge: MeshEdge | null, opposite: Point): void {
    if (!edge) return;
    if (isLeft(edge.START, edge.END, opposite)) edge.LEFT_TRI = this;
    else edge.RIGHT_TRI = this;
  }
  /** Removes the triangle from its sides, or it would stay a neighbour of others. */
  clearRelation(): void {
    for (const edge of this.edges) {
      if (edge.LEFT_TRI === this) edge.LEFT_TRI = null;
      if (edge.RIGHT_TRI === this) edge.RIGHT_TRI = null;
    }
  }

  isLeft(a: Point, b: Point, p: Point): boolean {
    return isLeft(a, b, p);
  }

  /** Whether a point lies inside or on the border. */
  containsPoint(p: Point): boolean {
    return isLeft(this.pointA, this.pointB, p) && isLeft(this.pointB, this.pointC, p) && isLeft(this.pointC, this.pointA, p);
  }

  getAllAdjoinTriangle(): MeshTriangle[] {
    if (this.neighbours.length === 0) {
      const beside = this.edges.flatMap((edge) => [edge.LEFT_TRI, edge.RIGHT_TRI]);
      this.neighbours = beside.filter((triangle): triangle is MeshTriangle => triangle !== null && triangle !== this);
    }
    return this.neighbours;
  }
}

function circleOver(a: Point, b: Point, c: Point): MeshCircle {
  const sides = [
    { from: a, to: b },
    { from: b, to: c },
    { from: c, to: a },
  ];
  const { from, to } = sides.sort((one, other) => pDistance(other.from, other.to) - pDistance(one.from, one.to))[0]!;
  return new MeshCircle({ x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }, pDistance(from, to) / 2);
}
