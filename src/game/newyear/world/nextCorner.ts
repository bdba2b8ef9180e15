import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { randomFloat } from '@/zvframework/tools/random';

/** So near, somebody stands on a corner. */
const AT = 60;
/** Nobody stands in another's shoes: there is room on a corner. */
const [BESIDE, BEHIND] = [50, 34];

/** Where somebody goes on to on his round: the corner after the one on which he stands, else the first. */
export function nextCorner(pathPoints: readonly string[], { x, y }: Readonly<Point>): Point {
  const corners = pathPoints.flatMap((name) => game.mgrGame.getPathPointData(name) ?? []);
  const here = corners.findIndex((corner) => Math.abs(corner.x - x) < AT && Math.abs(corner.y - y) < AT);
  const next = corners[(here + 1) % corners.length] ?? { x, y };
  const own = { x: next.x + randomFloat(-BESIDE, BESIDE), y: next.y + randomFloat(-BEHIND, BEHIND) };
  return game.mgrGame.isWalkable(own) ? own : next;
}

/** Somewhere on the way from one corner to the next, for who was there before the player. */
export function onTheWay(pathPoints: readonly string[], person: number): Point {
  const corner = (i: number): Point => game.mgrGame.getPathPointData(pathPoints[i % pathPoints.length]!) ?? { x: 0, y: 0 };
  const [from, to] = [corner(person), corner(person + 1)];
  const share = (person * 0.37) % 1;
  const place = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
  return game.mgrGame.isWalkable(place) ? place : from;
}
