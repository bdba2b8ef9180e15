import type { Point } from '@/engine/geometry';
import { aheadAt, lookTo, type Pose } from '@/world/driving/pose';
import { lengthOf } from '@/zvframework/tools/geometry';
import { ALONG, BAY, HALF, UP } from './plan';

/** From the middle of a street to that of a lane: one keeps to the right. */
export const LANE = HALF / 2;
/** How far from the middle of a street a car still drives on it. */
const SIDE = HALF + 48;
/** Whoever has to turn round takes a detour of this length instead. */
const ROUND = 900;
const FIRST = 0.001;
/** By so much a way may grow that still counts as the same. */
const DETOUR = 900;
/** Nobody is sent another way in the middle of one, unless it is shorter by so much: whoever misses his corner has to turn round for it. */
export const STAYS = 600;

const nearest = (list: readonly number[], value: number): number =>
  list.reduce((best, one) => (Math.abs(one - value) < Math.abs(best - value) ? one : best));
/** Degrees from one direction to another, the short way; positive is to the left. */
export const turnTo = (from: number, to: number): number => ((((to - from) % 360) + 540) % 360) - 180;

export const LEFT = 90;
const [NORTH, WEST, SOUTH, EAST] = [0, LEFT, 180, -LEFT] as const;
/** A direction in which a street is driven, and where its lane lies: its y on a street along the river, its x on one that goes up. */
export interface Lane {
  angle: number;
  at: number;
}
export const isAlong = ({ angle }: Lane): boolean => angle === WEST || angle === EAST;
/** The one of them that leads in a direction. */
export const laneTo = (lanes: readonly Lane[], angle: number): Lane | undefined => lanes.find((lane) => Math.abs(turnTo(lane.angle, angle)) < 10);
/** The one that leads most nearly in a direction. */
export const nearestTo = (lanes: readonly Lane[], angle: number): Lane | null =>
  [...lanes].sort((a, b) => Math.abs(turnTo(angle, a.angle)) - Math.abs(turnTo(angle, b.angle)))[0] ?? null;
/** Units from there to the end of its street. */
const restOf = ({ angle }: Lane, { x, y }: Point): number =>
  angle === EAST ? UP.at(-1)! - x : angle === WEST ? x - UP[0] : angle === NORTH ? ALONG.at(-1)! - y : y - ALONG[0];

/** Lanes that go on from there for `room` and more: of the street under the car, and of those that cross it within `reach`. */
export function lanesAt(car: Pose, room: number, reach: number): Lane[] {
  const { x, y, angle } = car;
  const ahead = aheadAt(angle);
  const [row, column] = [nearest(ALONG, y), nearest(UP, x)];
  const isNear = (gap: number, along: number) => Math.abs(gap) < SIDE || (gap * along > 0 && Math.abs(gap) < reach * Math.abs(along));
  const lanes: Lane[] = [];
  if (isNear(row - y, ahead.y)) lanes.push({ angle: EAST, at: row - LANE }, { angle: WEST, at: row + LANE });
  if (isNear(column - x, ahead.x)) lanes.push({ angle: NORTH, at: column + LANE }, { angle: SOUTH, at: column - LANE });
  return lanes.filter((lane) => restOf(lane, car) > room);
}

/** Whether somebody is in the parking place there. */
export const isAt = (place: Point, { x, y }: Point): boolean => Math.abs(place.x - x) < BAY / 2 && Math.abs(place.y - y) < HALF;
/** Along which street somebody drives there, also while he turns: the nearer of its two directions. */
export function alongStreet({ x, y, angle }: Pose): number {
  const ahead = aheadAt(angle);
  const [onRow, onColumn] = [Math.abs(y - nearest(ALONG, y)) < SIDE, Math.abs(x - nearest(UP, x)) < SIDE];
  if (onColumn && (!onRow || Math.abs(ahead.y) > Math.abs(ahead.x))) return ahead.y > 0 ? NORTH : SOUTH;
  return ahead.x > 0 ? EAST : WEST;
}
const crossingAt = ({ x, y }: Point): Point => ({ x: nearest(UP, x), y: nearest(ALONG, y) });
/** The crossing whose middle lies less than so far behind somebody, how far, in which direction he drives, and its lanes. */
export function crossingBehind(car: Pose, reach: number): { far: number; angle: number; lanes: Lane[] } | null {
  const angle = alongStreet(car);
  const ahead = aheadAt(angle);
  const crossing = crossingAt(car);
  const far = (car.x - crossing.x) * ahead.x + (car.y - crossing.y) * ahead.y;
  return far > -SIDE && far < reach ? { far, angle, lanes: lanesAt({ ...crossing, angle }, SIDE, 0) } : null;
}

