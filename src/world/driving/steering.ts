import type { Point } from '@/engine/geometry';

/** Degrees that a steering wheel turns to either side. */
export const FULL_LOCK = 540;

/** The angle of a finger on the wheel: −180 to 180, counter-clockwise from the right. */
export const calcSteeringWheelAngle = (centre: Point, { x, y }: Point): number => (Math.atan2(y - centre.y, x - centre.x) * 180) / Math.PI;

/** Degrees from one angle to another, the short way round. */
export function calcSteeringWheelDelta(from: number, to: number): number {
  const delta = to - from;
  if (Math.abs(delta) <= 180) return delta;
  return delta < 0 ? 360 + delta : delta - 360;
}
