import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { platform } from '@/engine/platform/platform';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import { view } from '@/zvframework/view/view';
import type prefab from './vHudDeliveryCard.prefab';
import { CARD, LINE, OFFER, OFFER_LINE, RECEIVE, TIME, WORDS } from './vHudDeliveryCard.prefab';

/** Out of sight, at the side at which it hangs. */
const AWAY = 500;
/** Seconds in which a card slides in or out. A finger that was on its way as an offer came, or moved, means what lay there before: so long its buttons look shut. */
const SLIDE = 0.35;
/** The same where the finger may have meant another order. */
const COMES_BETWEEN = 0.6;
/** Milliseconds for which a rider under way reads an offer, or before a puddle glances at it; and for which he looks at a card that he has tapped. */
const [READS, GLANCES, LOOKS] = [7000, 3000, 4000] as const;
/** Seconds for which the result is shown. */
const READING = 2;
/** Seconds for which it says what a jolt has cost. Then the rider needs to know again how far it is. */
const TOLD = 3;
const TYPES = { 1: 'icon/steaming-bowl', 2: 'icon/bento-box', 3: 'icon/takeout-box' } as const;
const STAR = { path: 'icon/star', size: 42 } as const;

type Order = ReturnType<typeof game.mgrDelivery.getAllOrders>[number];
const nameOf = (npcId: number): string => cfg.get_fix_NPC_feedback_db(npcId)?.npcName ?? '';

/** The card of an order: offered, on its way, and at the end with the customer's review. */
export class vHudDeliveryCard extends view<typeof prefab, { fOnOpen(): void }>() {
  /** Null while the card is free. */
  order: Order | null = null;
  private bLeaving = false;
  /** Whether its offer can be answered. */
  private bAnswers = false;
  /** Until when it stays open while he rides. */
  private openUntil = 0;
  /** When it was opened last. */
  private opened = 0;
  /** When it has unfolded last. */
  private unfolded = 0;
  /** How often something of it was lost, and when that was told last. */
  private spilt = { times: 0, at: 0 };

  override onResourceLoaded(): void {
    this.nodeCard.active = false;
  }

  /** `bBeside`: where it comes another card may have lain. */
  setOrder(order: Order, bBeside: boolean): void {
    const { type, rewardAmount } = cfg.get_delivery_db(order.orderId)!;
    this.order = order;
    this.stayOpen(READS);
    const seconds = bBeside ? COMES_BETWEEN : SLIDE;
    this.shut(seconds);
    this.spilt = { times: order.spilt, at: Number.NEGATIVE_INFINITY };
    this.showPage(this.pageExecuting);
    this.nodeCard.active = true;
    this.nodeCard.x = this.away;
    this.labelNumber.string = `订单${order.serialNumber}:`;
    for (const label of [this.labelLineNumber, this.labelOfferNumber]) label.string = String(order.serialNumber);
    show(this.spriteType, TYPES[type]);
    this.labelReward.string = formatNumToStr(rewardAmount);
    // As soon as it lies still it answers.
    tween(this.nodeCard)
      .delay(seconds - SLIDE)
      .to(SLIDE, { x: 0 }, ease.backOut)
      .start();
  }
  /** It has just come here. */
  shut(seconds: number = SLIDE): void {
    this.letAnswer(false);
    stopTweens(this);
    tween(this)
      .delay(seconds)
      .call(() => this.letAnswer(true))
      .start();
  }
  private letAnswer(bAnswers: boolean): void {
    this.bAnswers = bAnswers;
    lookLike(this.buttonReceive, bAnswers ? 'ok' : 'off');
    lookLike(this.buttonReject, bAnswers ? 'plain' : 'off');
  }
  private get away(): number {
    return this.bOffered ? AWAY : -AWAY;
  }
  get bOffered(): boolean {
    return this.order?.orderState === game.mgrDelivery.E_DELIVERY_ORDER_STATE.NOT_RECEIVE;
  }
  /** Whether a rider under way still reads it. */
  isFresh(bLooksAhead: boolean): boolean {
    if (bLooksAhead) this.openUntil = Math.min(this.openUntil, this.opened + GLANCES);
    return platform.ticks() < this.openUntil;
  }
  /** While he rides his orders take one line each, and with a meal in his box offers do so too, once he has read them all. */
  fold(bRides: boolean, bReads: boolean): void {
    const { nodeLine, nodeOfferLine, nodeOpen, bOffered } = this;
    const bMay = bRides && !bReads && !this.bLeaving && (game.mgrDelivery.bCarries || !bOffered);
    const bLine = bMay && this.order !== null && this.pageExecuting.active;
    if (!bLine && !nodeOpen.active) this.unfolded = platform.ticks();
    nodeLine.active = bLine && !bOffered;
    nodeOfferLine.active = bLine && bOffered;
    nodeOpen.active = !bLine;
    const { width, height } = bLine ? (bOffered ? OFFER_LINE : LINE) : bOffered ? OFFER : CARD;
    // A free place closes up.
    this.setContentSize(width, this.order ? height : 0);
    nodeOpen.y = (height - CARD.height) / 2;
    this.buttonReceive.node.y = height / 2 - RECEIVE.below;
  }
  private stayOpen(time: number): void {
    this.opened = platform.ticks();
    this.openUntil = this.opened + time;
  }
  private unfold(): void {
    this.stayOpen(LOOKS);
    this.context.fOnOpen();
    // Where he has tapped lies a button now.
    this.catchSecondTap();
  }
  /** At the place where the card lies now, wherever it goes. The cards beside it answer. */
  private catchSecondTap(): void {
    catchSecondTap(this.parent!, this.worldBounds);
  }
  private showPage(page: unknown): void {
    this.nodeSelect.active = false;
    this.buttonReceive.node.active = this.bOffered;
    for (const one of [this.pageExecuting, this.pageFinished, this.pageDamage, this.pageTimeOut]) one.active = one === page;
  }

