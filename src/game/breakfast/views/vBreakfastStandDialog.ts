import { cfg } from '@/cfg';
import { GUIDE } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { show } from '@/kit/build';
import { isInterrupted } from '@/kit/isInterrupted';
import { purseText } from '@/kit/purse';
import { ambientAt, colorOf } from '@/world/light/ambientAt';
import { countAloud, LAST_SECONDS } from '@/world/stage/countAloud';
import { askToLeave } from '@/world/work/leaving';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { convertHour2String } from '@/zvframework/tools/texts';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { type CookedType, FOOD_TYPE, type FoodItem, type SelectedFoodInfo, type SoldType } from '../foodItem';
import { Counter } from '../stall/Counter';
import { packLeftovers, tellShiftIsOver } from '../stall/closing';
import { type FoodSlot, iconOf } from '../stall/FoodSlots';
import { Griddle } from '../stall/Griddle';
import { Guests } from '../stall/Guests';
import { isTaught, teach } from '../stall/lesson';
import { letSteamRise } from '../stall/steam';
import { Takings } from '../stall/Takings';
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

const REFRESH = 0.1;
/** The colour of the street turns from dawn to day between 7:00 and 8:30. */
const DAWN = {
  time: [7, 8.5],
  colors: [
    { x: 255, y: 216, z: 178 },
    { x: 255, y: 255, z: 255 },
  ],
};
/** `CHUANDAN_REST`: seconds without the flyer button after it has called a customer. `chuanDanDeltaValue`: share of its bar that a tap fills. */
const CHUANDAN_REST = 3;
const chuanDanDeltaValue = 0.2;

/** A morning at the breakfast stall. */
export class vBreakfastStandDialog extends dialog<typeof prefab, BreakfastStandContext>() {
  /** Height of tips: between the orders in the street and the counter. */
  override tipsAt = -8;
  selectedFoodInfo: SelectedFoodInfo = {};
  selectedMeatIds: number[] = [];
  buyRatio = 0;
  priceIncrease = 0;
  /** Boxes beside the griddle, by the type of their material. */
  readonly cakeMaterialInfo: Record<number, { materialId: number; node: Node }[]> = {};
  guests!: Guests;
  counter!: Counter;
  griddle!: Griddle;
  readonly takings = new Takings(this);
  private bAsked = false;
  private bSoldOut = false;
  bSettled = false;
  private kept = '';

  override _isFullscreenDialog(): boolean {
    return true;
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const stall = ['street', 'counter', 'awning', 'arm'].map((name) => `game/breakfast/${name}`);
    return [...stall, 'game/stall/bin', 'people/p1/torso'].map((path) => ({ path, assetType: ASSET.spriteFrame }));
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.bTimeLapse = true;
    game.mgrBreakfast.resetInfo();
    Object.assign(this, this.context);
    for (const desk of [this.nodeDesk1, this.nodeDesk2, this.nodeDesk3]) desk.zIndex = Math.round(-(desk.y - 34));
    this.guests = new Guests(this, [this.nodePos1, this.nodePos2, this.nodePos3, this.nodePos4, this.nodePos5, this.nodePos6]);
    this.counter = new Counter(this);
    if (!isTaught()) teach(this);
    game.mgrTask.commitData('MSG_SET_UP_BREAKFAST_STALL', 1);
    this.fillBoxes();
    this.fillMakeButtons();
    this.griddle = new Griddle(this);
    this.progressBarChuanDan.progress = 0;
    letSteamRise([...this.steam, ...this.smoke, this.nodeAnimCake], this.nodeAnimFire);
    this.showPrice();
    this.refresh();
    Timer.callLoop(REFRESH, () => this.refresh(), this);
  }

  // ——— food on offer

  getFirstDrink(): number {
    return this.selectedFoodInfo[FOOD_TYPE.drink]![0]!;
  }
  getFirstBaozi(): number {
    return this.selectedFoodInfo[FOOD_TYPE.baozi]![0]!;
  }
  getFirstMeat(): number {
    return this.selectedMeatIds[0]!;
  }

  // ——— calls passed on to the parts of the stall

