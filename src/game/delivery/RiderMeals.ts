import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { meet } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { slot } from '@/zvframework/slot';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from './order';
import { chosen, RiderWays } from './RiderWays';

const { NOT_RECEIVE, RECEIVED, GO_TARGET, FINISHED, DAMAGED, TIMEOUT } = E_DELIVERY_ORDER_STATE;
/** Icons of a place where a meal is fetched, and of a customer. */
const [POT, CUSTOMER] = ['pot-of-food', 'smiling-face-with-smiling-eyes'] as const;
/** Chance per game minute that a storm spoils one of the carried meals. */
const SPOIL_CHANCE = 0.012;
/** Whether there is a storm that can spoil meals, so that the player is told only when it begins. */
const sky = slot.memory(() => ({ bStorm: false }));
/** Key of the hints that the player has already read as a rider. */
const HINTS = 'riderHints';

/** The life of an order, from acceptance to delivery: who gives and takes the meal, and what spoils it on the way. */
export class RiderMeals extends RiderWays {
  static receiveOrder(orderId: number): boolean {
    const order = this.find(orderId, NOT_RECEIVE);
    if (!order) return false;
    const { timeLimitMins, type } = cfg.get_delivery_db(orderId)!;
    Object.assign(order, { orderState: RECEIVED, leftDuration: timeLimitMins, tip: this.getTip(orderId) });
    this.saveRecord();
    this.tellChoice();
    game.mgrTask.commitData('MSG_RECEIVE_DELIVERY_ORDER', 1, String(type));
    MsgHandler.sendMsg('MSG_DELIVERY_ORDER_CHANGED', orderId);
    return true;
  }
  /** Tells the player how to choose between two orders, once, when they first have two. */
  private static tellChoice(): void {
    const { mgrOptions, mgrTip } = game;
    if (this.getReceivedOrders().length < 2 || mgrOptions.heardFrom(HINTS).length > 0) return;
    mgrOptions.hear(HINTS, 1);
    mgrTip.showMsgTip('点左边哪个订单，就先跑哪个');
  }
  static rejectOrder(orderId: number): void {
    MsgHandler.sendMsg('MSG_DELIVERY_REJECT_ORDER', orderId);
  }
  static deleteOrder(orderId: number): void {
    const { record } = this;
    // The order removed last stands first in the list, so that other orders are offered before it comes again.
    if (this.getOrderState(orderId) === NOT_RECEIVE) record.offered = [orderId, ...record.offered.filter((id) => id !== orderId)];
    record.activeOrders = record.activeOrders.filter((order) => order.orderId !== orderId);
    if (chosen.orderId === orderId) chosen.orderId = 0;
    this.saveRecord();
    MsgHandler.sendMsg('MSG_DELIVERY_REMOVE_ORDER', orderId);
  }
  static takeMeal(orderId: number): boolean {
    const order = this.find(orderId, RECEIVED);
    if (!order) return false;
    const left = this.getCookingFinisedLeftDuration(order);
    if (left > 0) return game.mgrTip.refuse(`食物没有制作完毕,请稍等 ${left.toFixed(1)} 分钟`);
    order.coolsAt = order.leftDuration - this.staysHot(order);
    order.orderState = GO_TARGET;
    this.saveRecord();
    return true;
  }
  static finishMeal(orderId: number): boolean {
    const order = this.find(orderId, GO_TARGET);
    if (!order) return false;
    order.orderState = FINISHED;
    if (chosen.orderId === orderId) chosen.stop = '';
    this.saveRecord();
    game.mgrTask.commitData('MSG_FINISH_DELIVERY_ORDER', 1);
    return true;
  }

  // ——— cooks and customers

