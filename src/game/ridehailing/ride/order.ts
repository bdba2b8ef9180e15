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
  /** Nodes of the places where the customer gets in and out. */
  startNode: Node;
  endNode: Node;
  bUrgent: boolean;
  orderState: (typeof E_DIDI_ORDER_STATE)[keyof typeof E_DIDI_ORDER_STATE];
  /** Seconds. `startTime`: when the customer got in. `urgentRestTime`: until they are late. `chatRestTime`: left for a talk. */
  startTime: number;
  urgentRestTime: number;
  chatRestTime: number;
  didiCustomer: didiCustomer | null;
  customerInCarTalkCount: number;
  /** Jolts that the passenger has felt. */
  jolts: Jolt[];
}

/** Places in a band. Bands are groups of places by distance. */
const PLACES_IN_BAND = 3;
/** Map units that are a short way to a customer. */
const SHORT_WAY = 5000;
/**
 * Least distance of a customer on a passenger's way, so that the player can answer before the car has to brake: `seconds` of driving, but at least
 * `least` map units.
 */
const AHEAD = { seconds: 4, least: 1000 } as const;

/** Whether the flood has left the house of a place in ruins. No customer calls from there or wants to go there. */
const inRuins = (name: string): boolean => {
  const place = places.find((one) => one.name === name);
  return place !== undefined && game.mgrCataclysm2.isMuddy(`Building${place.house}`);
};
/** Returns the places for customers by distance: 1 nearest first, 2 farthest first. */
function getOrderStructureByDistance(structure: Node, from: Point, order: 1 | 2 = 1): Node[] {
  const sign = order === 1 ? 1 : -1;
  return structure.children
    .filter(({ name }) => name !== GAS_STATION && name !== CAR_RENT && !inRuins(name))
    .sort((a, b) => sign * (pDistance(a, from) - pDistance(b, from)));
}

/** Draws a band and returns its three places. The last place of all is in no band. */
function drawBand(sorted: readonly Node[], ratios: readonly number[]): Node[] {
  const band = Math.max(
    0,
    ratios.findIndex((ratio) => random(1, 100) < ratio),
  );
  return sorted.slice(PLACES_IN_BAND * band, Math.min(PLACES_IN_BAND * (band + 1), sorted.length - 1));
}

/**
 * A car that customers can call. `way`: map units until it stands. `stops`: where its passengers get out, in order. `bShares`: whether others may get
 * in before.
 */
export interface Callable {
  car: Pose;
  speed: number;
  way: number;
  stops: readonly Point[];
  bShares: boolean;
}
/** Draws where the next customer waits: if possible on the way of the next passenger, else near the place where the car will be free. */
function drawStart(all: readonly Node[], { car, speed, way, stops, bShares }: Callable, ratios: readonly number[]): Node | null {
  const free = stops.reduce(arrivesAt, car);
  const [next] = stops;
  // Passengers don't see the car drive past a customer who has just called.
  const room = next ? way + AHEAD.seconds * speed : 0;
  const ahead = all.filter((place) => driveTo(car, place) >= room);
  if (next && bShares) {
    const onWay = ahead.filter((place) => driveTo(car, place) > AHEAD.least && isOnWay(car, place, next));
    if (onWay.length > 0) return randomOne(onWay) ?? null;
  }
  const sorted = [...ahead].sort((a, b) => driveTo(free, a) - driveTo(free, b));
  const band = drawBand(sorted, ratios);
  const near = band.filter((place) => driveTo(free, place) < SHORT_WAY);
  return randomOne(near.length > 0 ? near : band) ?? null;
}

/** Draws start and goal of a ride; null if this draw finds no free place. */
export function drawTrip(
  structure: Node,
  called: Callable,
  level: number,
  used: ReadonlySet<string>,
): Pick<DiDiOrder, 'startNode' | 'endNode'> | null {
  const { startPlaceRatios, endPlaceRatios } = cfg.get_didi_level_db(level) ?? cfg.get_didi_level_db(1)!;
  // Leaves out places in use first, so that they don't push the next customer farther away.
  const free = getOrderStructureByDistance(structure, called.car).filter(({ name }) => !used.has(name));
  const startNode = drawStart(free, called, startPlaceRatios);
  if (!startNode) return null;
  const band = drawBand(getOrderStructureByDistance(structure, startNode, 2), endPlaceRatios);
  // Prefers a goal on whose way other customers can join.
  const from = arrivesAt(called.car, startNode);
  const shared = band.filter((end) => free.some((place) => place !== startNode && place !== end && isOnWay(from, place, end)));
  const endNode = randomOne(shared.length > 0 ? shared : band);
  return endNode && !used.has(endNode.name) ? { startNode, endNode } : null;
}
