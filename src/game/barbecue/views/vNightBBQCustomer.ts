/*
 * Leads a guest through their visit as a state machine that the stall drives through `live`. An
 * ordinary guest takes a place, draws an order and waits; they leave when served or out of
 * patience, perhaps after a fit of anger, or are knocked away or scared off. The king also takes a
 * place, but eats from the grill and gets new orders until his patience ends. The stall keeps the
 * places and shows coins, faces and eggs, so a guest who goes must give the place back through
 * `leavePlace`.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import { StallGuest } from '@/world/stage/StallGuest';
import { showPatience } from '@/world/stage/stall';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { random, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import { BBQ_FOOD_STATE, type BBQFoodItem } from '../foodItem';
import type { NightBBQCustomerRow } from '../rows';
import { FoodPicture } from '../stall/FoodPicture';
import { isTaken, whyNotTaken } from '../stall/refusal';
import type prefab from './vNightBBQCustomer.prefab';
import type { vNightBBQDialog } from './vNightBBQDialog';

/**
 * States of the machine. A guest who isn't disturbed goes through 1, 2, 3 and 7, the king through
 * 1, 2, 4 and 7.
 */
const ST_APPROACH = 1;
const ST_GO_TO_FOOD_POS = 2;
const ST_WAIT_FOOD = 3;
const ST_KING_WAIT_FOOD = 4;
const ST_RED_TEMP = 5;
const ST_GO_RUN = 6;
const ST_OUT = 7;
const ST_LEAVE = 8;
const ST_SCARE_AWAY = 9;

/** `STREET`: height of the street behind the waiting guests. `ENDS`: distance from the middle of the street to where guests come and go. */
const STREET = 30;
const ENDS = 720;
/** Design units per second: when guests come to the grill, when they leave, and when they run from the king. */
const PACE = { hungry: 230, strolling: 100, scared: 420 } as const;
const GUEST_SCALE = 0.52;
/** Height of speech bubbles: over a guest's head, over the king's, and over the order card. */
const HEAD = { free: 140, king: 172, card: 88 } as const;
const KNOCKED_SECONDS = 0.35;
/** Design units by which the king stands closer to the grill than the other guests. */
const LEANING = 24;
/**
 * Where a knocked guest flies to, farther out than `ENDS` and on the right whichever side they
 * came from.
 */
const FAR = 900;
const GOLDEN = 0xffe9a8;
const CARD_FOOD_SCALE = 0.8;
/** The jar at the foot of a food that shows which spice is wanted. */
const JAR = { width: 21, height: 24, x: 15, y: -22 } as const;
/** The area around a guest that takes taps and food, order card included. */
const REACH = { side: 78, below: 20, above: 236 } as const;
const KING_SLOTS = [1, 2, 3] as const;
type KingSlot = (typeof KING_SLOTS)[number];

export interface NightBBQCustomerContext {
  panel: vNightBBQDialog;
  /**
   * Also the id of the guest's row in `night_BBQ_customer_db`.
   */
  spineId: string;
  guideCustomerNum: number;
  bBigStomachKing: boolean;
}

/** A guest of the night barbecue, from coming to leaving. */
export class vNightBBQCustomer extends view<typeof prefab, NightBBQCustomerContext>() {
  private readonly guest = this.addComponent(StallGuest);
  private readonly FSM = new SFSM();
  private readonly panel = this.context.panel;
  readonly spineId = this.context.spineId;
  readonly bBigStomachKing = this.context.bBigStomachKing;
  private readonly customerConfig: NightBBQCustomerRow = cfg.get_night_BBQ_customer_db(this.spineId)!;

