import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';

/** So near, somebody stands on a corner. */
const AT = 60;

/** Where somebody goes on to on his round: the corner after the one on which he stands, else the first. */
export function nextCorner(pathPoints: readonly string[], { x, y }: Readonly<Point>): Point {
  const corners = pathPoints.flatMap((name) => game.mgrGame.getPathPointData(name) ?? []);
  const here = corners.findIndex((corner) => Math.abs(corner.x - x) < AT && Math.abs(corner.y - y) < AT);
  return corners[(here + 1) % corners.length] ?? { x, y };
}
