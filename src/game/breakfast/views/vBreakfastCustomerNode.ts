import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { StallGuest } from '@/world/stage/StallGuest';
import { showPatience } from '@/world/stage/stall';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { Timer } from '@/zvframework/Timer';
import { random, randomOne } from '@/zvframework/tools/random';
import { view } from '@/zvframework/view/view';
import { BREAKFAST_FOOD_TYPE, cakeFood, FOOD_TYPE, type FoodItem, isCake, isFoodItemSame, normalFood, recipeOf } from '../foodItem';
import type prefab from './vBreakfastCustomerNode.prefab';
import type { vBreakfastStandDialog } from './vBreakfastStandDialog';

const ST_APPROACH = 1;
const ST_GO_TO_FOOD_POS = 2;
const ST_WAIT_FOOD = 4;
const ST_OUT = 5;

const [FAR, EDGE] = [30, -130] as const;
const ENDS = 700;
/** The x, as a distance from the middle, at which a passer-by decides whether to stop. */
const DECISION_X = { [FAR]: 400, [EDGE]: 200 } as const;
const WALK = 100;
/** Speed of a customer in the lesson, who has to be there at once. */
const LESSON_SPEED = 10_000;
const leftDirectionPos: readonly number[] = [2, 4, 6];
const topLeftPos: readonly number[] = [4, 6];
const topRightPos: readonly number[] = [1, 3];
/** Places at which the text of the lesson covers no order. */
const taughtPos: readonly number[] = [4, 5, 6];
/** `far`: scale of a figure at the far kerb. `nearer`: added for each unit towards the counter. */
const SIZE = { far: 0.37, nearer: 0.0006 };
const FIRST_CAKE = [1001, 1002, 1004] as const;
/** Share of patience below which a guest is angry. In the lesson patience stays above it. */
const ANGRY_BELOW = 0.33;
const PATIENT = 0.7;
const STARE_TIME = 1.6;
/** Height of the speech bubble above the feet, so that it covers no order of the customers at the counter. */
const BUBBLE_HEIGHT = 98;
/** Inner width of the order card, which leaves room for the neighbours' cards. */
const CARD_WIDTH = 124;
/** Colour of the order card whose materials are lit. */
const NEXT_CARD_COLOR = 0xffe39a;

export interface BreakfastCustomerContext {
  panel: vBreakfastStandDialog;
  spineId: string;
  /** Number of the customer in the lesson, 1 to 3; else 0. */
  guideCustomerNum: number;
}

/** A customer: walks by, stops or not, and orders one or two foods. */
export class vBreakfastCustomerNode extends view<typeof prefab, BreakfastCustomerContext>() {
  readonly guest = this.addComponent(StallGuest);
  private readonly FSM = new SFSM();
  private readonly panel = this.context.panel;
  readonly spineId = this.context.spineId;
  readonly guideNum = this.context.guideCustomerNum;
  private readonly bInitTop = random() < 0.5;
  private readonly isCurDirectionLeft = random() < 0.5;
  private readonly laneY = this.bInitTop ? FAR : EDGE;
  private readonly endX = this.isCurDirectionLeft ? -ENDS : ENDS;
  private posNum = 0;
  needFoodItems: FoodItem[] = [];
  private oldNeedFoodItems: FoodItem[] = [];
  private curFlyingFoodItems: FoodItem[] = [];
  private shownFoods: (FoodItem | undefined)[] = [];
  private waitingFoodTime = 10;
  private curWaitingFoodTime = 0;
  private storyId = 0;
  private bServed = false;
  /** Whether their pancake is the one being made now. */
  bNext = false;

