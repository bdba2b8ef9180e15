import type { Point } from '@/engine/geometry';
import { clamp } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';

/** Returns the point of a way at the distance `far` from its start, and the direction of the way there: degrees, counterclockwise from the right. */
export function pointOn(way: readonly Point[], far: number): { at: Point; angle: number } {
  let angle = 0;
  for (const [i, to] of way.slice(1).entries()) {
    const from = way[i]!;
    const step = pDistance(from, to);
    if (step === 0) continue;
    angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
    if (far <= step) return { at: { x: from.x + (far / step) * (to.x - from.x), y: from.y + (far / step) * (to.y - from.y) }, angle };
    far -= step;
  }
  return { at: way.at(-1)!, angle };
}

/** Returns how far from its start a way comes nearest to a point. */
export function farOn(way: readonly Point[], point: Point): number {
  let [far, nearest, found] = [0, Number.POSITIVE_INFINITY, 0];
  for (const [i, to] of way.slice(1).entries()) {
    const from = way[i]!;
    const step = pDistance(from, to);
    const along = clamp(((point.x - from.x) * (to.x - from.x) + (point.y - from.y) * (to.y - from.y)) / (step || 1), 0, step);
    const away = pDistance(point, pointOn([from, to], along).at);
    if (away < nearest) [nearest, found] = [away, far + along];
    far += step;
  }
  return found;
}
