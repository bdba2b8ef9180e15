import type { Point } from '@/engine/geometry';
import { aheadAt, lookTo, type Pose } from '@/world/driving/pose';
import { lengthOf } from '@/zvframework/tools/geometry';
import { ALONG, BAY, HALF, UP } from './plan';

/** Map units from the middle of a street to the middle of a lane. Cars keep to the right. */
export const LANE = HALF / 2;
/** Map units from the middle of a street within which a car still drives on it. */
const SIDE = HALF + 48;
/**
 * `ROUND`: map units that a car counts for turning round first. `FIRST`: of two ways of the same length the one with the nearer corner wins by this
 * share.
 */
const ROUND = 900;
const FIRST = 0.001;
/** Map units by which a way may grow and still count as the same. */
const DETOUR = 900;
/** Map units that another way must save before the arrows change to it: a driver who then misses a corner has to turn round. */
export const STAYS = 600;

const nearest = (list: readonly number[], value: number): number =>
  list.reduce((best, one) => (Math.abs(one - value) < Math.abs(best - value) ? one : best));
/** Returns the degrees from one direction to another, the short way; positive is to the left. */
export const turnTo = (from: number, to: number): number => ((((to - from) % 360) + 540) % 360) - 180;

export const LEFT = 90;
const [NORTH, WEST, SOUTH, EAST] = [0, LEFT, 180, -LEFT] as const;
/** A lane of a street. `angle`: its direction. `at`: its y on a street along the river, its x on one that goes up. */
export interface Lane {
  angle: number;
  at: number;
}
export const isAlong = ({ angle }: Lane): boolean => angle === WEST || angle === EAST;
/** Returns the lane that leads in this direction. */
export const laneTo = (lanes: readonly Lane[], angle: number): Lane | undefined => lanes.find((lane) => Math.abs(turnTo(lane.angle, angle)) < 10);
/** Returns the lane whose direction is nearest to this one. */
export const nearestTo = (lanes: readonly Lane[], angle: number): Lane | null =>
  [...lanes].sort((a, b) => Math.abs(turnTo(angle, a.angle)) - Math.abs(turnTo(angle, b.angle)))[0] ?? null;
/** Returns the map units from a point to the end of the lane's street. */
const restOf = ({ angle }: Lane, { x, y }: Point): number =>
  angle === EAST ? UP.at(-1)! - x : angle === WEST ? x - UP[0] : angle === NORTH ? ALONG.at(-1)! - y : y - ALONG[0];

/** Returns the lanes that go on for more than `room` map units: those of the street under the car, and of streets that cross it within `reach`. */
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

/** Whether a car is in the parking place there. */
export const isAt = (place: Point, { x, y }: Point): boolean => Math.abs(place.x - x) < BAY / 2 && Math.abs(place.y - y) < HALF;
/** Returns the direction in which a car drives along its street, even while it turns: the nearer of the two. */
export function alongStreet({ x, y, angle }: Pose): number {
  const ahead = aheadAt(angle);
  const [onRow, onColumn] = [Math.abs(y - nearest(ALONG, y)) < SIDE, Math.abs(x - nearest(UP, x)) < SIDE];
  if (onColumn && (!onRow || Math.abs(ahead.y) > Math.abs(ahead.x))) return ahead.y > 0 ? NORTH : SOUTH;
  return ahead.x > 0 ? EAST : WEST;
}
const crossingAt = ({ x, y }: Point): Point => ({ x: nearest(UP, x), y: nearest(ALONG, y) });
/** Returns the crossing whose middle the car has passed less than `reach` map units ago, or null. `far`: map units since then. */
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

/**
 * Returns the corners of the way to a place, in the right lane, beginning beside the car. `led`: the x of the street up which the arrows have led so
 * far.
 */
export function wayTo(car: Pose, goal: Point, led?: number): Point[] {
  const { x, y } = car;
  const ahead = aheadAt(car.angle);
  const row = nearest(ALONG, y);
  const corners: Point[] = [];
  // A car that has turned at a crossing goes on that way.
  const bTurned = Math.abs(ahead.y) > Math.abs(ahead.x) && Math.abs(x - nearest(UP, x)) < SIDE && (goal.y - row) * ahead.y > 0;
  if (bTurned || Math.abs(y - row) > SIDE) corners.push({ x: nearest(UP, x), y });
  else if (row === goal.y) corners.push({ x, y: row });
  else {
    // Of two ways of the same length the car takes the first corner: if the driver misses it, the other way is still ahead.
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

/** Returns the x of the street that goes up on a way; undefined if the way stays along the river. */
export function streetUp(way: readonly Point[]): number | undefined {
  const corner = way.find((from, i) => i + 1 < way.length && Math.abs(way[i + 1]!.y - from.y) > SIDE);
  return corner && nearest(UP, corner.x);
}

/** Returns the map units to a place, with the detour of a car that has to turn round first. */
export function driveTo(car: Pose, place: Point): number {
  const way = wayTo(car, place);
  return lengthOf(way) + (leadsBack(way, car) ? ROUND : 0);
}
/** Returns where a car stands, and in which direction, when it has arrived at a place. */
export function arrivesAt(car: Pose, place: Point): Pose {
  const [before, { x, y }] = wayTo(car, place).slice(-2) as [Point, Point];
  return { x, y, angle: lookTo(before, { x, y }) };
}
/**
 * Whether a place lies on the way to `goal`, or nearly, so that the car needn't turn round for it. `more`: further map units of detour that are
 * allowed.
 */
export function isOnWay(who: Pose, place: Point, goal: Point, more = 0): boolean {
  // Uses the direction of the street, so that nothing changes while the car turns.
  const car = { x: who.x, y: who.y, angle: alongStreet(who) };
  return driveTo(car, place) + driveTo(arrivesAt(car, place), goal) < driveTo(car, goal) + DETOUR + more;
}
