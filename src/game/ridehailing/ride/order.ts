import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Pose } from '@/world/driving/pose';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { random, randomOne } from '@/zvframework/tools/random';
import type { E_DIDI_ORDER_STATE } from '../mgrDiDi';
import { arrivesAt, driveTo, isOnWay } from '../streets/lanes';
import { CAR_RENT, GAS_STATION, places } from '../streets/plan';
import type { didiCustomer } from './didiCustomer';
import type { Jolt } from './Jolts';

export interface DiDiOrder {
  customerId: number;
  /** Places of the street map. */
  startNode: Node;
  endNode: Node;
  bUrgent: boolean;
  orderState: (typeof E_DIDI_ORDER_STATE)[keyof typeof E_DIDI_ORDER_STATE];
  /** Seconds: when he got in, what is left until he is late, and what is left for a talk. */
  startTime: number;
  urgentRestTime: number;
  chatRestTime: number;
  didiCustomer: didiCustomer | null;
  customerInCarTalkCount: number;
  /** What has shaken him. */
  jolts: Jolt[];
}

/** Places of one band. */
const BAND = 3;
/** Units that nobody minds driving to somebody. */
const SHORT = 5000;
/** Whoever calls on the way of a passenger stands so far ahead that there is time to answer before the car has to brake: seconds of that way, and units at least. */
const AHEAD = { seconds: 4, least: 1000 } as const;

/** Nobody calls from a house that the flood has left in ruins, or wants to go there. */
const inRuins = (name: string): boolean => {
  const place = places.find((one) => one.name === name);
  return place !== undefined && game.mgrCataclysm2.isMuddy(`Building${place.house}`);
};
/** Where one can be brought, `order` 1 from the nearest on, 2 from the farthest. */
function getOrderStructureByDistance(structure: Node, from: Point, order: 1 | 2 = 1): Node[] {
  const sign = order === 1 ? 1 : -1;
  return structure.children
    .filter(({ name }) => name !== GAS_STATION && name !== CAR_RENT && !inRuins(name))
    .sort((a, b) => sign * (pDistance(a, from) - pDistance(b, from)));
}

/** The three places of a band; the last of all is in none. */
function drawBand(sorted: readonly Node[], ratios: readonly number[]): Node[] {
  const band = Math.max(
    0,
    ratios.findIndex((ratio) => random(1, 100) < ratio),
  );
  return sorted.slice(BAND * band, Math.min(BAND * (band + 1), sorted.length - 1));
}

/** A car that somebody can call, in how many units it stands, where its passengers get out, one after the other, and whether others may get in before. */
export interface Callable {
  car: Pose;
  speed: number;
  way: number;
  stops: readonly Point[];
  bShares: boolean;
}
/** Who stands on the way of the passenger calls first; else somebody near the place where the car will be free. */
function drawStart(all: readonly Node[], { car, speed, way, stops, bShares }: Callable, ratios: readonly number[]): Node | null {
  const free = stops.reduce(arrivesAt, car);
  const [next] = stops;
  // Nobody who rides sees the car go past somebody who has just called.
  const room = next ? way + AHEAD.seconds * speed : 0;
  const ahead = all.filter((place) => driveTo(car, place) >= room);
  if (next && bShares) {
    const onWay = ahead.filter((place) => driveTo(car, place) > AHEAD.least && isOnWay(car, place, next));
    if (onWay.length > 0) return randomOne(onWay) ?? null;
  }
  const sorted = [...ahead].sort((a, b) => driveTo(free, a) - driveTo(free, b));
  const band = drawBand(sorted, ratios);
  const near = band.filter((place) => driveTo(free, place) < SHORT);
  return randomOne(near.length > 0 ? near : band) ?? null;
}

/** From where to where somebody wants to go; nothing when this draw finds no free place. */
export function drawTrip(
  structure: Node,
  called: Callable,
  level: number,
  used: ReadonlySet<string>,
): Pick<DiDiOrder, 'startNode' | 'endNode'> | null {
  const { startPlaceRatios, endPlaceRatios } = cfg.get_didi_level_db(level) ?? cfg.get_didi_level_db(1)!;
  // Whoever has called already does not push the next one farther away.
  const free = getOrderStructureByDistance(structure, called.car).filter(({ name }) => !used.has(name));
  const startNode = drawStart(free, called, startPlaceRatios);
  if (!startNode) return null;
  const band = drawBand(getOrderStructureByDistance(structure, startNode, 2), endPlaceRatios);
  // Best he goes where somebody else may join him.
  const from = arrivesAt(called.car, startNode);
  const shared = band.filter((end) => free.some((place) => place !== startNode && place !== end && isOnWay(from, place, end)));
  const endNode = randomOne(shared.length > 0 ? shared : band);
  return endNode && !used.has(endNode.name) ? { startNode, endNode } : null;
}
