/*
 * Leads one passer-by from the street to a sale or a departure, as a state machine to which the
 * subclasses add their own strolling states. An invitation queues the walk to the stall; there the
 * customer asks for a type of goods, names a price and waits. The panel is told when an answer is
 * needed, and the answer comes back through public methods that queue the next state. The good,
 * the round and the price are shared by the bargaining states and handed to the haggling rules
 * together as `talk`. `tryUpate` has to be called regularly, because it drives the states.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { StallGuest } from '@/world/stage/StallGuest';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { random } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { type BargainMoment, TYPE_BARGAIN_DIALOGUE as SAYS } from '../bargaining';
import { firstOffer, LAST_ROUND, raiseChance, raiseOf, stayChance, type Talk } from '../haggling';
import type { StallCustomerRow } from '../rows';
import type { vStallDialog } from '../views/vStallDialog';
import { costOf } from './StallTable';

/**
 * The base class registers states 2 to 10 and `ST_OUT`. `ST_FREE`, `ST_AUTO_LOOK`, `ST_RICH_PAUSE`
 * and `ST_RICH_FREE` are registered by the subclass that uses them, so they may be queued only for
 * that kind of customer.
 */
export const ST_FREE = 1;
export const ST_2BOOTH = 2;
export const ST_BID = 3;
export const ST_MAKE_CHOICE = 4;
export const ST_REFUSE_RAISE_PRICE = 5;
export const ST_WAIT_DETAINMENT = 6;
export const ST_ACCEPT_DETAINMENT = 7;
export const ST_REFUSE_DETAINMENT = 8;
export const ST_DEAL = 9;
export const ST_NEED_TYPE = 10;
export const ST_AUTO_LOOK = 11;
export const ST_RICH_PAUSE = 12;
export const ST_RICH_FREE = 13;
export const ST_OUT = 1000;

/**
 * `ST_AUTO_LOOK` is not in this list: a customer who strolls over unasked counts as being served
 * only from `ST_BID` on, whereas an invited one counts from `ST_2BOOTH`, while still walking.
 */
const bargainDialogueStates: readonly number[] = [
  ST_2BOOTH,
  ST_BID,
  ST_MAKE_CHOICE,
  ST_REFUSE_RAISE_PRICE,
  ST_WAIT_DETAINMENT,
  ST_ACCEPT_DETAINMENT,
  ST_REFUSE_DETAINMENT,
  ST_DEAL,
  ST_NEED_TYPE,
];

const INVITED = 60_003;
/** Seconds for which a refusal or a farewell stays. */
const notBuyduration = 2;
const NOTHING_LEFT = '东西都没了我买什么，溜了溜了';
/** Lanes end this far above the lower edge of the street, because the stall begins there. */
const STALL = 120;
/** Scale of the figure: in the middle of the street, and what each unit nearer to the stall adds. */
const SIZE = { middle: 0.4, nearer: 0.0029 };
const TALL = 262;
const WIDE = 110;

/** A passer-by who may want something, names a price, and can be haggled with. */
export abstract class StallCustomer extends Node {
  protected readonly FSM = new SFSM();
  protected readonly guest = this.addComponent(StallGuest);
  protected readonly row: StallCustomerRow;
  /** Whether the player has the lesson with this customer. */
  private readonly bLesson = game.mgrGuide.isGuiding();
  protected readonly isDirectionLeft = random() < 0.5;
  protected readonly endX: number;
  protected readonly endY: number;
  private readonly body = this.addChild(new Node('body'), -1);
  /** Prices that the customer has named. */
  round = 0;
  /**
   * 0 until a good is chosen, by the player in `playerChoseItemTypeForCustomer` or at random in
   * `inBid`.
   */
  private goodsItemId = 0;
  curNeedGoodsType = '';
  firstPrice = 0;
  curPrice = 0;
  private sellCount = 1;

