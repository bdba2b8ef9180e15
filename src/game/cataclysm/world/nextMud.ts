import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';

/** A lump, what it pays, and the seconds that it takes to wash it away. */
export interface Mud extends Point {
  readonly pays: number;
  readonly takes: number;
}
/** Who drives, so many map units a second, and for how many seconds more. */
export interface Driver extends Point {
  pace: number;
  seconds: number;
  /** What is on his screen: nobody is led away from that. */
  sees: (mud: Point) => boolean;
  /** Where he was a little while ago. */
  came?: Point;
}
export interface NextMud<M extends Mud> {
  mud: M;
  way: Point[];
  /** How near he has come to it along the roads. */
  nearest: number;
}
/** Seconds to stop and aim. */
const AIMS = 1;
/** Seconds that one looks ahead. */
const AHEAD = 40;
/** What counts of a round that begins where he has come from: with mud both ways he goes on. */
const BACK = 0.6;
/** Whoever drives so far back again means to go somewhere else. */
const ASTRAY = 250;
/** Whoever is farther from the road than this finds his way over the grass. */
const OFF = 130;

/** Streets cross at right angles. */
const byStreets = (a: Point, b: Point): number => Math.abs(a.x - b.x) + Math.abs(a.y - b.y);

/** What a round that begins at this lump brings within so many seconds, when one then always drives to what pays best for its time. */
function roundFrom(first: Mud, muds: readonly Mud[], pace: number, seconds: number): number {
  const left = new Set(muds);
  let [at, rest, pays] = [first, seconds, 0];
  while (rest > AIMS + at.takes) {
    pays += at.pays;
    rest -= AIMS + at.takes;
    left.delete(at);
    const here = at;
    let [best, drives] = [0, 0];
    for (const mud of left) {
      const far = byStreets(here, mud) / pace;
      const rate = mud.pays / (far + AIMS + mud.takes);
      if (rate > best) [best, at, drives] = [rate, mud, far];
    }
    if (!best) return pays;
    rest -= drives;
  }
  // The last one is not finished, but the more of it is washed the better.
  return pays + (at.pays * Math.max(0, rest - AIMS)) / at.takes;
}
function isBack({ x, y, came }: Driver, mud: Point): boolean {
  return came !== undefined && (mud.x - x) * (came.x - x) + (mud.y - y) * (came.y - y) > 0;
}
function choose<M extends Mud>(muds: readonly M[], driver: Driver): NextMud<M> | undefined {
  const { pace } = driver;
  const ahead = Math.min(AHEAD, driver.seconds);
  const worth = (mud: M, length: number) => roundFrom(mud, muds, pace, ahead - length / pace) * (isBack(driver, mud) ? BACK : 1);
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
/** The way to the lump that was chosen, for whoever is still driving there. */
function goOn<M extends Mud>({ mud, nearest }: NextMud<M>, driver: Driver): NextMud<M> | undefined {
  const way = game.mgrCar.findRoad(driver, mud);
  const length = lengthOf([driver, ...way]);
  return way.length > 0 && length < nearest + ASTRAY ? { mud, way, nearest: Math.min(length, nearest) } : undefined;
}

/**
 * The lump of mud to which the truck drives next, and the way along the roads: with it begins the round that pays best in the seconds that are left.
 * `last` is what was answered before: that stays until it is washed, or until he sees something else on his way there.
 */
export function nextMud<M extends Mud>(muds: readonly M[], driver: Driver, last?: NextMud<M>): NextMud<M> | undefined {
  const bStays = last && muds.includes(last.mud) && (driver.sees(last.mud) || !muds.some(driver.sees));
  const next = (bStays && goOn(last, driver)) || choose(muds, driver);
  if (next && pDistance(driver, next.way[0]!) > OFF) next.way = MapData.findPath(driver, next.way.at(-1)!);
  return next;
}
