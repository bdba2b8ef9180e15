import { engine } from '@/engine/engine';
import { contains, type Point, type Rect } from '@/engine/geometry';
import { isTree } from '@/world/control/ClearSight';
import type { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { farOn, pointOn } from '@/world/nav/alongWay';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { leadsTo, viewTowards } from './ridersView';

/** Half of a puddle's width, in map units. */
export const WET = 50;
/** The ring round a puddle is closed from this many seconds before the water on. A press then leaps. */
export const LEAPS = 0.65;
/** `seconds`: how long the ring takes to close. `least`: the shortest part of that time that the player has to see. */
export const CLOSES = { seconds: 0.85, least: 0.25 } as const;
/**
 * `ELSEWHERE`: map units from one possible place for a puddle to the next. `SEARCHES`: map units within which places are tried. `GLANCES`: points of
 * the way from which the view of a place is checked.
 */
const [ELSEWHERE, SEARCHES, GLANCES] = [90, 900, 10] as const;
/** `TALKS`: places for the hint, from the middle of the screen. `BROAD`: its width, as a multiple of its height. */
const TALKS = [
  { x: 0, y: -240 },
  { x: -60, y: 0 },
  { x: 0, y: 130 },
] as const;
const BROAD = 3;
/** `before`: map units before a puddle at which the hint is read. `high`: height of the player's middle above their feet. */
const COMES = { before: 200, high: 50 } as const;

/** Where a puddle lies, in map units along the way, and the seconds for which its ring is seen closing. */
export interface Place {
  readonly place: number;
  readonly closes: number;
}

/** Half the size of what has to be visible of a puddle. */
const HALF = { x: 50, y: 22 } as const;

/** Returns the areas of everything that lies over the street: cards, clock, stick and buttons. */
export function signsOver(): readonly Rect[] {
  const { screen, stick } = game.mgrHud;
  return [...(screen?.readings ?? []), ...(screen?.buttons ?? []), ...(stick?.isValid ? [stick.worldBounds] : [])];
}
/** Whether nothing covers a puddle, or another thing with this `half` of its size, at this point of the screen. */
export function liesFree({ x, y }: Readonly<Point>, signs = signsOver(), half: Readonly<Point> = HALF): boolean {
  if (x < half.x || x > engine.width - half.x || y < half.y || y > engine.height - half.y) return false;
  return signs.every(
    (sign) => Math.abs(x - sign.x - sign.width / 2) > half.x + sign.width / 2 || Math.abs(y - sign.y - sign.height / 2) > half.y + sign.height / 2,
  );
}

/** Returns the map units before the middle of a puddle at which its ring has closed, for this speed. */
const leapsFrom = (pace: number): number => WET + LEAPS * pace;

/** The way to a puddle may be at most this many times as long as the straight line, or the player wouldn't see that the puddle lies on it. */
const STRAIGHT = 1.08;

/** `RIM`: by how much a puddle's rim is wider than its water. `LINE`: height below the cards on the left that stays free for another order. */
const [RIM, LINE] = [22, 50] as const;
const withRoom = ({ x, y, width, height }: Rect): Rect => ({ x: x - RIM, y: y - LINE, width: width + 2 * RIM, height: height + LINE });

/** Whether a tree in front of this place hides most of a puddle there. */
function isBehindTree(at: Readonly<Point>): boolean {
  const { mapId, buildingDatas, decorateDatas } = MapData;
  const trees = [buildingDatas, decorateDatas].flatMap((all) => Object.entries(all[mapId] ?? {}).filter(([name]) => isTree({ name })));
  return trees.some(([, placed]) =>
    Object.values(placed).some(({ xMin, yMin, width, height, y }) => y < at.y && contains({ x: xMin, y: yMin, width, height }, at)),
  );
}

/**
 * Returns the seconds for which the player would see the ring close round a puddle at this place, at most `most`; 0 if it is hidden or seen too late.
 */
function seenFor(world: GameController, way: readonly Point[], place: number, { pace, most }: { pace: number; most: number }): number {
  const { at } = pointOn(way, place);
  // The whole puddle has to lie on the road.
  if (![-WET, 0, WET].every((aside) => MapData.isWalkable({ x: at.x + aside, y: at.y })) || isBehindTree(at)) return 0;
  const over = signsOver().map((sign) => (sign.x + sign.width < engine.width / 2 ? withRoom(sign) : sign));
  let seen = 0;
  for (let glance = 0; glance <= GLANCES; glance++) {
    const seconds = (glance / GLANCES) * most;
    const stands = place - leapsFrom(pace) - seconds * pace;
    const middle = world.middleOf(pointOn(way, stands).at, viewTowards(leadsTo(way, stands)));
    if (stands < 0 || place - stands > STRAIGHT * pDistance(pointOn(way, stands).at, at)) break;
    if (!liesFree({ x: at.x - middle.x + engine.width / 2, y: at.y - middle.y + engine.height / 2 }, over)) break;
    seen = seconds;
  }
  return seen < CLOSES.least ? 0 : seen;
}
/** Returns the next place on this part of the way at which the player sees the whole ring close, or most of it. */
export function placeOn(
  world: GameController,
  way: readonly Point[],
  { from, to, pace, most }: { from: number; to: number; pace: number; most: number },
): Place | undefined {
  let best: Place | undefined;
  for (let place = from; place <= Math.min(to, from + SEARCHES) && best?.closes !== most; place += ELSEWHERE) {
    const closes = seenFor(world, way, place, { pace, most });
    if (closes > (best?.closes ?? 0)) best = { place, closes };
  }
  return best;
}
/** Returns the place on the screen at which a hint covers neither the player nor a puddle there. */
export function besideWay(world: GameController, way: readonly Point[], place: number): Readonly<Point> {
  const comes = Math.max(0, place - COMES.before);
  const middle = world.middleOf(pointOn(way, comes).at, viewTowards(leadsTo(way, comes)));
  const seen = [comes, place].map((far) => pointOn(way, far).at).map(({ x, y }) => ({ x: (x - middle.x) / BROAD, y: y - middle.y + COMES.high }));
  const far = ({ x, y }: Readonly<Point>) => pDistance(pointOn(seen, farOn(seen, { x: x / BROAD, y })).at, { x: x / BROAD, y });
  return [...TALKS].sort((a, b) => far(b) - far(a))[0]!;
}