  /** The guest's order: id of a row of `night_BBQ_customer_request_db`. */
  requestId = 0;
  /**
   * Pieces still wanted. Empty until the guest starts to wait; each piece served is taken out.
   */
  private needFoodItems: BBQFoodItem[] = [];
  private turnover = 0;
  /**
   * Pieces already served, from which `payForPart` works out the share.
   */
  private eaten = 0;
  private curWaitingFoodTime = 0;
  /**
   * The king's current orders. `amount` goes down with each bite, while `price` remains that of
   * the whole order.
   */
  private readonly kingRequests = new Map<KingSlot, { foodId: number; amount: number; price: number }>();
  private passedRedTempTime = 0;
  private passedThrowTime = 0;
  /**
   * True once the order is complete. `inOut` chooses the parting line and the face by it.
   */
  private bFinished = false;
  /**
   * True from the blow until the guest flies off. Patience and anger stand still meanwhile, and
   * neither food nor a second blow is accepted.
   */
  private bInAtkAnim = false;
  /**
   * Number of the place held at the stall. 0 means none, so no place may have that number.
   */
  private posNum = 0;
  /**
   * Where the guest leaves. They enter at the opposite end: one who comes in at −720 goes out at
   * 720.
   */
  private readonly endX = random() < 0.5 ? -ENDS : ENDS;
  private readonly endY = STREET;

  override onResourceLoaded(): void {
    this.setPosition(-this.endX, STREET);
    this.guest.head = HEAD.free;
    this.nodeSpine.scale = GUEST_SCALE;
    this.nodeStar.active = this.bBigStomachKing;
    // Without a figure the guest is removed before any state is registered.
    if (!this.guest.wear(this.spineId, 1, this.nodeSpine)) {
      console.error('不存在spineId', this.spineId);
      this.destroy();
      return;
    }
    const { FSM } = this;
    // The second argument runs on entering the state, the third in each frame.
    FSM.rgState(ST_APPROACH, null, this.exeApproach, null, this);
    FSM.rgState(ST_GO_TO_FOOD_POS, this.inGoToFoodPos, null, null, this);
    FSM.rgState(ST_WAIT_FOOD, this.inWaitFood, this.exeWaitFood, null, this);
    FSM.rgState(ST_KING_WAIT_FOOD, this.inKingWaitFood, this.exeKingWaitFood, null, this);
    FSM.rgState(ST_RED_TEMP, this.inRedTemp, this.exeRedTemp, null, this);
    FSM.rgState(ST_GO_RUN, this.inGoRun, null, null, this);
    FSM.rgState(ST_OUT, this.inOut, null, null, this);
    FSM.rgState(ST_LEAVE, () => this.walkOut(), null, null, this);
    FSM.rgState(ST_SCARE_AWAY, this.inScareAway, null, null, this);
    FSM.setNextState(ST_APPROACH);
  }
  /** Called by the stall in each frame while the night runs. Movements already begun finish even while the night is paused. */
  live(dt: number): void {
    if (this.isResourceLoaded()) this.FSM.update(dt);
  }
  protected override onDestroy(): void {
    // Frees the place if the guest is destroyed in the middle of a stay. After a normal exit
    // `posNum` is already 0 and nothing happens.
    this.leavePlace();
    this.panel.removeCustomer(this);
    super.onDestroy();
  }
  /**
   * Tells whether the guest is in one of these states with no change pending. Once `setNextState`
   * has asked for another state, a guest who has just been served in full no longer counts as
   * waiting.
   */
  private isIn(...states: number[]): boolean {
    return states.includes(this.FSM.getCurState()) && this.FSM.getNextState() === this.FSM.getCurState();
  }

  // ——— arriving