  constructor(
    readonly spineId: string,
    protected readonly panel: vStallDialog,
    ground: Node,
  ) {
    super('customer');
    this.row = cfg.get_stall_customer_db(spineId)!;
    const { width, height } = ground;
    // The customer starts at the opposite edge, at `-endX`. On a street 800 wide, one who walks
    // left starts at 400 and ends at -400.
    this.endX = ((this.isDirectionLeft ? -1 : 1) * width) / 2;
    this.endY = random(-height / 2, height / 2 - STALL);
    this.setPosition(-this.endX, this.endY);
    this.guest.wear(spineId, 1, this.body);
    // Sized here as well, so that the figure fits its place on the street before the first update.
    this.fit();
    this.FSM.rgState(ST_2BOOTH, this.in2Booth, null, null, this);
    this.FSM.rgState(ST_NEED_TYPE, this.inNeedType, this.exeNeedType, null, this);
    this.FSM.rgState(ST_BID, this.inBid, null, null, this);
    this.FSM.rgState(ST_MAKE_CHOICE, this.inMakeChoice, null, null, this);
    this.FSM.rgState(ST_REFUSE_RAISE_PRICE, this.inRefuseRaisePrice, null, null, this);
    // This state does nothing but hand over to the panel and then rests until the vendor answers.
    this.FSM.rgState(ST_WAIT_DETAINMENT, () => panel.customerNeedDetainment(this), null, null);
    this.FSM.rgState(ST_ACCEPT_DETAINMENT, () => this.sell(SAYS.CUSTOMER_AGREE_DEAL_WITH_ADD_PRICE_FAIL), null, null);
    this.FSM.rgState(ST_REFUSE_DETAINMENT, this.inRefuseDetainment, null, null, this);
    this.FSM.rgState(ST_DEAL, this.inDeal, null, null, this);
    this.FSM.rgState(ST_OUT, this.inOut, null, null, this);
    ground.addChild(this);
  }

  tryUpate(dt: number): void {
    this.FSM.update(dt);
    // Walking changes `y`, so the size has to be worked out again on each update.
    this.fit();
  }
  /** Draws the customer larger, the nearer they come. */
  private fit(): void {
    // With `y` at -100 the scale is 0.4 + 0.29 = 0.69. Farther up the street it shrinks until it
    // meets the floor of 0.3, at a `y` of about 34.
    this.body.scale = Math.max(0.3, SIZE.middle - this.y * SIZE.nearer);
    this.guest.head = TALL * this.body.scale + 4;
  }
  protected override onDestroy(): void {
    this.panel.removeCustomer(this);
    super.onDestroy();
  }

  // ——— state for the stall

  /** `beside`: how far from the customer a finger may still be. */
  isTouched(at: Point, beside = 0): boolean {
    const { x, y } = this.toLocal(at);
    // Only `body` is scaled, not the customer node, so the local point has to be compared with
    // scaled bounds. At scale 0.4 and `beside` 0, a touch counts within 44 to either side and from
    // -8 to 104.8 in height.
    const { scale } = this.body;
    return Math.abs(x) < WIDE * scale + beside && y > -8 - beside && y < TALL * scale + beside;
  }
  get bRich(): boolean {
    return this.row.bRich ?? false;
  }
  getHeadGPos(): Point {
    return this.toWorld({ x: 0, y: 0.75 * TALL * this.body.scale });
  }
  /** Whether the customer has turned to the stall and is being served. */
  get bBargainDialogue(): boolean {
    // Asks for the next state, not the current one, so the customer counts as served as soon as
    // the change is queued, and no longer counts once they are sent off.
    return bargainDialogueStates.includes(this.FSM.getNextState());
  }
  get bCustomerInNeedType(): boolean {
    // Both must match: once a choice has queued another state, a second choice is ignored.
    return this.FSM.getCurState() === ST_NEED_TYPE && this.FSM.getNextState() === ST_NEED_TYPE;
  }
  getGoodsItemId(): number {
    return this.bBargainDialogue ? this.goodsItemId : 0;
  }
  /** Whether the customer has said something that the vendor may answer. */
  private get bAwaitsAnswer(): boolean {
    const state = this.FSM.getCurState();
    // The next state must still be the same one. As soon as one answer has queued a change,
    // further taps on the buttons do nothing.
    return (state === ST_BID || state === ST_WAIT_DETAINMENT) && this.FSM.getNextState() === state;
  }
  goOut(): void {
    this.begin(ST_OUT);
  }
  begin(state: number): void {
    this.FSM.setNextState(state);
  }

  // ——— invitation to the stall

  /** Called when the player invites the customer. Returns whether they come. */
  tryInviteCustomer(): boolean {
    game.mgrSdk.statisCommonEvent(INVITED);
    // `comesWhenCalled` may itself speak a refusal and count it, so it must be asked just once for
    // each invitation.
    if (!this.comesWhenCalled()) return false;
    this.FSM.setNextState(ST_2BOOTH);
    return true;
  }
  protected abstract comesWhenCalled(): boolean;
  protected decline(): void {
    this.showDialogue(this.line(SAYS.CUSTOMER_WONT_DUY), notBuyduration);
  }