  refresh(): void {
    if (!this.order || this.bLeaving) return;
    const { mgrDelivery } = game;
    const { NOT_RECEIVE, FINISHED, DAMAGED, TIMEOUT } = mgrDelivery.E_DELIVERY_ORDER_STATE;
    const { orderId, orderState } = this.order;
    if (!mgrDelivery.isOrderMutex(orderId)) this.slideOut();
    else if (orderState === FINISHED) this.finish();
    else if (orderState === DAMAGED) this.fine(this.pageDamage);
    else if (orderState === TIMEOUT) this.fine(this.pageTimeOut);
    else if (!mgrDelivery.isWorking() || (orderState === NOT_RECEIVE && !mgrDelivery.isInHours())) this.slideOut();
    else {
      const bOffered = orderState === NOT_RECEIVE;
      const bNext = this.order === mgrDelivery.getNext();
      this.nodeAnswers.active = bOffered;
      this.buttonReceive.node.active = bOffered;
      this.nodeTime.position = bOffered ? TIME.offered : TIME.inHand;
      this.nodeWhere.active = !bOffered;
      for (const mark of [this.nodeSelect, this.nodeLineNext]) mark.active = !bOffered && bNext;
      for (const feet of [this.nodeFeet, this.nodeLineFeet]) feet.active = !bOffered && !bNext;
      const { node } = this.labelLine;
      node.width = bNext ? WORDS.alone : WORDS.besideFeet;
      node.x = WORDS.from + node.width / 2;
      if (bOffered) this.offer(this.order);
      else this.guide(this.order);
    }
  }
  /** All that counts before he says yes. */
  private offer(order: Order): void {
    const { startNpcId, endNpcId, timeLimitMins, rewardAmount } = cfg.get_delivery_db(order.orderId)!;
    const { says, bBad = false, bGood } = game.mgrDelivery.tellOffer(order);
    this.tellTime(timeLimitMins, bBad);
    this.labelLimit.string = '分钟内';
    this.labelWay.string = `${nameOf(startNpcId)} 至 ${nameOf(endNpcId)}`;
    const tip = `赏${game.mgrDelivery.getTip(order.orderId)}块`;
    this.labelTip.string = `${game.mgrDelivery.hotInARow > 1 ? '连热' : '趁热'}${tip}`;
    this.labelOffer.string = `新单${formatNumToStr(rewardAmount)}块，${tip}`;
    for (const label of [this.labelRound, this.labelOfferRound]) label.string = says;
    for (const { node } of [this.labelRound, this.labelOfferRound]) node.color = bBad ? color.tomatoDark : bGood ? color.leafDark : color.ink;
  }
  /** Where an order in hand wants him, and how long he has for it. */
  private guide(order: Order): void {
    const { mgrDelivery } = game;
    const { startNpcId, endNpcId, name } = cfg.get_delivery_db(order.orderId)!;
    const bFetches = order.orderState === mgrDelivery.E_DELIVERY_ORDER_STATE.RECEIVED;
    const { toStop, toDoor } = mgrDelivery.getWayOf(order);
    this.labelLimit.string = '分钟';
    const minutes = mgrDelivery.getMinutesInPot(order);
    this.tellTime(Math.trunc(order.leftDuration), order.leftDuration < (bFetches ? Math.max(minutes, toStop) + toDoor : toStop));
    this.labelWay.string = `${nameOf(startNpcId)} 至 ${nameOf(endNpcId)}`;
    const loss = mgrDelivery.tellLateness(order) ?? this.tellSpilt(order);
    const fetch = minutes > 0 ? `${name}还要${minutes}分钟出锅` : `去${nameOf(startNpcId)}取${name}，${toStop}分钟`;
    const hot = mgrDelivery.getMinutesHot(order);
    const bring = `到${nameOf(endNpcId)}${toStop}分钟`;
    const bUrgent = loss !== null || (!bFetches && hot > 0 && hot <= toStop);
    this.labelWhere.string = loss ?? (bFetches ? fetch : `${bring}，${hot > 0 ? `还热${hot}分钟` : '已经不烫了'}`);
    // A line has no room for names of meals, and has to tell by when.
    const next = bFetches ? (minutes > 0 ? `${minutes}分钟后出锅` : `去${nameOf(startNpcId)}取餐${toStop}分钟`) : bring;
    this.labelLine.string = loss ?? `${next}，${hot > 0 ? `热${hot}分钟` : `限${this.labelTime.string}分钟`}`;
    this.labelWhere.node.color = bUrgent ? color.tomatoDark : color.ink2;
    this.labelLine.node.color = bUrgent ? color.tomatoDark : color.ink;
  }
  private tellSpilt(order: Order): string | null {
    if (order.spilt !== this.spilt.times) this.spilt = { times: order.spilt, at: platform.ticks() };
    return platform.ticks() - this.spilt.at < 1000 * TOLD ? game.mgrDelivery.tellSpilt(order) : null;
  }
  private tellTime(minutes: number, bShort: boolean): void {
    this.labelTime.string = String(minutes);
    this.labelTime.node.color = bShort ? color.tomatoDark : color.ink;
  }

