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
/** Map units from a cook within which the player gets that cook's next order. */
const COOK_RANGE = 150;

/** Returns the orders whose cook and customer are both at their places now. */
export function getCandidates(): DeliveryRow[] {
  const isThere = (npcId: number) => {
    const row = cfg.get_fix_NPC_feedback_db(npcId);
    return row !== undefined && Condition.holds(row.Condition, row.npcTag);
  };
  return getMeals().filter((row) => isThere(row.startNpcId) && isThere(row.endNpcId) && !game.mgrDelivery.isOrderMutex(row.id));
}
/**
 * Returns whether a player on foot could deliver the order in time, both by the straight way from here and by the real way after all orders in hand.
 */
export function isInReach(row: DeliveryRow): boolean {
  const { toPot, toDoor } = stepsOf(row);
  return toPot + toDoor <= row.timeLimitMins && game.mgrDelivery.minutesWithFreeHands(row) <= row.timeLimitMins;
}
/** Leaves out offers that would make a meal in hand cold or late. If none remain and the player has nearly delivered everything, all are offered. */
export function withoutSpoilingMeals(rows: readonly DeliveryRow[]): readonly DeliveryRow[] {
  if (game.mgrDelivery.getReceivedOrders().length === 0) return rows;
  const fitting = rows.filter(({ id }) => game.mgrDelivery.fitsIn(newOrder(id)));
  return fitting.length > 0 || !game.mgrDelivery.hasFreeHands() ? fitting : rows;
}
/** Whether the player could deliver the order within `minutes` of the game, judged by the straight way. */
export function isThereIn(row: DeliveryRow, minutes: number): boolean {
  const { toPot, toDoor } = stepsOf(row, paceNow());
  return Math.max(toPot, row.cookMins) + toDoor <= minutes;
}
/** Returns the game minutes to the cook and from there to the customer, on straight ways. `pace`: speed as a multiple of walking. */
function stepsOf({ startNpcId, endNpcId }: DeliveryRow, pace = 1): { toPot: number; toDoor: number } {
  const placeOf = (npcId: number) => game.mgrGame.getNpcPos(cfg.get_fix_NPC_feedback_db(npcId)!.npcTag);
  const pot = placeOf(startNpcId);
  const minutes = (to: Readonly<Point>) => pDistance(to, pot) / RIDERS_STEP / pace;
  return { toPot: minutes(GameController.ins?.role ?? pot), toDoor: minutes(placeOf(endNpcId)) };
}

/**
 * Draws the next offer, so that all orders take turns. A player beside a cook, or on the way to one, gets an order from that cook. Otherwise cook and
 * customer differ from the last offer. If another offer is open, the new one differs from it: cheap beside dear, or for a player with a meal in hand
 * one that lies on the way.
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
  return pot && farFromPot(pot, goesTo) < COOK_RANGE ? rows.filter(({ startNpcId }) => startNpcId === pot) : [];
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
