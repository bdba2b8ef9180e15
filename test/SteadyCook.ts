import { COOKED_TYPES, type CookedType, FOOD_TYPE, type FoodItem } from '@/game/breakfast/foodItem';
import type { vBreakfastStandDialog } from '@/game/breakfast/views/vBreakfastStandDialog';
import type { Play } from '@/headless';

/** The way a cook works. `thinks`: seconds between two actions. `bAhead`: whether the cook prepares food before customers ask for it. */
export interface CookHands {
  thinks: number;
  bAhead?: boolean;
  /** Whether the cook forgets the other ingredients of every third pancake. */
  bForgets?: boolean;
}
export const steadyHands: CookHands = { thinks: 0.8 };
/** Cooks before customers ask, raises the prices, and hands out leaflets. */
export const cleverHands: CookHands = { thinks: 0.8, bAhead: true };
/** A cook on the first morning. */
export const newHands: CookHands = { thinks: 2.5, bAhead: true, bForgets: true };
const FRAME = 1 / 20;
/** Seconds after which the morning must be over. */
const MAX_SECONDS = 300;
const [ON_IRON, EGG_NEXT, OPEN, WAITS, BURNT] = [2, 3, 4, 8, 9];

/** A cook at the breakfast stall, who hands over food that is ready and cooks food that customers want. */
export class SteadyCook {
  private rest = 0;
  private cake: FoodItem | null = null;
  private cakes = 0;

  constructor(
    private readonly stall: vBreakfastStandDialog,
    private readonly hands = steadyHands,
  ) {}

  work(dt: number): void {
    this.rest -= dt;
    if (this.rest > 0) return;
    const { thinks, bAhead } = this.hands;
    if (this.serve() || (bAhead && this.cookAhead()) || this.bake() || this.cook()) this.rest = thinks;
    else if (this.hands === cleverHands && this.callForGuests()) this.rest = thinks;
  }

  private get wishes(): FoodItem[] {
    const waiting = Object.values(this.stall.guests.customers)
      .filter(({ bInWaitingFood }) => bInWaitingFood)
      .sort((a, b) => a.patienceLeft - b.patienceLeft);
    return waiting.flatMap((one) => one.needFoodItems.filter((wish) => one.isNeedFoodItem(wish)));
  }
  private serve(): boolean {
    const { stall } = this;
    const kept = stall.counter.curCakefoodInfo.find(({ foodItem, bComing }) => foodItem && !bComing && stall.guests.getFitFoodIdCutomer(foodItem));
    if (kept) {
      stall.counter.serveCake(kept);
      return true;
    }
    for (const type of [...COOKED_TYPES, FOOD_TYPE.drink]) {
      const food = stall.counter.curfoodInfo[type];
      const i = food.slots.findIndex((slot) => food.at(slot) && stall.guests.getFitFoodIdCutomer(food.at(slot)!));
      if (i < 0) continue;
      stall.counter.serve(type, food.slots[i]!, i);
      return true;
    }
    return false;
  }

  /** Steams and grills food that customers want and that isn't cooking yet. */
  private cook(): boolean {
    for (const type of COOKED_TYPES) {
      const { slots } = this.stall.counter.curfoodInfo[type];
      for (const [i, id] of (this.stall.selectedFoodInfo[type] ?? []).entries()) {
        const wished = this.wishes.filter(({ foodId }) => foodId === id).length;
        const there = slots.filter(({ foodItem }) => foodItem?.foodId === id).length;
        if (wished > there && this.make(type, i)) return true;
      }
    }
    return false;
  }
  /** Cooks one piece of each food that has run out, before a customer asks for it. */
  private cookAhead(): boolean {
    for (const type of COOKED_TYPES) {
      const { slots } = this.stall.counter.curfoodInfo[type];
      const there = slots.map(({ foodItem }) => foodItem?.foodId);
      const ids = this.stall.selectedFoodInfo[type] ?? [];
      const missing = ids.find((id) => !there.includes(id));
      if (missing && this.make(type, ids.indexOf(missing))) return true;
    }
    return false;
  }
  /** Hands out leaflets with five quick taps, to bring more guests. Only when there is nothing to cook or serve. */
  private callForGuests(): boolean {
    const { nodeChuanDan } = this.stall;
    if (!nodeChuanDan.active) return false;
    for (let i = 0; i < 5; i++) this.stall.onTouchButtonChuanDan();
    return true;
  }
  private make(type: CookedType, i: number): boolean {
    const food = this.stall.counter.curfoodInfo[type];
    if (!food.free() || !this.stall.makeButtons.find(([kind]) => kind === type)![1][i]!.node.active) return false;
    this.stall.counter.makeFood(type, i + 1);
    return true;
  }

