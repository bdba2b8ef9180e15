import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { dueOf, RoundTableProbability } from '@/zvframework/tools/random';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE, getMeals, newOrder } from './order';
import { paceNow } from './RiderWays';
import { RIDERS_STEP } from './ridersStep';
import type { DeliveryRow } from './rows';

const { NOT_RECEIVE } = E_DELIVERY_ORDER_STATE;
/** So near to a pot he gets what comes out of it. */
const BESIDE = 150;

/** The orders that somebody could give him now. */
export function getCandidates(): DeliveryRow[] {
  const isThere = (npcId: number) => {
    const row = cfg.get_fix_NPC_feedback_db(npcId);
    return row !== undefined && Condition.holds(row.Condition, row.npcTag);
  };
  return getMeals().filter((row) => isThere(row.startNpcId) && isThere(row.endNpcId) && !game.mgrDelivery.isOrderMutex(row.id));
}
/**
 * Whether a rider on foot can be at the pot, and from there at the door, before the customer looks at his watch; also on the real way, in step with the
 * friend beside him, when he has brought what he has in hand.
 */
export function isInReach(row: DeliveryRow): boolean {
  const { toPot, toDoor } = stepsOf(row);
  return toPot + toDoor <= row.timeLimitMins && game.mgrDelivery.minutesWithFreeHands(row) <= row.timeLimitMins;
}
/** Beside a meal in hand: what spoils nothing. Where everything would, it is better offered when he is nearly at his last door. */
export function besideHisMeals(rows: readonly DeliveryRow[]): readonly DeliveryRow[] {
  if (game.mgrDelivery.getReceivedOrders().length === 0) return rows;
  const fitting = rows.filter(({ id }) => game.mgrDelivery.fitsIn(newOrder(id)));
  return fitting.length > 0 || !game.mgrDelivery.hasFreeHands() ? fitting : rows;
}
/** Whether he can be there within so many minutes, as far as one sees without looking for the way. */
export function isThereIn(row: DeliveryRow, minutes: number): boolean {
  const { toPot, toDoor } = stepsOf(row, paceNow());
  return Math.max(toPot, row.cookMins) + toDoor <= minutes;
}
/** Minutes to its pot, and from there to its door, at so many times the pace of somebody on foot. */
function stepsOf({ startNpcId, endNpcId }: DeliveryRow, pace = 1): { toPot: number; toDoor: number } {
  const placeOf = (npcId: number) => game.mgrGame.getNpcPos(cfg.get_fix_NPC_feedback_db(npcId)!.npcTag);
  const pot = placeOf(startNpcId);
  const minutes = (to: Readonly<Point>) => pDistance(to, pot) / RIDERS_STEP / pace;
  return { toPot: minutes(GameController.ins?.role ?? pot), toDoor: minutes(placeOf(endNpcId)) };
}

/**
 * All take turns. Whoever waits beside a pot, or is on his way there, gets what comes out of it; else the next way is another one than the last.
 * Beside another offer he gets one to compare with it: a short way beside a long one, and for whoever has a meal in hand one that lies on his way.
 */
export function drawOrder(rows: readonly DeliveryRow[], offered: readonly number[]): DeliveryRow | undefined {
  const due = whoseTurn(rows, offered);
  const other = game.mgrDelivery.getAllOrders().find(({ orderState }) => orderState === NOT_RECEIVE);
  const known = [offered[0], other?.orderId].map((id) => cfg.get_delivery_db(id ?? 0));
  const elsewhere = due.filter((row) => known.every((one) => row.startNpcId !== one?.startNpcId && row.endNpcId !== one?.endNpcId));
  const first = other ? unlike(other, elsewhere) : comesOutHere(due);
  return RoundTableProbability([first, elsewhere, due].find(({ length }) => length > 0) ?? [], 'weight');
}
export function whoseTurn(rows: readonly DeliveryRow[], offered: readonly number[]): DeliveryRow[] {
  const ids = rows.map(({ id }) => id);
  const due = dueOf(ids, offered);
  return rows.filter(({ id }) => due.includes(id));
}
function comesOutHere(rows: readonly DeliveryRow[]): DeliveryRow[] {
  const goesTo = GameController.ins?.role?.target ?? whereHeIs();
  const pot = nearestPot(rows, goesTo);
  return pot && farFromPot(pot, goesTo) < BESIDE ? rows.filter(({ startNpcId }) => startNpcId === pot) : [];
}
function unlike(other: DeliveryOrder, rows: readonly DeliveryRow[]): DeliveryRow[] {
  const bBusy = game.mgrDelivery.getReceivedOrders().length > 0;
  const onTheWay = bBusy && !game.mgrDelivery.tellOffer(other).bGood ? rows.filter(({ id }) => game.mgrDelivery.tellOffer(newOrder(id)).bGood) : [];
  if (onTheWay.length > 0) return onTheWay;
  const pays = cfg.get_delivery_db(other.orderId)!.rewardAmount;
  const middle = rows.map(({ rewardAmount }) => rewardAmount).sort((a, b) => a - b)[Math.floor(rows.length / 2)]!;
  return rows.filter(({ rewardAmount }) => (pays < middle ? rewardAmount >= middle : rewardAmount < middle));
}

const whereHeIs = (): Readonly<Point> => GameController.ins?.role ?? game.mgrGame.getRolePos();
export function nearestPot(rows: readonly DeliveryRow[], place = whereHeIs()): number | undefined {
  const far = (npcId: number) => farFromPot(npcId, place);
  return rows.map(({ startNpcId }) => startNpcId).sort((a, b) => far(a) - far(b))[0];
}
export function farFromPot(startNpcId: number, place = whereHeIs()): number {
  const { npcTag } = cfg.get_fix_NPC_feedback_db(startNpcId)!;
  return pDistance(place, game.mgrGame.getWayTo(npcTag) ?? game.mgrGame.getNpcPos(npcTag));
}
