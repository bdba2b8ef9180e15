import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';

/** A heap of mud with the 元 that it pays, and the seconds that it takes to wash it away. */
export interface Mud extends Point {
  readonly pays: number;
  readonly takes: number;
}
/** The player in the truck: speed in map units a second, and seconds until the end of the shift. */
export interface Driver extends Point {
  pace: number;
  seconds: number;
  /** Whether a place is on the screen. The player isn't led away from mud that they see. */
  sees: (mud: Point) => boolean;
  /** A place where the player was a little while ago. */
  came?: Point;
}
export interface NextMud<M extends Mud> {
  mud: M;
  way: Point[];
  /** Length of the shortest way to the mud so far, in map units. */
  nearest: number;
}
const AIM_TIME = 1;
const PLANNED_TIME = 40;
/** Lowers the worth of a round that leads back to where the player came from, so that they drive on if there is mud both ways. */
const BACK_FACTOR = 0.6;
/** Map units by which a way may grow before the player is thought to be driving somewhere else. */
const MAX_DETOUR = 250;
/** Map units from the road beyond which the way leads over the grass. */
const OFF = 130;

/** Returns the distance along the streets, which cross at right angles. */
const byStreets = (a: Point, b: Point): number => Math.abs(a.x - b.x) + Math.abs(a.y - b.y);

/** Returns the 元 of a round that begins with this heap and always goes on to the mud that pays best for its time. */
function roundFrom(first: Mud, muds: readonly Mud[], pace: number, seconds: number): number {
  const left = new Set(muds);
  let [at, rest, pays] = [first, seconds, 0];
  while (rest > AIM_TIME + at.takes) {
    pays += at.pays;
    rest -= AIM_TIME + at.takes;
    left.delete(at);
    const here = at;
    let [best, drives] = [0, 0];
    for (const mud of left) {
      const far = byStreets(here, mud) / pace;
      const rate = mud.pays / (far + AIM_TIME + mud.takes);
      if (rate > best) [best, at, drives] = [rate, mud, far];
    }
    if (!best) return pays;
    rest -= drives;
  }
  // The last heap isn't finished, but counts by the part that is washed.
  return pays + (at.pays * Math.max(0, rest - AIM_TIME)) / at.takes;
}
function isBack({ x, y, came }: Driver, mud: Point): boolean {
  return came !== undefined && (mud.x - x) * (came.x - x) + (mud.y - y) * (came.y - y) > 0;
}
function choose<M extends Mud>(muds: readonly M[], driver: Driver): NextMud<M> | undefined {
  const { pace } = driver;
  const ahead = Math.min(PLANNED_TIME, driver.seconds);
  const worth = (mud: M, length: number) => roundFrom(mud, muds, pace, ahead - length / pace) * (isBack(driver, mud) ? BACK_FACTOR : 1);
  const seen = muds.filter(driver.sees);
  const hoped = (seen.length > 0 ? seen : muds).map((mud) => ({ mud, most: worth(mud, byStreets(driver, mud)) })).sort((a, b) => b.most - a.most);
  let [best, brings]: [NextMud<M> | undefined, number] = [undefined, -1];
  for (const { mud, most } of hoped) {
    if (brings >= most) break;
    const way = game.mgrCar.findRoad(driver, mud);
    if (way.length === 0) continue;
    const nearest = lengthOf([driver, ...way]);
    const found = worth(mud, nearest);
    if (found > brings) [best, brings] = [{ mud, way, nearest }, found];
  }
  return best;
}
/** Returns the way to the mud chosen before, if the player is still driving there. */
function goOn<M extends Mud>({ mud, nearest }: NextMud<M>, driver: Driver): NextMud<M> | undefined {
  const way = game.mgrCar.findRoad(driver, mud);
  const length = lengthOf([driver, ...way]);
  return way.length > 0 && length < nearest + MAX_DETOUR ? { mud, way, nearest: Math.min(length, nearest) } : undefined;
}

/**
 * Returns the mud to which the truck is led next, and the way along the roads: the beginning of the round that pays best in the seconds left. `last`:
 * the previous result. Its mud stays the goal until it is washed, or until the player sees other mud.
 */
export function nextMud<M extends Mud>(muds: readonly M[], driver: Driver, last?: NextMud<M>): NextMud<M> | undefined {
  const bStays = last && muds.includes(last.mud) && (driver.sees(last.mud) || !muds.some(driver.sees));
  const next = (bStays && goOn(last, driver)) || choose(muds, driver);
  if (next && pDistance(driver, next.way[0]!) > OFF) next.way = MapData.findPath(driver, next.way.at(-1)!);
  return next;
}
