import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { VerbsOf } from '@/game/options/verbs';
import { GameController } from '@/world/control/GameController';
import type { CarModifyInfo } from '@/world/items/CarModifyInfo';
import { ITEM_DEDUCTION_TYPE, type ItemStack } from '@/world/items/ItemStack';
import { isAlike } from '@/world/items/stacks';
import { pointOn } from '@/world/nav/alongWay';
import { findWay, type StopPoint, WayGraph, type WayNode } from '@/world/nav/WayGraph';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { clamp } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { whyNoCar } from './own/whyNoCar';
import { type CarAddPropType, car_add_prop_type, partsOf, SLOTS, workingParts } from './parts/fitted';
import { type Answer, freshGuess, isRight, type Question } from './publicity/guess';
import { debugPublicizeProgress, getAllPlayerSelectPercent, getBulletPool, getPublicizeProgress, getSaleHours } from './publicity/launch';
import type { CarBase } from './world/CarBase';

export const CAR_STATE = {
  /** Out of sight. */
  default: 0,
  /** The car is on its way to the player. */
  enter: 1,
  waitOn: 2,
  /** The player sits in it. */
  runing: 3,
} as const;
export type CarState = (typeof CAR_STATE)[keyof typeof CAR_STATE];

export interface CarPrice {
  fullPriceAmount: number;
  discount7PriceAmount: number;
  discount8PriceAmount: number;
  discount9PriceAmount: number;
  unitPrice: number;
  totalPrice: number;
}
/** The way of a called car to the player; `dis`: its length in map units. */
interface EnterPath {
  bFind: boolean;
  path: WayNode[];
  dis: number;
}

const FULL = 100;
const TANK_IS_RED = 70;
/** Map units that a called car drives to the player, if the roads allow it. */
const ENTER_DISTANCE = 800;
/** Map units between two points of a road that are checked for barriers. No barrier is thinner. */
const BARRIER_CHECK_STEP = 20;
/** 元 that the whole town spends on one model in the first hour. */
const FIRST_HOUR_SALES = 180_000;
/** Map units in a kilometre. Tasks count whole kilometres. */
const KILOMETRE = 1000;

const fresh = () => ({
  /** Percent of the tank that is used up. All cars of the player share one tank. */
  tankCost: 0,
  /** Cars that are paid for but not picked up, by model. */
  buyedCars: mapOf(0),
  /** Neighbours who have greeted the player in a car. */
  greeted: mapOf(false),
  /** `guessResult`: the player's answers about the covered cars at the launch, by model. `bought`: cars ever bought, by model. */
  guessResult: mapOf(freshGuess()),
  bought: mapOf(0),
  /** Seconds since 1970 at which the launch of the new cars began; 0 before the player has a licence. */
  launchedAt: 0,
});

const lengthOf = (path: readonly WayNode[]): number =>
  path.reduce((sum, { point }, i) => sum + (i ? Math.hypot(point.x - path[i - 1]!.point.x, point.y - path[i - 1]!.point.y) : 0), 0);
/** Whether a barrier blocks this way. */
const isClosed = (path: readonly WayNode[]): boolean => {
  const way = path.map(({ point }) => point);
  const looks = Array.from({ length: Math.ceil(lengthOf(path) / BARRIER_CHECK_STEP) }, (_, i) => pointOn(way, i * BARRIER_CHECK_STEP).at);
  return looks.some((at) => GameController.ins?.isBlocked(at));
};

/** The player's cars: buying, calling, driving and filling them up. What their parts do is in `parts`. */
export class mgrCar extends GameManager {
  static override readonly RECORD_KEY = 'mgrCar';
  static readonly CAR_STATE = CAR_STATE;
  private static record = fresh();
  private static roads: WayGraph | null = null;

  static curCarId = 0;
  static curCar: ItemStack | null = null;
  /** Whether the called car is lent by 程哥, and so isn't in the bag. */
  private static bLent = false;
  /** Row of `car_auto_drive_target_db` that the car is driving to by itself. */
  static curAutoDriveTarget: number | null = null;
  /**
   * `recoverInterval`: seconds of driving after which a part of the kind `youHao` restores fullness and health. `recoverRatio`: how much, as a share
   * of their maximum.
   */
  static readonly recoverInterval = 10;
  static readonly recoverRatio = 0.01;
  private static passRecoverTime = 0;
  private static driven = 0;

