/*
 * Keeps the food that lies on the stall and handles the touches on it. A portion of cooked food
 * takes a free place, becomes ready after a timer, and leaves by a tap that flies it to a fitting
 * customer or by a drag into the bin. Drinks are ready from the start and are poured again after
 * each sale. Pancakes arrive from the griddle, which writes straight into the kept places. Changes
 * go into the places first, and `refresh` then draws them.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { contains, type Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { type Held, isHeldOver, tapOrDrag } from '@/world/stage/stall';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import {
  COOKED_TYPES,
  type CookedType,
  FOOD_STATE,
  FOOD_TYPE,
  type FoodItem,
  generateCakeNeedNode,
  isFoodItemSame,
  SOLD_TYPES,
  type SoldType,
} from '../foodItem';
import type { vBreakfastCustomerNode } from '../views/vBreakfastCustomerNode';
import type { vBreakfastStandDialog } from '../views/vBreakfastStandDialog';
import { type FoodSlot, FoodSlots } from './FoodSlots';

/**
 * A place for a finished pancake. It is free only when `foodItem` is null; while `bComing` is set
 * it is taken, but can't be served, dragged or shown yet.
 */
export interface KeptCake {
  foodItem: FoodItem | null;
  readonly node: Node;
  /** The pancake is still flying here from the griddle. */
  bComing?: boolean;
}

const FLIGHT_TIME = 0.3;
/** Seconds between two hops of food that a customer is waiting for, and of the bin while a burnt pancake lies on the griddle. */
const HOP_INTERVAL = 1.2;
/** Seconds until the food is ready. */
const COOKING_TIME = { baozi: 2.8, bbq: 2 } as const;

/**
 * Running tweens are stopped first, and the angle goes back to 0, so a hop that interrupts a shake
 * doesn't leave the food tilted.
 */