  private in2Booth(): void {
    this.showDialogue(this.line(SAYS.CUSTOMER_WANT_DUY));
    this.goToStall(() => {
      // The stock is checked on arrival, because the goods may have gone during the walk.
      if (this.panel.isStallHaveItem()) this.FSM.setNextState(ST_NEED_TYPE);
      else this.findNothing();
    });
  }
  protected goToStall(arrived: () => void): void {
    const { x, y } = this.panel.getStallPositionInGround();
    this.guest.goTo(x, y, () => {
      this.guest.face(true);
      arrived();
    });
  }
  private findNothing(): void {
    this.leaveSaying(NOTHING_LEFT);
  }
  protected leaveSaying(words: string): void {
    this.showDialogue(words, notBuyduration);
    this.goOut();
  }

  private inNeedType(): void {
    this.curNeedGoodsType = this.panel.randomOneGoodType();
    // Round -1 picks the lines that belong to no bargaining round.
    this.showDialogue(this.line(SAYS.CUSTOMER_WANT_DUY_TYPE, { t: this.curNeedGoodsType }, -1));
    this.guest.play('think');
    this.panel.needPlayerChooseItemUseType(this);
  }
  /** The wind or a thief may have taken the last goods. */
  private exeNeedType(): void {
    if (!this.panel.isStallHaveItem()) this.findNothing();
  }
  playerChoseItemTypeForCustomer(itemId: number): void {
    if (!this.bCustomerInNeedType) return;
    const { typeUse } = cfg.get_stall_item_db(itemId)!;
    // Set before the check, because `line` takes the name of the good from it, also for the
    // farewell after a wrong choice. The wrong good is dropped again below, once the words are
    // made.
    this.goodsItemId = itemId;
    if (typeUse === this.curNeedGoodsType) {
      this.FSM.setNextState(ST_BID);
      return;
    }
    this.leaveSaying(this.line(SAYS.CUSTOMER_DUY_TYPE_WRONG, { t: typeUse }, -1));
    this.goodsItemId = 0;
  }

  // ——— bargaining

  get talk(): Talk {
    const title = cfg.get_stall_title_level_db(game.mgrStall.stallTitleLevel)!;
    const { row: who, goodsItemId: itemId, firstPrice, curPrice: price, round, panel } = this;
    return { title, who, itemId, cost: costOf(itemId), firstPrice, price, round, bNew: panel.bNew };
  }

  private inBid(): void {
    // Keeps the good that the player chose, and the same good through later rounds. A customer who
    // came by themselves has none yet and gets a random one.
    this.goodsItemId ||= this.panel.isStallHaveItem() ? this.panel.randomOneGoods() : 0;
    // The stall may have been emptied between two rounds, so this is checked before every price.
    // The customer then leaves without a word.
    if (!this.panel.isStallHaveItem() || this.goodsItemId === 0) {
      this.goOut();
      return;
    }
    // Counted before the raise is worked out, so `raiseOf` sees the number of the new round
    // together with the old price. With a first price of 100 and a raise of 10, round 2 ends with
    // `curPrice` 110 while `firstPrice` stays 100.
    this.round++;
    if (this.round === 1) {
      this.firstPrice = firstOffer(cfg.get_stall_item_db(this.goodsItemId)!, this.bRich);
      this.curPrice = this.firstPrice;
    } else this.curPrice += raiseOf(this.talk);
    if (this.round === LAST_ROUND) game.mgrStall.addCustomerBargainThreeTimesArr(this.spineId);
    this.showDialogue(this.line(SAYS.CUSTOMER_ADD_PRICE, { p: `${formatNumToStr(this.curPrice)}块` }));
    this.guest.play('talk');
    this.panel.needPlayerChooseRound(this);
  }
  /** Called by the "再加点吧" button, which is "不要算了" after a refusal. */
  beRequireRaisePrice(): void {
    if (!this.bAwaitsAnswer) return;
    // The same button means two things. After a price it asks for more. After a refusal it sends
    // the customer away, except in the lesson, where they give in and buy so that the lesson ends
    // in a sale.
    if (this.FSM.getCurState() === ST_BID) this.FSM.setNextState(ST_MAKE_CHOICE);
    else this.FSM.setNextState(this.bLesson ? ST_ACCEPT_DETAINMENT : ST_OUT);
  }
  private inMakeChoice(): void {
    // The last round is checked first, so no further raise is drawn then, whatever the chance. An
    // empty stock is noticed in that case when the vendor answers the refusal.
    if (this.round >= LAST_ROUND) this.FSM.setNextState(ST_REFUSE_RAISE_PRICE);
    else if (this.isSoldOut()) this.findNothing();
    else {
      this.FSM.setNextState(random() < raiseChance(this.talk) ? ST_BID : ST_REFUSE_RAISE_PRICE);
    }
  }
  private inRefuseRaisePrice(): void {
    this.showDialogue(this.line(SAYS.CUSTOMER_REFUSE_ADD_PRICE));
    this.guest.play('angry');
    // Queued at once: the refusal is spoken here, and the next state asks the vendor whether to
    // sell all the same.
    this.FSM.setNextState(ST_WAIT_DETAINMENT);
  }