  static readonly verbs: VerbsOf<'car.lend' | 'car.pickUp'> = {
    'car.lend': { test: () => whyNoCar(), run: ({ carId }) => mgrCar.lend(carId) },
    'car.pickUp': { test: () => (mgrCar.haveCarPickUp() ? null : '还没有您的车，不过位子给您留着'), run: () => mgrCar.pickUp() },
  };

  static override onLoad(): void {
    mgrCar.record = mgrCar.read(fresh());
    mgrCar.tankCost = mgrCar.record.tankCost;
    mgrCar.roads = null;
    mgrCar.forget();
    mgrCar.passRecoverTime = 0;
    mgrCar.driven = 0;
  }
  static saveRecord(): void {
    mgrCar.save(mgrCar.record);
  }
  static get tankCost(): number {
    return mgrCar.record.tankCost;
  }
  static set tankCost(percent: number) {
    mgrCar.record.tankCost = clamp(percent, 0, FULL);
  }
  declare static buyedCars: Record<string, number>;
  declare static guessResult: Record<string, ReturnType<typeof freshGuess>>;

  // ——— the car that was called

  /** Calls a car, or tells why none can come. */
  static doCallCar(car: ItemStack): boolean {
    const why = whyNoCar();
    if (why !== null) {
      if (why) game.mgrTip.showMsgTip(why);
      return false;
    }
    if (mgrCar.curCar) mgrCar.doGetOffCar();
    mgrCar.curCarId = car.itemId;
    mgrCar.curCar = car;
    MsgHandler.sendMsg(MESSAGE.MSG_CAR_CALL, { carId: car.itemId });
    mgrCar.tryAddCarRandomBuff();
    return true;
  }
  private static lend(carId: number): void {
    mgrCar.bLent = mgrCar.doCallCar({ itemId: carId, amount: 1 });
  }
  static getCurCar(): CarBase | null {
    return (GameController.ins?.allCars[`Car${mgrCar.curCarId}`]?.[0] as CarBase | undefined) ?? null;
  }
  static isDriving(): boolean {
    return mgrCar.getCurCar()?.isCarRuning() ?? false;
  }
  /** Lets the player get out; the car then fades. */
  static doGetOffCar(): void {
    if (!mgrCar.curCar) return;
    MsgHandler.sendMsg(MESSAGE.MSG_CAR_GETOFF);
    mgrCar.forget();
  }
  private static forget(): void {
    mgrCar.curCar = null;
    mgrCar.bLent = false;
    mgrCar.curCarId = 0;
    mgrCar.curAutoDriveTarget = null;
  }
  /** Keeps the player in a car that has just been rebuilt, because rebuilding replaces the car's item by a new one. */
  static changeCurCar(before: ItemStack, after: ItemStack | undefined): void {
    if (after && mgrCar.curCar && isAlike(mgrCar.curCar, before)) mgrCar.curCar = after;
  }
  /** Lets the player get out if the car was sold, taken apart or put into the warehouse. */
  static checkOwned(): void {
    if (mgrCar.curCar && !mgrCar.bLent && !mgrCar.isHeld(mgrCar.curCar)) mgrCar.doGetOffCar();
  }
  private static isHeld(car: ItemStack): boolean {
    return game.mgrItems.getItems(car.itemId).some((stack) => stack.amount > 0 && isAlike(stack, car));
  }
  static goTo(targetId: number): void {
    mgrCar.curAutoDriveTarget = targetId;
    MsgHandler.sendMsg(MESSAGE.MSG_CAR_AUTO_GO);
  }
  static doOutAutoDrive(): void {
    mgrCar.curAutoDriveTarget = null;
  }

  // ——— petrol

  static getTankCost(): number {
    return mgrCar.tankCost;
  }
  static isTankLow(): boolean {
    return mgrCar.tankCost >= TANK_IS_RED;
  }
  private static get useGas(): number {
    return cfg.get_car_db(mgrCar.curCarId)?.useGas ?? 0;
  }
  static isNoTank(): boolean {
    return mgrCar.useGas > 0 && mgrCar.tankCost >= FULL;
  }
  static doTipNoTank(): void {
    game.mgrTip.showMsgTip('没油了！车很想走，油不想。');
  }
  static checkCurCarTank(bTip = false): boolean {
    if (!mgrCar.isNoTank()) return true;
    if (bTip) mgrCar.doTipNoTank();
    return false;
  }

