import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { hoursTo, isGoal, leadTo, ridesTo } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { pDistance } from '@/zvframework/tools/geometry';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from './order';
import { RiderPay } from './RiderPay';
import { planRound, type Round } from './round';
import type { DeliveryRow } from './rows';

const { GO_TARGET } = E_DELIVERY_ORDER_STATE;
/** Map units a second. */
const WALKING_SPEED = 160;
/** Speed of the player's fastest vehicle, as a multiple of walking speed. */
export const ownPace = (): number => (game.mgrGame.ownSpeed() ?? WALKING_SPEED) / WALKING_SPEED;
/** The player's speed on the coming ways, as a multiple of walking speed. Beside a friend it is the friend's speed. */
export const paceNow = (): number => {
  const forTwo = game.mgrGame.paceForTwo();
  return forTwo ? forTwo / WALKING_SPEED : ownPace();
};
/**
 * Factor on the computed time of a ride. Riders save a tenth by leaps and short cuts; players on foot and beginners lose that tenth again at puddles.
 */
const ON_WHEELS = 0.9;
/** A meal stays hot for `least` game minutes plus `ways` times the direct way to its customer: long enough for one short detour. */
const STAYS_HOT = { least: 4, ways: 1.2 } as const;
/** Game minutes of reserve: a round is planned so that each meal arrives this long before it gets cold. */
const SPARE_MINUTES = 1;
/** The time until 20:00 must be at least this many times the planned round, so that a small delay doesn't make the last delivery too late. */
const SPARE = 1.2;
/**
 * `THERE`: map units within which the player has arrived at a cook or customer. `IN_PASSING`: map units within which a meal changes hands as the
 * player goes past.
 */
export const [THERE, IN_PASSING] = [60, 100] as const;
/** Map units within which a cook hands over a meal to a player who passes, such as at the next stall. */
const NEXT_STALL = 170;
/** Game minutes until the game checks again whether a meal should stay with its cook. */
const RETHINK_MINUTES = 0.5;
/**
 * Meals that were left with their cook in passing: `minutes` that the order had left, whether the player was told why, and whether the meal itself
 * would have got cold.
 */
const leftInPot = new WeakMap<DeliveryOrder, { minutes: number; bTold: boolean; bCools: boolean }>();
/** The order and place to which the player was led last. `bMeant`: whether they chose it. */
export const chosen = slot.memory(() => ({ orderId: 0, stop: '', bMeant: false }));
/** An offer that adds at most this many game minutes to the round is shown as “顺路” (on the way). */
const ON_THE_WAY_MINUTES = 7;
/** The player counts as free when all orders in hand are delivered within this many game minutes. */
const NEARLY_THERE = 3;
/** An offer shows a new estimate only if it differs from the shown one by at least this many game minutes. */
const CHANGED_MINUTES = 5;
/** Game minutes that each offer was last said to add to the round. */
const told = new WeakMap<DeliveryOrder, number>();
/**
 * Game minutes by which a meal would come late or cold. `WARN_MINUTES`: an offer that causes more gets a warning. `CALM_MINUTES`: the warning goes
 * when the offer adds less than this. This limit is lower so that the warning doesn't flicker, because no way takes exactly the planned time.
 */
const [WARN_MINUTES, CALM_MINUTES] = [1, 0.1] as const;
/** Offers with a warning, each with the order that would suffer. */
const warned = { lateBy: new WeakMap<DeliveryOrder, DeliveryOrder>(), coldBy: new WeakMap<DeliveryOrder, DeliveryOrder>() };

/** The ways of a rider: how long they take, the best round through all cooks and customers, and what one more order would mean for it. */
export class RiderWays extends RiderPay {
  /** Hours of the day between which meals are cooked. */
  static readonly DELIVERY_START_HOUR = 8;
  static readonly DELIVERY_END_HOUR = 20;
  protected static get minutesToEnd(): number {
    return 60 * (this.DELIVERY_END_HOUR - game.mgrGameTimer.getHour());
  }

