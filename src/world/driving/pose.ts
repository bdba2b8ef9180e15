import type { Point } from '@/engine/geometry';
import { angle } from '@/zvframework/tools/geometry';

const RADIAN = Math.PI / 180;

/** The direction of a car at this angle: 0 is up the screen, and angles grow to the left. */
export const aheadAt = (angle: number): Point => ({ x: -Math.sin(angle * RADIAN), y: Math.cos(angle * RADIAN) });

/** The angle at which a car faces from one point to another. */
export const lookTo = (from: Point, to: Point): number => angle(from.x, from.y, to.x, to.y) - 90;

/** Position and angle of a car. */
export type Pose = Point & { angle: number };
/** Returns a point on a car: `along` units ahead of its middle, and `side` units to its right. */
export function partAt({ x, y, angle }: Pose, along: number, side: number): Point {
  const { x: ax, y: ay } = aheadAt(angle);
  return { x: x + ax * along + ay * side, y: y + ay * along - ax * side };
}
/** Returns how far ahead of a car a point is, and how far to either side. */
export function seenFrom({ x, y, angle }: Pose, other: Point): { along: number; aside: number } {
  const ahead = aheadAt(angle);
  const [dx, dy] = [other.x - x, other.y - y];
  return { along: dx * ahead.x + dy * ahead.y, aside: Math.abs(dx * ahead.y - dy * ahead.x) };
}
