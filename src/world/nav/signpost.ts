import type { Point } from '@/engine/geometry';
import { pDistance } from '@/zvframework/tools/geometry';

/** So far ahead one looks round a bend. */
const AHEAD = 60;
/** Farther than any screen is wide. */
const FAR = 9999;

/** The point of a way that lies so far behind its start. */
function pointOn(way: readonly Point[], far: number): Point {
  for (const [i, to] of way.slice(1).entries()) {
    const from = way[i]!;
    const step = pDistance(from, to);
    if (far <= step) return { x: from.x + (far / step) * (to.x - from.x), y: from.y + (far / step) * (to.y - from.y) };
    far -= step;
  }
  return way.at(-1)!;
}

/** Where an arrow points for somebody who sets out on a way: at its end once he can go straight to it, until then down the street that leads there. */
export function signpost(way: readonly Point[]): Point {
  const from = way[0]!;
  if (way.length <= 2) return way.at(-1)!;
  const next = pointOn(way, AHEAD);
  const part = FAR / Math.max(1, pDistance(from, next));
  return { x: from.x + part * (next.x - from.x), y: from.y + part * (next.y - from.y) };
}
