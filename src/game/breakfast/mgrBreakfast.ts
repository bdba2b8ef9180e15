import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, type ItemReason } from '@/cfgIds';
import type { Node } from '@/engine/node';
import type { VerbsOf } from '@/game/options/verbs';
import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import { mayWork } from '@/world/work/mayWork';
import { Const } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { RoundTableProbability, random, randomFloat, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { isOneDay } from '@/zvframework/tools/texts';
import {
  BREAKFAST_FOOD_TYPE,
  cakeFood,
  FOOD_STATE,
  FOOD_TYPE,
  type FoodItem,
  generateCakeNeedNode,
  normalFood,
  type SelectedFoodInfo,
} from './foodItem';
import type { BreakfastMaterialRow } from './rows';
import { packLeftovers } from './stall/closing';

interface BreakfastRecord {
  customerServicedInfo: Record<string, number>;
  customerFinishedStorys: Record<string, number[]>;
  unlockedMenuIds: number[];
  materialTodayPriceData: { itemId: number; price: number }[];
  /** Game time at which `materialTodayPriceData` was drawn; 0 for never. */
  lastRefreshPriceTime: number;
  /** The last day on which the player bought materials, and the 元 paid for them. */
  stockDay: number;
  stockPrice: number;
}

/** Factors on the street's usual price, drawn for each material and day. */
const MARKET = { least: 0.85, most: 1.15 } as const;
const [BATTER, EGG, FILLING, SAUCE, MEAT] = [1, 2, 3, 4, 5] as const;
const soldMessages: Record<number, E_TASK_MESSEGE> = {
  [FOOD_TYPE.drink]: 'MSG_ACCUMULATED_SELL_DRINK',
  [FOOD_TYPE.baozi]: 'MSG_ACCUMULATED_SELL_BAOZI',
  [FOOD_TYPE.cake]: 'MSG_ACCUMULATED_SELL_CAKE',
  [FOOD_TYPE.bbq]: 'MSG_ACCUMULATED_SELL_BBQ',
};

const amountOf = (itemId: number): number => game.mgrBag.getItemAmount(itemId);
const toTenth = (yuan: number): number => Math.round(yuan * 10) / 10;

/** The breakfast stall beside the school: recipes with their costs and prices, and the customers. */
export class mgrBreakfast extends GameManager {
  static override readonly RECORD_KEY = 'mgrBreakfast';
  static readonly BREAKFAST_FOOD_TYPE = BREAKFAST_FOOD_TYPE;
  static readonly FOOD_TYPE = FOOD_TYPE;
  static readonly FOOD_STATE = FOOD_STATE;
  static readonly CAKE_FOOD_ID = -1;
  static readonly CAKE_FOOD_WAIT_TIME = 25;
  private static record: BreakfastRecord;
  /** 元 earned and 元 of materials used, in the current shift or the last one. */
  static salesVolume = 0;
  static totalBid = 0;
  /** 元 of the sales that buffs and the VIP card added. */
  static bonus = 0;

  static readonly verbs: VerbsOf<'breakfast.open'> = {
    'breakfast.open': {
      // The first materials are a gift.
      least: () => (mgrBreakfast.isBeginner ? 0 : mgrBreakfast.missingMaterials().price),
      run: () => mgrBreakfast.enter(),
    },
  };

  static override onLoad(): void {
    mgrBreakfast.resetInfo();
    mgrBreakfast.loadRecord();
  }
  /** The record of a shift that was cut short because the game was closed. */
  static readonly freshShift = {
    serviceNum: 0,
    salesVolume: 0,
    totalBid: 0,
    bonus: 0,
    /** 元 that were still flying to the purse. */
    owed: 0,
    foods: listOf<Pick<FoodItem, 'foodType' | 'foodId'>>({ foodType: BREAKFAST_FOOD_TYPE.normal, foodId: 0 }),
  };
  static settleShift({ serviceNum, salesVolume, totalBid, bonus, owed, foods }: typeof mgrBreakfast.freshShift): void {
    game.mgrShift.close('mgrBreakfast');
    if (owed > 0) {
      game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, owed, ITEM_REASON_DB_ID.breakfast);
      game.mgrTask.commitData('MSG_EARN_MONEY_BY_BRAKFAST_STAND', owed);
    }
    Object.assign(mgrBreakfast, { salesVolume, totalBid, bonus });
    const leftovers = packLeftovers(foods);
    game.mgrDirector.openDialog('vBreakfastOverDialog', { serviceNum, leftovers });
  }

  static loadRecord(): void {
    mgrBreakfast.record = mgrBreakfast.read<BreakfastRecord>({
      customerServicedInfo: mapOf(0),
      customerFinishedStorys: mapOf(listOf(0)),
      unlockedMenuIds: listOf(0),
      materialTodayPriceData: listOf({ itemId: 0, price: 0 }),
      lastRefreshPriceTime: 0,
      stockDay: 0,
      stockPrice: 0,
    });
  }
  private static saveRecord(): void {
    mgrBreakfast.save(mgrBreakfast.record);
  }

  // ——— opening the stall

  private static get isBeginner(): boolean {
    return !cfg.get_breakfast_base_config_db(1)!.firstMenuIds.every(mgrBreakfast.isUnlockMenu);
  }
  private static enter(): void {
    const [from, to] = mgrBreakfast.openTimes;
    if (!mayWork({ from, to })) return;
    const { firstStoryId, firstMenuIds, firstMaterials } = cfg.get_breakfast_base_config_db(1)!;
    const open = () => game.mgrDirector.openDialog('vBreakfastSelectFoodDialog');
    if (!mgrBreakfast.isBeginner) {
      open();
      return;
    }
    game.mgrStory.playStory(firstStoryId, null, null, () => {
      if (!mgrBreakfast.isBeginner) return;
      for (const menuId of firstMenuIds) mgrBreakfast.unlockMenu(menuId);
      for (const [itemId, amount] of firstMaterials) mgrBreakfast.stock(itemId, amount, 0);
      open();
    });
  }
  static get openTimes(): [from: number, to: number] {
    return cfg.get_breakfast_base_config_db(1)!.openTimes;
  }

  // ——— recipes

  static isUnlockMenu(menuId: number): boolean {
    return mgrBreakfast.record.unlockedMenuIds.includes(menuId);
  }
  static getMenuCount(): number {
    return mgrBreakfast.record.unlockedMenuIds.length;
  }
  static unlockMenu(menuId: number): void {
    if (mgrBreakfast.isUnlockMenu(menuId)) return;
    mgrBreakfast.record.unlockedMenuIds.push(menuId);
    mgrBreakfast.saveRecord();
  }

  // ——— materials and costs

  /** A price of 0 is stored too, so that a gift counts as free. `mgrBag` would take 0 for an unknown price. */
  private static stock(itemId: number, amount: number, price = cfg.get_breakfast_material_db(itemId)!.price): void {
    game.mgrItems.addItemAmount(itemId, amount, ITEM_REASON_DB_ID.purchase, true, { price });
  }
  /** Materials missing for a morning with all known recipes, and their price in 元. */
  static missingMaterials(): { list: [row: BreakfastMaterialRow, amount: number][]; price: number } {
    const list = Object.values(cfg.get_breakfast_material_db_map())
      .filter(({ menuId }) => !menuId || mgrBreakfast.isUnlockMenu(menuId))
      .map((row): [BreakfastMaterialRow, number] => [row, row.aMorning - Math.floor(amountOf(row.id))])
      .filter(([, amount]) => amount > 0);
    return { list, price: toTenth(list.reduce((sum, [{ price }, amount]) => sum + price * amount, 0)) };
  }
  /** Buys the missing materials, or the same share of each if the player has too little money. Returns false if nothing was bought. */
  static stockUp(): boolean {
    const { list, price } = mgrBreakfast.missingMaterials();
    const share = Math.min(1, game.mgrBag.gold / price);
    const taken = list.map(([row, amount]) => [row, Math.floor(amount * share)] as const).filter(([, amount]) => amount > 0);
    if (taken.length === 0) return false;
    const paid = toTenth(taken.reduce((sum, [row, amount]) => sum + row.price * amount, 0));
    game.mgrBag.charge(paid, ITEM_REASON_DB_ID.purchase);
    for (const [{ id }, amount] of taken) mgrBreakfast.stock(id, amount);
    Object.assign(mgrBreakfast.record, { stockDay: game.mgrGameTimer.getCurDayIndex(), stockPrice: mgrBreakfast.paidToday() + paid });
    mgrBreakfast.saveRecord();
    return true;
  }
  /** 元 spent on materials today, used or not. */
  static paidToday(): number {
    const { stockDay, stockPrice } = mgrBreakfast.record;
    return stockDay === game.mgrGameTimer.getCurDayIndex() ? stockPrice : 0;
  }
  /** 元 that the materials still in the bag have cost. */
  static stockWorth(): number {
    const ids = Object.values(cfg.get_breakfast_material_db_map()).map(({ id }) => id);
    return ids.reduce((sum, id) => sum + amountOf(id) * (mgrBreakfast.paidForOne(id) ?? 0), 0);
  }

  /** 元 that customers pay for this material today. Drawn once a day, also when the game runs overnight. */
  static getMaterialTodayPrice(itemId: number): number {
    const { record } = mgrBreakfast;
    const now = game.mgrGameTimer.getCurTime();
    if (!record.lastRefreshPriceTime || !isOneDay(record.lastRefreshPriceTime, now)) {
      record.materialTodayPriceData = [];
      record.lastRefreshPriceTime = now;
    }
    const known = record.materialTodayPriceData.find((one) => one.itemId === itemId && one.price > 0);
    if (known) return known.price;
    const usual = cfg.get_breakfast_material_db(itemId)?.street ?? 0;
    const price = Math.round(100 * usual * randomFloat(MARKET.least, MARKET.most)) / 100;
    record.materialTodayPriceData.push({ itemId, price });
    mgrBreakfast.saveRecord();
    return price;
  }
  /** Average 元 paid for one of these in the bag; null if there is none, or no stack knows its price. */
  static paidForOne(itemId: number): number | null {
    let amount = 0;
    let paid = 0;
    let bKnown = false;
    for (const stack of game.mgrBag.getItems(itemId)) {
      amount += stack.amount;
      paid += stack.amount * (stack.param?.price ?? 0);
      bKnown ||= stack.param?.price !== undefined;
    }
    return amount > 0 && bKnown ? paid / amount : null;
  }
  /** Cost of one in 元. If its price is unknown, today's price counts. */
  static calcItemBidPrice(itemId: number): number {
    return mgrBreakfast.paidForOne(itemId) ?? mgrBreakfast.getMaterialTodayPrice(itemId);
  }
  /** Profit on a material today, in percent of its cost; null if its cost is 0 or unknown. */
  static shareWon(itemId: number, priceIncrease: number): number | null {
    const cost = mgrBreakfast.paidForOne(itemId);
    return cost ? Math.round(((mgrBreakfast.getMaterialTodayPrice(itemId) * (1 + priceIncrease / 100)) / cost - 1) * 100) : null;
  }
  /** Materials of one portion, with their amounts. */
  private static partsOf({ foodType, foodId, materials }: FoodItem): readonly (readonly [itemId: number, amount: number])[] {
    return foodType === BREAKFAST_FOOD_TYPE.cake ? materials.map((id) => [id, 1] as const) : cfg.get_breakfast_food_db(foodId)!.materials;
  }
  static calcBidPrice(foodItem: FoodItem): number {
    return mgrBreakfast.partsOf(foodItem).reduce((sum, [id, amount]) => sum + mgrBreakfast.calcItemBidPrice(id) * amount, 0);
  }
  static calcSalePrice(foodItem: FoodItem, priceIncrease: number): number {
    const market = mgrBreakfast.partsOf(foodItem).reduce((sum, [id, amount]) => sum + mgrBreakfast.getMaterialTodayPrice(id) * amount, 0);
    return market * (1 + priceIncrease / 100);
  }
  /** Takes the materials of a food from the bag, those that spoil first, and adds their cost to `totalBid`. */
  static consumeMaterials(foodItem: FoodItem, reason: ItemReason): void {
    mgrBreakfast.addTotalBid(mgrBreakfast.calcBidPrice(foodItem));
    const { QUALITY_GUARANTEE_FIRST } = game.mgrBag.ITEM_DEDUCTION_TYPE;
    for (const [id, amount] of mgrBreakfast.partsOf(foodItem)) game.mgrBag.addItemAmount(id, -amount, reason, true, {}, QUALITY_GUARANTEE_FIRST);
  }
  /** Percent of the passers-by who stop at this markup; 0 for a markup without a row. */
  static getBuyRatio(priceIncrease: number): number {
    return Object.values(cfg.get_breakfast_price_increase_db_map()).findLast(({ increaseValue }) => increaseValue === priceIncrease)?.buyRatio ?? 0;
  }

  // ——— food that can be offered

  static getFoodIdsByFoodInfo(selectedFoodInfo: SelectedFoodInfo): number[] {
    return Object.values(selectedFoodInfo).flat();
  }
  /** Portions that can be made with the materials in the bag. */
  static countPortions(foodId: number): number {
    return Math.min(...cfg.get_breakfast_food_db(foodId)!.materials.map(([id, amount]) => Math.floor(amountOf(id) / amount)));
  }
  static isMaterialEnough(foodId: number): boolean {
    return mgrBreakfast.countPortions(foodId) > 0;
  }
  static isCouldChooseFood(foodId: number): boolean {
    return mgrBreakfast.isUnlockMenu(cfg.get_breakfast_food_db(foodId)!.menuId) && mgrBreakfast.isMaterialEnough(foodId);
  }
  private static cakeMaterials(...types: number[]): number[] {
    return Object.values(cfg.get_breakfast_cake_material_db_map())
      .filter(({ type }) => types.includes(type))
      .map(({ id }) => id);
  }
  static getCakeNecessaryMaterialIds(): number[] {
    return mgrBreakfast.cakeMaterials(BATTER, EGG);
  }
  static getCakeCurrencyMaterialIds(): number[] {
    return mgrBreakfast.cakeMaterials(FILLING, SAUCE);
  }
  static getCakeMeatMaterialIds(): number[] {
    return mgrBreakfast.cakeMaterials(MEAT);
  }
  static canMakeCake(): boolean {
    return mgrBreakfast.getCakeNecessaryMaterialIds().every((id) => amountOf(id) > 0);
  }

  // ——— customers and their orders

  /** Draws the next customer, who isn't in the street yet. '' if no customer likes the food on offer. */
  static getCustomerByFoodInfo(selectedFoodInfo: SelectedFoodInfo, customers: Readonly<Record<string, Node>>): string {
    const foodIds = mgrBreakfast.getFoodIdsByFoodInfo(selectedFoodInfo);
    if (foodIds.length === 0) return '';
    const table = Object.values(cfg.get_breakfast_customer_db_map())
      .filter(({ id }) => !(id in customers))
      .map(({ id, allFoodFavoriteWeight, cakeWeight, favorites }) => {
        const liked = favorites.filter(([foodId]) => foodIds.includes(foodId)).reduce((sum, [, weight]) => sum + weight, 0);
        return { id, weight: allFoodFavoriteWeight * foodIds.length + cakeWeight + liked };
      });
    return RoundTableProbability(table, 'weight')?.id ?? '';
  }

  /** Draws one or two foods that a customer wants; empty if no materials are left for any. */
  static getNeedFoodIds(selectedFoodInfo: SelectedFoodInfo, selectedMeatIds: readonly number[], customerId: string): FoodItem[] {
    const { allFoodFavoriteWeight, cakeWeight, favorites } = cfg.get_breakfast_customer_db(customerId)!;
    const table = mgrBreakfast
      .getFoodIdsByFoodInfo(selectedFoodInfo)
      .filter(mgrBreakfast.isMaterialEnough)
      .map((id) => ({ id, weight: Math.max(0, allFoodFavoriteWeight) + (favorites.find(([foodId]) => foodId === id)?.[1] ?? 0) }));
    table.push({ id: mgrBreakfast.CAKE_FOOD_ID, weight: mgrBreakfast.canMakeCake() ? cakeWeight : 0 });
    const drawn = Array.from({ length: random(1, 2) }, () => RoundTableProbability(table, 'weight'));
    return drawn.flatMap((one) => {
      if (!one) return [];
      return one.id === mgrBreakfast.CAKE_FOOD_ID ? cakeFood(mgrBreakfast.generateCakeMaterialList(selectedMeatIds)) : normalFood(one.id);
    });
  }
  /** Draws the materials of a pancake: batter, egg, at most one meat, and any of the rest. */
  static generateCakeMaterialList(selectedMeatIds: readonly number[]): number[] {
    const isThere = (id: number) => amountOf(id) > 0;
    const meat = randomOne(selectedMeatIds.filter(isThere));
    const pool = [...mgrBreakfast.getCakeCurrencyMaterialIds().filter(isThere), ...(meat ? [meat] : [])];
    return [...randomGotArrayDatas(pool, random(0, pool.length)), ...mgrBreakfast.getCakeNecessaryMaterialIds()];
  }
  static generateCakeNeedNode(foodItem: FoodItem): Node {
    return generateCakeNeedNode(foodItem);
  }
  /** Returns each entry and each combination of entries: [x, y] gives x, y, [y, x]. */
  static getAllCombination<T>(list: readonly T[]): (T | T[])[] {
    const all: (T | T[])[] = [];
    for (const one of list) all.push(one, ...all.map((other) => [one, ...(Array.isArray(other) ? (other as T[]) : [other])]));
    return all;
  }

  // ——— regulars

  static addServicedCustomerCount(customerId: string): void {
    const { customerServicedInfo: served } = mgrBreakfast.record;
    served[customerId] = (served[customerId] ?? 0) + 1;
    mgrBreakfast.saveRecord();
  }
  /** The story that a customer has to tell now; 0 for none. */
  static getTriggerStoryId(customerId: string): number {
    const { customerServicedInfo, customerFinishedStorys } = mgrBreakfast.record;
    const next = cfg.get_breakfast_customer_db(customerId)?.stories.find(([id]) => !customerFinishedStorys[customerId]?.includes(id));
    return next && (customerServicedInfo[customerId] ?? 0) >= next[1] ? next[0] : 0;
  }
  static finishStory(customerId: string, storyId: number): void {
    const told = (mgrBreakfast.record.customerFinishedStorys[customerId] ??= []);
    if (told.includes(storyId)) return;
    told.push(storyId);
    mgrBreakfast.saveRecord();
    const menuId = cfg.get_breakfast_customer_db(customerId)?.stories.find(([id]) => id === storyId)?.[2];
    if (!menuId || mgrBreakfast.isUnlockMenu(menuId)) return;
    mgrBreakfast.unlockMenu(menuId);
    const food = Object.values(cfg.get_breakfast_food_db_map()).find((one) => one.menuId === menuId);
    if (food) game.mgrTip.showMsgTip(`学会了${food.name}，明天就能卖!`);
  }

  // ——— the shift

  static addSellCakeTotalNum(foodType: number): void {
    const message = soldMessages[foodType];
    if (message) game.mgrTask.commitData(message, 1);
  }
  static resetInfo(): void {
    mgrBreakfast.salesVolume = 0;
    mgrBreakfast.totalBid = 0;
    mgrBreakfast.bonus = 0;
  }
  static addSalesVolume(amount: number): void {
    mgrBreakfast.salesVolume += amount;
  }
  static addBonus(amount: number): void {
    mgrBreakfast.bonus += amount;
  }
  static addTotalBid(amount: number): void {
    mgrBreakfast.totalBid += amount;
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'breakfast.open': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrBreakfast: typeof mgrBreakfast;
  }
}