function pop(node: Node): void {
  stopTweens(node);
  tween(node).set({ scaleX: 1.18, scaleY: 0.86, angle: 0 }).to(0.25, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
}
/** Shakes a food that no customer wants. */
function shake(node: Node): void {
  stopTweens(node);
  tween(node).set({ scaleX: 1, scaleY: 1, angle: 12 }).to(0.1, { angle: -12 }).to(0.1, { angle: 8 }).to(0.1, { angle: 0 }).start();
}

/** The ready food on the stall: it is steamed or grilled here, served by a tap, or thrown into the bin. */
export class Counter {
  readonly curfoodInfo: Readonly<Record<SoldType, FoodSlots>>;
  readonly curCakefoodInfo: readonly KeptCake[];

  constructor(private readonly stall: vBreakfastStandDialog) {
    this.curfoodInfo = {
      [FOOD_TYPE.drink]: new FoodSlots([stall.nodeDrink1, stall.nodeDrink2, stall.nodeDrink3]),
      [FOOD_TYPE.baozi]: new FoodSlots([stall.nodeBaozi1, stall.nodeBaozi2, stall.nodeBaozi3]),
      [FOOD_TYPE.bbq]: new FoodSlots([stall.nodeBarbecue1, stall.nodeBarbecue2, stall.nodeBarbecue3]),
    };
    this.curCakefoodInfo = [stall.nodeCake1, stall.nodeCake2, stall.nodeCake3, stall.nodeCake4].map((node) => ({ foodItem: null, node }));
    const drinks = this.curfoodInfo[FOOD_TYPE.drink];
    // The first drink on offer goes to the first place and so on, so no more than three may be
    // offered. No material is taken here: `pourAgain` takes it when the drink has been sold.
    for (const [i, id] of (stall.selectedFoodInfo[FOOD_TYPE.drink] ?? []).entries()) drinks.put(drinks.slots[i]!, id, FOOD_STATE.finish);
    Timer.callLoop(HOP_INTERVAL, () => this.beckon(), stall);
    tapOrDrag(
      stall.nodeOperation,
      (at) => this.onTap(at),
      (at) => this.pickUp(at),
    );
  }

  /** Food that was made and not sold. */
  get leftovers(): FoodItem[] {
    // Reads the places directly and not through `at`, so portions that are still cooking count
    // too.
    const cooked = COOKED_TYPES.flatMap((type) => this.curfoodInfo[type].slots);
    return [...cooked, ...this.curCakefoodInfo].flatMap(({ foodItem }) => foodItem ?? []);
  }

  /** Food that customers still want, without what lies ready or is being cooked. The least patient customer comes first. */
  get toCook(): FoodItem[] {
    const { leftovers } = this;
    // Each portion covers one wish only. With two wishes for the same bun and one bun in the
    // steamer, the first wish removes the bun from the list and the second stays to be cooked. The
    // list is a fresh array, so the splice leaves the stall untouched.
    return this.stall.guests.openWishes.filter((wish) => {
      const i = leftovers.findIndex((food) => isFoodItemSame(food, wish));
      if (i >= 0) leftovers.splice(i, 1);
      return i < 0;
    });
  }

  // ——— cooking

  /** Cooks a portion of the `k`th offered food of this kind. */
  makeFood(type: CookedType, k: number): void {
    // `k` counts from 1. If fewer foods are on offer, the id is undefined and nothing happens.
    const foodId = this.stall.selectedFoodInfo[type]?.[k - 1];
    if (!foodId) return;
    const food = this.curfoodInfo[type];
    const slot = food.free();
    if (!slot) {
      game.mgrTip.refuse('没位置咯,先卖掉摊位上的食物吧!');
      return;
    }
    // Two quick taps may use up the material of one portion.
    if (!game.mgrBreakfast.isMaterialEnough(foodId)) return;
    // The place must be filled first, because the next line reads the food from it.
    food.put(slot, foodId, FOOD_STATE.making);
    this.consumeMaterials(slot.foodItem!);
    const { name, materials } = cfg.get_breakfast_food_db(foodId)!;
    // Checked after the materials are taken, so the hint comes with the portion that uses up the
    // last of one.
    if (materials.some(([id]) => game.mgrBag.getItemAmount(id) <= 0)) game.mgrTip.showMsgTip(`${name}库存不足咯,明早开张前多进点货吧!`);
    const { foodItem } = slot;
    const isBaozi = type === FOOD_TYPE.baozi;
    if (isBaozi) game.mgrGuide.trySendMsg('makeBaozi.click');
    this.stall.refresh();
    // Compares the object and not the food id, so that the timer can't finish a later portion of
    // the same food in this place.
    const done = () => slot.foodItem === foodItem && this.isReady(slot, isBaozi);
    Timer.callLater(isBaozi ? COOKING_TIME.baozi : COOKING_TIME.bbq, done, this.stall);
  }
  private isReady(slot: FoodSlot, isBaozi: boolean): void {
    slot.state = FOOD_STATE.finish;
    this.stall.refresh();
    pop(slot.node);
    if (!isBaozi) return;
    game.mgrSound.play(SOUND.steamerLid);
    game.mgrGuide.trySendMsg('baoziFinish');
  }
  consumeMaterials(foodItem: FoodItem): void {
    game.mgrBreakfast.consumeMaterials(foodItem, ITEM_REASON_DB_ID.breakfastMaterials);
  }

  // ——— touches

  private slotAt(at: Point): [type: SoldType, slot: FoodSlot, index: number] | undefined {
    // Empty places are skipped because `refresh` makes their nodes inactive.
    for (const type of SOLD_TYPES) {
      const { slots } = this.curfoodInfo[type];
      const i = slots.findIndex(({ node }) => node.active && node.hitTest(at));
      if (i >= 0) return [type, slots[i]!, i];
    }
    return undefined;
  }
  private cakeAt(at: Point): KeptCake | undefined {
    return this.curCakefoodInfo.find(({ foodItem, node, bComing }) => foodItem && !bComing && node.hitTest(at));
  }
  private isOnGriddle(at: Point): boolean {
    return contains(this.stall.nodeCakeBoard.worldBounds, at);
  }
  private onTap(at: Point): void {
    if (this.stall.bSettled) return;
    const found = this.slotAt(at);
    const kept = this.cakeAt(at);
    // Food on the stall goes before a kept pancake, and both go before the griddle, where their
    // areas overlap.
    if (found) this.serve(...found);
    else if (kept) this.serveCake(kept);
    else if (this.isOnGriddle(at)) this.stall.griddle.clickCakeBoard();
  }
  private pickUp(at: Point): Held | null {
    if (this.stall.bSettled) return null;
    const [type, slot] = this.slotAt(at) ?? [];
    // Only ready food can be lifted, and drinks not at all.
    const food = type && slot && type !== FOOD_TYPE.drink ? this.curfoodInfo[type].at(slot) : null;
    // The finger carries a copy while the food stays in its place. Only a drop into the bin
    // empties the place, and only if it still holds the same food, which may have been replaced
    // during the drag.
    if (type && slot && food) return this.held(generateCakeNeedNode(food), () => slot.foodItem === food && this.curfoodInfo[type].take(slot));
    const kept = this.cakeAt(at);
    if (kept) {
      const { foodItem } = kept;
      return this.held(generateCakeNeedNode(foodItem!), () => {
        if (kept.foodItem === foodItem) kept.foodItem = null;
      });
    }
    if (!this.stall.griddle.isBurnt || !this.isOnGriddle(at)) return null;
    return this.held(picture('game/breakfast/burnt', { width: 150, height: 66 }), () => this.stall.griddle.throwAway());
  }
  /** A food under the finger. It can only be dropped into the bin. */
  private held(copy: Node, throwAway: () => void): Held {
    const bin = this.stall.nodeTrashCan;
    return {
      copy,
      over: (at) => isHeldOver(bin, at),
      drop: (at) => {
        if (isHeldOver(bin, at)) {
          throwAway();
          pop(bin);
        }
        bin.scale = 1;
        this.stall.refresh();
      },
    };
  }

  // ——— serving

  serve(type: SoldType, slot: FoodSlot, index: number): void {
    const food = this.curfoodInfo[type];
    const foodItem = food.at(slot);
    if (!foodItem) return;
    const customer = this.stall.getFitFoodIdCutomer(foodItem);
    if (!customer) {
      game.mgrTip.refuse('暂时没有顾客想吃这个哦');
      shake(slot.node);
      return;
    }
    // The lesson goes on once a customer gets the food, so a tap that came too early doesn't skip a step.
    if (index === 0 && type === FOOD_TYPE.drink) game.mgrGuide.trySendMsg('nodeDrink1.click');
    if (index === 0 && type === FOOD_TYPE.baozi) game.mgrGuide.trySendMsg('nodeBaozi1.click');
    // Emptied before the flight, so a second tap finds nothing here and can't sell the portion
    // twice.
    food.take(slot);
    this.flyTo(customer, foodItem, slot.node, () => type === FOOD_TYPE.drink && this.pourAgain(slot, foodItem));
  }
  /**
   * Takes the materials for the drink just sold, then fills the place again if some of each is
   * left. With 2 portions in stock, the first sale leaves 1 and the drink returns; the second
   * leaves 0 and the place stays empty.
   */
  private pourAgain(slot: FoodSlot, foodItem: FoodItem): void {
    this.consumeMaterials(foodItem);
    const { name, materials } = cfg.get_breakfast_food_db(foodItem.foodId)!;
    if (materials.every(([id]) => game.mgrBag.getItemAmount(id) > 0)) this.curfoodInfo[FOOD_TYPE.drink].put(slot, foodItem.foodId, FOOD_STATE.finish);
    else game.mgrTip.showMsgTip(`${name}库存不足咯!`);
  }
  /**
   * Needs a place that holds a pancake; `cakeAt` finds no others.
   */
  serveCake(kept: KeptCake): void {
    const foodItem = kept.foodItem!;
    const customer = this.stall.getFitFoodIdCutomer(foodItem);
    if (!customer) {
      game.mgrTip.refuse('暂时没有顾客想吃这个煎饼哦');
      shake(kept.node);
      return;
    }
    kept.foodItem = null;
    this.flyTo(customer, foodItem, kept.node);
  }
  private beckon(): void {
    const ready = SOLD_TYPES.flatMap((type) =>
      this.curfoodInfo[type].slots.map((slot) => ({ food: this.curfoodInfo[type].at(slot), node: slot.node })),
    );
    // A pancake still in flight counts as no food, because its place shows nothing that could hop.
    const kept = this.curCakefoodInfo.map(({ foodItem, node, bComing }) => ({ food: bComing ? null : foodItem, node }));
    for (const { food, node } of [...ready, ...kept]) if (food && this.stall.getFitFoodIdCutomer(food)) pop(node);
    if (this.stall.griddle.isBurnt) pop(this.stall.nodeTrashCan);
  }
  /**
   * Tells the customer about the food at take-off and hands it over on landing, 0.3 seconds later.
   * The caller must have emptied the place already, because the refresh in here redraws the stall.
   */
  private flyTo(customer: vBreakfastCustomerNode, foodItem: FoodItem, from: Node, arrived?: () => void): void {
    const { stall } = this;
    customer.addGetFoodId(foodItem);
    const flying = stall.addChild(generateCakeNeedNode(foodItem), 50);
    flying.position = stall.toLocal(from.toWorld());
    stall.refresh();
    tween(flying as Node)
      .jump(FLIGHT_TIME, stall.toLocal(customer.getFoodPos()), 40)
      .call(() => {
        // The customer may be gone by the time the food lands. `arrived` runs even then, so a
        // drink is still poured again.
        if (customer.isValid) customer.getOneFood(foodItem, stall.priceIncrease);
        arrived?.();
      })
      .removeSelf()
      .start();
  }

  // ——— display

  refresh(): void {
    const { stall } = this;
    for (const food of Object.values(this.curfoodInfo)) food.refresh();
    const lids = [stall.nodeLongzi1, stall.nodeLongzi2, stall.nodeLongzi3];
    const isFull = ({ foodItem }: FoodSlot) => foodItem !== null;
    for (const [i, slot] of this.curfoodInfo[FOOD_TYPE.baozi].slots.entries()) {
      // The lid lies on an empty steamer. Steam rises as long as a bun is inside, whether it is
      // cooking or ready.
      lids[i]!.active = !isFull(slot);
      stall.steam[i]!.active = isFull(slot);
    }
    for (const [i, slot] of this.curfoodInfo[FOOD_TYPE.bbq].slots.entries()) stall.smoke[i]!.active = isFull(slot);
    stall.nodeAnimFire.active = this.curfoodInfo[FOOD_TYPE.bbq].slots.some(isFull);
    for (const { foodItem, node, bComing } of this.curCakefoodInfo) {
      const shown = foodItem && !bComing;
      // The picture is built only if the place has none. A place must therefore be refreshed while
      // empty before it takes another pancake, or the old picture would stay.
      if (!shown) node.removeAllChildren();
      else if (node.children.length === 0) node.addChild(generateCakeNeedNode(foodItem));
    }
  }
}
