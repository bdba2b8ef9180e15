import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens } from '@/engine/tween';
import { WORTHWHILE } from '@/world/carrying/Carrier';
import { type StopPoint, type WayFound, WayGraph } from '@/world/nav/WayGraph';
import { LAST_SECONDS } from '@/world/stage/countAloud';
import type { Speaking } from '@/world/stage/Speaking';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { wageOf } from '../endShift';
import type { PlateOccasionRow } from '../rows';
import type { vPlateGameDialog } from '../views/vPlateGameDialog';
import { PlateDish } from './PlateDish';
import type { EaterGroup, PlateEater } from './PlateEater';
import type { PlateHDoor } from './PlateHDoor';
import type { PlateKitchen } from './PlateKitchen';
import type { PlateRecycleDish } from './PlateRecycleDish';
import type { PlateRobot } from './PlateRobot';
import type { PlateRole } from './PlateRole';
import type { PlateTable } from './PlateTable';
import { rise } from './rise';
import { ways } from './ways';

/** Seconds of a shift. `LAST_BITES`: seconds that are added at most for guests who are still eating. */
export const SHIFT = 75;
const LAST_BITES = 8;
/** Seconds after the opening in which guests hurry to the tables. */
const OPENING = 6;
/** Seconds until tools are offered for the first time. `NEXT_OFFER`: seconds until the next offer, after a tool was taken. */
const FIRST_OFFER = 10;
const NEXT_OFFER = 30;
const ADVICE = {
  ring: '圈绿着上齐，给全价！红了就打折！',
  plates: '空盘子占着桌，后头的坐不下！',
  run: '最后一锅！都给我跑起来！',
  tools: '上头三样，挑一样！白拿！',
  hurry: '带硬币那桌多给一半！点它，先上！',
};
/** Share of the guests' patience within which they count the service as quick. */
const QUICK = 0.5;
/** Share that guests in a hurry pay on top if they are served in time. */
const IN_TIME = 0.5;
const SHIFTS_WITH_HURRY_HINT = 5;

/** The floor of the restaurant: guests, waiters and bills. */
export class PlateGameCtl extends Component {
  // Set where the floor is built
  nodeRoot!: Node;
  nodeMud!: Node;
  player!: PlateRole;
  kitchen!: PlateKitchen;
  recycleDishes!: PlateRecycleDish[];
  dishSinkes!: PlateRecycleDish[];
  door!: PlateHDoor;
  tables!: PlateTable[];
  robot!: PlateRobot;
  /** The cook tells the player what can't be seen from the floor. */
  cook!: Speaking;

  panel!: vPlateGameDialog;
  level = 1;
  occasion: PlateOccasionRow | undefined;
  allEaterGroup: EaterGroup[] = [];
  allSeviceOver = 0;
  /** 元 that guests have paid. */
  allReward = 0;
  /** The part of `allReward` that each tool has added, by the tool's id. */
  tips: Record<number, number> = {};
  allExp = 0;
  gameUsedDuration = 0;
  /** The tools on offer: three or none. */
  curShowingBuffIds: number[] = [];
  private canUsedBuffIds: number[] = [];
  private buffUsedDuration = 0;
  /** Lines that the cook and the guests have said in this shift. */
  private readonly given = new Set<string>();
  private buffRefreshInterval = FIRST_OFFER;
  private readonly _dishPool: PlateDish[] = [];
  private readonly _eaterPools = new Map<number, PlateEater>();
  private readonly crossPoints = new WayGraph(ways);

  tryStart(): void {
    this.level = game.mgrPlate.level;
    this.occasion = game.mgrPlate.occasion;
    this.player.tryStart(this);
    this.kitchen.tryStart(this);
    for (const point of [...this.recycleDishes, ...this.dishSinkes]) point.tryStart(this);
    this.door.tryStart(this);
    this.robot.tryStart(this);
    for (const [i, table] of this.tables.entries()) table.tryStart(this, i);
    this.canUsedBuffIds = Object.values(cfg.get_plate_buff_db_map())
      .filter(({ group, from }) => group === 1 && from <= this.level)
      .map(({ id }) => id);
    this.nodeMud.active = game.mgrCataclysm2.isMuddy('BuildingRestaurantChina');
    this.panel.showReward(0);
  }