  private exeApproach(): void {
    this.FSM.setNextState(ST_GO_TO_FOOD_POS);
  }
  private inGoToFoodPos(): void {
    // Takes the first free place. If there is none, the guest walks on to the far end without
    // ordering.
    const [place] = this.panel.getUnusedPos();
    if (!place) {
      this.FSM.setNextState(ST_LEAVE);
      return;
    }
    this.posNum = place;
    // Held before the walk begins, so that nobody else picks this place in the meantime.
    this.panel.holdOnePos(place);
    const { x, y } = this.panel.getPosInfoByPosNum(place);
    this.guest.moveSpeed = PACE.hungry;
    // The king needs a free place like any other guest, but stands in the middle at x = 0 rather
    // than at that place.
    if (this.bBigStomachKing) this.guest.goTo(0, y - LEANING, () => this.FSM.setNextState(ST_KING_WAIT_FOOD));
    else this.guest.goTo(x, y, () => this.FSM.setNextState(ST_WAIT_FOOD));
  }
  private leavePlace(): void {
    if (this.posNum) this.panel.clearOnePos(this.posNum);
    this.posNum = 0;
  }
  private saysOneOf(bubbles: readonly string[]): void {
    this.guest.say(this.panel.pickLine(bubbles));
  }

  // ——— waiting

  private inWaitFood(): void {
    // Keeps an open order if the state is entered again.
    if (this.needFoodItems.length > 0) return;
    this.requestId = game.mgrNightBBQ.getRequestId(this.spineId) ?? 0;
    const { requestId } = this;
    this.needFoodItems = requestId ? (game.mgrNightBBQ.getNeedFoodItems(requestId) ?? []) : [];
    // No order drawn, an unknown order and an empty one all end here: the guest leaves unserved.
    if (this.needFoodItems.length === 0) {
      console.warn('没有needFoodItems', this.needFoodItems, this.spineId, requestId, this.bBigStomachKing);
      this.FSM.setNextState(ST_OUT);
      return;
    }
    const { turnover, bHighValue } = cfg.get_night_BBQ_customer_request_db(requestId)!;
    this.turnover = turnover;
    this.labelTurnover.string = String(turnover);
    const spots = [this.nodeFood1, this.nodeFood2, this.nodeFood3];
    for (const [i, spot] of spots.entries()) {
      const item = this.needFoodItems[i];
      spot.active = item !== undefined;
      if (!item) continue;
      // The wish keeps the picture on the card as its `foodNode`, so `tryMatchFood` can remove it
      // when the piece is served.
      item.foodNode = spot.addChild(new FoodPicture(item));
      item.foodNode.scale = CARD_FOOD_SCALE;
      const [spice] = item.condiments;
      if (spice) item.foodNode.addChild(picture(`game/barbecue/jar${spice}`, JAR)).setPosition(JAR.x, JAR.y);
    }
    if (bHighValue) for (const paper of this.nodeRequest.children) paper.color = GOLDEN;
    this.nodeRequest.active = true;
    this.nodeTurnover.active = true;
    // Follows the number of foods: two give 2 × 36 + 50 = 122, which puts the price at x = 55.
    const width = this.needFoodItems.length * 36 + 50;
    this.nodeTurnover.setPosition(width / 2 - 6, this.nodeRequest.y + 86);
    this.guest.head = this.nodeRequest.y + HEAD.card;
    this.saysOneOf(this.customerConfig.enterBubbles);
  }
  private exeWaitFood(dt: number): void {
    // Without this, patience could run out during the blow and start another exit before the guest
    // flies off.
    if (this.bInAtkAnim) return;
    const { patience, overRedTempRatio } = this.customerConfig;
    this.curWaitingFoodTime += dt;
    // Kept between 0 and 1, because the last frame may go past `patience`.
    showPatience(this.progressBar, Math.max(0, Math.min(1, 1 - this.curWaitingFoodTime / patience)));
    if (this.curWaitingFoodTime >= patience) this.FSM.setNextState(random() < overRedTempRatio ? ST_RED_TEMP : ST_OUT);
  }
  /**
   * Gives 0 for a guest who isn't waiting, angry guests included.
   */
  getRestWaitTime(): number {
    return this.isIn(ST_WAIT_FOOD, ST_KING_WAIT_FOOD) ? this.customerConfig.patience - this.curWaitingFoodTime : 0;
  }
  /**
   * Still lists the wishes of an angry guest, who can be served too.
   */
  getNeedFoodItems(): readonly BBQFoodItem[] {
    return this.isCanPutFood() ? this.needFoodItems : [];
  }

