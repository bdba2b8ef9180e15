import { cfg } from '@/cfg';
import type { Camera } from '@/engine/camera';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { isInterrupted } from '@/kit/isInterrupted';
import { type BasketKind, BrickYard } from '@/world/carrying/BrickYard';
import { HangingBasket } from '@/world/carrying/HangingBasket';
import type { ProductionLine } from '@/world/carrying/ProductionLine';
import { steeringKey } from '@/world/role/steeringKey';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { exact, sortArrayByField, sum } from '@/zvframework/tools/data';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import type { MovedBricks } from '../Crew';
import { builtPart } from '../progress';
import type { ContracterMoveBrickStageRow, Targets } from '../rows';
import type { Wasted } from '../SplitOfWages';
import type { CrewHud } from '../views/CrewHud';
import { fullLoad } from './fullLoad';
import type { MoveBrickWorker } from './MoveBrickWorker';

const ST_INIT = 1;
const ST_RUNING = 2;
const ST_END = 3;

/** Bricks that may lie ready on a belt. */
const STORE = 10;
/** Seconds at the end of a shift in which all workers run. */
export const SPRINT = 30;
/** After the first minute some bricks are heavy: every 7 to 13 seconds one of them takes all the energy of a worker. */
const HEAVY = { from: 60, every: [7, 13] } as const;
/** A shift whose time is up goes on for `stays` seconds if its progress has reached `from` percent. */
const NEARLY = { from: 94, stays: 15 } as const;
/** Seconds that each worker has for a greeting. */
const GREETING = 2.6;

/** Direction in which a key moves the view. `PAN`: design units a second. */
const LOOKS: Record<string, Point> = { a: { x: -1, y: 0 }, d: { x: 1, y: 0 }, w: { x: 0, y: 1 }, s: { x: 0, y: -1 } };
const PAN = 400;

/** Belts, baskets and targets of a site. */
export interface SitePlan {
  productionLines: readonly number[];
  basketGroup: number;
  basketAmount: number;
  targets: Targets;
}

/** A contractor's site: three workers, belts, baskets that the player sends off, and the bricks moved so far. */
export class ComContracterMoveBrick extends BrickYard {
  // Set by `crewSite`, which builds the site.
  workers: MoveBrickWorker[] = [];
  nodeBg!: Node;
  nodeCamera!: Node;
  camera!: Camera;
  linePos!: Node[];
  discardArena!: Node;

  panel!: CrewHud;
  stageId = 0;
  stageData!: ContracterMoveBrickStageRow;
  movedBricks: MovedBricks = {};
  finishedOrders: HangingBasket[] = [];
  gameUsedDuration = 0;
  /** Speed factor of the belts. */
  beltPace = 1;
  readonly wasted: Wasted = { bored: 0, slept: 0, waited: 0 };
  protected readonly FSM = new SFSM();
  private readonly heldKeys = new Set<string>();
  /** Workers who have not said good morning yet. `greetsIn`: seconds until the next one does. */
  private greeters: MoveBrickWorker[] = [];
  private greetsIn = 0;
  private heavyIn = 0;
  /** Extra seconds of the shift, given if the targets are nearly reached. */
  private stays = 0;

  tryStart(panel: CrewHud): void {
    this.panel = panel;
    this.nodeBg.zIndex = -10001;
    this.drawStage();
    this.FSM.rgState(ST_INIT, this.inInit, null, null, this);
    this.FSM.rgState(ST_RUNING, null, this.exeRuning, null, this);
    this.FSM.rgState(ST_END, () => this.panel.endShift(), null, null, this);
    this.FSM.setNextState(ST_INIT);
    this.FSM.update(0);
    MsgHandler.registerListeners(this, {
      MSG_ON_KEY_DOWN: (key) => this.heldKeys.add(steeringKey(key)),
      MSG_ON_KEY_UP: (key) => this.heldKeys.delete(steeringKey(key)),
    });
    this.updateGameTime(0);
  }
  protected drawStage(): void {
    this.stageData = randomOne(Object.values(cfg.get_contracter_move_brick_stage_db_map()))!;
    this.stageId = this.stageData.id;
  }
  protected get plan(): SitePlan {
    return this.stageData;
  }