  readonly guideId = GUIDE;
  get customers(): Guests['customers'] {
    return this.guests.customers;
  }
  get servicedCustomerNum(): number {
    return this.guests.servicedCustomerNum;
  }
  get isInStory(): boolean {
    return this.guests.isInStory;
  }
  set isInStory(bTelling: boolean) {
    this.guests.isInStory = bTelling;
  }
  get curfoodInfo(): Readonly<Record<SoldType, readonly FoodSlot[]>> {
    const { 1: drinks, 2: buns, 4: barbecue } = this.counter.curfoodInfo;
    return { 1: drinks.slots, 2: buns.slots, 4: barbecue.slots };
  }
  get curCakefoodInfo(): Counter['curCakefoodInfo'] {
    return this.counter.curCakefoodInfo;
  }
  getUnusedPos(): number[] {
    return this.guests.getUnusedPos();
  }
  holdOnePos(pos: number): void {
    this.guests.holdOnePos(pos);
  }
  clearOnePos(pos: number): void {
    this.guests.clearOnePos(pos);
  }
  getPosInfoByPosNum(pos: number): Readonly<{ x: number; y: number }> {
    return this.guests.getPosInfoByPosNum(pos);
  }
  getFitFoodIdCutomer(foodItem: FoodItem): vBreakfastCustomerNode | undefined {
    return this.guests.getFitFoodIdCutomer(foodItem);
  }
  isCanShowStoryCustomer(): boolean {
    return this.guests.isCanShowStoryCustomer();
  }
  showStoryCustomer(): void {
    this.guests.showStoryCustomer();
  }
  serviceCustomer(): void {
    this.guests.serviceCustomer();
  }
  removeCustomer(customer: vBreakfastCustomerNode): void {
    this.guests.removeCustomer(customer);
  }
  finishCustomerGetMoney(customer: vBreakfastCustomerNode, amount: number, paid: () => void): void {
    this.takings.finishCustomerGetMoney(customer, amount, paid);
  }
  makeFood(type: CookedType, k: number): void {
    this.counter.makeFood(type, k);
  }
  consumeMaterials(foodItem: FoodItem): void {
    this.counter.consumeMaterials(foodItem);
  }
  get addedMaterials(): Griddle['addedMaterials'] {
    return this.griddle.addedMaterials;
  }
  get cakeFoodItem(): FoodItem | null {
    return this.griddle.cakeFoodItem;
  }
  isTypeMaterialEnough(type: number): boolean {
    return this.griddle.isTypeMaterialEnough(type);
  }
  clickMaterial(type: number, slot: number): void {
    this.griddle.clickMaterial(type, slot);
  }
  clickCakeBoard(): void {
    this.griddle.clickCakeBoard();
  }
  resetCakeData(): void {
    this.griddle.resetCakeData();
  }

  // ——— time