  /** Uses up petrol for `distance` map units. An empty tank is filled from a can in the bag, if there is one. */
  static doMoveDis(distance: number): void {
    if (!mgrCar.curCar || distance <= 0) return;
    mgrCar.driven += distance;
    if (mgrCar.driven >= KILOMETRE) {
      game.mgrTask.commitData('MSG_DRIVE_CAR', Math.floor(mgrCar.driven / KILOMETRE));
      mgrCar.driven %= KILOMETRE;
    }
    if (mgrCar.useGas <= 0) return;
    mgrCar.tankCost += (distance / 1000) * mgrCar.useGas;
    if (mgrCar.tankCost >= FULL) mgrCar.doAddTank(true, true);
    if (mgrCar.isNoTank()) {
      mgrCar.doTipNoTank();
      mgrCar.doOutAutoDrive();
      MsgHandler.sendMsg(MESSAGE.MSG_CAR_NO_TANK);
    }
    // Called in every frame of a drive, so the record waits for the next save.
    if (!mgrCar.bLoadFailed) game.mgrGameTimer.setData(mgrCar.RECORD_KEY, mgrCar.record);
  }
  static doAddTank(bTipFailed = false, bTipSuccess = false): boolean {
    const name = cfg.get_item_template_db(Item.ITEM_ID_CAR_TANK)?.name ?? '';
    if (mgrCar.tankCost === 0) return game.mgrTip.refuse('当前油箱是满的，不需要加油', bTipFailed);
    if (game.mgrBag.getItemAmount(Item.ITEM_ID_CAR_TANK) < 1) return game.mgrTip.refuse(`物品不足，请补充${name}`, bTipFailed);
    game.mgrBag.addItemAmount(Item.ITEM_ID_CAR_TANK, -1, '');
    mgrCar.tankCost = 0;
    mgrCar.saveRecord();
    if (bTipSuccess) game.mgrTip.showMsgTip(`已消耗${name}，加满油了`);
    MsgHandler.sendMsg(MESSAGE.MSG_CAR_ADD_TANK);
    return true;
  }

  // ——— effects of car parts

  static isHavePart(partId: number): boolean {
    return partsOf(mgrCar.curCar).some(({ id }) => id === partId);
  }
  static isHavePartByType(kind: CarAddPropType): boolean {
    return workingParts(mgrCar.curCar, kind).length > 0;
  }
  static calcAddSpeed(value: number, kind: CarAddPropType): number {
    return value * (1 + workingParts(mgrCar.curCar, kind).reduce((sum, { addPropValue = 0 }) => sum + addPropValue, 0));
  }
  static tryAddCarRandomBuff(): void {
    const buffs = workingParts(mgrCar.curCar, car_add_prop_type.suiShen)[0]?.propBuffIds ?? [];
    if (buffs.length === 0 || buffs.some((id) => game.mgrBuff.isHaveBuffId(id))) return;
    game.mgrBuff.addBuff(randomOne(buffs)!);
    game.mgrTip.showMsgTip('发动随身增幅效果！');
  }
  /** Called while the player steers: restores fullness and health if a part of the car does so. */
  static tryRecover(dt: number): void {
    if (!mgrCar.isHavePartByType(car_add_prop_type.youHao)) return;
    mgrCar.passRecoverTime += dt;
    if (mgrCar.passRecoverTime <= mgrCar.recoverInterval) return;
    mgrCar.passRecoverTime = 0;
    const body = game.mgrPlayerState;
    for (const state of [E_PLAYER_STATE.full, E_PLAYER_STATE.healthy])
      body.addStateByType(state, body.getStateMaxNumByType(state) * mgrCar.recoverRatio);
  }

  // ——— roads