  private inInit(): void {
    const { productionLines, basketGroup } = this.plan;
    const today = game.mgrContracter.getCanUseWorders();
    for (const { node } of this.workers.splice(today.length)) node.active = false;
    for (const [i, worker] of this.workers.entries()) this.startWorker(worker, today[i]!);
    this.greeters = [...this.workers];
    this.gameUsedDuration = 0;
    // Baskets on this site have no time limit. Those with a time limit are for a player who carries bricks alone.
    this.openYard(productionLines, this.linePos, basketGroup, { bPatient: true, store: STORE });
    this.FSM.setNextState(ST_RUNING);
  }
  protected startWorker(worker: MoveBrickWorker, workerId: string): void {
    worker.tryStart(workerId, this);
  }

  /** The site stands still while a dialog lies over it, or while it is being explained. */
  override update(dt: number): void {
    if (!this.panel) return;
    this.lookRound(dt);
    if (isInterrupted(this.panel) || this.panel.bStopWorking || game.mgrGuide.isGuiding()) for (const worker of this.workers) worker.halt();
    else this.FSM.update(Math.min(dt, LONGEST_FRAME));
  }
  /** Keys move the view, because a narrow screen doesn't show the whole site. */
  private lookRound(dt: number): void {
    for (const key of this.heldKeys) {
      const { x, y } = LOOKS[key] ?? { x: 0, y: 0 };
      this.panel.pan(-x * PAN * dt, -y * PAN * dt);
    }
  }
  private exeRuning(dt: number): void {
    for (const line of this.productionLines) line.tryUpdate(this.beltPace * dt);
    for (const basket of [...this.hangingBaskets]) {
      basket.tryUpdate(dt);
      if (this.panel.bAutoHangingBasket && basket.isFullLoad()) basket.clickFullLoad();
    }
    this.generateHangingBasket(dt, this.plan.basketAmount);
    if (!this.panel.bStartWorking) return;
    for (const worker of this.workers) worker.tryUpdate(dt);
    this.wasted.bored += dt * this.workers.filter((worker) => worker.isBored()).length;
    this.wasted.slept += dt * this.workers.filter((worker) => worker.bSleeps).length;
    const full = this.hangingBaskets.filter((basket) => basket.isFullLoad()).length;
    this.wasted.waited += (dt * this.workers.length * full) / this.plan.basketAmount;
    this.greet(dt);
    this.updateGameTime(dt);
  }
  private greet(dt: number): void {
    this.greetsIn -= dt;
    if (this.greetsIn > 0 || this.greeters.length === 0) return;
    this.greetsIn = GREETING;
    this.greeters.shift()!.greet(GREETING);
  }
  protected updateGameTime(dt: number): void {
    this.gameUsedDuration += dt;
    const left = Math.max(0, this.stageData.stageDuration + this.stays - this.gameUsedDuration);
    this.panel.showTime(left);
    if (this.gameUsedDuration > HEAVY.from && left > SPRINT) this.wearOut(dt);
    const { curProgress } = this;
    if (left <= 0 && this.stays === 0 && curProgress >= NEARLY.from && curProgress < 100) {
      this.stays = NEARLY.stays;
      this.panel.onStays(NEARLY.stays);
    } else if (left <= 0 || (this.stays > 0 && curProgress >= 100)) this.FSM.setNextState(ST_END);
  }

  /** Tires a random worker out, so that the player has to watch them. */
  private wearOut(dt: number): void {
    this.heavyIn -= dt;
    if (this.heavyIn > 0) return;
    this.heavyIn = randomFloat(...HEAVY.every);
    const worker = randomOne(this.workers.filter(({ canWearOut }) => canWearOut));
    if (!worker) return;
    worker.wearOut();
    this.panel.onWornOut();
  }

  // ——— baskets and belts

