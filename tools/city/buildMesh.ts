import type { Point } from '@/engine/geometry';
import { MeshPolygon } from '@/world/nav/MeshPolygon';
import { MeshTriangle } from '@/world/nav/MeshTriangle';
import { type MeshFile, writeMesh } from '@/world/nav/meshFile';
import { type Box, cutGround } from './walkable';

/** The ground of the city as polygons that share whole sides: where a neighbour has a corner on one's side, one gets a corner there too. */
export function buildMesh(): MeshFile {
  const { free, blocked } = cutGround();
  const corners = new Corners([...free, ...blocked]);
  const polygons = [...free, ...blocked].map((box, i) => polygonOf(corners.ring(box), i >= free.length));

  const owners = new Map<object, MeshPolygon[]>();
  for (const polygon of polygons) for (const edge of polygon.edges) owners.set(edge, [...(owners.get(edge) ?? []), polygon]);
  for (const polygon of polygons) polygon.neighbours = [...new Set(polygon.edges.flatMap((edge) => owners.get(edge)!))];
  return writeMesh(polygons);
}

/** The corners of all boxes, by the lines on which they lie. */
class Corners {
  private readonly points = new Map<string, Point>();
  private readonly onX = new Map<number, Point[]>();
  private readonly onY = new Map<number, Point[]>();

  constructor(boxes: readonly Box[]) {
    for (const [left, bottom, right, top] of boxes) for (const x of [left, right]) for (const y of [bottom, top]) this.at(x, y);
  }

  private at(x: number, y: number): Point {
    const key = `${x},${y}`;
    const known = this.points.get(key);
    if (known) return known;
    const point = { x, y };
    this.points.set(key, point);
    this.onX.set(x, [...(this.onX.get(x) ?? []), point]);
    this.onY.set(y, [...(this.onY.get(y) ?? []), point]);
    return point;
  }

  /** The four sides of a box, counter-clockwise from the lower one, each from its first corner up to, but not including, the next. */
  ring([left, bottom, right, top]: Box): [Point[], Point[], Point[], Point[]] {
    const across = (y: number) => (this.onY.get(y) ?? []).filter(({ x }) => x > left && x < right).sort((a, b) => a.x - b.x);
    const upright = (x: number) => (this.onX.get(x) ?? []).filter(({ y }) => y > bottom && y < top).sort((a, b) => a.y - b.y);
    return [
      [this.at(left, bottom), ...across(bottom)],
      [this.at(right, bottom), ...upright(right)],
      [this.at(right, top), ...across(top).reverse()],
      [this.at(left, top), ...upright(left).reverse()],
    ];
  }
}

/** Triangles round the ring, none of them flat: the sides that meet in the first corner are looked at from their far ends. */
function polygonOf([lower, right, upper, left]: [Point[], Point[], Point[], Point[]], bObstacle: boolean): MeshPolygon {
  const first = lower[0]!;
  const far = [...right, ...upper, left[0]!];
  const fan = (tip: Point, side: Point[]) => side.slice(1).map((point, i) => new MeshTriangle(tip, side[i]!, point));
  const triangles = [
    ...fan(far[1]!, [...lower, far[0]!]),
    ...fan(first, far.slice(1, -1)),
    // Each triangle has to touch those before it.
    ...fan(far.at(-2)!, [...left, first]).reverse(),
  ];
  for (const triangle of triangles) {
    triangle.bObstacle = bObstacle;
    triangle.generateRelation();
  }
  const polygon = new MeshPolygon(triangles);
  polygon.bObstacle = bObstacle;
  polygon.autoCalc();
  return polygon;
}
