import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Skeleton } from '@/engine/skeleton';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { FadeInAction } from '@/world/behaviour/actions/FadeInAction';
import { FadeOutAction } from '@/world/behaviour/actions/FadeOutAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTTree } from '@/world/behaviour/BTTree';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import type { Speaking } from '@/world/stage/Speaking';
import { random } from '@/zvframework/tools/random';
import type { Demand, Hurry, PlateEaterGroupRow } from '../rows';
import type { PlateDish } from './PlateDish';
import type { PlateGameCtl } from './PlateGameCtl';
import type { PlateTable } from './PlateTable';
import { type FloorWalker, PlateActMoveWithTarget, PlateActPathFinding, PlateActPause } from './walking';

/** Guests who came together. */
export interface EaterGroup {
  /** The guests, by seat. */
  eaters: PlateEater[];
  config: PlateEaterGroupRow;
  /** Set if the guests have to go soon, and pay more to be served in time. Removed when it is too late: then the guests stay after all. */
  hurry?: Hurry | undefined;
  /** Place among the waiting groups: 0 is next, −1 not in the queue. */
  doorIdx: number;
  /** Index of their table; −1 before they get a table, and after they have left it. */
  tableIdx: number;
}
/** A dish that a guest ordered. */
export interface DishWish {
  dishId: number;
  /** Whether the dish was brought. `bFlyed`: whether it has landed on the table. */
  bGet: boolean;
  bFlyed: boolean;
  bEatOver: boolean;
}

/** Design units a second. Companions are a little faster, so that they sit down soon after the first guest. */
const SPEED = { first: 80, companion: 88 };
const RUSH_FACTOR = 2;
/** Seconds in which a guest eats a dish. */
const EATING = { ordinary: 1, big: 0.5 };
/** Share of the patience after which a guest begins to call. */
const IMPATIENT = 0.5;

/** A guest: comes in, queues, sits, eats dish after dish, and goes. */
export class PlateEater extends Component implements FloorWalker {
  spine!: Skeleton;
  speaking!: Speaking;
  _nodeRed!: Node;
  _nodeGreen!: Node;

  gameCtl!: PlateGameCtl;
  config!: PlateEaterGroupRow;
  groupInfo!: EaterGroup;
  eaterId = 0;
  doorPosIdx = -1;
  seatIdx = -1;
  allDemand: DishWish[] = [];
  bEnterOver = false;
  bSeated = false;
  bEatOver = false;
  bOut = false;
  private ai = new BTTree();

  tryStart(gameCtl: PlateGameCtl, config: PlateEaterGroupRow): void {
    this.gameCtl = gameCtl;
    this.config = config;
    this.doorPosIdx = -1;
    this.seatIdx = -1;
    this.bEnterOver = false;
    this.bSeated = false;
    this.bEatOver = false;
    this.bOut = false;
    this._nodeRed.active = false;
    this._nodeGreen.active = false;
    this.node.opacity = 0;
    this.speaking.hush();
    this.createAiTree();
  }

  // ——— orders and dishes

  doGenerateDemand(order: Demand): void {
    const { add } = cfg.get_plate_titlte_db(this.gameCtl.level)!;
    this.allDemand = order.flatMap(([dishId, least, most]) =>
      Array.from({ length: Math.round(random(least, most) * add) }, () => ({ dishId, bGet: false, bFlyed: false, bEatOver: false })),
    );
  }
  getAllRemand(): DishWish[] {
    return this.allDemand;
  }
  getAllDemandNotGet(): number[] {
    return this.allDemand.filter(({ bGet }) => !bGet).map(({ dishId }) => dishId);
  }
  /** Gives the guest a dish. Returns the index of the wish that it fulfils, or −1. */
  tryReceiveDish({ dishId }: PlateDish): number {
    const index = this.allDemand.findIndex((wish) => !wish.bGet && wish.dishId === dishId);
    if (index >= 0) this.allDemand[index]!.bGet = true;
    return index;
  }
  flyOverDish(index: number): void {
    this.allDemand[index]!.bFlyed = true;
  }

  setGroupInfo(group: EaterGroup): void {
    this.groupInfo = group;
  }
  setDoorPosIdx(index: number): void {
    this.doorPosIdx = index;
  }
  setSeatIdx(index: number): void {
    this.seatIdx = index;
  }
  getSeatIdx(): number {
    return this.seatIdx;
  }
  isSeated(): boolean {
    return this.bSeated;
  }
  isEatOver(): boolean {
    return this.bEatOver;
  }
  isOuted(): boolean {
    return this.bOut;
  }
  isWaitDishes(): boolean {
    return this.bSeated && !this.bEatOver && this.allDemand.some(({ bGet }) => !bGet);
  }

  // ——— each frame

  tryUpdate(dt: number): void {
    this.ai.update(dt);
    const waits = this.groupInfo.tableIdx >= 0 && this.isWaitDishes();
    const late = waits && this.table.getWaitDishUsedTime() / this.table.waitTime > IMPATIENT;
    if (this._nodeRed.active !== late) {
      this._nodeRed.active = late;
      if (this.spine.animation.startsWith('sit')) this.playIdleAnim();
    }
    this._nodeGreen.active = waits && !late;
    this.node.zIndex = -this.node.y;
  }
  private get table(): PlateTable {
    return this.gameCtl.tables[this.groupInfo.tableIdx]!;
  }