  // ——— angry customers

  private inRedTemp(): void {
    this.guest.play('angry');
    // Repeats until `calmDown` stops it, so each way out of this state has to call that.
    tween(this.nodeSpinePa).to(0.07, { x: 3 }).to(0.07, { x: -3 }).repeat().start();
    if (this.guest.spine) this.guest.spine.color = 0xffb0a0;
  }
  private exeRedTemp(dt: number): void {
    if (this.bInAtkAnim) return;
    const { redTempDuration, redTempEggInterval, redTempEggRatio } = game.mgrNightBBQ.baseConfig;
    this.passedRedTempTime += dt;
    this.passedThrowTime += dt;
    if (this.passedRedTempTime >= redTempDuration) {
      this.FSM.setNextState(ST_OUT);
      return;
    }
    if (this.passedThrowTime < redTempEggInterval) return;
    // Starts again whether or not something is thrown. With an interval of 3 and a duration of 10
    // seconds there are three chances, after about 3, 6 and 9 seconds.
    this.passedThrowTime = 0;
    if (random() >= redTempEggRatio) return;
    this.throwItem();
    this.saysOneOf(this.customerConfig.redTempThrowBubbles);
  }
  private throwItem(): void {
    this.panel.throwEgg(this.middle());
  }
  private calmDown(): void {
    stopTweens(this.nodeSpinePa);
    // The shake can stop off centre, so the figure is put back.
    this.nodeSpinePa.x = 0;
    if (this.guest.spine) this.guest.spine.color = color.white;
  }

  // ——— receiving food

  isInHitArea(at: Point): boolean {
    // Measured from the guest's feet: the area is 156 units wide and 256 high.
    const { x, y } = this.toLocal(at);
    return Math.abs(x) <= REACH.side && y >= -REACH.below && y <= REACH.above;
  }
  /** Whether the guest can be handed food now. Never true for the king, who takes it from the grill. */
  isCanPutFood(): boolean {
    return !this.bInAtkAnim && this.isIn(ST_WAIT_FOOD, ST_RED_TEMP);
  }
  /** Highlights the guest while food is held over them. */
  lightUp(bOver: boolean): void {
    this.nodeActive.active = bOver;
  }
  showEnterPaoPao(): void {
    this.saysOneOf(this.customerConfig.enterBubbles);
  }

  /**
   * Compares the food with the open wishes and uses up the first that it fits, so two equal wishes
   * need two pieces. The caller takes the food off the grill in either case.
   */
  tryMatchFood(food: BBQFoodItem): void {
    const { rightFoodBubbles, wrongFoodBubbles } = this.customerConfig;
    const i = this.needFoodItems.findIndex((wish) => isTaken(wish, food));
    if (i < 0) {
      this.saysOneOf(wrongFoodBubbles);
      this.panel.onWrongFood(whyNotTaken(food, this.needFoodItems), food, this.middle());
      return;
    }
    const [eaten] = this.needFoodItems.splice(i, 1);
    eaten!.foodNode?.destroy();
    this.eaten++;
    this.hop();
    this.saysOneOf(rightFoodBubbles);
    // Runs for each piece, so an order of three foods adds three calls.
    game.mgrNightBBQ.addSellCustomerCount();
    if (this.needFoodItems.length > 0) return;
    // Has to be set before the state changes, because `inOut` reads it. The full price is paid
    // here, once the last wish is gone.
    this.bFinished = true;
    this.panel.flyCoin(this.middle(), this.turnover);
    this.FSM.setNextState(ST_OUT);
  }
  /**
   * Moves `nodeSpine` rather than `nodeSpinePa`, so that it doesn't interfere with the shaking of
   * an angry guest.
   */
  private hop(): void {
    tween(this.nodeSpine).to(0.12, { y: 14 }, ease.quadOut).to(0.16, { y: 0 }, ease.quadIn).start();
  }
  private middle(): Point {
    return this.toWorld({ x: 0, y: 70 });
  }

