import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { contains, type Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { isInterrupted } from '@/kit/isInterrupted';
import { color } from '@/kit/style';
import { ambientAt, colorOf } from '@/world/light/ambientAt';
import { countAloud, LAST_SECONDS } from '@/world/stage/countAloud';
import { floatUp } from '@/world/stage/floatUp';
import { type Held, isHeldOver, StallPlaces, tapOrDrag } from '@/world/stage/stall';
import { Const } from '@/zvframework/Const';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { convertHour2String, formatNumToStr } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { FOOD_STATE, FOOD_TYPE, type FoodItem, generateCakeNeedNode, type SelectedFoodInfo } from '../foodItem';
import { packLeftovers, tellShiftIsOver } from '../stall/closing';
import { type FoodSlot, FoodSlots, iconOf } from '../stall/FoodSlots';
import { Griddle } from '../stall/Griddle';
import { Rush } from '../stall/Rush';
import { letSteamRise } from '../stall/steam';
import type { vBreakfastCustomerNode } from './vBreakfastCustomerNode';
import type prefab from './vBreakfastStandDialog.prefab';

export interface BreakfastStandContext {
  selectedFoodInfo: SelectedFoodInfo;
  selectedMeatIds: number[];
  /** Percent of the passers-by who stop. */
  buyRatio: number;
  /** Percent above the market price. */
  priceIncrease: number;
}
export interface KeptCake {
  foodItem: FoodItem | null;
  readonly node: Node;
  /** Still in the air. */
  bComing?: boolean;
}

const GUIDE = 109;
const LESSON_GIFTS = [
  [1007, ITEM_REASON_DB_ID.breakfastLessonSausage],
  [1004, ITEM_REASON_DB_ID.breakfastLessonScallion],
] as const;
const GIFT_KEEPS = 2;

const LONGEST_FRAME = 0.1;
const REFRESH = 0.1;
const FLY = 0.3;
/** Seconds until it is ready. */
const COOKS = { baozi: 2.8, bbq: 2 } as const;
const LID = 710_014_007;
/** The sun comes over the roofs until half past eight. */
const DAWN = {
  time: [7, 8.5],
  colors: [
    { x: 255, y: 216, z: 178 },
    { x: 255, y: 255, z: 255 },
  ],
};
const storyCustomerCd = 60;
const chuanDanDeltaValue = 0.2;
const CHUANDAN_REST = 3;

const now = (): number => platform.ticks() / 1000;
const toTenth = (yuan: number): number => Math.round(yuan * 10) / 10;

/** A morning at the stall, as one sees it over the griddle. */
export class vBreakfastStandDialog extends dialog<typeof prefab, BreakfastStandContext>() {
  readonly guideId = GUIDE;
  selectedFoodInfo: SelectedFoodInfo = {};
  selectedMeatIds: number[] = [];
  buyRatio = 0;
  priceIncrease = 0;
  curfoodInfo!: { [FOOD_TYPE.drink]: FoodSlots; [FOOD_TYPE.baozi]: FoodSlots; [FOOD_TYPE.bbq]: FoodSlots };
  curCakefoodInfo: KeptCake[] = [];
  /** Material type → the boxes beside the griddle. */
  readonly cakeMaterialInfo: Record<number, { materialId: number; node: Node }[]> = {};
  readonly customers: Record<string, vBreakfastCustomerNode> = {};
  private places!: StallPlaces;
  griddle!: Griddle;

  private readonly rush = new Rush();
  private bChuanDanCustomer = false;
  private guideCustomerNum = 0;
  isInStory = false;
  private lastShowStoryCustomerTime = now();
  servicedCustomerNum = 0;
  /** Money that is still in the air. */
  private readonly owed = new Set<() => void>();
  private bAsked = false;
  private bSettled = false;

  override _isFullscreenDialog(): boolean {
    return true;
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return ['game/breakfast/street', 'game/stall/bin', 'people/p1/torso'].map((path) => ({ path, assetType: ASSET.spriteFrame }));
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.bFullScreen = true;
    this.bTimeLapse = true;
    game.mgrBreakfast.resetInfo();
    Object.assign(this, this.context);
    this.places = new StallPlaces([this.nodePos1, this.nodePos2, this.nodePos3, this.nodePos4, this.nodePos5, this.nodePos6]);
    for (const desk of [this.nodeDesk1, this.nodeDesk2, this.nodeDesk3]) desk.zIndex = Math.round(-(desk.y - 34));
    this.curfoodInfo = {
      [FOOD_TYPE.drink]: new FoodSlots([this.nodeDrink1, this.nodeDrink2, this.nodeDrink3]),
      [FOOD_TYPE.baozi]: new FoodSlots([this.nodeBaozi1, this.nodeBaozi2, this.nodeBaozi3]),
      [FOOD_TYPE.bbq]: new FoodSlots([this.nodeBarbecue1, this.nodeBarbecue2, this.nodeBarbecue3]),
    };
    this.curCakefoodInfo = [this.nodeCake1, this.nodeCake2, this.nodeCake3, this.nodeCake4].map((node) => ({ foodItem: null, node }));
    const drinks = this.curfoodInfo[FOOD_TYPE.drink];
    for (const [i, id] of (this.selectedFoodInfo[FOOD_TYPE.drink] ?? []).entries()) drinks.put(drinks.slots[i]!, id, FOOD_STATE.finish);
    if (!this.bTaught) this.prepareLesson();
    game.mgrTask.commitData('MSG_SET_UP_BREAKFAST_STALL', 1);
    this.fillBoxes();
    this.fillMakeButtons();
    this.griddle = new Griddle(this);
    tapOrDrag(
      this.nodeOperation,
      (at) => this.onTap(at),
      (at) => this.pickUp(at),
    );
    this.progressBarChuanDan.progress = 0;
    letSteamRise([...this.steam, ...this.smoke, this.nodeAnimCake], this.nodeAnimFire);
    this.showPrice();
    this.refresh();
    Timer.callLoop(REFRESH, () => this.refresh(), this);
  }

  // ——— the first morning

  private get bTaught(): boolean {
    return game.mgrGuide.isGuideCompleted(GUIDE);
  }
  private prepareLesson(): void {
    const today = game.mgrGameTimer.getCurDayIndex();
    if (this.selectedMeatIds.length === 0) this.selectedMeatIds = [LESSON_GIFTS[0][0]];
    for (const [itemId, reason] of LESSON_GIFTS)
      if (game.mgrBag.getItemAmount(itemId) < 1) game.mgrBag.addItemAmount(itemId, 1, reason, true, 0, today, GIFT_KEEPS);
    const parts = {
      nodeDrink1: this.nodeDrink1,
      makeBaozi1: this.buttonMakeBaozi1.node,
      nodeBaozi1: this.nodeBaozi1,
      buttonMianliao: this.buttonMianliao.node,
      buttonEgg: this.buttonEgg.node,
      buttonMeat: this.buttonMeat1.node,
      buttonMaterial2: this.buttonMaterial2.node,
      nodeCakeBoard: this.nodeCakeBoard,
    };
    for (const [name, node] of Object.entries(parts)) game.mgrGuide.registerGuideNode(`vBreakfastStandDialog.${name}`, node);
    game.mgrGuide.startGuide(GUIDE, 0);
  }
  getFirstDrink(): number {
    return this.selectedFoodInfo[FOOD_TYPE.drink]![0]!;
  }
  getFirstBaozi(): number {
    return this.selectedFoodInfo[FOOD_TYPE.baozi]![0]!;
  }
  getFirstMeat(): number {
    return this.selectedMeatIds[0]!;
  }

  // ——— time

  /** While one looks at the price the street goes on; under anything else it stands still. */
  private get bPaused(): boolean {
    return isInterrupted(this) && DialogBase.opened.at(-1)?._viewName !== 'vBreakfastChangePriceDialog';
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded() || this.bSettled) return;
    this.bTimeLapse = !this.bPaused;
    if (!this.bTimeLapse) return;
    if (game.mgrGameTimer.getHour() > game.mgrBreakfast.openTimes[1]) {
      this.closeForToday();
      return;
    }
    this.generateCustomers();
    this.griddle.update(Math.min(dt, LONGEST_FRAME));
  }
  /** Once; a question that has gone without an answer is answered by going home. */
  private closeForToday(): void {
    if (this.bAsked) {
      this.settle();
      return;
    }
    this.bAsked = true;
    game.mgrTip.alertPrompt('摆早餐摊结束', '已经十点了，大家都在上班了，明天早上再来卖早餐吧。', '确定', () => this.settle());
  }
  override onTouchButtonClose(touch: Touch): void {
    if (!touch.isClick() || this.bSettled) return;
    game.mgrTip.alertPrompt2('收摊', '还没到十点，现在就收摊吗？卖掉的钱都是你的。', '再卖会儿', '收摊', null, () => this.settle());
  }
  private settle(): void {
    if (this.bSettled || this.bClosing) return;
    this.bSettled = true;
    this.bTimeLapse = false;
    const leftovers = this.packUp();
    const { servicedCustomerNum: serviceNum } = this;
    game.mgrDirector.openDialog('vBreakfastOverDialog', { serviceNum, leftovers, fOnDialogClose: () => this.closeDialog(true) });
  }
  private packUp(): number {
    for (const pay of [...this.owed]) pay();
    const cooked = [FOOD_TYPE.baozi, FOOD_TYPE.bbq].flatMap((type) => this.curfoodInfo[type as 2 | 4].slots.map(({ foodItem }) => foodItem));
    const kept = this.curCakefoodInfo.map(({ foodItem }) => foodItem);
    return packLeftovers([...cooked, ...kept].filter((food) => food !== null));
  }
  override onForcedClose(): void {
    if (this.bSettled || !this.isResourceLoaded()) return;
    this.bSettled = true;
    this.packUp();
    tellShiftIsOver();
  }
  protected override onDestroy(): void {
    for (const pay of [...this.owed]) pay();
    super.onDestroy();
  }

  // ——— who comes

  private generateCustomers(): void {
    if (!this.bTaught) {
      if (this.guideCustomerNum < 3) this.startCustomer(++this.guideCustomerNum);
      return;
    }
    if (this.bChuanDanCustomer || this.rush.next()) this.startCustomer();
    this.bChuanDanCustomer = false;
  }
  private startCustomer(guideCustomerNum = 0): void {
    const spineId = game.mgrBreakfast.getCustomerByFoodInfo(this.selectedFoodInfo, this.customers);
    if (!spineId) return;
    const customer = game.mgrDirector.createView('vBreakfastCustomerNode', { panel: this, spineId, guideCustomerNum }) as vBreakfastCustomerNode;
    this.customers[spineId] = customer;
    this.nodeGround.addChild(customer);
  }
  removeCustomer(customer: vBreakfastCustomerNode): void {
    if (this.customers[customer.spineId] === customer) delete this.customers[customer.spineId];
    if (customer.guideNum !== 3 || this.bTaught || !this.isValid) return;
    // Nobody is left to be taught with.
    game.mgrGuide.cancelGuide();
    game.mgrGuide.forceFinishGuide(GUIDE);
  }
  getBuyRatio(): number {
    return this.buyRatio;
  }
  getUnusedPos(): number[] {
    return this.places.free();
  }
  holdOnePos(pos: number): void {
    this.places.hold(pos);
  }
  clearOnePos(pos: number): void {
    this.places.clear(pos);
  }
  getPosInfoByPosNum(pos: number): Point {
    return this.places.at(pos);
  }
  isCanShowStoryCustomer(): boolean {
    return now() - this.lastShowStoryCustomerTime >= storyCustomerCd;
  }
  showStoryCustomer(): void {
    this.lastShowStoryCustomerTime = now();
  }
  serviceCustomer(): void {
    this.servicedCustomerNum++;
  }
  /** Whoever has waited longest for it. */
  getFitFoodIdCutomer(foodItem: FoodItem): vBreakfastCustomerNode | undefined {
    return Object.values(this.customers)
      .filter((one) => one.bInWaitingFood && one.isNeedFoodItem(foodItem))
      .sort((a, b) => a.patienceLeft - b.patienceLeft)[0];
  }
  /** Something has gone wrong on the griddle, and everybody looks. */
  turnHeads(): void {
    for (const customer of Object.values(this.customers)) customer.stare();
  }

  onTouchButtonChuanDan(touch: Touch): void {
    if (!touch.isClick() || !this.nodeChuanDan.active) return;
    const { progressBarChuanDan: bar } = this;
    bar.progress += chuanDanDeltaValue;
    if (bar.progress < 1 - chuanDanDeltaValue / 2) return;
    bar.progress = 0;
    this.nodeChuanDan.active = false;
    this.bChuanDanCustomer = true;
    Timer.callLater(
      CHUANDAN_REST,
      () => {
        this.nodeChuanDan.active = true;
      },
      this,
    );
  }

  // ——— buttons

  private onButtons(buttons: readonly ScleableButton[], tap: (index: number) => void): void {
    for (const [i, button] of buttons.entries()) button.registerOnTouchCallback((touch) => touch.isClick() && !this.bSettled && tap(i));
  }
  private fillBoxes(): void {
    const boxes: Record<number, ScleableButton[]> = {
      1: [this.buttonMianliao],
      2: [this.buttonEgg],
      3: [this.buttonMaterial1, this.buttonMaterial2],
      4: [this.buttonZuoliao1, this.buttonZuoliao2],
      5: [this.buttonMeat1, this.buttonMeat2, this.buttonMeat3],
    };
    const { mgrBreakfast } = game;
    for (const id of [...mgrBreakfast.getCakeCurrencyMaterialIds(), ...mgrBreakfast.getCakeNecessaryMaterialIds(), ...this.selectedMeatIds]) {
      const { type, icon } = cfg.get_breakfast_cake_material_db(id)!;
      const filled = (this.cakeMaterialInfo[type] ??= []);
      const box = boxes[type]![filled.length];
      if (!box) continue;
      show(iconOf(box.node), icon);
      filled.push({ materialId: id, node: box.node });
    }
    for (const [type, list] of Object.entries(boxes)) {
      for (const { node } of list.slice(this.cakeMaterialInfo[Number(type)]?.length ?? 0)) node.active = false;
      this.onButtons(list, (i) => this.griddle.clickMaterial(Number(type), i + 1));
    }
  }
  get makeButtons(): readonly (readonly [type: 2 | 4, buttons: readonly ScleableButton[]])[] {
    return [
      [FOOD_TYPE.baozi, [this.buttonMakeBaozi1, this.buttonMakeBaozi2, this.buttonMakeBaozi3]],
      [FOOD_TYPE.bbq, [this.buttonMakeBarbecue1, this.buttonMakeBarbecue2, this.buttonMakeBarbecue3]],
    ];
  }
  private fillMakeButtons(): void {
    for (const [type, buttons] of this.makeButtons) {
      for (const [i, id] of (this.selectedFoodInfo[type] ?? []).entries()) show(iconOf(buttons[i]!.node), cfg.get_breakfast_food_db(id)!.icon);
      this.onButtons(buttons, (i) => this.makeFood(type, i + 1));
    }
  }
  makeFood(type: 2 | 4, k: number): void {
    const foodId = this.selectedFoodInfo[type]?.[k - 1];
    if (!foodId) return;
    const food = this.curfoodInfo[type];
    const slot = food.free();
    if (!slot) {
      game.mgrTip.showMsgTip('没位置咯,先卖掉摊位上的食物吧!');
      return;
    }
    // Two quick taps don't make two out of one.
    if (!game.mgrBreakfast.isMaterialEnough(foodId)) return;
    food.put(slot, foodId, FOOD_STATE.making);
    this.consumeMaterials(slot.foodItem!);
    const { name, materials } = cfg.get_breakfast_food_db(foodId)!;
    if (materials.some(([id]) => game.mgrBag.getItemAmount(id) <= 0)) game.mgrTip.showMsgTip(`${name}库存不足咯,快去超市补充吧!`);
    const { foodItem } = slot;
    const isBaozi = type === FOOD_TYPE.baozi;
    if (isBaozi) game.mgrGuide.trySendMsg('makeBaozi.click');
    this.refresh();
    Timer.callLater(
      isBaozi ? COOKS.baozi : COOKS.bbq,
      () => {
        if (slot.foodItem !== foodItem) return;
        slot.state = FOOD_STATE.finish;
        this.refresh();
        this.pop(slot.node);
        if (!isBaozi) return;
        game.mgrSound.play(LID);
        game.mgrGuide.trySendMsg('baoziFinish');
      },
      this,
    );
  }
  private pop(node: Node): void {
    stopTweens(node);
    tween(node).set({ scaleX: 1.18, scaleY: 0.86 }).to(0.25, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
  }
  consumeMaterials(foodItem: FoodItem): void {
    game.mgrBreakfast.consumeMaterials(foodItem, ITEM_REASON_DB_ID.breakfastMaterials);
  }

  // ——— fingers on the counter

  private slotAt(at: Point): [type: 1 | 2 | 4, slot: FoodSlot, index: number] | undefined {
    for (const type of [FOOD_TYPE.drink, FOOD_TYPE.baozi, FOOD_TYPE.bbq] as const) {
      const { slots } = this.curfoodInfo[type];
      const i = slots.findIndex(({ node }) => node.active && node.hitTest(at));
      if (i >= 0) return [type, slots[i]!, i];
    }
    return undefined;
  }
  private cakeAt(at: Point): KeptCake | undefined {
    return this.curCakefoodInfo.find(({ foodItem, node, bComing }) => foodItem && !bComing && node.hitTest(at));
  }
  private onTap(at: Point): void {
    if (this.bSettled) return;
    const found = this.slotAt(at);
    const kept = this.cakeAt(at);
    if (found) this.serve(...found);
    else if (kept) this.serveCake(kept);
    else if (contains(this.nodeCakeBoard.worldBounds, at)) this.griddle.clickCakeBoard();
  }
  private pickUp(at: Point): Held | null {
    if (this.bSettled) return null;
    const [type, slot] = this.slotAt(at) ?? [];
    const food = type && slot && type !== FOOD_TYPE.drink ? this.curfoodInfo[type].at(slot) : null;
    if (type && slot && food) return this.held(generateCakeNeedNode(food), () => slot.foodItem === food && this.curfoodInfo[type].take(slot));
    const kept = this.cakeAt(at);
    if (kept) {
      const { foodItem } = kept;
      return this.held(generateCakeNeedNode(foodItem!), () => {
        if (kept.foodItem === foodItem) kept.foodItem = null;
      });
    }
    if (!this.griddle.isBurnt || !contains(this.nodeCakeBoard.worldBounds, at)) return null;
    const burnt = picture('game/breakfast/burnt', { width: 150, height: 66 });
    return this.held(burnt, () => this.griddle.throwAway());
  }
  /** The bin is the only place for it. */
  private held(copy: Node, throwAway: () => void): Held {
    const bin = this.nodeTrashCan;
    return {
      copy,
      over: (at) => isHeldOver(bin, at),
      drop: (at) => {
        if (isHeldOver(bin, at)) {
          throwAway();
          this.pop(bin);
        }
        bin.scale = 1;
        this.refresh();
      },
    };
  }

  // ——— serving

  serve(type: 1 | 2 | 4, slot: FoodSlot, index: number): void {
    const food = this.curfoodInfo[type];
    const foodItem = food.at(slot);
    if (!foodItem) return;
    const customer = this.getFitFoodIdCutomer(foodItem);
    if (!customer) {
      game.mgrTip.showMsgTip('暂时没有顾客想吃这个哦');
      return;
    }
    // The lesson goes on when somebody has got it, and not when a finger was too early.
    if (index === 0 && type === FOOD_TYPE.drink) game.mgrGuide.trySendMsg('nodeDrink1.click');
    if (index === 0 && type === FOOD_TYPE.baozi) game.mgrGuide.trySendMsg('nodeBaozi1.click');
    food.take(slot);
    this.flyTo(customer, foodItem, slot.node, () => {
      if (type !== FOOD_TYPE.drink) return;
      this.consumeMaterials(foodItem);
      const { name, materials } = cfg.get_breakfast_food_db(foodItem.foodId)!;
      if (materials.every(([id]) => game.mgrBag.getItemAmount(id) > 0)) food.put(slot, foodItem.foodId, FOOD_STATE.finish);
      else game.mgrTip.showMsgTip(`${name}库存不足咯!`);
    });
  }
  serveCake(kept: KeptCake): void {
    const foodItem = kept.foodItem!;
    const customer = this.getFitFoodIdCutomer(foodItem);
    if (!customer) {
      game.mgrTip.showMsgTip('暂时没有顾客想吃这个煎饼哦');
      return;
    }
    kept.foodItem = null;
    this.flyTo(customer, foodItem, kept.node);
  }
  private flyTo(customer: vBreakfastCustomerNode, foodItem: FoodItem, from: Node, arrived?: () => void): void {
    customer.addGetFoodId(foodItem);
    const flying = this.addChild(generateCakeNeedNode(foodItem), 50);
    flying.position = this.toLocal(from.toWorld());
    this.refresh();
    tween(flying as Node)
      .jump(FLY, this.toLocal(customer.getFoodPos()), 40)
      .call(() => {
        if (customer.isValid) customer.getOneFood(foodItem, this.priceIncrease);
        arrived?.();
      })
      .removeSelf()
      .start();
  }

  /** Shown as coins, and paid when they land, or when the stall is gone by then. */
  finishCustomerGetMoney(customer: vBreakfastCustomerNode, amount: number, paid: () => void): void {
    const raised = game.mgrGameVip.settlement('SALE_GOODS', game.mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_BREAKFAST, amount));
    const yuan = toTenth(raised);
    game.mgrBreakfast.addSalesVolume(yuan);
    const pay = () => {
      if (!this.owed.delete(pay)) return;
      game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, yuan, ITEM_REASON_DB_ID.breakfast);
      game.mgrTask.commitData('MSG_EARN_MONEY_BY_BRAKFAST_STAND', raised);
      paid();
    };
    this.owed.add(pay);
    const from = customer.getFoodPos();
    floatUp(this, this.toLocal({ x: from.x, y: from.y + 30 }), `+${yuan}`, color.sun);
    game.mgrTip.showItemBoomTo('2d/ui/_common/money', 38, 30, from, this.nodeGold.toWorld(), 10, pay);
  }

  // ——— the price

  onTouchButtonChangePrice(touch: Touch): void {
    if (!touch.isClick() || this.bSettled) return;
    const fOnChangeRatio = (buyRatio: number, priceIncrease: number) => {
      Object.assign(this, { buyRatio, priceIncrease });
      this.showPrice();
    };
    game.mgrDirector.openDialog('vBreakfastChangePriceDialog', { priceIncrease: this.priceIncrease, fOnChangeRatio });
  }
  private showPrice(): void {
    this.labelPrice.string = this.priceIncrease < 0 ? `降价 ${-this.priceIncrease}%` : `加价 ${this.priceIncrease}%`;
  }

  // ——— what one sees

  private get steam(): readonly Node[] {
    return [this.nodeAnimBaozi1, this.nodeAnimBaozi2, this.nodeAnimBaozi3];
  }
  private get smoke(): readonly Node[] {
    return [this.nodeAnimBbq1, this.nodeAnimBbq2, this.nodeAnimBbq3];
  }
  private showTime(): void {
    const seconds = game.mgrGameTimer.getTodayTime();
    const now = convertHour2String(seconds / 3600);
    if (now === this.labelDate.string) return;
    this.labelDate.string = now;
    this.nodeStreet.color = colorOf(ambientAt(DAWN, seconds / 3600));
    // A minute of the town takes a second.
    const left = Math.ceil(60 * game.mgrBreakfast.openTimes[1] - seconds / 60);
    countAloud(this.labelDate.node, left);
    if (left === LAST_SECONDS) game.mgrTip.showMsgTip('快十点了！降个价，全卖光！');
  }
  private refresh(): void {
    if (!this.isValid) return;
    this.showTime();
    this.labelGold.string = formatNumToStr(game.mgrBag.getItemAmount(Const.ITEM_ID_GOLD));
    for (const food of Object.values(this.curfoodInfo)) food.refresh();

    const lids = [this.nodeLongzi1, this.nodeLongzi2, this.nodeLongzi3];
    const isFull = ({ foodItem }: FoodSlot) => foodItem !== null;
    for (const [i, slot] of this.curfoodInfo[FOOD_TYPE.baozi].slots.entries()) {
      lids[i]!.active = !isFull(slot);
      this.steam[i]!.active = isFull(slot);
    }
    for (const [i, slot] of this.curfoodInfo[FOOD_TYPE.bbq].slots.entries()) this.smoke[i]!.active = isFull(slot);
    this.nodeAnimFire.active = this.curfoodInfo[FOOD_TYPE.bbq].slots.some(isFull);
    this.nodeAnimCake.active = this.griddle?.smokes ?? false;

    for (const { foodItem, node, bComing } of this.curCakefoodInfo) {
      const shown = foodItem && !bComing;
      if (!shown) node.removeAllChildren();
      else if (node.children.length === 0) node.addChild(generateCakeNeedNode(foodItem));
    }
    for (const [type, buttons] of this.makeButtons)
      for (const [i, { node }] of buttons.entries()) {
        const foodId = this.selectedFoodInfo[type]?.[i];
        node.active = foodId !== undefined && game.mgrBreakfast.isMaterialEnough(foodId);
      }
    for (const boxes of Object.values(this.cakeMaterialInfo))
      for (const { materialId, node } of boxes) node.active = game.mgrBag.getItemAmount(materialId) > 0;
  }
}
