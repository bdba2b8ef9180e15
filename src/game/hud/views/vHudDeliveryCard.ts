import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { platform } from '@/engine/platform/platform';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import { view } from '@/zvframework/view/view';
import type prefab from './vHudDeliveryCard.prefab';
import { CARD, LINE, OFFER, OFFER_LINE } from './vHudDeliveryCard.prefab';

/** Out of sight, at the side at which it hangs. */
const AWAY = 500;
/** Seconds in which a card slides in or out. A finger that was on its way as an offer came means what lay there before: its buttons come when it lies still. */
const SLIDE = 0.35;
/** The same where the finger may have meant another order. */
const COMES_BETWEEN = 0.6;
/** Milliseconds for which a rider under way looks at an offer that he has tapped. */
const LOOKS = 4000;
/** Seconds for which the result is shown, and for which at least: whoever rides on looks at the road first. */
const [READING, GLANCING] = [4, 2] as const;
/** Seconds for which it says what he has just lost. Then the rider needs to know again where he rides. */
const TOLD = 3;
/** Milliseconds for which something else has to be true of an offer before it says so. */
const HOLDS = 3000;
const TYPES = { 1: 'icon/steaming-bowl', 2: 'icon/bento-box', 3: 'icon/takeout-box' } as const;
const STAR = { path: 'icon/star', size: 42 } as const;

type Order = ReturnType<typeof game.mgrDelivery.getAllOrders>[number];
type Verdict = ReturnType<typeof game.mgrDelivery.tellOffer>;
const nameOf = (npcId: number): string => cfg.get_fix_NPC_feedback_db(npcId)?.npcName ?? '';

/** The card of an order: offered, on its way, and at the end with the customer's review. */
export class vHudDeliveryCard extends view<typeof prefab, { fOnChange(): void }>() {
  /** Null while the card is free. */
  order: Order | null = null;
  private bLeaving = false;
  /** Whether it can be answered. */
  private bAnswers = false;
  /** Whether it has not lain still yet, so that nobody can mean it. */
  bComes = false;
  /** Until when it stays open while he rides. */
  private openUntil = 0;
  /** Since when its result is read. */
  private readSince = 0;
  /** How often something of it was lost, and when that was told last. */
  private lost = { times: 0, at: 0 };
  /** What the offer says, beside which orders in hand, and when that was true last. */
  private verdict: { told: Verdict; beside: string; at: number } | null = null;

  override onResourceLoaded(): void {
    this.nodeCard.active = false;
  }

  /** `bBeside`: where it comes another card may have lain. */
  setOrder(order: Order, bBeside: boolean): void {
    const { type, rewardAmount } = cfg.get_delivery_db(order.orderId)!;
    this.order = order;
    this.openUntil = 0;
    this.verdict = null;
    this.bComes = true;
    const seconds = bBeside ? COMES_BETWEEN : SLIDE;
    this.shut(seconds);
    this.lost = { times: game.mgrDelivery.countLosses(order), at: Number.NEGATIVE_INFINITY };
    this.showEnd(null);
    this.nodeCard.x = this.away;
    for (const label of [this.labelNumber, this.labelOfferNumber, this.labelEndNumber]) label.string = `订单${order.serialNumber}:`;
    this.labelLineNumber.string = String(order.serialNumber);
    show(this.spriteType, TYPES[type]);
    for (const label of [this.labelReward, this.labelEarns]) label.string = formatNumToStr(rewardAmount);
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
    if (bAnswers || this.bLeaving) this.bComes = false;
    for (const { node } of [this.buttonReceive, this.buttonReject]) node.active = bAnswers;
  }
  private get away(): number {
    return this.bOffered ? AWAY : -AWAY;
  }
  get bOffered(): boolean {
    return this.order?.orderState === game.mgrDelivery.E_DELIVERY_ORDER_STATE.NOT_RECEIVE;
  }
  /** Whether a rider under way reads all of this offer. */
  get bOpen(): boolean {
    return this.bOffered && platform.ticks() < this.openUntil;
  }
  /** To what a rider under way needs of it. */
  fold(bFolds: boolean): void {
    const { bOffered } = this;
    const bLine = bFolds && !this.bEnds && this.order !== null;
    for (const node of [this.nodeDetails, this.nodeTerms, this.nodeCaption]) node.active = !bLine;
    const { width, height } = bOffered ? (bLine ? OFFER_LINE : OFFER) : bLine ? LINE : CARD;
    for (const node of [this.buttonGo.node, this.nodeSelect]) {
      node.setContentSize(width, height);
      node.y = -height / 2;
    }
    this.nodeCard.y = height / 2;
    // A free place closes up.
    this.setContentSize(width, this.nodeCard.active ? height : 0);
  }
  /** At the place where the card lies now, wherever it goes. The cards beside it answer. */
  private catchSecondTap(): void {
    catchSecondTap(this.parent!, this.worldBounds);
  }
  /** Whether it tells what has come of its order, or waits until it may. */
  get bEnds(): boolean {
    return this.order !== null && this.nodeEnd.active;
  }
  get bIsRead(): boolean {
    return this.bEnds && this.nodeCard.active;
  }
  /** What has come of it waits out of sight for `letRead`. */
  private showEnd(page: unknown): void {
    this.nodeCard.active = page === null;
    this.nodeEnd.active = page !== null;
    for (const one of [this.pageFinished, this.pageDamage, this.pageTimeOut]) one.active = one === page;
    this.nodeSelect.active = false;
    this.nodeOffered.active = page === null && this.bOffered;
    this.nodeInHand.active = page === null && !this.bOffered;
  }

