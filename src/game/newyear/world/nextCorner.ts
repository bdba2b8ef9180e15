import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { randomFloat } from '@/zvframework/tools/random';

/** Distance at which a figure counts as standing on a corner. */
const AT = 60;
/** Greatest distance of figures from the exact corner, sideways and in depth. */
const [BESIDE, BEHIND] = [50, 34];

/** Returns the next corner of the round. A figure that stands on none of them goes to the first. */
export function nextCorner(pathPoints: readonly string[], { x, y }: Readonly<Point>): Point {
  const corners = pathPoints.flatMap((name) => game.mgrGame.getPathPointData(name) ?? []);
  const here = corners.findIndex((corner) => Math.abs(corner.x - x) < AT && Math.abs(corner.y - y) < AT);
  const next = corners[(here + 1) % corners.length] ?? { x, y };
  const own = { x: next.x + randomFloat(-BESIDE, BESIDE), y: next.y + randomFloat(-BEHIND, BEHIND) };
  return game.mgrGame.isWalkable(own) ? own : next;
}

/** Returns a place between two corners, so that figures seem to have been walking before the player came. */
export function onTheWay(pathPoints: readonly string[], person: number): Point {
  const corner = (i: number): Point => game.mgrGame.getPathPointData(pathPoints[i % pathPoints.length]!) ?? { x: 0, y: 0 };
  const [from, to] = [corner(person), corner(person + 1)];
  const share = (person * 0.37) % 1;
  const place = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
  return game.mgrGame.isWalkable(place) ? place : from;
}