  /** All places where the player still has to fetch or deliver a meal, the next one first, each with the numbers of its orders. */
  static getStops(): { tag: string; icon: string; at: Point; orders: number[] }[] {
    const next = this.getNext();
    const orders = this.getReceivedOrders().sort((a, b) => Number(b === next) - Number(a === next));
    const stops = new Map<string, { tag: string; icon: string; at: Point; orders: number[] }>();
    for (const order of orders) {
      const tag = this.getStopOf(order);
      const at = tag && game.mgrGame.getWayTo(tag);
      if (!at) continue;
      const stop = stops.get(tag) ?? { tag, icon: order.orderState === RECEIVED ? POT : CUSTOMER, at, orders: [] };
      stop.orders.push(order.serialNumber);
      stops.set(tag, stop);
    }
    return [...stops.values()];
  }
  /**
   * Returns the action of one tap at this place: fetches all meals that are ready, or delivers all meals that the player carries for this customer.
   */
  static getDeedWith(tag: string): { icon: string; says: string; run(): void } | undefined {
    const { activeOrders } = this.record;
    const ready = activeOrders.filter((order) => this.getStopOf(order) === tag && this.getMinutesInPot(order) === 0);
    if (ready.length === 0) return undefined;
    const bFetches = ready[0]!.orderState === RECEIVED;
    const deeds = ready.map((order) => this.deedFor(order));
    const run = () => {
      meet(tag);
      for (const deed of deeds) deed();
    };
    return { icon: bFetches ? POT : CUSTOMER, says: bFetches ? '取餐' : '送到', run };
  }
  /** Fixes now whether the action fetches or delivers, so that a second tap on the same button doesn't deliver the meal just fetched. */
  private static deedFor({ orderId, orderState }: DeliveryOrder): () => void {
    return () => void (orderState === RECEIVED ? this.takeMeal(orderId) : this.finishMeal(orderId));
  }
  /** Returns an order whose next stop is this place, if possible one whose meal is ready. */
  private static orderAt(tag: string): DeliveryOrder | undefined {
    const orders = this.record.activeOrders.filter((order) => this.getStopOf(order) === tag);
    return orders.find((order) => this.getMinutesInPot(order) === 0) ?? orders[0];
  }
  static getNpcsDeliveryOrderId(tag: string): number {
    return this.orderAt(tag)?.orderId ?? 0;
  }
  /** Whether this cook or customer can give or take a meal now. */
  static isAwaitedBy(tag: string): boolean {
    const order = this.orderAt(tag);
    return order !== undefined && this.getMinutesInPot(order) === 0;
  }
  static isNpcDeliveryStart(tag: string): boolean {
    return this.record.activeOrders.some((order) => order.orderState === RECEIVED && this.getStopOf(order) === tag);
  }
  static isNpcDeliveryEnd(tag: string): boolean {
    return this.record.activeOrders.some((order) => order.orderState === GO_TARGET && this.getStopOf(order) === tag);
  }
  /** Returns the choice for fetching or delivering a meal in a talk with this person; none without an order here. */
  static getTalkOptions(tag: string): { content: string; bDelivery: true; badge: string; callback(): void }[] {
    const order = this.orderAt(tag);
    if (!order) return [];
    const badge = order.orderState === RECEIVED ? '取餐' : '送到';
    return [{ content: `[${cfg.get_delivery_db(order.orderId)!.name}]`, bDelivery: true, badge, callback: this.deedFor(order) }];
  }

  // ——— on the way

  static refreshOrders(minutes: number): boolean {
    const { record } = this;
    const before = record.activeOrders.length;
    record.activeOrders = record.activeOrders.filter(({ orderId }) => cfg.get_delivery_db(orderId));
    let bChanged = record.activeOrders.length !== before;
    for (const order of record.activeOrders.toReversed()) {
      if (!this.isOrderExecuting(order) || game.mgrAd.bInVideo) continue;
      bChanged = true;
      order.leftDuration -= minutes;
      const { maxTimeoutMins, type } = cfg.get_delivery_db(order.orderId)!;
      if (order.leftDuration + maxTimeoutMins >= 0) continue;
      order.orderState = TIMEOUT;
      record.timeOutOrderAmounts++;
      game.mgrTask.commitData('MSG_TIMEOUT_DELIVERY_ORDER', 1, String(type));
      MsgHandler.sendMsg('MSG_DELIVERY_ORDER_CHANGED', order.orderId);
    }
    return bChanged;
  }
  protected static spoilInStorm(minutes: number): void {
    const bBegins = !sky.bStorm;
    sky.bStorm = this.record.bTakingOrder && this.rainsIn();
    if (!sky.bStorm) return;
    if (bBegins && this.getReceivedOrders().length > 0) game.mgrTip.showMsgTip('下暴雨了！没伞，手里的饭可能淋坏');
    const outside = this.record.activeOrders.filter(({ orderState }) => orderState === GO_TARGET);
    if (outside.length > 0 && randomFloat(0, 1) < SPOIL_CHANCE * minutes) this.damageOrder(outside);
  }
  static damageOrder(among = this.getReceivedOrders()): number {
    const order = randomOne(among);
    if (!order) return 0;
    order.orderState = DAMAGED;
    this.record.damagedOrderAmounts++;
    this.saveRecord();
    game.mgrTask.commitData('MSG_DAMAGE_DELIVERY_ORDER', 1, String(cfg.get_delivery_db(order.orderId)!.type));
    return order.orderId;
  }
  /**
   * The large button's action for the puddle ahead; null without such a puddle. `open`: how far the ring round the puddle is open, from 1 to 0; null
   * while no ring is shown. `run`: leaps if the ring has closed, or else carries the meal through carefully.
   */
  static holdSteady: { open: number | null; run(): void } | null = null;
  /** Whether a puddle is so near that no card may cover that part of the screen, even before the player sees the puddle. */
  static bNearsPuddle = false;
  /** Counts that a meal was shaken or spilt, which lowers the customer's review. */
  static spill(order: DeliveryOrder): void {
    order.spilt++;
    this.record.shift.spilt++;
    this.saveRecord();
  }
  /** Saves the longest row of leaps in this shift. `leaps`: puddles leapt over in a row so far. */
  static leap(leaps: number): void {
    const { shift } = this.record;
    shift.leaps = Math.max(shift.leaps, leaps);
    this.saveRecord();
  }
  /** Returns the word for a jolt: soup is spilt, everything else is shaken. */
  static spills({ orderId }: DeliveryOrder): '洒' | '颠' {
    return cfg.get_delivery_db(orderId)!.type === 1 ? '洒' : '颠';
  }
  /** Returns what the spilt meal costs the player; null while nothing is lost. */
  static tellSpilt(order: DeliveryOrder): string | null {
    const spills = this.spills(order);
    if (order.spilt === 0) return null;
    if (order.spilt > 1) return `又${spills}了！只剩一颗星`;
    return `${spills}了！少一颗星${this.getMinutesHot(order) > 0 ? '，没赏钱' : ''}`;
  }
}