  /** Returns the game minutes of a way, with this week's factor on the speed of riders. A friend's speed already includes that factor. */
  private static minutesTo(to: string, from?: string): number {
    const { mgrGame, mgrRadioStation } = game;
    const pace = mgrGame.paceForTwo() ? 1 : mgrRadioStation.settlement('DELIVERY_WORK_SPEED', WALKING_SPEED) / WALKING_SPEED;
    return (60 * hoursTo(to, from)) / pace;
  }
  /** Returns the game minutes to the order's next stop, and from its cook to its customer. */
  static getWayOf(order: DeliveryOrder): { toStop: number; toDoor: number } {
    const { startNpcId, endNpcId } = cfg.get_delivery_db(order.orderId)!;
    const [pot, door] = [startNpcId, endNpcId].map((npcId) => cfg.get_fix_NPC_feedback_db(npcId)!.npcTag) as [string, string];
    const minutes = (to: string, from?: string) => Math.max(1, Math.round(this.minutesTo(to, from)));
    return { toStop: minutes(order.orderState === GO_TARGET ? door : pot), toDoor: minutes(door, pot) };
  }
  /** Returns the game minutes until an offer could be delivered, if the player accepts it after all orders in hand. */
  static minutesWithFreeHands({ startNpcId, endNpcId, cookMins }: DeliveryRow): number {
    const tagOf = (npcId: number) => cfg.get_fix_NPC_feedback_db(npcId)!.npcTag;
    const last = cfg.get_delivery_db(this.getRound().next.at(-1) ?? 0);
    const pot = tagOf(startNpcId);
    return Math.max(cookMins, this.minutesTo(pot, last && tagOf(last.endNpcId))) + this.minutesTo(tagOf(endNpcId), pot);
  }
  /** Returns for how many game minutes a meal stays hot after it was fetched. */
  protected static staysHot(order: DeliveryOrder): number {
    return STAYS_HOT.least + STAYS_HOT.ways * this.getWayOf(order).toDoor;
  }
  /**
   * Returns the best round for all orders in hand and an `offered` one. `emptied`: a cook from whom everything is taken now. `later`: game minutes
   * until the player goes on. `bFree`: whether the round may begin elsewhere than at the place for which the player has set out.
   */
  protected static getRound(offered?: DeliveryOrder, emptied?: string, later = 0, bFree = later > 0 && !chosen.bMeant): Round {
    const orders = [...this.getReceivedOrders(), ...(offered ? [offered] : [])];
    const tagOf = (npcId: number) => cfg.get_fix_NPC_feedback_db(npcId)!.npcTag;
    const meals = orders.map((order) => {
      const { startNpcId, endNpcId, cookMins, timeLimitMins } = cfg.get_delivery_db(order.orderId)!;
      const bOffered = order === offered;
      const bTaken = emptied !== undefined && this.getStopOf(order) === emptied && this.getMinutesInPot(order) === 0;
      const hot = (bTaken ? this.staysHot(order) : this.getMinutesHot(order)) - SPARE_MINUTES - later;
      return {
        orderId: order.orderId,
        pot: order.orderState === GO_TARGET || bTaken ? undefined : tagOf(startNpcId),
        door: tagOf(endNpcId),
        cooked: Math.max(0, (bOffered ? cookMins : this.getCookingFinisedLeftDuration(order)) - later),
        left: (bOffered ? timeLimitMins : order.leftDuration) - later,
        // A spilt meal brings no tip, so it needn't be hot.
        hot: hot > 0 && order.spilt === 0 ? hot : undefined,
        staysHot: this.staysHot(order) - SPARE_MINUTES,
      };
    });
    const bKnowsPuddles = !this.isNew();
    const between = (from: string, to: string) => (bKnowsPuddles && ridesTo(to, from) ? ON_WHEELS : 1) * this.minutesTo(to, from);
    const first = bFree ? undefined : this.getWanted();
    return planRound(meals, between, first?.orderId);
  }
  /** Whether a round ends before 20:00, with time to spare. `thinks`: game minutes until it begins. */
  static isInTime({ minutes } = this.getRound(), thinks = 0): boolean {
    return SPARE * minutes <= this.minutesToEnd - thinks;
  }

  /** Whether a meal would be cold or late if it is delivered in `minutes`, or on this round. */
  protected static isColdIn(order: DeliveryOrder, minutes: number, round?: Round): boolean {
    const hot = order.orderState === GO_TARGET ? this.getMinutesHot(order) : order.leftDuration;
    return minutes > hot || (round?.coldBy[order.orderId] ?? 0) > WARN_MINUTES;
  }

  // ——— stops and route

