import type { Point } from '@/engine/geometry';
import { approximationZero, equal } from './data';

const DEGREES = 180 / Math.PI;

export const distanceSQ = (x1: number, y1: number, x2: number, y2: number): number => (x2 - x1) ** 2 + (y2 - y1) ** 2;
export const distance = (x1: number, y1: number, x2: number, y2: number): number => Math.hypot(x2 - x1, y2 - y1);
export const pDistance = (a: Point, b: Point): number => distance(a.x, a.y, b.x, b.y);
/** Returns the length of a way from point to point. */
export const lengthOf = (way: readonly Point[]): number => way.slice(1).reduce((sum, point, i) => sum + pDistance(way[i]!, point), 0);
export const angle = (x1: number, y1: number, x2: number, y2: number): number => Math.atan2(y2 - y1, x2 - x1) * DEGREES;
export const degreesToVector = (degrees: number): Point => ({ x: Math.cos(degrees / DEGREES), y: Math.sin(degrees / DEGREES) });
export const vectorToDegress = ({ x, y }: Point): number => Math.atan2(y, x) * DEGREES;
export const calcRadian = ({ x, y }: Point, _length?: number): number => Math.atan2(y, x);
export function angleBetweenVectors(a: Point, b: Point): number {
  const lengths = Math.hypot(a.x, a.y) * Math.hypot(b.x, b.y);
  return lengths === 0 ? 0 : Math.acos(Math.max(-1, Math.min(1, (a.x * b.x + a.y * b.y) / lengths))) * DEGREES;
}
/** Interpolates between two angles in degrees, the short way round. */
export const lerpAngle = (from: number, to: number, t: number): number => from + (((((to - from) % 360) + 540) % 360) - 180) * t;
export function bezierLerp(a: Point, b: Point, c: Point, t: number, out: Point = { x: 0, y: 0 }): Point {
  const rest = 1 - t;
  out.x = rest * rest * a.x + 2 * rest * t * b.x + t * t * c.x;
  out.y = rest * rest * a.y + 2 * rest * t * b.y + t * t * c.y;
  return out;
}

const cross = (a: Point, b: Point, p: Point): number => (b.x - a.x) * (p.y - a.y) - (b.y - a.y) * (p.x - a.x);
export const isLeft = (a: Point, b: Point, p: Point): boolean => cross(a, b, p) > 0;
export const isRight = (a: Point, b: Point, p: Point): boolean => cross(a, b, p) < 0;

/** Returns the nearest point on the line through a segment, and whether it lies on the segment. */
export function pointToSegDist(px: number, py: number, ax: number, ay: number, bx: number, by: number) {
  const length = distanceSQ(ax, ay, bx, by);
  if (length === 0) return { bInLine: true, px: ax, py: ay, distSq: distanceSQ(px, py, ax, ay) };
  const r = ((bx - ax) * (px - ax) + (by - ay) * (py - ay)) / length;
  const x = ax + r * (bx - ax);
  const y = ay + r * (by - ay);
  return { bInLine: r >= 0 && r <= 1, px: x, py: y, distSq: distanceSQ(px, py, x, y) };
}

/** Returns a, b and c of the line a·x + b·y = c. */
export const calcLineEquation = (p: Point, q: Point): [a: number, b: number, c: number] => {
  const a = q.y - p.y;
  const b = p.x - q.x;
  return [a, b, a * p.x + b * p.y];
};

/** Finds where two lines meet. Returns false and leaves `out` unchanged if that isn't one point. */
export function soluteBinaryLinerEquationGroup(a1: number, b1: number, c1: number, a2: number, b2: number, c2: number, out: Point): boolean {
  const determinant = a1 * b2 - a2 * b1;
  if (approximationZero(determinant)) return false;
  out.x = (c1 * b2 - c2 * b1) / determinant;
  out.y = (a1 * c2 - a2 * c1) / determinant;
  return true;
}

type Triple = { x: number; y: number; z: number };
/** Sets `out` to the line through two points: out.x·x + out.y·y = out.z. */
export function soluteStraightLineEquation(p: Point, q: Point, out: Triple): void {
  const set = (x: number, y: number, z: number) => Object.assign(out, { x, y, z });
  const solved = { x: 0, y: 0 };
  if (!approximationZero(p.x * q.y - p.y * q.x)) {
    soluteBinaryLinerEquationGroup(p.x, p.y, 1, q.x, q.y, 1, solved);
    set(solved.x, solved.y, 1);
    return;
  }
  const a = approximationZero(p.x) && approximationZero(p.y) ? q : p;
  if (approximationZero(a.x)) set(1, 0, 0);
  else if (approximationZero(a.y)) set(0, 1, 0);
  else set(a.y / a.x, -1, 0);
}