  override onResourceLoaded(): void {
    this.setPosition(-this.endX, this.laneY);
    this.guest.head = BUBBLE_HEIGHT;
    if (this.guideNum > 0) {
      this.nodeSpine.active = false;
      this.guest.moveSpeed = LESSON_SPEED;
    }
    const storyId = game.mgrBreakfast.getTriggerStoryId(this.spineId);
    if (storyId && this.panel.isCanShowStoryCustomer()) {
      this.storyId = storyId;
      this.panel.showStoryCustomer();
    }
    this.guest.wear(this.spineId, 1, this.nodeSpine);
    this.nodeFood1.active = false;
    this.nodeFood2.active = false;
    tween(this.nodeAnger).to(0.4, { scaleX: 1.1, scaleY: 1.1 }).to(0.4, { scaleX: 0.9, scaleY: 0.9 }).repeat().start();
    tween(this.nodeMark).by(0.5, { y: 6 }, ease.sineInOut).by(0.5, { y: -6 }, ease.sineInOut).repeat().start();
    this.FSM.rgState(ST_APPROACH, this.inApproach, this.exeApproach, null, this);
    this.FSM.rgState(ST_GO_TO_FOOD_POS, this.inGoToFoodPos, null, null, this);
    this.FSM.rgState(ST_WAIT_FOOD, this.inWaitFood, this.exeWaitFood, null, this);
    this.FSM.rgState(ST_OUT, this.inOut, null, null, this);
    this.FSM.setNextState(ST_APPROACH);
  }

  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    this.nodeSpine.scale = SIZE.far + (FAR - this.y) * SIZE.nearer;
    if (this.panel.isInStory) return;
    this.FSM.update(Math.min(dt, 0.1));
    this.nodeMark.active = this.storyId > 0;
    // Otherwise the button would catch taps that are meant for others.
    this.buttonClick.node.active = this.storyId > 0;
    const isWaiting = this.bInWaitingFood && this.needFoodItems.length > 0;
    this.nodeAnger.active = isWaiting && this.progressBar.progress < ANGRY_BELOW;
    this.nodeFood.active = isWaiting;
    if (isWaiting) this.showWishes();
  }

  // ——— arriving

  private inApproach(): void {
    this.guest.goTo(this.endX, this.laneY);
  }
  private exeApproach(): void {
    const limit = DECISION_X[this.laneY];
    if (this.isCurDirectionLeft ? this.x >= limit : this.x <= -limit) return;
    if (this.guideNum > 0 || 100 * random() < this.panel.getBuyRatio()) this.FSM.setNextState(ST_GO_TO_FOOD_POS);
    else this.passBy();
  }
  private passBy(): void {
    this.showPaopao(1);
    this.FSM.setNextState(ST_OUT);
  }
  private inGoToFoodPos(): void {
    const near = this.isCurDirectionLeft ? topLeftPos : topRightPos;
    const mayStand = (pos: number) => (this.guideNum > 0 ? taughtPos.includes(pos) : !this.bInitTop || near.includes(pos));
    const place = randomOne(this.panel.getUnusedPos().filter(mayStand));
    if (!place) {
      this.passBy();
      return;
    }
    this.posNum = place;
    this.panel.holdOnePos(place);
    const { x, y } = this.panel.getPosInfoByPosNum(place);
    this.guest.goTo(x, y, () => this.FSM.setNextState(ST_WAIT_FOOD));
  }

  // ——— waiting

  get bInWaitingFood(): boolean {
    return this.FSM.getCurState() === ST_WAIT_FOOD && this.FSM.getNextState() === ST_WAIT_FOOD;
  }
  private inWaitFood(): void {
    const { panel, guideNum } = this;
    const drawn = game.mgrBreakfast.getNeedFoodIds(panel.selectedFoodInfo, panel.selectedMeatIds, this.spineId);
    if (drawn.length === 0) {
      game.mgrTip.showMsgTip('你这啥也没有啊');
      this.FSM.setNextState(ST_OUT);
      if (guideNum === 0) panel.noteSoldOut();
      return;
    }
    this.nodeSpine.active = true;
    this.needFoodItems = guideNum > 0 ? [this.lesson(guideNum)] : drawn;
    this.oldNeedFoodItems = [...this.needFoodItems];
    this.waitingFoodTime = this.needFoodItems.reduce(
      (sum, { foodId }) => sum + (cfg.get_breakfast_food_db(foodId)?.waitTime ?? game.mgrBreakfast.CAKE_FOOD_WAIT_TIME),
      0,
    );
    this.faceTable();
    if (guideNum === 1) game.mgrGuide.trySendMsg('customer1Enter');
  }
  private faceTable(): void {
    this.guest.face(leftDirectionPos.includes(this.posNum));
  }
  /** Looks at the griddle for a moment. */
  stare(): void {
    if (!this.bInWaitingFood) return;
    this.guest.face(this.x > 0);
    Timer.callLater(STARE_TIME, () => this.bInWaitingFood && this.faceTable(), this);
  }
  private lesson(guideNum: number): FoodItem {
    const { panel } = this;
    if (guideNum === 1) return normalFood(panel.getFirstDrink());
    return guideNum === 2 ? normalFood(panel.getFirstBaozi()) : cakeFood([...FIRST_CAKE, panel.getFirstMeat()]);
  }
  private exeWaitFood(dt: number): void {
    // While all ordered food is flying to the customer they don't lose patience.
    if (this.curFlyingFoodItems.length >= this.oldNeedFoodItems.length) return;
    this.curWaitingFoodTime += dt;
    const left = Math.min(1, 1 - this.curWaitingFoodTime / this.waitingFoodTime);
    showPatience(this.progressBar, this.guideNum > 0 ? Math.max(PATIENT, left) : left);
    if (left > 0 || this.guideNum > 0) return;
    this.showPaopao(2);
    this.FSM.setNextState(ST_OUT);
  }
  /** Patience left, from 1 to 0. */
  get patienceLeft(): number {
    return 1 - this.curWaitingFoodTime / this.waitingFoodTime;
  }
  get secondsLeft(): number {
    return this.waitingFoodTime - this.curWaitingFoodTime;
  }
  private showWishes(): void {
    for (const part of this.nodeFood.children) part.color = this.bNext ? NEXT_CARD_COLOR : color.white;
    for (const [i, spot] of [this.nodeFood1, this.nodeFood2].entries()) {
      const wish = this.needFoodItems[i];
      if (wish === this.shownFoods[i]) continue;
      this.shownFoods[i] = wish;
      spot.removeAllChildren();
      spot.active = wish !== undefined;
      if (!wish) continue;
      spot.addChild(game.mgrBreakfast.generateCakeNeedNode(wish));
      if (isCake(wish)) spot.addChild(recipeOf(wish, this.roomFor(wish)));
    }
  }

  /** Width left for a pancake's materials on the card, beside the other ordered food. */
  private roomFor(wish: FoodItem): number {
    const beside = this.needFoodItems.find((one) => one !== wish);
    return CARD_WIDTH - (beside ? (isCake(beside) ? CARD_WIDTH / 2 : 48) : 0);
  }

  // ——— being served

  addGetFoodId(foodItem: FoodItem): void {
    this.curFlyingFoodItems.push(foodItem);
  }
  /** Ordered food that isn't flying to the customer yet. */
  get openWishes(): FoodItem[] {
    const open = [...this.oldNeedFoodItems];
    for (const sent of this.curFlyingFoodItems) {
      const i = open.findIndex((one) => isFoodItemSame(one, sent));
      if (i >= 0) open.splice(i, 1);
    }
    return open;
  }
  isNeedFoodItem(foodItem: FoodItem): boolean {
    return this.openWishes.some((one) => isFoodItemSame(one, foodItem));
  }
  isFoodItemSame(a: FoodItem, b: FoodItem): boolean {
    return isFoodItemSame(a, b);
  }
  isHadAllNeedFood(): boolean {
    return this.needFoodItems.length === 0;
  }
  getFoodPos(): Point {
    return this.nodeLayout.toWorld();
  }
  getOneFood(foodItem: FoodItem, priceIncrease: number): void {
    const { mgrBreakfast } = game;
    const i = this.needFoodItems.findLastIndex((one) => isFoodItemSame(one, foodItem));
    if (i < 0) return;
    this.needFoodItems.splice(i, 1);
    const isCake = foodItem.foodType === BREAKFAST_FOOD_TYPE.cake;
    mgrBreakfast.addSellCakeTotalNum(isCake ? FOOD_TYPE.cake : cfg.get_breakfast_food_db(foodItem.foodId)!.type);
    this.hop();
    this.panel.finishCustomerGetMoney(this, mgrBreakfast.calcSalePrice(foodItem, priceIncrease), () => this.onPaid());
  }
  private hop(): void {
    tween(this.nodeSpine).to(0.12, { y: 14 }, ease.quadOut).to(0.16, { y: 0 }, ease.quadIn).start();
  }
  /** Counts the customer once, even if two foods arrive together. */
  private onPaid(): void {
    if (this.bServed || !this.isHadAllNeedFood()) return;
    this.bServed = true;
    game.mgrBreakfast.addServicedCustomerCount(this.spineId);
    this.panel.serviceCustomer();
    if (!this.isValid || !this.bInWaitingFood) return;
    this.showPaopao(3);
    this.FSM.setNextState(ST_OUT);
  }

  // ——— leaving

  private inOut(): void {
    const { guest } = this;
    guest.moveSpeed = WALK;
    this.nodeSpine.active = true;
    this.storyId = 0;
    if (this.posNum) this.panel.clearOnePos(this.posNum);
    this.posNum = 0;
    guest.face(this.endX < this.x);
    guest.goTo(this.x, this.laneY, () => guest.goTo(this.endX, this.laneY, () => this.destroy(), false), false);
  }
  protected override onDestroy(): void {
    super.onDestroy();
    this.panel.removeCustomer(this);
  }

  /** Shows a speech bubble. Customers on the far side of the street say nothing. */
  showPaopao(kind: 1 | 2 | 3): void {
    if (this.bInitTop) return;
    this.guest.say(randomOne(cfg.get_breakfast_customer_db(this.spineId)![`descPool${kind}`]) ?? '');
  }

  // ——— stories

  onTouchButtonClick(): void {
    const { storyId, panel, spineId } = this;
    if (!storyId || panel.isInStory) return;
    panel.isInStory = true;
    game.mgrStory.playStory(storyId, '', [], () => {
      game.mgrBreakfast.finishStory(spineId, storyId);
      const { taskId } = cfg.get_breakfast_customer_db(spineId)!;
      if (taskId) game.mgrPlot.unlockNewTaskId(taskId);
      this.storyId = 0;
      panel.isInStory = false;
    });
  }
}