  private static farFromStop(order: DeliveryOrder): number {
    const stop = this.getStopOf(order);
    const place = stop && game.mgrGame.getWayTo(stop);
    return place ? pDistance(game.mgrGame.getRolePos(), place) : Number.POSITIVE_INFINITY;
  }
  /** Whether the player stands at the order's next stop. */
  static isAtStop(order: DeliveryOrder): boolean {
    return this.farFromStop(order) < THERE;
  }
  /** Whether the player is at the order's next stop, or near enough to speak to its cook or customer. */
  static isBeforeStop(order: DeliveryOrder): boolean {
    const stop = this.getStopOf(order);
    return this.isAtStop(order) || game.mgrHud.isOffered((name) => name === stop);
  }
  /** Whether a meal can change hands now: the player passes its customer, or passes its cook while it is ready and needn't stay there. */
  static canChangeHands(order: DeliveryOrder): boolean {
    const far = this.farFromStop(order);
    if (far >= NEXT_STALL) this.tellLeft(order);
    if (far >= NEXT_STALL || this.getMinutesInPot(order) > 0) return false;
    const next = this.getNext();
    const bNext = next !== undefined && this.getStopOf(next) === this.getStopOf(order);
    if (order.orderState === GO_TARGET || bNext || !GameController.ins?.role?.isWalking) return far < IN_PASSING;
    return !this.leavesInPot(order);
  }
  /** Whether a meal stays with its cook as the player passes, because taking it now would make this or another meal cold or late. */
  private static leavesInPot(order: DeliveryOrder): boolean {
    const before = leftInPot.get(order);
    if (before && before.minutes - order.leftDuration < RETHINK_MINUTES) return true;
    const { coldBy, lateBy } = this.getRound();
    const then = this.getRound(undefined, this.getStopOf(order));
    // Half a minute of delay is no reason to let a meal get cold.
    const isLost = (orderId: string) => orderId in coldBy || (lateBy[Number(orderId)] ?? 0) > (orderId in then.coldBy ? WARN_MINUTES : 0);
    const suffers = Object.keys({ ...then.coldBy, ...then.lateBy }).filter((orderId) => !isLost(orderId));
    if (suffers.length === 0) return false;
    const bCools = suffers.includes(String(order.orderId));
    leftInPot.set(order, { minutes: order.leftDuration, bTold: before?.bTold ?? false, bCools });
    return true;
  }
  /** Tells the player why a meal was left with its cook, once, as they ride on. */
  private static tellLeft(order: DeliveryOrder): void {
    const left = leftInPot.get(order);
    if (!left || left.bTold || order.orderState === GO_TARGET || order === this.getNext()) return;
    left.bTold = true;
    const { name } = cfg.get_delivery_db(order.orderId)!;
    game.mgrTip.showMsgTip(left.bCools ? `${name}拿早了会凉，先留在锅里` : `带上${name}会耽误别的，先留在锅里`);
  }
  /**
   * Returns the order for which the player has set out. While the player stands at its cook and the meal isn't ready, other orders come first, unless
   * the player chose this one.
   */
  static getWanted(): DeliveryOrder | undefined {
    const order = this.getReceivedOrders().find(({ orderId }) => orderId === chosen.orderId);
    const bWaits = order && this.getMinutesInPot(order) > 0 && this.isAtStop(order);
    return order && (!bWaits || chosen.bMeant) && this.getStopOf(order) === chosen.stop ? order : undefined;
  }
  /** The order whose cook or customer comes next. */
  static getNext(): DeliveryOrder | undefined {
    const orders = this.getReceivedOrders();
    if (orders.length < 2) return orders[0];
    return this.getWanted() ?? orders.find(({ orderId }) => orderId === this.getRound().next[0]);
  }
  /**
   * Leads the player to the next stop of the order that they chose (`meant`), or else of the best next order. At a cook whose meal isn't ready, the
   * player stays and reads how long it takes.
   */
  static goOn(meant?: DeliveryOrder): void {
    const order = meant ?? this.getNext();
    const stop = order && this.getStopOf(order);
    if (!stop) return;
    const bStillMeant = chosen.bMeant && order === this.getWanted();
    Object.assign(chosen, { orderId: order.orderId, stop, bMeant: meant !== undefined || bStillMeant });
    const minutes = this.getMinutesInPot(order);
    if (minutes > 0 && this.isAtStop(order)) {
      this.stay();
      game.mgrTip.showMsgTip(`${cfg.get_delivery_db(order.orderId)!.name}还要${minutes}分钟出锅`);
    } else leadTo(stop);
  }
  /**
   * Plans the round anew after a break, because another order may be the better next one by now. A destination that the player chose stays. If the
   * game was leading the player, it leads on.
   */
  protected static planAnew(): void {
    if (chosen.bMeant) return;
    const bLed = this.getWanted() !== undefined && isGoal(chosen.stop) && GameController.ins?.role?.isLed;
    chosen.orderId = 0;
    const next = this.getNext();
    if (bLed && next && !this.isAtStop(next)) this.goOn();
  }
  protected static stay(): void {
    const role = GameController.ins?.role;
    if (!role?.isLed) return;
    role.stopWalk();
    role.forgetGoal();
  }