  tryUpdate(dt: number): void {
    this.player.tryUpdate(dt);
    this.kitchen.tryUpdate(dt);
    for (const point of this.recycleDishes) point.tryUpdate();
    this.door.tryUpdate(dt);
    this.robot.tryUpdate(dt);
    for (const table of this.tables) table.tryUpdate(dt);
    const shares = this.player.shares();
    for (const table of this.tables) table.bubble.markCarried(shares.get(table) ?? []);
    for (const { eaters } of this.allEaterGroup) for (const eater of eaters) eater.tryUpdate(dt);
    this.sweep();
    this.updateBuff(dt);
    this.updateGameTime(dt);
    this.advise();
  }
  /** Returns the first of `lines` that nobody has said in this shift; '' if all were said. */
  sayOnce(lines: readonly string[]): string {
    const line = lines.find((one) => !this.given.has(one)) ?? '';
    this.given.add(line);
    return line;
  }
  /** Whether the cook or a guest speaks. Only one person may speak at a time, because they all stand near each other. */
  get bSomebodySpeaks(): boolean {
    const waiting = this.door.waitEaterGroupInfos.flatMap(({ eaters }) => eaters);
    return [this.cook, ...[...this.tables, ...waiting].map(({ speaking }) => speaking)].some(({ bSpeaks }) => bSpeaks);
  }
  /** Lets the cook give advice, each once in a shift. */
  private advise(): void {
    const bStand = this.door.waitEaterGroupInfos.length > 0 && this.tables.some(({ isUsed }) => isUsed);
    // From the second title on the player knows the tools.
    const bNewTools = this.level === 1 && this.curShowingBuffIds.length > 0;
    const bOrders = this.level === 1 && this.tables.some((table) => table.isEaterWaitDishes());
    const { most } = game.mgrPlate;
    const beaten = most > 0 && this.allSeviceOver > most ? [`第${most + 1}桌！比哪一班都多！`] : [];
    const atOnce = [...(this.occasion ? [this.occasion.call] : []), ...(this.isLastRun ? [ADVICE.run] : []), ...beaten];
    const bHurry = game.mgrPlate.shiftsDone < SHIFTS_WITH_HURRY_HINT && !this.bSomebodySpeaks && this.tables.some((table) => table.bHurries);
    const inTurn = [
      ...(bHurry ? [ADVICE.hurry] : []),
      ...(bOrders ? [ADVICE.ring] : []),
      ...(bStand ? [ADVICE.plates] : []),
      ...(bNewTools ? [ADVICE.tools] : []),
    ];
    const due = this.isLastRun || this.cook.bSpeaks ? atOnce : [...atOnce, ...inTurn];
    const advice = due.find((one) => !this.given.has(one));
    if (!advice) return;
    this.given.add(advice);
    for (const { speaking } of this.tables) speaking.hush();
    this.cook.say(advice, 4);
  }
  /** Removes guests who have left the house. */
  private sweep(): void {
    for (const group of this.allEaterGroup) {
      if (group.doorIdx !== -1 || group.tableIdx !== -1) continue;
      for (const eater of group.eaters.filter((one) => one.isOuted())) {
        this.putEaterToPool(eater);
        group.eaters.splice(group.eaters.indexOf(eater), 1);
      }
    }
    if (this.allEaterGroup.some(({ eaters }) => eaters.length === 0))
      this.allEaterGroup = this.allEaterGroup.filter(({ eaters }) => eaters.length > 0);
  }
  /** Share of the shift that is over, 0 to 1. The time for the last guests isn't part of it. */
  get part(): number {
    return Math.min(1, this.gameUsedDuration / SHIFT);
  }
  /** Whether guests hurry: to the first tables, and for the last dishes. */
  get isRush(): boolean {
    return this.gameUsedDuration < OPENING || this.isLastRun;
  }
  /** Whether the last seconds run, in which everybody runs without losing strength. */
  get isLastRun(): boolean {
    return SHIFT - this.gameUsedDuration <= LAST_SECONDS;
  }
  private updateGameTime(dt: number): void {
    const bOpen = this.gameUsedDuration < SHIFT;
    this.gameUsedDuration += dt;
    const left = SHIFT - this.gameUsedDuration;
    this.panel.showTime(Math.max(0, Math.ceil(left)));
    this.kitchen.hurry(this.isLastRun);
    if (left > 0) return;
    if (bOpen) game.mgrSound.play(SOUND.shiftBell);
    if (left <= -LAST_BITES || !this.tables.some((table) => table.isEating())) this.panel.doGameResult();
  }

  // ——— bills