  // ——— knocked away

  /** Returns whether the hammer hit this guest. */
  doAttack(): boolean {
    // Rules out the king, guests who are walking and a guest who is already being hit.
    if (!this.isCanPutFood()) return false;
    this.bInAtkAnim = true;
    this.calmDown();
    this.guest.play('ganhai_zhongdu');
    // The guest is squashed for 0.06 + 0.35 = 0.41 seconds before the hit is counted and the
    // flight begins.
    tween(this.nodeSpinePa)
      .to(0.06, { scaleY: 0.72 }, ease.quadOut)
      .delay(KNOCKED_SECONDS)
      .call(() => {
        this.bInAtkAnim = false;
        this.nodeSpinePa.scaleY = 1;
        game.mgrNightBBQ.addHitCustomerCount();
        this.FSM.setNextState(ST_GO_RUN);
      })
      .start();
    return true;
  }
  private inGoRun(): void {
    this.hideRequest();
    this.saysOneOf(this.customerConfig.hitToGoBubbles);
    this.leavePlace();
    this.guest.stand();
    tween<vNightBBQCustomer>(this).to(1, { x: FAR, y: this.endY }, ease.circIn).removeSelf().start();
    // Five turns while shrinking to half size. They act on the inner node, so they don't affect
    // the flight of the guest itself.
    tween(this.nodeSpinePa).by(1, { angle: 1800, scaleX: -0.5, scaleY: -0.5 }).start();
  }

  // ——— leaving

  private hideRequest(): void {
    this.nodeRequest.active = false;
    this.nodeTurnover.active = false;
    this.nodeBigStomachKing.active = false;
    this.nodeActive.active = false;
    // The order card had raised the speech bubbles; without it they return to the guest's head.
    this.guest.head = this.bBigStomachKing ? HEAD.king : HEAD.free;
  }
  private inOut(): void {
    const { overGoodBubbles, overBadBubbles } = this.customerConfig;
    // The guest may come straight from anger, so the shaking and the red colour have to end first.
    this.calmDown();
    this.hideRequest();
    this.saysOneOf(this.bFinished ? overGoodBubbles : overBadBubbles);
    // `bFinished` remains false for the king, who isn't served through `tryMatchFood`. He leaves
    // with one of the `overBadBubbles` and without a face.
    if (this.bFinished) this.panel.playFaceGoodAnim(this.toWorld());
    else if (!this.bBigStomachKing) this.panel.playFaceBadAnim(this.toWorld());
    this.walkOut();
  }
  private walkOut(pace: number = PACE.strolling): void {
    // Frees the place when the walk begins, so the next guest needn't wait until this one is out
    // of sight.
    this.leavePlace();
    this.guest.moveSpeed = pace;
    // Destroying the guest at the end also takes them off the stall's list, through `onDestroy`.
    this.guest.goTo(this.endX, this.endY, () => this.destroy(), false);
  }
  /** Pays for the part of the order that the guest has already had, when they can't stay for the rest. */
  payForPart(): void {
    // Two of three pieces eaten from an order of 50 元 pay 50 × 2 / 3, rounded to 33. Without an
    // order this is 0 / 0, but the check for `eaten` below keeps the result from being used.
    const share = this.eaten / (this.eaten + this.needFoodItems.length);
    // `isCanPutFood` is false for a guest whose order is complete, so nobody who has paid in full
    // pays again.
    if (this.eaten > 0 && this.isCanPutFood()) this.panel.flyCoin(this.middle(), Math.round(this.turnover * share));
  }
  /** Sends the guest away because the king comes. A guest who has just been hit is already on the way out. */
  scareAway(): void {
    // Comes first, because the guest no longer counts as waiting once another state is set.
    this.payForPart();
    if (!this.isIn(ST_GO_RUN)) this.FSM.setNextState(ST_SCARE_AWAY);
    // Frees the place at once, or the king would find none.
    this.leavePlace();
  }
  private inScareAway(): void {
    this.calmDown();
    this.hideRequest();
    this.guest.say('大胃王来了！', 2);
    this.walkOut(PACE.scared);
  }