  /** Whether the stall stands still: under every dialog but that of the price. */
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
    this.guests.update();
    this.griddle.update(Math.min(dt, LONGEST_FRAME));
  }
  /** Tells the player that the stall closes. If the message is gone without an answer, the stall closes all the same. */
  private closeForToday(): void {
    if (this.bAsked) {
      this.settle();
      return;
    }
    this.bAsked = true;
    game.mgrTip.alertPrompt('摆早餐摊结束', '已经十点了，大家都在上班了，明天早上再来卖早餐吧。', '确定', () => this.settle());
  }
  override onTouchButtonClose(): void {
    if (this.bSettled) return;
    this.askToClose('还没到十点，现在就收摊吗？卖掉的钱都是你的。');
  }
  private askToClose(says: string): void {
    askToLeave({ title: '收摊', says, stay: '再卖会儿', leave: '收摊', onLeave: () => this.settle() });
  }
  /** Called when a customer found nothing to order. If all materials are used up and all orders served, asks once whether to close early. */
  noteSoldOut(): void {
    const { canMakeCake, getFoodIdsByFoodInfo, isMaterialEnough } = game.mgrBreakfast;
    if (canMakeCake() || getFoodIdsByFoodInfo(this.selectedFoodInfo).some(isMaterialEnough)) return;
    if (this.bSoldOut || this.bSettled || isInterrupted(this) || this.guests.openWishes.length > 0) return;
    this.bSoldOut = true;
    this.askToClose('料都用完了，收摊吗？卖掉的钱都是你的。');
  }
  private settle(): void {
    if (this.bSettled || this.bClosing) return;
    this.bSettled = true;
    this.bTimeLapse = false;
    const leftovers = this.packUp();
    const { servicedCustomerNum: serviceNum } = this.guests;
    game.mgrDirector.openDialog('vBreakfastOverDialog', { serviceNum, leftovers, fOnDialogClose: () => this.closeDialog(true) });
  }
  private packUp(): number {
    game.mgrShift.close('mgrBreakfast');
    this.takings.payAll();
    return packLeftovers(this.counter.leftovers);
  }
  /** Saves the shift whenever it has changed, so that nothing is lost if the page is closed. */
  private keepShift(): void {
    const { salesVolume, totalBid, bonus } = game.mgrBreakfast;
    if (this.bSettled || totalBid === 0) return;
    const foods = this.counter.leftovers.map(({ foodType, foodId }) => ({ foodType, foodId }));
    const shift = { serviceNum: this.guests.servicedCustomerNum, salesVolume, totalBid, bonus, owed: this.takings.inTheAir, foods };
    const kept = JSON.stringify(shift);
    if (kept === this.kept) return;
    this.kept = kept;
    game.mgrShift.keep('mgrBreakfast', shift);
  }
  override onForcedClose(): void {
    if (this.bSettled || !this.isResourceLoaded()) return;
    this.bSettled = true;
    this.packUp();
    tellShiftIsOver();
  }
  protected override onDestroy(): void {
    this.takings.payAll();
    super.onDestroy();
  }

  // ——— the customers

  getBuyRatio(): number {
    return this.buyRatio;
  }
  onTouchButtonChuanDan(): void {
    if (!this.nodeChuanDan.active) return;
    const { progressBarChuanDan: bar } = this;
    bar.progress += chuanDanDeltaValue;
    if (bar.progress < 1 - chuanDanDeltaValue / 2) return;
    bar.progress = 0;
    this.nodeChuanDan.active = false;
    this.guests.bChuanDanCustomer = true;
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
    for (const [i, button] of buttons.entries()) button.registerOnTouchCallback(() => !this.bSettled && tap(i));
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
      this.onButtons(list, (i) => this.clickMaterial(Number(type), i + 1));
    }
  }
  get makeButtons(): readonly (readonly [type: CookedType, buttons: readonly ScleableButton[]])[] {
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

  // ——— the price

  onTouchButtonChangePrice(): void {
    if (this.bSettled) return;
    const fOnChangeRatio = (buyRatio: number, priceIncrease: number) => {
      Object.assign(this, { buyRatio, priceIncrease });
      this.showPrice();
    };
    game.mgrDirector.openDialog('vBreakfastChangePriceDialog', { priceIncrease: this.priceIncrease, fOnChangeRatio });
  }
  private showPrice(): void {
    this.labelPrice.string = this.priceIncrease < 0 ? `降价 ${-this.priceIncrease}%` : `加价 ${this.priceIncrease}%`;
  }

  // ——— display

  get steam(): readonly Node[] {
    return [this.nodeAnimBaozi1, this.nodeAnimBaozi2, this.nodeAnimBaozi3];
  }
  get smoke(): readonly Node[] {
    return [this.nodeAnimBbq1, this.nodeAnimBbq2, this.nodeAnimBbq3];
  }
  private showTime(): void {
    const seconds = game.mgrGameTimer.getTodayTime();
    const now = convertHour2String(seconds / 3600);
    if (now === this.labelDate.string) return;
    this.labelDate.string = now;
    this.nodeStreet.color = colorOf(ambientAt(DAWN, seconds / 3600));
    // Game minutes until the stall closes, which are real seconds.
    const left = Math.ceil(60 * game.mgrBreakfast.openTimes[1] - seconds / 60);
    countAloud(this.labelDate.node, left);
    if (left === LAST_SECONDS && !this.bSoldOut) game.mgrTip.showMsgTip('快十点了！降个价，全卖光！');
  }
  refresh(): void {
    if (!this.isValid) return;
    this.showTime();
    this.labelGold.string = purseText();
    this.counter.refresh();
    this.keepShift();
    this.nodeAnimCake.active = this.griddle?.smokes ?? false;
    const { toCook } = this.counter;
    for (const [type, buttons] of this.makeButtons)
      for (const [i, { node }] of buttons.entries()) {
        const foodId = this.selectedFoodInfo[type]?.[i];
        node.active = foodId !== undefined && game.mgrBreakfast.isMaterialEnough(foodId);
        game.mgrTip.setCountBadgeValue(node, toCook.filter((food) => food.foodId === foodId).length);
      }
    this.griddle?.refresh();
    for (const boxes of Object.values(this.cakeMaterialInfo))
      for (const { materialId, node } of boxes) node.active = game.mgrBag.getItemAmount(materialId) > 0;
  }
}