  /** Lets a group pay for what it has eaten. `counts`: whether it got all that it had ordered. */
  doServiceOverGroup({ eaters, config, hurry }: EaterGroup, table: PlateTable, counts: boolean): void {
    const quick = table.getWaitDishUsedTime() / config.waitTime <= QUICK;
    const worth = `${config.type === 1 ? 2 : 1}${quick ? 'Good' : 'Bad'}` as const;
    const eaten = eaters.flatMap((eater) => eater.getAllRemand()).flatMap(({ dishId, bEatOver }) => (bEatOver ? cfg.get_plate_dish_db(dishId)! : []));
    const sum = eaten.reduce((all, row) => all + row[`price${worth}`], 0);
    if (sum <= 0) return;
    const bInTime = counts && hurry !== undefined;
    const usual = sum * cfg.get_plate_titlte_db(this.level)!.pays * (bInTime ? 1 + IN_TIME : 1);
    const gold = usual * (1 + Math.max(0, this.player.getBuffIncomeRatio()));
    const exp = eaten.reduce((all, row) => all + row[`exp${worth}`], 0);
    if (counts) this.allSeviceOver++;
    game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, gold, PAID_FOR.waiter);
    this.allReward += gold;
    for (const { id, incomeRatio } of this.player.toolsOfIncome) this.tips[id] = (this.tips[id] ?? 0) + usual * incomeRatio;
    this.allExp += exp;
    this.panel.keepShift();
    rise(table.getCoinFlyNode(), `+${formatNumToStr(gold)}${bInTime ? '，带小费' : ''}`);
    const { x, y } = table.getCoinFlyNode().toWorld();
    this.panel.showCoins({ x, y: y + 50 }, () => this.isValid && this.panel.showReward(wageOf(this)));
  }

  // ——— tools

  private updateBuff(dt: number): void {
    this.panel.updateBuffState(this.player.getBuffs());
    this.panel.updateDajixueBuff(this.player.getBuffs());
    this.panel.updateTools(this.curShowingBuffIds);
    const left = SHIFT - this.gameUsedDuration;
    // In the last seconds no tool would be worth it any more.
    if (this.isLastRun) this.clearPrepareBuffs();
    if (this.curShowingBuffIds.length > 0 || left < WORTHWHILE) return;
    this.buffUsedDuration += dt;
    if (this.buffUsedDuration < this.buffRefreshInterval) return;
    this.buffRefreshInterval = NEXT_OFFER;
    this.buffUsedDuration = 0;
    this.curShowingBuffIds = randomGotArrayDatas(this.canUsedBuffIds, 3);
  }
  clearPrepareBuffs(): void {
    this.curShowingBuffIds = [];
  }

  // ——— paths, tables and pools

  findPath(x1: number, y1: number, x2: number, y2: number): WayFound {
    return this.crossPoints.findPath({ x: x1, y: y1 }, { x: x2, y: y2 });
  }
  findNearlyStopPoint(x: number, y: number): StopPoint | undefined {
    return this.crossPoints.findNearlyStopPoint(x, y);
  }
  /** Returns the dishes that guests at the tables and in the queue still want, in the order of their arrival. */
  getAllWishes(): number[] {
    return this.allEaterGroup
      .filter(({ doorIdx, tableIdx }) => doorIdx >= 0 || tableIdx >= 0)
      .flatMap(({ eaters }) => eaters.flatMap((eater) => eater.getAllDemandNotGet()));
  }
  /** Returns the free table nearest to the door. Tables with used plates aren't free. */
  getCanUseTable(): PlateTable | undefined {
    return this.tables.find(({ bOpen, curEaterGroupInfo, dishesAtEmpty }) => bOpen && !curEaterGroupInfo && dishesAtEmpty.length === 0);
  }
  getNearRecycle(position: Point): PlateRecycleDish | undefined {
    return this.recycleDishes.find((point) => point.isPosCanRecycleDish(position));
  }
  getNearSink(position: Point): PlateRecycleDish | undefined {
    return this.dishSinkes.find((point) => point.isPosCanRecycleDish(position));
  }

  getEaterFromPool(eaterId: number): PlateEater {
    const eater = this._eaterPools.get(eaterId) ?? this.panel.generateEater(eaterId)!;
    this._eaterPools.delete(eaterId);
    eater.eaterId = eaterId;
    eater.node.active = true;
    return eater;
  }
  private putEaterToPool(eater: PlateEater): void {
    eater.node.active = false;
    this._eaterPools.set(eater.eaterId, eater);
    this.door.putEaterToPool(eater);
  }
  getDishFromPool(): PlateDish {
    const dish = this._dishPool.pop() ?? new PlateDish();
    stopTweens(dish);
    Object.assign(dish, { active: true, scale: 1, angle: 0, opacity: 255, bFlying: false });
    return dish;
  }
  putDishToPool(dish: PlateDish): void {
    stopTweens(dish);
    dish.removeFromParent();
    this._dishPool.push(dish);
  }

  /** Ends the shift: all guests who stand wave goodbye. */
  sayGoodbye(): void {
    this.player.halt();
    this.player.whyTip.active = false;
    for (const { bubble, nodeUsed } of this.tables) {
      bubble.hide();
      nodeUsed.active = false;
    }
    for (const { eaters } of this.allEaterGroup) for (const eater of eaters) eater.wave();
  }

  tryDestroy(): void {
    for (const { node } of this._eaterPools.values()) node.destroy();
    for (const dish of this._dishPool.splice(0)) dish.destroy();
    this._eaterPools.clear();
  }
}