  // ——— judging another order

  /** Whether a storm could spoil meals now or within `minutes`. An umbrella prevents it. */
  protected static rainsIn(minutes = 0): boolean {
    const { mgrBuff, mgrGameTimer, mgrWeather } = game;
    const soon = mgrWeather.getLaterWeathers().filter(({ hour }) => 60 * (hour - mgrGameTimer.getHour()) < minutes);
    return [mgrWeather.getCurWeater(), ...soon].some(({ weather }) => weather === 'BIG_RAIN') && !mgrBuff.hasUmbrella();
  }
  /** Returns in words what accepting an order means for the round. */
  static tellOffer(order: DeliveryOrder): { says: string; bBad?: true; bGood?: true } {
    const now = this.getRound();
    const then = this.getRound(order);
    if (!this.isInTime(then)) return { says: '收工前送不到', bBad: true };
    const nameOf = (one: DeliveryOrder) => (one === order ? '这单' : `订单${one.serialNumber}`);
    const late = this.mostDelayed('lateBy', order, now, then);
    if (late) {
      const { maxTimeoutMins } = cfg.get_delivery_db(late.orderId)!;
      const costs = this.lateSteps(maxTimeoutMins).findLast(({ from }) => from < then.lateBy[late.orderId]!);
      return { says: `${nameOf(late)}会晚${costs ? `，${costs.says}` : ''}`, bBad: true };
    }
    const cools = this.mostDelayed('coldBy', order, now, then);
    if (cools) return { says: `${nameOf(cools)}会凉，少赏${this.getTipsLost([cools])}块`, bBad: true };
    // Small changes are not shown, or the number would change with every step.
    const measured = Math.max(1, Math.round(then.minutes - now.minutes));
    const before = told.get(order);
    const more = before !== undefined && Math.abs(measured - before) < CHANGED_MINUTES ? before : measured;
    told.set(order, more);
    const bGood = now.minutes > 0 && more <= ON_THE_WAY_MINUTES;
    if (this.rainsIn(then.minutes)) return { says: `${now.minutes === 0 ? '共' : '多'}${more}分钟，可能会淋`, bBad: true, ...(bGood && { bGood }) };
    if (now.minutes === 0) return { says: `共${more}分钟` };
    return bGood ? { says: `顺路，多${more}分钟`, bGood } : { says: `多跑${more}分钟` };
  }
  /** Whether the offer and all orders in hand would come in time and hot if the player accepts it now. */
  static fitsIn(order: DeliveryOrder): boolean {
    const [now, then] = [this.getRound(), this.getRound(order)];
    return this.isInTime(then) && !this.mostDelayed('lateBy', order, now, then) && !this.mostDelayed('coldBy', order, now, then);
  }
  /** Whether the player has delivered everything, or nearly. */
  static hasFreeHands(): boolean {
    return this.getRound().minutes <= NEARLY_THERE;
  }
  /** Returns the order that becomes late, or cold, if this one is accepted: the one that is delayed most. */
  private static mostDelayed(how: keyof typeof warned, offered: DeliveryOrder, now: Round, then: Round): DeliveryOrder | undefined {
    const by = (round: Round, { orderId }: DeliveryOrder) => round[how][orderId] ?? 0;
    const more = (one: DeliveryOrder) => by(then, one) - by(now, one);
    const before = warned[how].get(offered);
    if (before && more(before) > CALM_MINUTES) return before;
    // A meal that gets cold anyway loses nothing more.
    const isLost = (one: DeliveryOrder) => how === 'coldBy' && by(now, one) > WARN_MINUTES;
    const suffer = [offered, ...this.getReceivedOrders()].filter(
      (one) => by(then, one) > (before ? CALM_MINUTES : WARN_MINUTES) && more(one) > CALM_MINUTES && !isLost(one),
    );
    const [worst] = suffer.sort((a, b) => more(b) - more(a));
    if (worst) warned[how].set(offered, worst);
    else warned[how].delete(offered);
    return worst;
  }
}
