import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import type { DeliveryRow } from './rows';

// Saves remember these numbers.
export const E_DELIVERY_ORDER_STATE = { NOT_RECEIVE: 1, RECEIVED: 2, GO_TARGET: 3, FINISHED: 4, DAMAGED: 5, TIMEOUT: 6 } as const;
export type OrderState = (typeof E_DELIVERY_ORDER_STATE)[keyof typeof E_DELIVERY_ORDER_STATE];

export interface DeliveryOrder {
  orderId: number;
  orderState: OrderState;
  /** Row of what the customer wrote, −1 for a fine, 0 while it is not settled. */
  evaluateId: number;
  /** How often something of it was lost on the way. */
  spilt: number;
  /** Game minutes; below 0 it is late. */
  leftDuration: number;
  /** What is left of it when the meal in his box is hot no more. */
  coolsAt: number;
  serialNumber: number;
  /** What the customer gives besides if it comes hot and whole, and in the end has given, in 元. */
  tip?: number;
}
/** Nobody hurries before he has said yes. */
const FOR_EVER = 100_000_000;
export const newOrder = (orderId: number): DeliveryOrder => {
  return { orderId, orderState: E_DELIVERY_ORDER_STATE.NOT_RECEIVE, evaluateId: 0, spilt: 0, leftDuration: FOR_EVER, coolsAt: 0, serialNumber: 0 };
};
/** What is entrusted to him. */
export function getMeals(): DeliveryRow[] {
  return Object.values(cfg.get_delivery_db_map()).filter((row) => Condition.holds(row.Condition, `delivery_db ${row.id}`));
}
