import type { Point } from '@/engine/geometry';
import { pDistance } from '@/zvframework/tools/geometry';

/** Map units between two looks along a line: thinner than any wall, and than the piece of a door post that a slanting way cuts off. */
const LOOK = 2;

/** Where one can turn round walls or go through them, and what of them stops somebody. */
export interface Walls {
  readonly corners: readonly Point[];
  stopsAt(point: Point): boolean;
}

/** Whether nothing of them stops somebody from one point to the other. */
type Clear = (from: Point, to: Point) => boolean;

function clearOf(walls: Walls, corners: readonly Point[]): Clear {
  const edges = (axis: 'x' | 'y') => corners.map((corner) => corner[axis]);
  const [xs, ys] = [edges('x'), edges('y')];
  const [left, right, front, back] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  return (from, to) => {
    // Most ways lead past them.
    if (Math.max(from.x, to.x) < left || Math.min(from.x, to.x) > right) return true;
    if (Math.max(from.y, to.y) < front || Math.min(from.y, to.y) > back) return true;
    const looks = Math.ceil(pDistance(to, from) / LOOK);
    for (let i = 0; i <= looks; i++) {
      const part = looks && i / looks;
      if (walls.stopsAt({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part })) return false;
    }
    return true;
  };
}

/** The shortest way from corner to corner; nothing when there is none. */
function between(corners: readonly Point[], isClear: Clear, from: Point, to: Point): Point[] | null {
  const open = new Map([from, ...corners, to].map((point) => [point, { far: point === from ? 0 : Number.POSITIVE_INFINITY, way: [point] }]));
  while (open.size > 0) {
    const [here, { far, way }] = [...open].reduce((a, b) => (b[1].far < a[1].far ? b : a));
    if (far === Number.POSITIVE_INFINITY) return null;
    if (here === to) return way;
    open.delete(here);
    for (const [next, known] of open) {
      const longer = far + pDistance(next, here);
      if (longer < known.far && isClear(here, next)) open.set(next, { far: longer, way: [...way, next] });
    }
  }
  return null;
}

/** Leads a way round walls that the map does not know of, or through their doors. */
export function roundWalls(path: readonly Point[], walls: Walls): readonly Point[] {
  const { corners } = walls;
  const isClear = clearOf(walls, corners);
  const closed = path.slice(1).flatMap((point, i) => (isClear(path[i]!, point) ? [] : [i]));
  const [first, last] = [closed[0], closed.at(-1)];
  if (first === undefined || last === undefined) return path;
  const round = between(corners, isClear, path[first]!, path[last + 1]!);
  return round ? [...path.slice(0, first), ...round, ...path.slice(last + 2)] : path;
}
