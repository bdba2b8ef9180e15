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
const ON_FOOT = 160;
/** So many times as quick as somebody on foot he is on the quickest that he has. */
export const ownPace = (): number => (game.mgrGame.ownSpeed() ?? ON_FOOT) / ON_FOOT;
/** So quick he is at most on the ways before him: beside a friend he goes in step with her. */
export const paceNow = (): number => {
  const forTwo = game.mgrGame.paceForTwo();
  return forTwo ? forTwo / ON_FOOT : ownPace();
};
/**
 * What he needs on wheels of the time for a measured way, on the whole: he leaps, cuts corners, and is served before he stands there. On foot, and while
 * he is new to it, he loses as much again where he goes slowly at puddles.
 */
const ON_WHEELS = 0.9;
/** A meal is hot for so many minutes and so many times the straight way to its door: long enough to go round a corner for another one, and no farther. */
const STAYS_HOT = { least: 4, ways: 1.2 } as const;
/** He plans to be there so many minutes before a meal is cold: for bad luck. */
const BAD_LUCK = 1;
/** So many times as long as a round should take there has to be before eight: then nobody waits longer for whoever has had bad luck. */
const SPARE = 1.2;
/** How near to a pot or a door he has arrived, and as he passes a meal changes hands, in map units. */
export const [THERE, IN_PASSING] = [60, 100] as const;
/** From the next stall somebody hands him his meal as well. */
const NEXT_STALL = 170;
/** Minutes after which a rider beside a pot thinks again about a meal that he has left in it. */
const THINKS_AGAIN = 0.5;
/** How many minutes an order had as he left its meal in the pot last, whether he has read why, and whether it would have got cold itself. */
const leftInPot = new WeakMap<DeliveryOrder, { minutes: number; bTold: boolean; bCools: boolean }>();
/** Where he has been led last, and for which order. `bMeant`: he has chosen it himself. */
export const chosen = slot.memory(() => ({ orderId: 0, stop: '', bMeant: false }));
/** An order that makes his round longer by no more minutes lies on his way. */
const ON_THE_WAY = 7;
/** So many minutes before his last door he is offered whatever he could bring from there. */
const NEARLY_THERE = 3;
/** By so many minutes more or less a way has really changed. */
const OTHER_WAY = 5;
/** By how many minutes an offer was said to make his round longer. */
const told = new WeakMap<DeliveryOrder, number>();
/**
 * So many minutes late, or cold, a meal has to be expected before he is warned, however many orders have brought it to that, and no more than so many by
 * this one before the warning goes: no way takes just what was thought.
 */
const [WARNS, CALMS] = [1, 0.1] as const;
/** Offers that he is warned of, with the order that would suffer. */
const warned = { lateBy: new WeakMap<DeliveryOrder, DeliveryOrder>(), coldBy: new WeakMap<DeliveryOrder, DeliveryOrder>() };

/** The ways of a rider: how long they take, the best round through all pots and doors, and what one more order would mean for it. */
export class RiderWays extends RiderPay {
  /** Between these hours of the day somebody cooks. */
  static readonly DELIVERY_START_HOUR = 8;
  static readonly DELIVERY_END_HOUR = 20;
  protected static get minutesToEnd(): number {
    return 60 * (this.DELIVERY_END_HOUR - game.mgrGameTimer.getHour());
  }