  private static get graph(): WayGraph {
    mgrCar.roads ??= new WayGraph(game.mgrGame.carCrossPoints[game.mgrGame.mapId] ?? {});
    return mgrCar.roads;
  }
  /** Returns the point of the roads nearest to a place; undefined on a map without roads. */
  static findNearlyStopPoint(x: number, y: number): StopPoint | undefined {
    return mgrCar.graph.findNearlyStopPoint(x, y);
  }
  static findPath(x: number, y: number, targetId: number): { bFind: boolean; path: WayNode[] } {
    const name = cfg.get_car_auto_drive_target_db(targetId)?.pointName ?? '';
    const target = game.mgrGame.getPathPointData(name);
    return target ? mgrCar.graph.findPath({ x, y }, target, ['roleP', name]) : { bFind: false, path: [] };
  }
  /** Returns the way along the roads between the points nearest to both places. */
  static findRoad(from: Point, to: Point): Point[] {
    return mgrCar.graph.findPath(from, to).path.map(({ point }) => point);
  }
  /** Returns the open road from a nearby crossing to this place whose length is closest to `length` map units. */
  static findEnterPath(x: number, y: number, length = ENTER_DISTANCE): EnterPath {
    const { graph } = mgrCar;
    const stop = graph.findNearlyStopPoint(x, y);
    let best: EnterPath = { bFind: false, path: [], dis: 0 };
    if (!stop) return best;
    for (const { pName } of graph.nearest({ x, y })) {
      graph.reset();
      const { bFind, path } = findWay(graph.node(pName), graph.splice(stop, 'roleP'));
      const dis = lengthOf(path);
      if (bFind && !isClosed(path) && (!best.bFind || Math.abs(dis - length) < Math.abs(best.dis - length))) best = { bFind, path, dis };
    }
    return best;
  }

  // ——— buying, picking up and taking apart

  /** Returns the price of some cars, and how many of them each coupon is used for. The best coupons are used first. */
  static calcPrice(carId: number, amount: number, selected: Readonly<Record<number, boolean>>): CarPrice {
    const row = cfg.get_car_db(carId);
    let rest = amount;
    const used = (coupon = 0): number => {
      const count = selected[coupon] ? Math.min(rest, game.mgrBag.getItemAmount(coupon)) : 0;
      rest -= count;
      return count;
    };
    const seven = used(row?.couponDiscount7);
    const eight = used(row?.couponDiscount8);
    const nine = used(row?.couponDiscount9);
    const unitPrice = row?.price ?? 0;
    return {
      fullPriceAmount: rest,
      discount7PriceAmount: seven,
      discount8PriceAmount: eight,
      discount9PriceAmount: nine,
      unitPrice,
      totalPrice: unitPrice * (rest + 0.7 * seven + 0.8 * eight + 0.9 * nine),
    };
  }
  static buyCar(carId: number, amount: number, selected: Readonly<Record<number, boolean>>): boolean {
    const row = cfg.get_car_db(carId);
    if (!row) return false;
    const price = mgrCar.calcPrice(carId, amount, selected);
    if (!game.mgrBag.pay(price.totalPrice)) return game.mgrTip.refuse('钱不够');
    game.mgrBag.addItemAmount(row.couponDiscount7, -price.discount7PriceAmount, '');
    game.mgrBag.addItemAmount(row.couponDiscount8, -price.discount8PriceAmount, '');
    game.mgrBag.addItemAmount(row.couponDiscount9, -price.discount9PriceAmount, '');
    mgrCar.buyedCars[carId] = mgrCar.getCarCanPickUpAmount(carId) + amount;
    mgrCar.record.bought[carId] = (mgrCar.record.bought[carId] ?? 0) + amount;
    // Saved at once, so that neither the large sum nor the cars can be lost.
    mgrCar.saveRecord();
    return true;
  }
  static getCarCanPickUpAmount(carId: number): number {
    return mgrCar.buyedCars[carId] ?? 0;
  }
  static haveCarPickUp(): boolean {
    return Object.values(mgrCar.buyedCars).some((amount) => amount > 0);
  }
  static pickUp(): void {
    const waiting = Object.entries(mgrCar.buyedCars).filter(([, amount]) => amount > 0);
    mgrCar.record.buyedCars = {};
    mgrCar.saveRecord();
    game.mgrBag.giveAndShow(waiting.map(([carId, amount]) => [Number(carId), amount] as const));
  }
  /** Returns how many cars the player owns, those not picked up included. */
  static getCarAmount(): number {
    return Object.values(cfg.get_car_db_map()).reduce((sum, { id }) => sum + game.mgrBag.getItemAmount(id) + mgrCar.getCarCanPickUpAmount(id), 0);
  }

  /** Takes a car apart and returns the items gained; none if the player no longer has the car. */
  static disassembleCar(car: ItemStack, bAd: boolean): { itemId: number; amount: number }[] {
    const row = cfg.get_car_db(car.itemId);
    if (!row || !mgrCar.isHeld(car)) return [];
    const rest = game.mgrDrop.drop(bAd ? row.adDisassembleDropId : row.disassembleDropId);
    for (const { itemId, amount } of rest) game.mgrBag.addItemAmount(itemId, amount, '');
    game.mgrItems.addItemAmount(car.itemId, -1, '', false, car.param, ITEM_DEDUCTION_TYPE.DIFINITE_PARMA);
    mgrCar.checkOwned();
    MsgHandler.sendMsg('MSG_DISASSEMBLE_CAR_SUCCESS');
    return rest;
  }