  // ——— the king

  private inKingWaitFood(): void {
    this.nodeBigStomachKing.active = true;
    this.guest.head = this.nodeBigStomachKing.y + HEAD.card;
    this.saysOneOf(this.customerConfig.enterBubbles);
    for (const slot of KING_SLOTS) this.generateKingRequest(slot);
  }
  private exeKingWaitFood(dt: number): void {
    const { patience } = this.customerConfig;
    this.curWaitingFoodTime += dt;
    showPatience(this.progressBar2, Math.max(0, Math.min(1, 1 - this.curWaitingFoodTime / patience)));
    // Doesn't return, so the king can still take food in the frame in which his patience ends.
    if (this.curWaitingFoodTime >= patience) this.FSM.setNextState(ST_OUT);
    this.panel.tryEatAllFood(this.middle(), this);
  }
  private generateKingRequest(slot: KingSlot, bShow = true): void {
    // Each order is drawn on its own, so two of them may ask for the same food.
    const drawn = randomOne(Object.values(cfg.get_night_BBQ_big_stomach_king_request_db_map()));
    if (!drawn) return;
    const amount = random(...drawn.amount);
    this.kingRequests.set(slot, { foodId: drawn.foodId, amount, price: amount * drawn.price });
    // `bShow` is false while the card of the finished order has yet to shrink away.
    if (bShow) this.showKingRequest(slot);
  }
  private showKingRequest(slot: KingSlot): void {
    const { foodId, amount, price } = this.kingRequests.get(slot)!;
    const want = this[`nodeWant${slot}`];
    want.removeAllChildren();
    want.addChild(new FoodPicture({ foodId, state: BBQ_FOOD_STATE.mature, condiments: [] })).scale = CARD_FOOD_SCALE;
    this[`labelAmount${slot}`].string = `x${amount}`;
    this[`labelPrice${slot}`].string = formatNumToStr(price);
  }
  private slotThatWants(foodId: number): KingSlot | undefined {
    // If two orders want the same food, the lower number is served first. An order at 0 is passed
    // over, so further pieces count for the next one.
    return KING_SLOTS.find((slot) => {
      const request = this.kingRequests.get(slot);
      return request?.foodId === foodId && request.amount > 0;
    });
  }
  isFoodCanEat(foodId: number): boolean {
    return this.slotThatWants(foodId) !== undefined;
  }
  /** Counts one piece of this food as eaten. Returns the number of the order it belonged to, or −1. */
  eatFood(foodId: number): KingSlot | -1 {
    const slot = this.slotThatWants(foodId);
    if (!slot) return -1;
    // Only the count changes here. The card follows in `refreshRequestUi`, when the bite has
    // reached the king.
    this.kingRequests.get(slot)!.amount--;
    game.mgrNightBBQ.addSellCustomerCount();
    return slot;
  }
  /** Called after each bite of the king. A complete order is paid and replaced by a new one. */
  refreshRequestUi(slot: KingSlot): void {
    // Read before the order is replaced below, since the coins are for the old one.
    const { amount, price } = this.kingRequests.get(slot)!;
    this.hop();
    if (amount > 0) {
      this.showKingRequest(slot);
      return;
    }
    // Replaced at once, so the king can already eat for the new order while the old card shrinks.
    // A second bite that lands together with the last one then finds the new order and doesn't pay
    // for the old one again.
    this.generateKingRequest(slot, false);
    this.panel.flyCoin(this.middle(), price);
    const node = this[`nodeOrder${slot}`];
    stopTweens(node);
    tween(node)
      .to(0.3, { scaleX: 0, scaleY: 0 })
      .call(() => this.showKingRequest(slot))
      .to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut)
      .start();
  }
}