  refresh(): void {
    if (!this.order || this.bLeaving || this.bEnds) return;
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
      this.nodeOffered.active = bOffered;
      this.nodeInHand.active = !bOffered;
      this.nodeSelect.active = !bOffered && this.order === mgrDelivery.getNext();
      if (bOffered) this.offer(this.order);
      else this.guide(this.order);
    }
  }
  /** What it would mean for his round. A rider decides by it: it changes with his orders, and not with every corner. */
  private weigh(order: Order): Verdict {
    const told = game.mgrDelivery.tellOffer(order);
    const beside = game.mgrDelivery
      .getReceivedOrders()
      .map(({ serialNumber }) => serialNumber)
      .join();
    const at = platform.ticks();
    const { verdict } = this;
    if (verdict?.beside === beside && verdict.told.says !== told.says && at - verdict.at < HOLDS) return verdict.told;
    this.verdict = { told, beside, at };
    return told;
  }
  /** All that counts before he says yes. */
  private offer(order: Order): void {
    const { startNpcId, endNpcId, timeLimitMins } = cfg.get_delivery_db(order.orderId)!;
    const { mgrDelivery } = game;
    const { says, bBad, bGood } = this.weigh(order);
    this.labelRound.string = says;
    this.labelRound.node.color = bBad ? color.tomatoDark : bGood ? color.leafDark : color.ink;
    this.labelWay.string = `${nameOf(startNpcId)} 至 ${nameOf(endNpcId)}`;
    this.labelWithin.string = `限${timeLimitMins}分钟`;
    this.labelTip.string = `${mgrDelivery.hotInARow > 1 ? '连热' : '趁热'}赏${mgrDelivery.getTip(order.orderId)}块`;
  }
  /** Who waits for him, and how long: until a meal is cooked, and then until it brings no tip any more or is late, whichever comes sooner. */
  private guide(order: Order): void {
    const { mgrDelivery } = game;
    const { startNpcId, endNpcId } = cfg.get_delivery_db(order.orderId)!;
    const bFetches = order.orderState === mgrDelivery.E_DELIVERY_ORDER_STATE.RECEIVED;
    const stop = mgrDelivery.getStops().find(({ orders }) => orders.includes(order.serialNumber));
    if (stop) show(this.spriteStop, `icon/${stop.icon}`);
    this.labelWho.string = nameOf(bFetches ? startNpcId : endNpcId);
    const { toStop, toDoor } = mgrDelivery.getWayOf(order);
    const cooks = mgrDelivery.getMinutesInPot(order);
    const left = Math.trunc(order.leftDuration);
    const hot = mgrDelivery.getMinutesHot(order);
    const bLate = order.leftDuration < (bFetches ? Math.max(cooks, toStop) + toDoor : toStop);
    const bCooks = cooks > 0;
    const bSpilt = order.spilt > 0;
    const bHot = hot > 0 && !bSpilt && order.coolsAt > 0;
    this.nodeCooks.active = bCooks;
    this.nodeHot.active = bHot;
    this.nodeSpilt.active = bSpilt;
    this.nodeLimit.active = !bCooks && !bHot && !bSpilt;
    this.labelLeft.string = String(bCooks ? cooks : bHot ? hot : left);
    this.labelLeft.node.color = bLate || (bHot && hot <= toStop) ? color.tomatoDark : color.ink;
    this.labelFromTo.string = `${nameOf(startNpcId)} 至 ${nameOf(endNpcId)}`;
    this.labelTime.string = String(left);
    const loss = this.tellLoss(order);
    // Where it goes is read on.
    this.labelLoss.string = loss === null ? '' : `${this.labelWho.string} ${loss}`;
    this.nodeGlance.active = loss === null;
  }
  private tellLoss(order: Order): string | null {
    const { mgrDelivery } = game;
    const times = mgrDelivery.countLosses(order);
    if (times !== this.lost.times) this.lost = { times, at: platform.ticks() };
    const bNews = platform.ticks() - this.lost.at < 1000 * TOLD;
    return bNews ? (mgrDelivery.tellLateness(order) ?? mgrDelivery.tellSpilt(order)) : null;
  }

  private finish(): void {
    const before = game.mgrBag.gold;
    const row = game.mgrDelivery.settleOrder(this.order!);
    const paid = game.mgrBag.gold - before;
    this.showEnd(this.pageFinished);
    const { tip = 0 } = this.order!;
    const says = tip > 0 ? `${formatNumToStr(paid - tip)}块+赏${tip}块` : `${paid > 0 ? '挣' : '赔'}${formatNumToStr(Math.abs(paid))}块`;
    this.labelPaid.string = paid === 0 ? '' : says;
    this.labelPaid.node.color = paid < 0 ? color.tomatoDark : color.leafDark;
    this.labelEvalute.string = row?.evaluate ?? '';
    for (const [i, star] of this.nodeStars.children.entries()) star.active = i < (row?.star ?? 0);
  }
  letRead(): void {
    this.readSince = platform.ticks();
    this.nodeCard.active = true;
    // Where it lies now.
    this.context.fOnChange();
    if (this.pageFinished.active && this.nodeStars.children[0]!.active)
      game.mgrTip.showItemJumpTo(STAR.path, STAR.size, STAR.size, this.nodeStars.toWorld(), { x: 512, y: 288 });
    // Behind the last one his bill waits.
    this.slideOut(game.mgrDelivery.bLastOnes ? GLANCING : READING);
  }
  /** Something else has to be seen now. */
  makeRoom(): void {
    if (platform.ticks() - this.readSince < 1000 * GLANCING) return;
    // Once.
    this.readSince = Number.POSITIVE_INFINITY;
    this.slideOut();
  }
  private fine(page: unknown): void {
    game.mgrDelivery.settleOrder(this.order!);
    this.showEnd(page);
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
    for (const node of [this, this.nodeCard]) stopTweens(node);
    this.letAnswer(false);
    tween(this.nodeCard)
      .delay(after)
      .to(SLIDE, { x: this.away }, ease.backIn)
      .call(() => {
        game.mgrDelivery.deleteOrder(orderId);
        this.clear();
      })
      .start();
  }

  /** Leads the player to the order's next stop, or shows all of an offer. */
  onTouchButtonGo(touch: Touch): void {
    if (!touch.isClick() || !this.order || this.bLeaving) return;
    if (!this.bOffered) {
      if (this.bAnswers) game.mgrDelivery.goOn(this.order);
    } else if (!this.nodeTerms.active) {
      this.openUntil = platform.ticks() + LOOKS;
      this.context.fOnChange();
    }
  }
  onTouchButtonReceive(): void {
    if (!this.order || this.bLeaving || !this.bAnswers || !game.mgrDelivery.receiveOrder(this.order.orderId)) return;
    this.refresh();
    // Where he has said yes, the card now leads to the pot.
    this.catchSecondTap();
  }
  onTouchButtonReject(): void {
    if (!this.order || this.bLeaving || !this.bAnswers || game.mgrDelivery.isOrderExecuting(this.order)) return;
    game.mgrDelivery.rejectOrder(this.order.orderId);
    this.slideOut();
  }
}
