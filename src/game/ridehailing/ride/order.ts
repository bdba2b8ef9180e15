import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { pDistance } from '@/zvframework/tools/geometry';
import { random, randomOne } from '@/zvframework/tools/random';
import type { E_DIDI_ORDER_STATE } from '../mgrDiDi';
import { CAR_RENT, GAS_STATION } from '../streets/plan';
import type { didiCustomer } from './didiCustomer';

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
}

/** Places of one band. */
const BAND = 3;

/** Where one can be brought, `order` 1 from the nearest on, 2 from the farthest. */
function getOrderStructureByDistance(structure: Node, from: Point, order: 1 | 2 = 1): Node[] {
  const sign = order === 1 ? 1 : -1;
  return structure.children
    .filter(({ name }) => name !== GAS_STATION && name !== CAR_RENT)
    .sort((a, b) => sign * (pDistance(a, from) - pDistance(b, from)));
}

/** One of the three places of a band. The last of all is never taken, nor is one that is in use. */
function drawPlace(sorted: readonly Node[], ratios: readonly number[], used: ReadonlySet<string>): Node | null {
  const band = Math.max(
    0,
    ratios.findIndex((ratio) => random(1, 100) < ratio),
  );
  const place = randomOne(sorted.slice(BAND * band, Math.min(BAND * (band + 1), sorted.length - 1)));
  return place && !used.has(place.name) ? place : null;
}

/** From where to where somebody wants to go; nothing when this draw finds no free place. */
export function drawTrip(structure: Node, car: Point, level: number, used: ReadonlySet<string>): Pick<DiDiOrder, 'startNode' | 'endNode'> | null {
  const { startPlaceRatios, endPlaceRatios } = cfg.get_didi_level_db(level) ?? cfg.get_didi_level_db(1)!;
  const startNode = drawPlace(getOrderStructureByDistance(structure, car), startPlaceRatios, used);
  const endNode = startNode && drawPlace(getOrderStructureByDistance(structure, startNode, 2), endPlaceRatios, used);
  return startNode && endNode ? { startNode, endNode } : null;
}
