import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import type { DeliveryRow } from './rows';

// Saves contain these numbers, so they must not change.
export const E_DELIVERY_ORDER_STATE = { NOT_RECEIVE: 1, RECEIVED: 2, GO_TARGET: 3, FINISHED: 4, DAMAGED: 5, TIMEOUT: 6 } as const;
export type OrderState = (typeof E_DELIVERY_ORDER_STATE)[keyof typeof E_DELIVERY_ORDER_STATE];

export interface DeliveryOrder {
  orderId: number;
  orderState: OrderState;
  /** Row of the customer's review; −1 for a fine, 0 while the order isn't settled. */
  evaluateId: number;
  /** How often the meal was spilt or shaken. */
  spilt: number;
  /** Game minutes until the meal should be delivered; below 0 it is late. */
  leftDuration: number;
  /** Value of `leftDuration` at which the carried meal gets cold. */
  coolsAt: number;
  serialNumber: number;
  /** 元 for a hot and whole meal: as promised, and after the delivery as paid. */
  tip?: number;
}
/** Game minutes of an offer: there is no limit before it is accepted. */
const FOR_EVER = 100_000_000;
export const newOrder = (orderId: number): DeliveryOrder => {
  return { orderId, orderState: E_DELIVERY_ORDER_STATE.NOT_RECEIVE, evaluateId: 0, spilt: 0, leftDuration: FOR_EVER, coolsAt: 0, serialNumber: 0 };
};
/** Returns the meals whose condition holds. A higher level brings more of them. */
export function getMeals(): DeliveryRow[] {
  return Object.values(cfg.get_delivery_db_map()).filter((row) => Condition.holds(row.Condition, `delivery_db ${row.id}`));
}