  /** Called by the "成交" button, which is "算了,给你吧" after a refusal. */
  orderDeal(): void {
    if (!this.bAwaitsAnswer) return;
    if (this.isSoldOut()) this.findNothing();
    else if (this.FSM.getCurState() === ST_BID) this.FSM.setNextState(ST_DEAL);
    else this.FSM.setNextState(random() < stayChance(this.talk) ? ST_ACCEPT_DETAINMENT : ST_REFUSE_DETAINMENT);
  }
  /** Sells several pieces at this price, for a video. */
  orderDealAd(count: number): void {
    if (!this.bAwaitsAnswer) return;
    this.sellCount = count;
    if (this.isSoldOut()) this.findNothing();
    else this.FSM.setNextState(this.FSM.getCurState() === ST_BID ? ST_DEAL : ST_ACCEPT_DETAINMENT);
  }
  private inDeal(): void {
    // Checked again, because the last piece may have gone after the vendor agreed and before this
    // state began.
    if (this.isSoldOut()) this.findNothing();
    else this.sell(SAYS.CUSTOMER_DEAL);
  }
  private sell(says: BargainMoment): void {
    const words = this.line(says);
    // The customer leaves when the panel calls the callback, not here. If the sale fails, no
    // callback is relied on and `findNothing` sends them off. That also covers
    // `ST_ACCEPT_DETAINMENT`, which does not check the stock beforehand.
    const bSold = this.panel.saleItem(this, this.goodsItemId, this.curPrice, () => this.goOut(), this.sellCount);
    if (bSold) this.showDialogue(words);
    else this.findNothing();
  }
  private inRefuseDetainment(): void {
    this.showDialogue(this.line(SAYS.CUSTOMER_DONT_AGREE_DEAL_WITH_NOT_ADD_PRICE), notBuyduration);
    this.goOut();
  }
  private isSoldOut(): boolean {
    // Looks at the bag, where the pieces stay until they are sold, and not at the boxes. An amount
    // below 1 counts as nothing.
    return game.mgrBag.getItemAmount(this.goodsItemId) < 1;
  }
  /** Shows the good in the customer's hands. */
  carryHome(icon: string): void {
    const bought = picture(icon, { width: 84, height: 84 });
    bought.setPosition(0, 92);
    // Hung on `body`, so that the good grows and shrinks with the customer.
    this.body.addChild(bought, 5);
    tween(bought).set({ scaleX: 1.3, scaleY: 0.7 }).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
    this.guest.play('carryIdle');
  }

  protected inOut(): void {
    // Reaching the edge destroys the node, and `onDestroy` then takes the customer off the panel's
    // list.
    this.guest.goTo(this.endX, this.endY, () => this.destroy(), false);
  }

  // ——— speech

  protected showDialogue(words: string, seconds = 0): void {
    this.guest.say(words || '没有找到对话!', seconds);
  }
  private line(moment: BargainMoment, { t = '', p = String(this.curPrice) } = {}, round = this.round): string {
    const name = cfg.get_stall_item_db(this.goodsItemId)?.name ?? '';
    // Replaces the first `%n`, `%p` and `%t` only, so a phrase can use each once. A phrase that is
    // not found becomes an empty string, for which `showDialogue` puts in its own notice.
    return (game.mgrStall.getBargainDialogue(this.spineId, round, moment) ?? '').replace('%n', name).replace('%p', p).replace('%t', t);
  }
}