  /** Does one step of the pancake for which a customer waits. */
  private bake(): boolean {
    const griddle = this.stall.griddle;
    const state = griddle.FSM.getCurState();
    if (griddle.bInAnim) return false;
    if (state === BURNT) {
      griddle.throwAway();
      return true;
    }
    if (state === WAITS) {
      const old = this.stall.counter.curCakefoodInfo[0]!;
      old.foodItem = null;
      griddle.clickCakeBoard();
      return true;
    }
    if (state === ON_IRON) {
      this.cake = this.wishes.find(({ foodId, materials }) => !foodId && materials.length > 0) ?? null;
      if (!this.cake) return false;
      griddle.clickMaterial(1, 1);
      return true;
    }
    if (state === EGG_NEXT) griddle.clickMaterial(2, 1);
    else if (state === OPEN) this.fill();
    else return false;
    return true;
  }
  private fill(): void {
    const griddle = this.stall.griddle;
    const on = Object.values(griddle.addedMaterials).flat();
    const bForgot = this.hands.bForgets && this.cakes % 3 === 0;
    for (const [type, boxes] of Object.entries(this.stall.cakeMaterialInfo))
      for (const [i, { materialId }] of boxes.entries())
        if (!bForgot && this.cake?.materials.includes(materialId) && !on.includes(materialId)) {
          griddle.clickMaterial(Number(type), i + 1);
          return;
        }
    this.cakes++;
    griddle.clickCakeBoard();
  }
}

const OFFERED = 3;

/**
 * Plays a morning at the breakfast stall, and returns the profit in 元 after all materials. The player buys as much as the wholesaler suggests, and
 * offers the dishes learned last.
 */
export async function sellBreakfast(play: Play, hands = steadyHands): Promise<number> {
  const { mgrGameTimer, mgrBreakfast, mgrBag } = play.game;
  mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, 7 * 3600);
  mgrBag.addItemAmount(2, 1000, '');
  mgrBreakfast.stockUp();
  const foods = Object.values(play.table('breakfast_food_db')).filter(({ id }) => mgrBreakfast.isCouldChooseFood(id));
  const offer = (kind: number) => foods.filter(({ type }) => type === kind).map(({ id }) => id);
  const selectedFoodInfo = { 1: offer(1).slice(-OFFERED), 2: offer(2).slice(-OFFERED), 4: offer(4).slice(-OFFERED) };
  const selectedMeatIds = mgrBreakfast.getCakeMeatMaterialIds().filter((id) => mgrBag.getItemAmount(id) > 0);
  const atPrice = (priceIncrease: number) => ({ priceIncrease, buyRatio: mgrBreakfast.getBuyRatio(priceIncrease) });
  await play.open('vBreakfastStandDialog', { selectedFoodInfo, selectedMeatIds, ...atPrice(0) });
  const stall = play.view('vBreakfastStandDialog');
  const cook = new SteadyCook(stall, hands);
  for (let time = 0; !play.dialogs().includes('vPromptDialog'); time += FRAME) {
    if (time > MAX_SECONDS) throw new Error('the morning does not end');
    cook.work(FRAME);
    if (hands === cleverHands) Object.assign(stall, atPrice(stall.guests.getUnusedPos().length <= 2 ? 40 : 20));
    await play.live({ seconds: FRAME });
  }
  const profit = mgrBreakfast.salesVolume - mgrBreakfast.totalBid;
  play.closeAll();
  return profit;
}