  /** At the pace that riders have this week; beside a friend it is in his step already. */
  private static minutesTo(to: string, from?: string): number {
    const { mgrGame, mgrRadioStation } = game;
    const pace = mgrGame.paceForTwo() ? 1 : mgrRadioStation.settlement('DELIVERY_WORK_SPEED', ON_FOOT) / ON_FOOT;
    return (60 * hoursTo(to, from)) / pace;
  }
  /** Minutes to the next stop of an order, and from its pot to its door. */
  static getWayOf(order: DeliveryOrder): { toStop: number; toDoor: number } {
    const { startNpcId, endNpcId } = cfg.get_delivery_db(order.orderId)!;
    const [pot, door] = [startNpcId, endNpcId].map((npcId) => cfg.get_fix_NPC_feedback_db(npcId)!.npcTag) as [string, string];
    const minutes = (to: string, from?: string) => Math.max(1, Math.round(this.minutesTo(to, from)));
    return { toStop: minutes(order.orderState === GO_TARGET ? door : pot), toDoor: minutes(door, pot) };
  }
  /** From his yes to the door, if he says it when he has brought what he has in hand. */
  static minutesWithFreeHands({ startNpcId, endNpcId, cookMins }: DeliveryRow): number {
    const tagOf = (npcId: number) => cfg.get_fix_NPC_feedback_db(npcId)!.npcTag;
    const last = cfg.get_delivery_db(this.getRound().next.at(-1) ?? 0);
    const pot = tagOf(startNpcId);
    return Math.max(cookMins, this.minutesTo(pot, last && tagOf(last.endNpcId))) + this.minutesTo(tagOf(endNpcId), pot);
  }
  /** Minutes from its pot on. */
  protected static staysHot(order: DeliveryOrder): number {
    return STAYS_HOT.least + STAYS_HOT.ways * this.getWayOf(order).toDoor;
  }
  /** The best round through the pots and doors of all orders that he has, and of one that he is offered. `emptied`: a pot from which he takes all now. `later`: if he goes on only after so many minutes. `bFree`: wherever he has set out for. */
  protected static getRound(offered?: DeliveryOrder, emptied?: string, later = 0, bFree = later > 0 && !chosen.bMeant): Round {
    const orders = [...this.getReceivedOrders(), ...(offered ? [offered] : [])];
    const tagOf = (npcId: number) => cfg.get_fix_NPC_feedback_db(npcId)!.npcTag;
    const meals = orders.map((order) => {
      const { startNpcId, endNpcId, cookMins, timeLimitMins } = cfg.get_delivery_db(order.orderId)!;
      const bOffered = order === offered;
      const bTaken = emptied !== undefined && this.getStopOf(order) === emptied && this.getMinutesInPot(order) === 0;
      const hot = (bTaken ? this.staysHot(order) : this.getMinutesHot(order)) - BAD_LUCK - later;
      return {
        orderId: order.orderId,
        pot: order.orderState === GO_TARGET || bTaken ? undefined : tagOf(startNpcId),
        door: tagOf(endNpcId),
        cooked: Math.max(0, (bOffered ? cookMins : this.getCookingFinisedLeftDuration(order)) - later),
        left: (bOffered ? timeLimitMins : order.leftDuration) - later,
        // For what is spilt nobody tips him.
        hot: hot > 0 && order.spilt === 0 ? hot : undefined,
        staysHot: this.staysHot(order) - BAD_LUCK,
      };
    });
    const bKnowsPuddles = !this.isNew();
    const between = (from: string, to: string) => (bKnowsPuddles && ridesTo(to, from) ? ON_WHEELS : 1) * this.minutesTo(to, from);
    const first = bFree ? undefined : this.getWanted();
    return planRound(meals, between, first?.orderId);
  }
  /** Whether somebody still waits at its last door. */
  static isInTime({ minutes } = this.getRound(), thinks = 0): boolean {
    return SPARE * minutes <= this.minutesToEnd - thinks;
  }

  /** Whether it is cold, or late, when he is at its door only in so many minutes, on such a round. */
  protected static isColdIn(order: DeliveryOrder, minutes: number, round?: Round): boolean {
    const hot = order.orderState === GO_TARGET ? this.getMinutesHot(order) : order.leftDuration;
    return minutes > hot || (round?.coldBy[order.orderId] ?? 0) > WARNS;
  }

  // ——— where he goes

  private static farFromStop(order: DeliveryOrder): number {
    const stop = this.getStopOf(order);
    const place = stop && game.mgrGame.getWayTo(stop);
    return place ? pDistance(game.mgrGame.getRolePos(), place) : Number.POSITIVE_INFINITY;
  }
  /** Whether he stands where an order in hand wants him. */
  static isAtStop(order: DeliveryOrder): boolean {
    return this.farFromStop(order) < THERE;
  }
  /** Whether he is there, or so near that he can speak to whoever cooks or awaits that meal. */
  static isBeforeStop(order: DeliveryOrder): boolean {
    const stop = this.getStopOf(order);
    return this.isAtStop(order) || game.mgrHud.isOffered((name) => name === stop);
  }
  /** Whether he comes by where that meal is awaited, or where he can get it now and does not leave it in its pot. */
  static canChangeHands(order: DeliveryOrder): boolean {
    const far = this.farFromStop(order);
    if (far >= NEXT_STALL) this.tellLeft(order);
    if (far >= NEXT_STALL || this.getMinutesInPot(order) > 0) return false;
    const next = this.getNext();
    const bNext = next !== undefined && this.getStopOf(next) === this.getStopOf(order);
    if (order.orderState === GO_TARGET || bNext || !GameController.ins?.role?.isWalking) return far < IN_PASSING;
    return !this.leavesInPot(order);
  }
  /** A meal that would get cold on his round, or would keep another one waiting, stays in its pot as he passes by. */
  private static leavesInPot(order: DeliveryOrder): boolean {
    const before = leftInPot.get(order);
    if (before && before.minutes - order.leftDuration < THINKS_AGAIN) return true;
    const { coldBy, lateBy } = this.getRound();
    const then = this.getRound(undefined, this.getStopOf(order));
    // Half a minute late is no reason to let it get cold.
    const isLost = (orderId: string) => orderId in coldBy || (lateBy[Number(orderId)] ?? 0) > (orderId in then.coldBy ? WARNS : 0);
    const suffers = Object.keys({ ...then.coldBy, ...then.lateBy }).filter((orderId) => !isLost(orderId));
    if (suffers.length === 0) return false;
    const bCools = suffers.includes(String(order.orderId));
    leftInPot.set(order, { minutes: order.leftDuration, bTold: before?.bTold ?? false, bCools });
    return true;
  }
  /** Why he has ridden past its pot: once, as he leaves it behind. */
  private static tellLeft(order: DeliveryOrder): void {
    const left = leftInPot.get(order);
    if (!left || left.bTold || order.orderState === GO_TARGET || order === this.getNext()) return;
    left.bTold = true;
    const { name } = cfg.get_delivery_db(order.orderId)!;
    game.mgrTip.showMsgTip(left.bCools ? `${name}拿早了会凉，先留在锅里` : `带上${name}会耽误别的，先留在锅里`);
  }
  /** The order for which he has set out last, until he is there. Before a pot that takes its time he goes elsewhere first, unless he has meant just that. */
  static getWanted(): DeliveryOrder | undefined {
    const order = this.getReceivedOrders().find(({ orderId }) => orderId === chosen.orderId);
    const bWaits = order && this.getMinutesInPot(order) > 0 && this.isAtStop(order);
    return order && (!bWaits || chosen.bMeant) && this.getStopOf(order) === chosen.stop ? order : undefined;
  }
  /** The order whose pot or door comes next. */
  static getNext(): DeliveryOrder | undefined {
    const orders = this.getReceivedOrders();
    if (orders.length < 2) return orders[0];
    return this.getWanted() ?? orders.find(({ orderId }) => orderId === this.getRound().next[0]);
  }
  /** Leads him to the next pot or door of the order that he means, or that comes next, where it changes hands. At a pot he hears how long it takes. */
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
  /** After a break another round may be the better one: only what he has meant himself is still his goal. Whoever was on his way rides on. */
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

