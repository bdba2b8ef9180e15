import { engine } from '@/engine/engine';
import { contains, type Point, type Rect } from '@/engine/geometry';
import { isTree } from '@/world/control/ClearSight';
import type { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { farOn, pointOn } from '@/world/nav/alongWay';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { leadsTo, viewTowards } from './ridersView';

/** Half of a puddle's width. */
export const WET = 50;
/** Whoever presses as its ring has closed leaps over it: in the last so many seconds before the water. */
export const LEAPS = 0.65;
/** Seconds for which the ring closes, and for which he has to see that at least. */
export const CLOSES = { seconds: 0.85, least: 0.25 } as const;
/** Where he would not see it, it lies so many map units farther on, and at most so many. In so many places of his way it is asked whether he does. */
const [ELSEWHERE, SEARCHES, GLANCES] = [90, 900, 10] as const;
/** From the middle of the screen, where what is said of it may stand, and how many times as wide as high it is. */
const TALKS = [
  { x: 0, y: -240 },
  { x: -60, y: 0 },
  { x: 0, y: 130 },
] as const;
const BROAD = 3;
/** So far before a puddle he reads that, and so high over his feet is his middle. */
const COMES = { before: 200, high: 50 } as const;

/** How far on his way a puddle lies, and for how many seconds he sees its ring close. */
export interface Place {
  readonly place: number;
  readonly closes: number;
}

/** Half of what has to be seen of a puddle. */
const HALF = { x: 50, y: 22 } as const;

/** Whatever lies over the street: cards, clock, stick and buttons. */
export function signsOver(): readonly Rect[] {
  const { screen, stick } = game.mgrHud;
  return [...(screen?.readings ?? []), ...(screen?.buttons ?? []), ...(stick?.isValid ? [stick.worldBounds] : [])];
}
/** Whether a puddle, or something of another size, lies free there on the screen. */
export function liesFree({ x, y }: Readonly<Point>, signs = signsOver(), half: Readonly<Point> = HALF): boolean {
  if (x < half.x || x > engine.width - half.x || y < half.y || y > engine.height - half.y) return false;
  return signs.every(
    (sign) => Math.abs(x - sign.x - sign.width / 2) > half.x + sign.width / 2 || Math.abs(y - sign.y - sign.height / 2) > half.y + sign.height / 2,
  );
}

/** Map units before the middle of a puddle at which its ring has closed for somebody of that pace. */
const leapsFrom = (pace: number): number => WET + LEAPS * pace;

/** Somebody sees that it lies on his way if that leads to it by no more than so many times the straight line, and round no corner. */
const STRAIGHT = 1.08;

/** At the left another order may come to hang below the others, and the rim of a puddle is wider than its water. */
const [RIM, LINE] = [22, 50] as const;
const withRoom = ({ x, y, width, height }: Rect): Rect => ({ x: x - RIM, y: y - LINE, width: width + 2 * RIM, height: height + LINE });

/** Whether a tree stands before it, that hides most of a puddle there. */
function isBehindTree(at: Readonly<Point>): boolean {
  const { mapId, buildingDatas, decorateDatas } = MapData;
  const trees = [buildingDatas, decorateDatas].flatMap((all) => Object.entries(all[mapId] ?? {}).filter(([name]) => isTree({ name })));
  return trees.some(([, placed]) =>
    Object.values(placed).some(({ xMin, yMin, width, height, y }) => y < at.y && contains({ x: xMin, y: yMin, width, height }, at)),
  );
}

/** Seconds for which he sees its ring close who comes to a puddle there: at most so many, and none where he sees it too late. */
function seenFor(world: GameController, way: readonly Point[], place: number, { pace, most }: { pace: number; most: number }): number {
  const { at } = pointOn(way, place);
  // All of it lies on the road.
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
/** The next place on that part of his way where he sees the whole ring close, or most of it. */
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
/** Where on the screen words cover neither him nor a puddle at that place of his way. */
export function besideWay(world: GameController, way: readonly Point[], place: number): Readonly<Point> {
  const comes = Math.max(0, place - COMES.before);
  const middle = world.middleOf(pointOn(way, comes).at, viewTowards(leadsTo(way, comes)));
  const seen = [comes, place].map((far) => pointOn(way, far).at).map(({ x, y }) => ({ x: (x - middle.x) / BROAD, y: y - middle.y + COMES.high }));
  const far = ({ x, y }: Readonly<Point>) => pDistance(pointOn(seen, farOn(seen, { x: x / BROAD, y })).at, { x: x / BROAD, y });
  return [...TALKS].sort((a, b) => far(b) - far(a))[0]!;
}
