import { apply, type Matrix, type Point } from '../geometry';

/** A convex outline, counter-clockwise or clockwise, or a circle. */
export type Shape = { points: Point[] } | { centre: Point; radius: number };

/** Corners that an outline in the simulation may have at most. */
const MAX_CORNERS = 12;

const cross = (a: Point, b: Point, c: Point): number => (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);

export function moved(shape: Shape, matrix: Matrix): Shape {
  if ('points' in shape) return { points: shape.points.map((point) => apply(matrix, point)) };
  // An ellipse counts as the circle around it.
  const stretch = Math.max(Math.hypot(matrix.a, matrix.b), Math.hypot(matrix.c, matrix.d));
  return { centre: apply(matrix, shape.centre), radius: shape.radius * stretch };
}

const inTriangle = (p: Point, a: Point, b: Point, c: Point): boolean => cross(a, b, p) >= 0 && cross(b, c, p) >= 0 && cross(c, a, p) >= 0;

/** Cuts an outline that doesn't cross itself into convex pieces. */
export function convexPieces(outline: readonly Point[]): Shape[] {
  let area = 0;
  for (const [i, point] of outline.entries()) {
    const next = outline[(i + 1) % outline.length]!;
    area += point.x * next.y - next.x * point.y;
  }
  if (area === 0) return [];
  const points = area > 0 ? [...outline] : [...outline].reverse();
  const corner = (i: number) => cross(points.at(i - 1)!, points[i]!, points[(i + 1) % points.length]!);
  if (points.length <= MAX_CORNERS && points.every((_, i) => corner(i) >= 0)) return [{ points }];
  const pieces: Shape[] = [];
  while (points.length > 3) {
    const ear = points.findIndex((point, i) => {
      const [before, after] = [points.at(i - 1)!, points[(i + 1) % points.length]!];
      return (
        corner(i) > 0 && !points.some((other) => other !== before && other !== point && other !== after && inTriangle(other, before, point, after))
      );
    });
    // No corner can be cut off: the outline crosses itself, or what is left of it has no area.
    if (ear < 0) return pieces;
    pieces.push({ points: [points.at(ear - 1)!, points[ear]!, points[(ear + 1) % points.length]!] });
    points.splice(ear, 1);
  }
  pieces.push({ points });
  return pieces;
}

export function shapeContains(shape: Shape, point: Point): boolean {
  if ('radius' in shape) return Math.hypot(point.x - shape.centre.x, point.y - shape.centre.y) <= shape.radius;
  const { points } = shape;
  const sides = points.map((from, i) => cross(from, points[(i + 1) % points.length]!, point));
  return sides.every((side) => side >= 0) || sides.every((side) => side <= 0);
}

function spanOf(shape: Shape, x: number, y: number): [low: number, high: number] {
  if ('radius' in shape) {
    const at = shape.centre.x * x + shape.centre.y * y;
    return [at - shape.radius, at + shape.radius];
  }
  let low = Number.POSITIVE_INFINITY;
  let high = Number.NEGATIVE_INFINITY;
  for (const point of shape.points) {
    const at = point.x * x + point.y * y;
    if (at < low) low = at;
    if (at > high) high = at;
  }
  return [low, high];
}

/** Whether there is a gap between two shapes along a direction. Shapes that only touch count as apart. */
function apart(a: Shape, b: Shape, x: number, y: number): boolean {
  const length = Math.hypot(x, y);
  if (length === 0) return false;
  const [lowA, highA] = spanOf(a, x / length, y / length);
  const [lowB, highB] = spanOf(b, x / length, y / length);
  return highA <= lowB || highB <= lowA;
}

function apartAlongSides(shape: Shape, other: Shape): boolean {
  if ('radius' in shape) {
    if ('radius' in other) return Math.hypot(shape.centre.x - other.centre.x, shape.centre.y - other.centre.y) >= shape.radius + other.radius;
    // A circle beside a corner needn't touch the shape, although there is no gap along any side. So the direction to the nearest corner is checked as
    // well.
    const { centre } = shape;
    const [nearest] = [...other.points].sort((a, b) => Math.hypot(a.x - centre.x, a.y - centre.y) - Math.hypot(b.x - centre.x, b.y - centre.y));
    return nearest !== undefined && apart(shape, other, nearest.x - centre.x, nearest.y - centre.y);
  }
  const { points } = shape;
  return points.some((from, i) => {
    const to = points[(i + 1) % points.length]!;
    return apart(shape, other, from.y - to.y, to.x - from.x);
  });
}

export const shapesMeet = (a: Shape, b: Shape): boolean => !apartAlongSides(a, b) && !apartAlongSides(b, a);
