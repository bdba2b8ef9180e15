import type { Point } from '@/engine/geometry';
import { MeshPolygon } from './MeshPolygon';
import { MeshTriangle } from './MeshTriangle';

export type Box = readonly [left: number, bottom: number, right: number, top: number];

/** The file `cfg/ground1`: the town cut into rectangles. Everything that ways need is calculated from them. */
export interface Ground {
  free: readonly Box[];
  blocked: readonly Box[];
}

/** Size of walkable polygons. The search measures distances between their middles, so a street in one long piece would give a wrong distance. */
const TILE = { width: 160, height: 140 };
/** Ground that is larger than this in both directions gets tiles of twice the size. */
const OPEN = 600;

/** Returns both ends, and between them the lines of a grid. Lines nearer to an end than half a step are left out. */
function gridLines(from: number, to: number, step: number, offset = 0): number[] {
  const lines = [from];
  for (let at = Math.ceil((from - offset) / step + 0.5) * step + offset; at <= to - step / 2; at += step) lines.push(at);
  return [...lines, to];
}

/** Cuts a rectangle into tiles that lie like bricks: each row is shifted by half a tile, so that slanting ways are measured nearly right. */
function tiles([left, bottom, right, top]: Box): Box[] {
  const scale = Math.min(right - left, top - bottom) > OPEN ? 2 : 1;
  const [width, height] = [scale * TILE.width, scale * TILE.height];
  const ys = gridLines(bottom, top, height);
  return ys.slice(1).flatMap((high, i) => {
    const low = ys[i]!;
    const bOdd = Math.floor((low + high) / 2 / height) % 2 !== 0;
    const xs = gridLines(left, right, width, bOdd ? width / 2 : 0);
    return xs.slice(1).map((end, k): Box => [xs[k]!, low, end, high]);
  });
}

const rounded = ({ x, y }: Point): Point => ({ x: Math.round(x * 10) / 10, y: Math.round(y * 10) / 10 });

function fileUnder<K, V>(files: Map<K, V[]>, key: K, value: V): void {
  const file = files.get(key);
  if (file) file.push(value);
  else files.set(key, [value]);
}

/**
 * Turns the ground into polygons that share whole sides, the walkable ones first. For this, each polygon also gets the corners that its neighbours
 * have on its sides.
 */
export function layGround({ free: open, blocked }: Ground): MeshPolygon[] {
  const free = open.flatMap(tiles);
  const corners = new Corners([...free, ...blocked]);
  const polygons = [...free, ...blocked].map((box, i) => polygonOf(corners.ring(box), i >= free.length));

  const owners = new Map<object, number[]>();
  for (const [i, polygon] of polygons.entries()) for (const edge of polygon.edges) fileUnder(owners, edge, i);
  for (const polygon of polygons) {
    const beside = new Set(polygon.edges.flatMap((edge) => owners.get(edge)!));
    polygon.neighbours = [...beside].sort((a, b) => a - b).map((i) => polygons[i]!);
    polygon.centerOfGravity = rounded(polygon.centerOfGravity);
  }
  return polygons;
}

/** The corners of all boxes, and those on each vertical and horizontal line. */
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
    fileUnder(this.onX, x, point);
    fileUnder(this.onY, y, point);
    return point;
  }

  /** Returns the four sides of a box, counterclockwise from the lower one, each from its first corner up to, but not including, the next. */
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

/** Cuts a rectangle with extra points on its sides into triangles, none of them flat. */
function polygonOf([lower, right, upper, left]: [Point[], Point[], Point[], Point[]], bObstacle: boolean): MeshPolygon {
  const first = lower[0]!;
  const far = [...right, ...upper, left[0]!];
  const fan = (tip: Point, side: Point[]) => side.slice(1).map((point, i) => new MeshTriangle(tip, side[i]!, point));
  const triangles = [
    ...fan(far[1]!, [...lower, far[0]!]),
    ...fan(first, far.slice(1, -1)),
    // In this order each triangle touches one of those before it, as `MeshPolygon` needs.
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