/** Whether a way begins behind the car. */
export function leadsBack([from, to]: readonly Point[], { angle }: Pose): boolean {
  if (!from || !to) return false;
  const ahead = aheadAt(angle);
  return (to.x - from.x) * ahead.x + (to.y - from.y) * ahead.y < -Math.abs((to.x - from.x) * ahead.y - (to.y - from.y) * ahead.x);
}

/** Corners of the way to a place beside a street along the river, in the right lane; it begins beside the car. `led`: the x of the street up which he has been led so far. */
export function wayTo(car: Pose, goal: Point, led?: number): Point[] {
  const { x, y } = car;
  const ahead = aheadAt(car.angle);
  const row = nearest(ALONG, y);
  const corners: Point[] = [];
  // Whoever has turned at a crossing goes on that way.
  const bTurned = Math.abs(ahead.y) > Math.abs(ahead.x) && Math.abs(x - nearest(UP, x)) < SIDE && (goal.y - row) * ahead.y > 0;
  if (bTurned || Math.abs(y - row) > SIDE) corners.push({ x: nearest(UP, x), y });
  else if (row === goal.y) corners.push({ x, y: row });
  else {
    // Of two ways that are as long, he turns at the first corner: if he misses it, the other one is still there.
    const cost = (up: number) =>
      (1 + FIRST) * Math.abs(up - x) + Math.abs(goal.x - up) + ((up - x) * ahead.x < -HALF ? ROUND : 0) - (up === led ? STAYS : 0);
    const up = [...UP].sort((a, b) => cost(a) - cost(b))[0]!;
    if (Math.abs(up - x) > HALF) corners.push({ x, y: row }, { x: up, y: row });
    else corners.push({ x: up, y });
  }
  const last = corners.at(-1)!;
  if (last.y !== goal.y) corners.push({ x: last.x, y: goal.y });
  corners.push(goal);
  const right = (from: Point | undefined, to: Point | undefined): Point =>
    from && to ? { x: LANE * Math.sign(to.y - from.y), y: -LANE * Math.sign(to.x - from.x) } : { x: 0, y: 0 };
  return corners.map((corner, i) => {
    const [before, after] = [right(corners[i - 1], corner), right(corner, corners[i + 1])];
    return { x: corner.x + before.x + after.x, y: corner.y + before.y + after.y };
  });
}

/** The x of the street that joins those along the river on a way. */
export function streetUp(way: readonly Point[]): number | undefined {
  const corner = way.find((from, i) => i + 1 < way.length && Math.abs(way[i + 1]!.y - from.y) > SIDE);
  return corner && nearest(UP, corner.x);
}

/** Units to a place, with the detour of whoever has to turn round first. */
export function driveTo(car: Pose, place: Point): number {
  const way = wayTo(car, place);
  return lengthOf(way) + (leadsBack(way, car) ? ROUND : 0);
}
/** How a car stands at a place when it has come there. */
export function arrivesAt(car: Pose, place: Point): Pose {
  const [before, { x, y }] = wayTo(car, place).slice(-2) as [Point, Point];
  return { x, y, angle: lookTo(before, { x, y }) };
}
/** Whether a place lies on the way to another one, or nearly: nobody turns round for it who would not have to anyway. `more` units are no matter, either. */
export function isOnWay(who: Pose, place: Point, goal: Point, more = 0): boolean {
  // While he turns, nothing changes.
  const car = { x: who.x, y: who.y, angle: alongStreet(who) };
  return driveTo(car, place) + driveTo(arrivesAt(car, place), goal) < driveTo(car, goal) + DETOUR + more;
}
