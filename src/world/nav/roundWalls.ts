import type { Point } from '@/engine/geometry';
import { pDistance } from '@/zvframework/tools/geometry';

/**
 * Map units between two points of a line that are checked: less than the thickness of any wall, and of the piece of a door post that a slanting way
 * cuts off.
 */
const CHECK_DISTANCE = 2;

/** Walls that aren't on the map: the corners round which ways can bend, and the points where a walker is stopped. */
export interface Walls {
  readonly corners: readonly Point[];
  stopsAt(point: Point): boolean;
}

/** Whether no wall stops a walker between two points. */
type Clear = (from: Point, to: Point) => boolean;

function clearOf(walls: Walls, corners: readonly Point[]): Clear {
  let [left, right, front, back] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY];
  for (const { x, y } of corners) {
    left = Math.min(left, x);
    right = Math.max(right, x);
    front = Math.min(front, y);
    back = Math.max(back, y);
  }
  return (from, to) => {
    // Most ways don't come near the walls.
    if (Math.max(from.x, to.x) < left || Math.min(from.x, to.x) > right) return true;
    if (Math.max(from.y, to.y) < front || Math.min(from.y, to.y) > back) return true;
    const looks = Math.ceil(pDistance(to, from) / CHECK_DISTANCE);
    for (let i = 0; i <= looks; i++) {
      const part = looks && i / looks;
      if (walls.stopsAt({ x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part })) return false;
    }
    return true;
  };
}

/** Returns the shortest way from corner to corner; null if there is none. */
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

/** Leads a way round walls that aren't on the map, or through their doors. */
export function roundWalls(path: readonly Point[], walls: Walls): readonly Point[] {
  const { corners } = walls;
  const isClear = clearOf(walls, corners);
  const isCutOff = (point: Point, i: number) => i > 0 && !isClear(path[i - 1]!, point);
  const first = path.findIndex(isCutOff);
  if (first < 0) return path;
  const last = path.findLastIndex(isCutOff);
  const round = between(corners, isClear, path[first - 1]!, path[last]!);
  return round ? [...path.slice(0, first - 1), ...round, ...path.slice(last + 1)] : path;
}
