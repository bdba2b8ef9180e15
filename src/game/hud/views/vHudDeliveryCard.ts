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

/** Design units from its place to where the card is out of sight. */
const AWAY = 500;
/** Seconds in which a card slides in or out. Its buttons appear only afterwards, because an earlier tap was meant for what was there before. */
const SLIDE = 0.35;
/** The same time for a place where another order may have been a moment ago. */
const SHARED_PLACE_TIME = 0.6;
/** Milliseconds for which a tapped offer stays unfolded while the player rides. */
const UNFOLDED_MS = 4000;
/** Seconds for which the result is shown: usually, and at least, if the player has to see the road. */
const [READING, GLANCING] = [4, 2] as const;
/** Seconds for which a new loss is shown in place of the next stop. */
const LOSS_TIME = 3;
/** Milliseconds after which an offer may show another assessment. */
const VERDICT_MS = 3000;
const TYPES = { 1: 'icon/steaming-bowl', 2: 'icon/bento-box', 3: 'icon/takeout-box' } as const;
const STAR = { path: 'icon/star', size: 42 } as const;

type Order = ReturnType<typeof game.mgrDelivery.getAllOrders>[number];
type Verdict = ReturnType<typeof game.mgrDelivery.tellOffer>;
const nameOf = (npcId: number): string => cfg.get_fix_NPC_feedback_db(npcId)?.npcName ?? '';

/** The card of an order: offered, in progress, and at the end with the customer's review. */
export class vHudDeliveryCard extends view<typeof prefab, { fOnChange(): void }>() {
  /** Null for a free card. */
  order: Order | null = null;
  private bLeaving = false;
  /** Whether the buttons take taps. */
  private bAnswers = false;
  /** Whether the card hasn't come to rest yet, so that no tap can be meant for it. */
  bComes = false;
  /** Time until which the offer stays unfolded during a ride, in milliseconds. */
  private openUntil = 0;
  /** Time since when the result has been shown, in milliseconds. */
  private readSince = 0;
  /** `times`: how often the meal was spilt or came late so far. `at`: when the last loss was shown, in milliseconds. */
  private lost = { times: 0, at: 0 };
  /** The assessment of the offer, the orders in progress that it was made for, and when it was last right. */
  private verdict: { told: Verdict; beside: string; at: number } | null = null;

  override onResourceLoaded(): void {
    this.nodeCard.active = false;
  }

  /** Fills a free card. `bBeside`: there are other cards, so one may have been at this place. */
  setOrder(order: Order, bBeside: boolean): void {
    const { type, rewardAmount } = cfg.get_delivery_db(order.orderId)!;
    this.order = order;
    this.openUntil = 0;
    this.verdict = null;
    this.bComes = true;
    const seconds = bBeside ? SHARED_PLACE_TIME : SLIDE;
    this.shut(seconds);
    this.lost = { times: game.mgrDelivery.countLosses(order), at: Number.NEGATIVE_INFINITY };
    this.showEnd(null);
    this.nodeCard.x = this.away;
    for (const label of [this.labelNumber, this.labelOfferNumber, this.labelEndNumber]) label.string = `订单${order.serialNumber}:`;
    this.labelLineNumber.string = String(order.serialNumber);
    show(this.spriteType, TYPES[type]);
    for (const label of [this.labelReward, this.labelEarns]) label.string = formatNumToStr(rewardAmount);
    // Slides in so that it comes to rest when the buttons appear.
    tween(this.nodeCard)
      .delay(seconds - SLIDE)
      .to(SLIDE, { x: 0 }, ease.backOut)
      .start();
  }
  /** Ignores taps for some seconds, because the card has just moved. */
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
  /** Whether the offer is unfolded during a ride. */
  get bOpen(): boolean {
    return this.bOffered && platform.ticks() < this.openUntil;
  }
  /** Shows only what the player needs during a ride. */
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
    // A free card takes no room.
    this.setContentSize(width, this.nodeCard.active ? height : 0);
  }
  /** Ignores a second tap at the card's present place, wherever the card moves. Other cards still take taps. */
  private catchSecondTap(): void {
    catchSecondTap(this.parent!, this.worldBounds);
  }
  /** Whether the order has ended, and its result is shown or waits to be. */
  get bEnds(): boolean {
    return this.order !== null && this.nodeEnd.active;
  }
  get bIsRead(): boolean {
    return this.bEnds && this.nodeCard.active;
  }
  /** Prepares the page with the result, hidden until `letRead`; null for no result. */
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
  /** Says what the order would mean for the rider's route. Changes with the other orders, but not at every corner of the way. */
  private weigh(order: Order): Verdict {
    const told = game.mgrDelivery.tellOffer(order);
    const beside = game.mgrDelivery
      .getReceivedOrders()
      .map(({ serialNumber }) => serialNumber)
      .join();
    const at = platform.ticks();
    const { verdict } = this;
    if (verdict?.beside === beside && verdict.told.says !== told.says && at - verdict.at < VERDICT_MS) return verdict.told;
    this.verdict = { told, beside, at };
    return told;
  }
  /** Fills in what the player needs to know before accepting. */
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
  /** Shows the next stop, and the minutes until the meal is cooked. After that, until it is cold or late, whichever comes first. */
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
    // The place is named too, because the player still has to go there.
    this.labelLoss.string = loss === null ? '' : `${this.labelWho.string} ${loss}`;
    this.nodeGlance.active = loss === null;
  }
  private tellLoss(order: Order): string | null {
    const { mgrDelivery } = game;
    const times = mgrDelivery.countLosses(order);
    if (times !== this.lost.times) this.lost = { times, at: platform.ticks() };
    const bNews = platform.ticks() - this.lost.at < 1000 * LOSS_TIME;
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
    // The card takes its place among the others.
    this.context.fOnChange();
    if (this.pageFinished.active && this.nodeStars.children[0]!.active)
      game.mgrTip.showItemJumpTo(STAR.path, STAR.size, STAR.size, this.nodeStars.toWorld(), { x: 512, y: 288 });
    // After the last order of the shift the bill follows, so the review is shorter.
    this.slideOut(game.mgrDelivery.bFinishingShift ? GLANCING : READING);
  }
  /** Hides the result early, because the player has to see something else. */
  makeRoom(): void {
    if (platform.ticks() - this.readSince < 1000 * GLANCING) return;
    // Only once.
    this.readSince = Number.POSITIVE_INFINITY;
    this.slideOut();
  }
  private fine(page: unknown): void {
    game.mgrDelivery.settleOrder(this.order!);
    this.showEnd(page);
  }
  /** Empties the card without an animation. */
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
      this.openUntil = platform.ticks() + UNFOLDED_MS;
      this.context.fOnChange();
    }
  }
  onTouchButtonReceive(): void {
    if (!this.order || this.bLeaving || !this.bAnswers || !game.mgrDelivery.receiveOrder(this.order.orderId)) return;
    this.refresh();
    // The button for accepting has become a card that leads to the restaurant.
    this.catchSecondTap();
  }
  onTouchButtonReject(): void {
    if (!this.order || this.bLeaving || !this.bAnswers || game.mgrDelivery.isOrderExecuting(this.order)) return;
    game.mgrDelivery.rejectOrder(this.order.orderId);
    this.slideOut();
  }
}