type Row = [number, number, number, number];
/** Finds where three planes a·x + b·y + c·z = d meet. If a, b and c of the third plane are 0, the plane x + y + z = 1 takes its place. */
export function solute3eleEquation(...args: [...Row, ...Row, ...Row, Triple]): void {
  const out = args[12];
  const numbers = args.slice(0, 12) as number[];
  const rows = [0, 4, 8].map((at) => numbers.slice(at, at + 4) as Row);
  if (rows[2]![0] === 0 && rows[2]![1] === 0 && rows[2]![2] === 0) rows[2] = [1, 1, 1, 1];
  const determinant = (replaced: number) => {
    const [p, q, r] = rows.map((row) => row.slice(0, 3).map((value, i) => (i === replaced ? row[3] : value))) as [number[], number[], number[]];
    return p[0]! * (q[1]! * r[2]! - q[2]! * r[1]!) - p[1]! * (q[0]! * r[2]! - q[2]! * r[0]!) + p[2]! * (q[0]! * r[1]! - q[1]! * r[0]!);
  };
  const whole = determinant(-1);
  Object.assign(out, { x: determinant(0) / whole, y: determinant(1) / whole, z: determinant(2) / whole });
}

export function calcIntersectPointForLine(p1: Point, p2: Point, q1: Point, q2: Point): Point {
  const out = { x: 0, y: 0 };
  soluteBinaryLinerEquationGroup(...calcLineEquation(p1, p2), ...calcLineEquation(q1, q2), out);
  return out;
}

/** Whether two segments really cross; touching with an end is no crossing. */
export function isLineIntersect(p1: Point, p2: Point, q1: Point, q2: Point): boolean {
  // Most lines are far apart, and map tools call this millions of times.
  if (Math.max(p1.x, p2.x) < Math.min(q1.x, q2.x) || Math.max(q1.x, q2.x) < Math.min(p1.x, p2.x)) return false;
  if (Math.max(p1.y, p2.y) < Math.min(q1.y, q2.y) || Math.max(q1.y, q2.y) < Math.min(p1.y, p2.y)) return false;
  const meet = { x: 0, y: 0 };
  if (!soluteBinaryLinerEquationGroup(...calcLineEquation(p1, p2), ...calcLineEquation(q1, q2), meet)) return false;
  const slope = (a: Point, b: Point) => (b.y - a.y) / (b.x - a.x);
  if (equal(slope(p1, p2), slope(q1, q2), 1e-8)) return false;
  if ([p1, p2, q1, q2].some((end) => pDistance(end, meet) < 1e-4)) return false;
  const inside = (a: Point, b: Point) =>
    a.x !== b.x ? meet.x > Math.min(a.x, b.x) && meet.x < Math.max(a.x, b.x) : meet.y > Math.min(a.y, b.y) && meet.y < Math.max(a.y, b.y);
  return inside(p1, p2) && inside(q1, q2);
}

export function isPointInPolygon({ x, y }: Point, polygon: readonly Point[]): boolean {
  let inside = false;
  for (let i = 0, j = polygon.length - 1; i < polygon.length; j = i++) {
    const a = polygon[i]!;
    const b = polygon[j]!;
    if (a.y > y !== b.y > y && x < ((b.x - a.x) * (y - a.y)) / (b.y - a.y) + a.x) inside = !inside;
  }
  return inside;
}

/** Whether polygon `a` reaches into polygon `b`: a corner inside, or an edge across. */
export function isPolygonIntersectPolygon(a: readonly Point[], b: readonly Point[]): boolean {
  if (a.some((corner) => isPointInPolygon(corner, b))) return true;
  return a.some((from, i) => b.some((start, k) => isLineIntersect(from, a[(i + 1) % a.length]!, start, b[(k + 1) % b.length]!)));
}

/** Returns the parts of horizontal lines that lie inside a polygon. The lines are `step` apart: y → spans from left to right. */
export function polygonAlgorithm(polygon: readonly Point[], step: number): Record<string, { x1: number; x2: number }[]> {
  const lines: Record<string, { x1: number; x2: number }[]> = {};
  const heights = polygon.map(({ y }) => y);
  const top = Math.max(...heights);
  for (let y = Math.ceil(Math.min(...heights) / step) * step; y <= top; y += step) {
    const cuts: number[] = [];
    polygon.forEach((a, i) => {
      const b = polygon[(i + 1) % polygon.length]!;
      // A corner counts for the edge below it only. Otherwise a line that only touches a corner would seem to cross the edge.
      if (a.y > y !== b.y > y) cuts.push(a.x + ((y - a.y) * (b.x - a.x)) / (b.y - a.y));
    });
    cuts.sort((a, b) => a - b);
    const spans: { x1: number; x2: number }[] = [];
    for (let i = 0; i + 1 < cuts.length; i += 2) if (cuts[i]! < cuts[i + 1]!) spans.push({ x1: cuts[i]!, x2: cuts[i + 1]! });
    if (spans.length > 0) lines[String(y)] = spans;
  }
  return lines;
}
