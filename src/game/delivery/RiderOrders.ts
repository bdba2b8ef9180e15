import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE, newOrder, type OrderState } from './order';

const { RECEIVED, GO_TARGET } = E_DELIVERY_ORDER_STATE;
export const FINE = 50;

export const newShift = (since = 0) => ({
  /** Game time at which the shift began, plus all the time in which the player had nothing to deliver. */
  since,
  meals: 0,
  earned: 0,
  spilt: 0,
  late: 0,
  /** Meals spoilt by a storm. */
  drowned: 0,
  hotInARow: 0,
  /** The longest row of puddles leapt over. */
  leaps: 0,
  /** Title reached in this shift; '' for none. */
  title: '',
  /** Whether the player only delivers the orders in hand and gets no new ones. */
  bLast: false,
});
const newRecord = () => ({
  historyEvaluateStatis: mapOf({ star: 0, amount: 0 }),
  damagedOrderAmounts: 0,
  timeOutOrderAmounts: 0,
  /** Number of the last order. The numbers begin anew each day. */
  orderSerialNumber: 0,
  orderSerialNumberStartTime: 0,
  activeOrders: listOf<DeliveryOrder>({ ...newOrder(0), leftDuration: 0, tip: 0 }),
  bTakingOrder: false,
  /** Ids of the orders that were offered or refused, the latest first. */
  offered: listOf(0),
  /** Meals in a row that were delivered hot and whole. */
  hotInARow: 0,
  /** Results of the shift so far. */
  shift: newShift(),
});

/** The record of a rider, and the orders: how far each is, where the player has to go for it, and what it loses when it is late. */
export class RiderOrders extends GameManager {
  static override readonly RECORD_KEY = 'mgrDelivery';
  protected static record: ReturnType<typeof newRecord>;

  static loadRecord(): void {
    this.record = this.read(newRecord());
  }
  static saveRecord(): void {
    this.save(this.record);
  }
  static getAllOrders(): DeliveryOrder[] {
    return this.record.activeOrders;
  }
  static isOrderExecuting({ orderState }: DeliveryOrder): boolean {
    return orderState === RECEIVED || orderState === GO_TARGET;
  }
  static getReceivedOrders(): DeliveryOrder[] {
    return this.record.activeOrders.filter(this.isOrderExecuting);
  }
  /** Whether the player carries a meal that can be spilt. */
  static get bCarries(): boolean {
    return this.record.activeOrders.some(({ orderState }) => orderState === GO_TARGET);
  }
  static getOrderState(orderId: number): OrderState | undefined {
    return this.record.activeOrders.find((order) => order.orderId === orderId)?.orderState;
  }
  protected static find(orderId: number, state: OrderState): DeliveryOrder | undefined {
    return this.record.activeOrders.find((order) => order.orderId === orderId && order.orderState === state);
  }
  /** Returns where the player has to go for an order in hand: to the cook, then to the customer. */
  static getStopOf({ orderId, orderState }: DeliveryOrder): string | undefined {
    const { startNpcId, endNpcId } = cfg.get_delivery_db(orderId)!;
    const npcId = orderState === RECEIVED ? startNpcId : orderState === GO_TARGET ? endNpcId : 0;
    return cfg.get_fix_NPC_feedback_db(npcId)?.npcTag;
  }
  static getCookingFinisedLeftDuration({ orderId, leftDuration }: DeliveryOrder): number {
    const { cookMins, timeLimitMins } = cfg.get_delivery_db(orderId)!;
    return cookMins - (timeLimitMins - leftDuration);
  }
  /** Returns the game minutes until the meal is cooked, rounded up; 0 if it is ready or fetched. */
  static getMinutesInPot(order: DeliveryOrder): number {
    return order.orderState === RECEIVED ? Math.max(0, Math.ceil(this.getCookingFinisedLeftDuration(order))) : 0;
  }
  /** Returns what a delay costs, and from which minute on: first a part of the pay, then money, and after `patience` minutes the order is lost. */
  protected static lateSteps(patience: number): { from: number; says: string }[] {
    const steps = new Map<number, string>();
    for (const { orderId, spilt, overTimeR0, bFaild, compensateCoin, extraReward } of Object.values(cfg.get_delivery_evaluate_db_map())) {
      if (orderId !== 0 || spilt > 0 || overTimeR0 <= 0) continue;
      if (bFaild) steps.set(Math.floor(overTimeR0), `赔${compensateCoin}块`);
      else if (extraReward < 0) steps.set(Math.floor(overTimeR0), `少${-extraReward}块`);
    }
    return [...[...steps].map(([from, says]) => ({ from, says })).sort((a, b) => a.from - b.from), { from: patience, says: `赔${FINE}块` }];
  }
  /** Returns everything that can be lost with an order, in words. */
  static tellRisk(): string {
    const patience = Math.max(...Object.values(cfg.get_delivery_db_map()).map(({ maxTimeoutMins }) => maxTimeoutMins));
    const late = this.lateSteps(patience).slice(0, -1);
    return `晚${late.map(({ from, says }) => `${from}分钟${says}`).join('，')}\n晚${patience}分钟，或者淋了暴雨，一单赔${FINE}块`;
  }
  /** Returns what a late order has lost, and what it loses next; null if it isn't late. */
  static tellLateness({ orderId, leftDuration }: DeliveryOrder): string | null {
    if (leftDuration >= 0) return null;
    const steps = this.lateSteps(cfg.get_delivery_db(orderId)!.maxTimeoutMins);
    const now = steps.findLast(({ from }) => from < -leftDuration);
    const next = steps.find(({ from }) => from >= -leftDuration) ?? steps.at(-1)!;
    return `${now?.says ?? '晚了'}！再过${Math.max(1, Math.ceil(next.from + leftDuration))}分钟${next.says}`;
  }
  /** Returns how often the meal was spilt, plus how many steps of lateness (each with its own fine) the order has passed. */
  static countLosses({ orderId, leftDuration, spilt }: DeliveryOrder): number {
    const steps = this.lateSteps(cfg.get_delivery_db(orderId)!.maxTimeoutMins);
    return spilt + [{ from: 0 }, ...steps].filter(({ from }) => from < -leftDuration).length;
  }
}
