import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { randomFloat } from '@/zvframework/tools/random';

/** Distance within which a figure counts as standing on a corner. */
const AT = 60;
/** Spread of the figures round a corner. */
const [BESIDE, BEHIND] = [50, 34];

/** The next corner of a round: the one after the corner at this place, or else the first. */
export function nextCorner(pathPoints: readonly string[], { x, y }: Readonly<Point>): Point {
  const corners = pathPoints.flatMap((name) => game.mgrGame.getPathPointData(name) ?? []);
  const here = corners.findIndex((corner) => Math.abs(corner.x - x) < AT && Math.abs(corner.y - y) < AT);
  const next = corners[(here + 1) % corners.length] ?? { x, y };
  const own = { x: next.x + randomFloat(-BESIDE, BESIDE), y: next.y + randomFloat(-BEHIND, BEHIND) };
  return game.mgrGame.isWalkable(own) ? own : next;
}

/** A place between two corners, for a figure that was there before the player. */
export function onTheWay(pathPoints: readonly string[], person: number): Point {
  const corner = (i: number): Point => game.mgrGame.getPathPointData(pathPoints[i % pathPoints.length]!) ?? { x: 0, y: 0 };
  const [from, to] = [corner(person), corner(person + 1)];
  const share = (person * 0.37) % 1;
  const place = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
  return game.mgrGame.isWalkable(place) ? place : from;
}