  /** The next basket asks for the kind of brick that is furthest behind, so that no belt stays full and progress keeps pace with the takings. */
  protected override nextKinds(all: BasketKind[]): BasketKind[] {
    const typeOf = (brickId: number): number => cfg.get_move_brick_brick_db(brickId)!.type;
    const parts = new Map<number, number>();
    for (const [type, target] of this.plan.targets) {
      const built = Object.values(this.movedBricks[type] ?? {}).reduce((sum, count) => sum + count, 0);
      const hanging = this.hangingBaskets
        .filter((basket) => !this.finishedOrders.includes(basket))
        .flatMap(({ orderItems }) => [...orderItems.values()])
        .reduce((sum, { brickId, needAmount }) => sum + (typeOf(brickId) === type ? needAmount : 0), 0);
      parts.set(type, (built + hanging) / target);
    }
    const partOf = ({ baseketId }: BasketKind): number => parts.get(typeOf(cfg.get_move_brick_basket_db(baseketId)!.demand[0]![0])) ?? 1;
    const least = Math.min(...all.map(partOf));
    return all.filter((kind) => partOf(kind) === least);
  }
  protected override newBasket(basketId: number): HangingBasket {
    const basket = new HangingBasket(basketId, this, true);
    basket.hideMoney();
    return basket;
  }
  getCurHangingBaskets(): HangingBasket[] {
    return this.hangingBaskets;
  }
  override getBasketResource(type: number): Node {
    return fullLoad(super.getBasketResource(type));
  }
  finishOrder(basket: HangingBasket): void {
    for (const { brickId, needAmount } of basket.orderItems.values()) {
      const kinds = (this.movedBricks[cfg.get_move_brick_brick_db(brickId)!.type] ??= {});
      kinds[brickId] = (kinds[brickId] ?? 0) + needAmount;
    }
    this.finishedOrders.push(basket);
    this.panel.onBasketSent(basket);
  }

  /** Progress in percent. It can exceed 100. */
  get curProgress(): number {
    return Math.floor(exact(100 * builtPart(this.movedBricks, this.plan.targets)));
  }

  /** Bricks still missing from the targets. Those in baskets don't count as missing: they are paid, sent off or not. */
  get uncarried(): number {
    const { targets } = this.plan;
    const left = sum(targets.map(([, amount]) => amount)) * (1 - builtPart(this.movedBricks, targets));
    const hanging = this.hangingBaskets
      .filter((basket) => !this.finishedOrders.includes(basket))
      .flatMap(({ orderItems }) => [...orderItems.values()]);
    return Math.max(0, Math.round(left) - sum(hanging.map(({ haveAmount }) => haveAmount)));
  }

  // ——— baskets and belts found for a worker

  /** Basket for a worker without a basket: preferably one that needs the bricks they carry, and that other workers aren't already filling. */
  seekOpenBasket(worker: MoveBrickWorker): HangingBasket | undefined {
    const carried = worker.getHavedBricks();
    const open = this.hangingBaskets.filter((basket) => basket.isRuning());
    const lacks = (basket: HangingBasket): number => {
      const missing = [...basket.orderItems.values()].reduce((sum, { needAmount, haveAmount }) => sum + needAmount - haveAmount, 0);
      const coming = this.workers
        .filter((other) => other !== worker && other.seekedBasket === basket)
        .reduce((sum, { maxAmount }) => sum + maxAmount, 0);
      return missing - coming;
    };
    const scores = open.map((basket) => {
      const fits = [...basket.orderItems.values()].some(({ brickId, needAmount, haveAmount }) => needAmount > haveAmount && carried.has(brickId));
      return { basket, score: (fits ? 1e4 : 0) + (lacks(basket) > 0 ? 1e3 : lacks(basket)) - Math.abs(basket.nodeRes.x - worker.node.x) / 10 };
    });
    return sortArrayByField(scores, '-score')[0]?.basket;
  }
  /** The nearest basket that needs a brick which the worker carries. */
  seekOneNeedBasket(worker: MoveBrickWorker): HangingBasket | undefined {
    const carried = worker.getHavedBricks();
    const candidates = this.hangingBaskets
      .filter((basket) =>
        [...basket.orderItems.values()].some(({ brickId, needAmount, haveAmount }) => needAmount > haveAmount && carried.has(brickId)),
      )
      .map((basket) => ({
        basket,
        score: Math.abs(worker.node.x - basket.nodeRes.x) + Math.abs(worker.node.y - basket.nodeRes.y),
      }));
    return sortArrayByField(candidates, 'score')[0]?.basket;
  }
  /** The belt with most of the bricks that the worker needs, or that will make them. */
  seekProductionLine(worker: MoveBrickWorker): ProductionLine | undefined {
    const candidates: { line: ProductionLine; score: number }[] = [];
    for (const [brickId, need] of worker.getNeedBricks()) {
      if (need <= 0) continue;
      const scores = this.productionLines.map((line) => ({
        line,
        score: line.getBrickAmount(brickId) + Number(line.isCanGenerateBrick(brickId)),
      }));
      const best = sortArrayByField(scores, '-score')[0];
      if (best) candidates.push(best);
    }
    return sortArrayByField(candidates, '-score')[0]?.line;
  }
}
