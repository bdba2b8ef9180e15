import type { Point } from '@/engine/geometry';
import { pDistance } from '@/zvframework/tools/geometry';

/** Map units between two looks along a line: thinner than any wall, and than the piece of a door post that a slanting way cuts off. */
const LOOK = 2;

/** Where one can turn round walls or go through them, and what of them stops somebody. */
export interface Walls {
  readonly corners: readonly Point[];
  stopsAt(point: Point): boolean;
}

function isClear(walls: Walls, from: Point, to: Point): boolean {
  const { corners } = walls;
  const meets = (axis: 'x' | 'y'): boolean => {
    const edges = corners.map((corner) => corner[axis]);
    return Math.max(from[axis], to[axis]) >= Math.min(...edges) && Math.min(from[axis], to[axis]) <= Math.max(...edges);
  };
  if (!meets('x') || !meets('y')) return true;
  const looks = Math.ceil(pDistance(to, from) / LOOK);
  for (let i = 0; i <= looks; i++) {
    const part = looks && i / looks;
    if (walls.stopsAt({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part })) return false;
  }
  return true;
}

/** The shortest way from corner to corner; nothing when there is none. */
function between(walls: Walls, from: Point, to: Point): Point[] | null {
  const open = new Map([from, ...walls.corners, to].map((point) => [point, { far: point === from ? 0 : Number.POSITIVE_INFINITY, way: [point] }]));
  while (open.size > 0) {
    const [here, { far, way }] = [...open].reduce((a, b) => (b[1].far < a[1].far ? b : a));
    if (far === Number.POSITIVE_INFINITY) return null;
    if (here === to) return way;
    open.delete(here);
    for (const [next, known] of open) {
      const longer = far + pDistance(next, here);
      if (longer < known.far && isClear(walls, here, next)) open.set(next, { far: longer, way: [...way, next] });
    }
  }
  return null;
}

/** Leads a way round walls that the map does not know of, or through their doors. */
export function roundWalls(path: Point[], walls: Walls): Point[] {
  const closed = path.slice(1).flatMap((point, i) => (isClear(walls, path[i]!, point) ? [] : [i]));
  const [first, last] = [closed[0], closed.at(-1)];
  if (first === undefined || last === undefined) return path;
  const round = between(walls, path[first]!, path[last + 1]!);
  return round ? [...path.slice(0, first), ...round, ...path.slice(last + 2)] : path;
}
