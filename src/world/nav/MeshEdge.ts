import type { Point } from '@/engine/geometry';
import type { MeshTriangle } from './MeshTriangle';

/** A side between two points of the mesh. Points are the same only if they are the same object, and not if their numbers are equal. */
export class MeshEdge {
  /** All edges that were made with `createEdge`, in the order of making. */
  static readonly edges: MeshEdge[] = [];
  /** All edges by each of their ends, so that the edge between two points is found at once. */
  private static readonly ends = new WeakMap<Point, Map<Point, MeshEdge>>();

  LEFT_TRI: MeshTriangle | null = null;
  RIGHT_TRI: MeshTriangle | null = null;
  /** How often a boundary has been cut into smaller parts, because sides crossed it. */
  _slice_count_ = 0;

  constructor(
    public START: Point,
    public END: Point,
  ) {}

  /** Returns the one edge between two points, in whatever order they are given. It keeps the direction of the first call. */
  static createEdge(a: Point, b: Point): MeshEdge {
    let edge = MeshEdge.ends.get(a)?.get(b);
    if (!edge) {
      edge = new MeshEdge(a, b);
      MeshEdge.edges.push(edge);
      for (const [from, to] of [
        [a, b],
        [b, a],
      ] as const) {
        const known = MeshEdge.ends.get(from);
        if (known) known.set(to, edge);
        else MeshEdge.ends.set(from, new Map([[to, edge]]));
      }
    }
    return edge;
  }

  get dirUnnormalize(): Point {
    return { x: this.END.x - this.START.x, y: this.END.y - this.START.y };
  }
  get dir(): Point {
    const { x, y } = this.dirUnnormalize;
    const length = Math.hypot(x, y) || 1;
    return { x: x / length, y: y / length };
  }

  /** Turns the edge round: left and right change places. */
  reverse(): void {
    [this.START, this.END] = [this.END, this.START];
    [this.LEFT_TRI, this.RIGHT_TRI] = [this.RIGHT_TRI, this.LEFT_TRI];
  }

  equal(other: MeshEdge): boolean {
    return (this.START === other.START && this.END === other.END) || (this.START === other.END && this.END === other.START);
  }

  getOtherPoint(point: Point): Point {
    return point === this.START ? this.END : this.START;
  }
}