  private createAiTree(): void {
    const when = (ask: () => boolean) => new BTPreconditionFun(ask);
    const act = (what: () => void) => new CallbackAction(what);
    const { node } = this;
    const root = new BTPrioritySelector();
    root.setTree([
      new BTSequence(when(() => !this.bEnterOver)),
      [act(() => this.playIdleAnim()), new FadeInAction(node, 0.2), act(() => this.enterOver())],
      new BTSequence(when(() => this.bOut)),
      [new PlateActPause()],
      new BTPrioritySelector(when(() => this.groupInfo.tableIdx >= 0)),
      [
        new BTSequence(when(() => !this.bSeated)),
        [act(() => this.findWay(this.table.getSeatWpByIdx(this.seatIdx))), new PlateActPathFinding(this), act(() => this.sitDown())],
        new BTPrioritySelector(when(() => !this.bEatOver)),
        [
          new BTSequence(when(() => !this.table.isEaterAllSeated())),
          [act(() => this.playIdleAnim()), new PlateActPause()],
          new BTSequence(when(() => this.eatIdx >= 0)),
          [
            act(() => this.playEatAnim()),
            new DelayAction(...(this.config.type === 1 ? [EATING.big, EATING.big] : [EATING.ordinary, EATING.ordinary])),
            act(() => this.eatUp()),
          ],
          new BTSequence(),
          [act(() => this.chooseDish())],
        ],
        new BTSequence(),
        [act(() => this.playIdleAnim()), new PlateActPause()],
      ],
      new BTPrioritySelector(when(() => this.doorPosIdx >= 0)),
      [
        // The guest moves up in the queue, so the way to the old place ends here.
        new BTSequence(when(() => (this.getAIData<number>('doorPosIdx') ?? -1) !== this.doorPosIdx)),
        [act(() => this.setAIData('doorPosIdx', this.doorPosIdx))],
        new BTSequence(),
        [
          act(() => this.setAIData('target', this.gameCtl.door.getWaitPosByIdx(this.doorPosIdx))),
          new PlateActMoveWithTarget(this),
          act(() => this.setLeft(false)),
          new PlateActPause(),
        ],
      ],
      new BTSequence(),
      [act(() => this.getUp()), new PlateActPathFinding(this), act(() => this.playIdleAnim()), new FadeOutAction(node, 0.3), act(() => this.leave())],
    ]);
    this.ai = new BTTree();
    this.ai.root = root;
    this.ai.initDatabase();
  }
  getAIData<T>(key: string): T | undefined {
    return this.ai.database!.getData<T>(key);
  }
  setAIData(key: string, value: unknown): void {
    this.ai.database!.setData(key, value);
  }

  private enterOver(): void {
    this.bEnterOver = true;
  }
  private findWay(goal: Point): void {
    const { x, y } = this.node;
    const found = this.gameCtl.findPath(x, y, goal.x, goal.y);
    if (found.bFind) this.setAIData('path', [...found.path.map(({ point }) => ({ ...point })), goal]);
    else console.error('没找到路径', found);
  }
  private sitDown(): void {
    this.bSeated = true;
    // A guest without an order counts as finished, so that the table isn't blocked.
    this.bEatOver = this.allDemand.length === 0;
    this.setLookTable();
    this.playIdleAnim();
  }
  private get eatIdx(): number {
    return this.getAIData<number>('eatIdx') ?? -1;
  }
  private chooseDish(): void {
    this.playIdleAnim();
    this.setAIData(
      'eatIdx',
      this.allDemand.findIndex(({ bGet, bFlyed, bEatOver }) => bGet && bFlyed && !bEatOver),
    );
  }
  private eatUp(): void {
    const wish = this.allDemand[this.eatIdx]!;
    this.playIdleAnim();
    wish.bEatOver = true;
    this.table.doEatOverDish(this.seatIdx, wish.dishId);
    this.setAIData('eatIdx', -1);
    this.bEatOver = this.allDemand.every(({ bEatOver }) => bEatOver);
  }
  private getUp(): void {
    this.bSeated = false;
    this.findWay(this.gameCtl.door.getLeavePos());
  }
  private leave(): void {
    this.bOut = true;
  }

  // ——— speed and look

  getMoveSpeed(): number {
    return (this.seatIdx > 0 ? SPEED.companion : SPEED.first) * (this.gameCtl.isRush ? RUSH_FACTOR : 1);
  }
  setLeft(left: boolean): void {
    const { node } = this.spine;
    node.scaleX = (left ? 1 : -1) * Math.abs(node.scaleX);
  }
  setLookTable(): void {
    this.setLeft(this.seatIdx === 1);
    // The signs are beside the head, on the side of the table: there the bubble with wishes doesn't cover them.
    for (const sign of [this._nodeRed, this._nodeGreen]) sign.x = this.seatIdx === 1 ? 34 : -34;
  }
  playMoveAnim(): void {
    this.playAnim('walk');
  }
  playIdleAnim(): void {
    this.playAnim(this.bSeated ? (this._nodeRed.active ? 'sit_call' : 'sit_idle') : 'idle');
  }
  playEatAnim(): void {
    this.playAnim('sit_eat');
  }
  says(words: string): void {
    this.speaking.say(words, 3);
  }
  /** Waves goodbye to the player. */
  wave(): void {
    if (!this.bSeated) this.playAnim('wave');
  }
  playAnim(name: string, loop = true): void {
    if (this.spine.animation !== name) this.spine.setAnimation(name, loop);
  }
}