  /** For testers: gives the called car up to four parts at once. */
  static _debugModifyCar(partIds: readonly number[]): void {
    const { curCar } = mgrCar;
    if (!curCar) return;
    const slots = Object.fromEntries(SLOTS.map((slot, i) => [slot, { bUnlock: true, partId: partIds[i] ?? 0, unlockRatio: 0 }]));
    const info: CarModifyInfo = { modifyCount: 0, slots };
    mgrCar.changeCurCar(curCar, game.mgrItems.setItemParamValue(curCar.itemId, curCar.param, ['carModifyInfo', 'uuid'], [info, 0]));
  }

  // ——— the launch of the new cars

  static readonly getPublicizeProgress = getPublicizeProgress;
  static readonly getAllPlayerSelectPercent = getAllPlayerSelectPercent;
  static readonly getBulletPool = getBulletPool;
  static readonly debugPublicizeProgress = debugPublicizeProgress;

  declare static launchedAt: number;
  /** Begins the launch of the new cars when the player gets the licence. Begins it again only if the device's clock was ahead the first time. */
  static launch(): void {
    const now = game.mgrGameTimer.getRealWorldTime() / 1000;
    if (mgrCar.record.launchedAt && mgrCar.record.launchedAt <= now) return;
    mgrCar.record.launchedAt = now;
    mgrCar.saveRecord();
  }
  /** Whether the launch still has something to guess or to see. */
  static isLaunching(): boolean {
    return game.mgrDrivingTest.hasLicence() && getPublicizeProgress().stage < 4;
  }
  static getGuessResult(carId: number, question: Question): Answer | undefined {
    const answer = mgrCar.guessResult[carId]?.[`answer${question}`];
    return answer === 0 || answer === 1 ? answer : undefined;
  }
  static setGuessResult(carId: number, question: Question, answer: Answer): void {
    const guess = (mgrCar.guessResult[carId] ??= freshGuess());
    if (guess.bSure) return;
    guess[`answer${question}`] = answer;
    mgrCar.saveRecord();
  }
  /** Hands in the guess about a car. From then on it can't be changed, and can win a prize. */
  static sureGuess(carId: number): void {
    const guess = mgrCar.guessResult[carId];
    if (!guess || guess.answer0 < 0 || guess.answer1 < 0) {
      game.mgrTip.showMsgTip('两题都选了才算数!');
      return;
    }
    guess.bSure = true;
    mgrCar.saveRecord();
  }
  static isCarSureGuessed(carId: number): boolean {
    return mgrCar.guessResult[carId]?.bSure ?? false;
  }
  /** Pays out the right guesses, each once, when the cars have been uncovered. */
  static settlmentGuess(): { itemId: number; amount: number }[] {
    const won = Object.entries(mgrCar.guessResult).flatMap(([carId, guess]) => {
      if (!guess.bSure || guess.bSettlemented) return [];
      guess.bSettlemented = true;
      const row = cfg.get_car_db(Number(carId));
      return row && isRight(row.questions, guess) ? game.mgrDrop.drop(row.guessDropId) : [];
    });
    for (const { itemId, amount } of won) game.mgrItems.addItemAmount(itemId, amount, '');
    mgrCar.saveRecord();
    return won;
  }
  /** Returns how many cars of this model the town has bought so far. Dearer models sell fewer, and some cars are sold from the first moment. */
  static getCurSaleAmount(carId: number): number {
    const price = cfg.get_car_db(carId)?.price || Number.POSITIVE_INFINITY;
    return Math.floor((FIRST_HOUR_SALES / price) * Math.sqrt(1 + getSaleHours())) + (mgrCar.record.bought[carId] ?? 0);
  }

  // ——— greetings from neighbours

  /** Whether this neighbour has greeted the new driver: each does so once in a life. */
  static isGreeted(name: string): boolean {
    return mgrCar.record.greeted[name] ?? false;
  }
  static greet(name: string): void {
    mgrCar.record.greeted[name] = true;
    mgrCar.saveRecord();
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'car.lend': { carId: number };
    'car.pickUp': {};
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrCar: typeof mgrCar;
  }
}