  // ——— one more order

  /** A storm fills the bowl of whoever has no roof over it, now or within so many minutes. */
  protected static rainsIn(minutes = 0): boolean {
    const { mgrBuff, mgrGameTimer, mgrWeather } = game;
    const soon = mgrWeather.getLaterWeathers().filter(({ hour }) => 60 * (hour - mgrGameTimer.getHour()) < minutes);
    return [mgrWeather.getCurWeater(), ...soon].some(({ weather }) => weather === 'BIG_RAIN') && !mgrBuff.hasUmbrella();
  }
  /** What saying yes to an order means for his round. */
  static tellOffer(order: DeliveryOrder): { says: string; bBad?: true; bGood?: true } {
    const now = this.getRound();
    const then = this.getRound(order);
    if (!this.isInTime(then)) return { says: '收工前送不到', bBad: true };
    const nameOf = (one: DeliveryOrder) => (one === order ? '这单' : `订单${one.serialNumber}`);
    const late = this.whoSuffers('lateBy', order, now, then);
    if (late) {
      const { maxTimeoutMins } = cfg.get_delivery_db(late.orderId)!;
      const costs = this.lateSteps(maxTimeoutMins).findLast(({ from }) => from < then.lateBy[late.orderId]!);
      return { says: `${nameOf(late)}会晚${costs ? `，${costs.says}` : ''}`, bBad: true };
    }
    const cools = this.whoSuffers('coldBy', order, now, then);
    if (cools) return { says: `${nameOf(cools)}会凉，少赏${this.getTipsLost([cools])}块`, bBad: true };
    // It does not change its mind with every step.
    const measured = Math.max(1, Math.round(then.minutes - now.minutes));
    const before = told.get(order);
    const more = before !== undefined && Math.abs(measured - before) < OTHER_WAY ? before : measured;
    told.set(order, more);
    const bGood = now.minutes > 0 && more <= ON_THE_WAY;
    if (this.rainsIn(then.minutes)) return { says: `${now.minutes === 0 ? '共' : '多'}${more}分钟，可能会淋`, bBad: true, ...(bGood && { bGood }) };
    if (now.minutes === 0) return { says: `共${more}分钟` };
    return bGood ? { says: `顺路，多${more}分钟`, bGood } : { says: `多跑${more}分钟` };
  }
  /** Whether it comes in time and hot, and so does all that he has in hand, if he says yes now. */
  static fitsIn(order: DeliveryOrder): boolean {
    const [now, then] = [this.getRound(), this.getRound(order)];
    return this.isInTime(then) && !this.whoSuffers('lateBy', order, now, then) && !this.whoSuffers('coldBy', order, now, then);
  }
  /** Whether he has brought all that he has in hand, or nearly. */
  static hasFreeHands(): boolean {
    return this.getRound().minutes <= NEARLY_THERE;
  }
  /** The order that a yes to this one makes late, or cold: the one that has to wait longest for it. */
  private static whoSuffers(how: keyof typeof warned, offered: DeliveryOrder, now: Round, then: Round): DeliveryOrder | undefined {
    const by = (round: Round, { orderId }: DeliveryOrder) => round[how][orderId] ?? 0;
    const more = (one: DeliveryOrder) => by(then, one) - by(now, one);
    const before = warned[how].get(offered);
    if (before && more(before) > CALMS) return before;
    // What is cold anyway loses nothing more.
    const isLost = (one: DeliveryOrder) => how === 'coldBy' && by(now, one) > WARNS;
    const suffer = [offered, ...this.getReceivedOrders()].filter(
      (one) => by(then, one) > (before ? CALMS : WARNS) && more(one) > CALMS && !isLost(one),
    );
    const [worst] = suffer.sort((a, b) => more(b) - more(a));
    if (worst) warned[how].set(offered, worst);
    else warned[how].delete(offered);
    return worst;
  }
}
