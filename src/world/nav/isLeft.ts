import type { Point } from '@/engine/geometry';

/** Whether `p` lies on the left of the way from `a` to `b`, or on it. */
export const isLeft = (a: Point, b: Point, p: Point): boolean => (b.x - a.x) * (p.y - a.y) - (b.y - a.y) * (p.x - a.x) >= 0;