  private finish(): void {
    const before = game.mgrBag.gold;
    const row = game.mgrDelivery.settleOrder(this.order!);
    const paid = game.mgrBag.gold - before;
    this.showPage(this.pageFinished);
    const { tip = 0 } = this.order!;
    const says = tip > 0 ? `${formatNumToStr(paid - tip)}块+赏${tip}块` : `${paid > 0 ? '挣' : '赔'}${formatNumToStr(Math.abs(paid))}块`;
    this.labelPaid.string = paid === 0 ? '' : says;
    this.labelPaid.node.color = paid < 0 ? color.tomatoDark : color.leafDark;
    this.labelEvalute.string = row?.evaluate ?? '';
    const stars = row?.star ?? 0;
    for (const [i, star] of this.nodeStars.children.entries()) star.active = i < stars;
    if (stars > 0) game.mgrTip.showItemJumpTo(STAR.path, STAR.size, STAR.size, this.nodeStars.toWorld(), { x: 512, y: 288 });
    this.slideOut(READING);
  }
  private fine(page: unknown): void {
    game.mgrDelivery.settleOrder(this.order!);
    this.showPage(page);
    this.slideOut(READING);
  }
  /** Its order is gone, and nobody looks. */
  clear(): void {
    stopTweens(this.nodeCard);
    this.order = null;
    this.bLeaving = false;
    this.nodeCard.active = false;
  }
  /** Slides the card out. Only then it can take the next order. */
  private slideOut(after = 0): void {
    const { orderId } = this.order!;
    this.bLeaving = true;
    tween(this.nodeCard)
      .delay(after)
      .to(SLIDE, { x: this.away }, ease.backIn)
      .call(() => {
        game.mgrDelivery.deleteOrder(orderId);
        this.clear();
      })
      .start();
  }

  /** Leads the player to the order's next stop. */
  onTouchButtonGo(touch: Touch): void {
    if (touch.isClick() && this.order && !this.bLeaving && this.bAnswers) game.mgrDelivery.goOn(this.order);
  }
  onTouchButtonLine(touch: Touch): void {
    this.onTouchButtonGo(touch);
  }
  onTouchButtonOffer(touch: Touch): void {
    if (touch.isClick() && this.order && !this.bLeaving) this.unfold();
  }
  onTouchButtonReceive(): void {
    if (!this.order || this.bLeaving || !this.bAnswers || !game.mgrDelivery.receiveOrder(this.order.orderId)) return;
    this.refresh();
    // Where he has said yes, the card now leads to the pot.
    this.catchSecondTap();
  }
  onTouchButtonReject(): void {
    // It comes up where something else lay.
    const bUnseen = platform.ticks() - this.unfolded < 1000 * SLIDE;
    if (!this.order || this.bLeaving || !this.bAnswers || bUnseen || game.mgrDelivery.isOrderExecuting(this.order)) return;
    game.mgrDelivery.rejectOrder(this.order.orderId);
    this.slideOut();
  }
}
