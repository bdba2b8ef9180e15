import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { BTParallelFlexible } from '@/world/behaviour/BTParallelFlexible';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTTree } from '@/world/behaviour/BTTree';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { lengthOf } from '@/zvframework/tools/geometry';
import type { PlateGameCtl } from './PlateGameCtl';
import type { PlateTable } from './PlateTable';
import { type FloorWalker, PlateActPathFinding } from './walking';
import { without } from './without';

/** A robot that serves table after table with dishes of its own, as long as the waiter's tool for it lasts. */
export class PlateRobot extends Component implements FloorWalker {
  /** Place of a plate before it is handed over. */
  nodeEmpty!: Node;
  /** Shown while the robot rests, so that the player doesn't wait for it. */
  nodeSleeps!: Node;
  gameCtl!: PlateGameCtl;
  tableIdx = -1;
  bArriveTable = false;
  /** Where the robot rests, out of everybody's way. */
  private corner: Point = { x: 0, y: 0 };
  private bInCorner = true;
  private readonly ai = new BTTree();

  tryStart(gameCtl: PlateGameCtl): void {
    this.gameCtl = gameCtl;
    this.corner = this.node.position;
    this.createAiTree();
  }
  tryUpdate(dt: number): void {
    if (this.works) this.bInCorner = false;
    this.nodeSleeps.active = this.bInCorner;
    if (this.bInCorner) return;
    this.ai.update(dt);
    this.node.zIndex = -this.node.y;
  }

  private get works(): boolean {
    return this.gameCtl.player.isBuffRobotUse();
  }

  private createAiTree(): void {
    const when = (ask: () => boolean) => new BTPreconditionFun(ask);
    const act = (what: () => void) => new CallbackAction(what);
    const root = new BTPrioritySelector();
    root.setTree([
      new BTSequence(when(() => !this.works)),
      [act(() => this.leaveTables()), new PlateActPathFinding(this), act(() => this.sleep())],
      new BTSequence(when(() => this.tableIdx < 0)),
      [act(() => this.chooseTable())],
      new BTParallelFlexible(),
      [
        new BTPrioritySelector(),
        [
          new BTSequence(when(() => !this.bArriveTable)),
          [
            act(() => this.ai.database!.setData('path', this.getPathToP(this.table.getRobotWp()))),
            new PlateActPathFinding(this),
            act(() => this.arrive()),
          ],
          new BTSequence(),
          [new DelayAction(0.2, 0.5), act(() => this.serve())],
        ],
        new BTSequence(when(() => this.wantedAt(this.table) === undefined)),
        [act(() => this.forgetTable())],
      ],
    ]);
    this.ai.root = root;
    this.ai.initDatabase();
  }
  private get table(): PlateTable {
    return this.gameCtl.tables[this.tableIdx]!;
  }

  /** Returns the way along the way points, and straight on from the last one. */
  getPathToP(point: Point): Point[] {
    const { x, y } = this.node;
    const found = this.gameCtl.findPath(x, y, point.x, point.y);
    if (!found.bFind) console.error('没找到路径', found);
    return [...found.path.map((one) => ({ ...one.point })), { ...point }];
  }
  /** Returns the first dish that a table waits for and that the waiter doesn't carry for it. */
  private wantedAt(table: PlateTable): number | undefined {
    return table.isEaterWaitDishes() ? without(table.getEaterAllRemand(), this.gameCtl.player.shareOf(table))[0] : undefined;
  }
  private chooseTable(): void {
    const way = (table: PlateTable) => lengthOf([this.node.position, ...this.getPathToP(table.getRobotWp())]);
    const [nearest] = this.gameCtl.tables
      .filter((table) => this.wantedAt(table) !== undefined)
      .map((table) => ({ table, length: way(table) }))
      .sort((a, b) => a.length - b.length);
    if (!nearest) return;
    this.tableIdx = nearest.table.tableIdx;
    this.bArriveTable = false;
  }
  private leaveTables(): void {
    this.forgetTable();
    this.ai.database!.setData('path', this.getPathToP(this.corner));
  }
  private sleep(): void {
    this.bInCorner = true;
  }
  private arrive(): void {
    this.bArriveTable = true;
  }
  private forgetTable(): void {
    this.tableIdx = -1;
  }
  private serve(): void {
    const dish = this.gameCtl.getDishFromPool();
    dish.fillDishId(this.wantedAt(this.table) ?? 0);
    this.nodeEmpty.addChild(dish, 0).setPosition(0, 0);
    if (!this.table.doReceiveDish(dish)) this.gameCtl.putDishToPool(dish);
  }

  getMoveSpeed(): number {
    return 160;
  }
  // These functions do nothing, because the robot is never turned and has no legs to move.
  setLeft(_left: boolean): void {}
  playMoveAnim(): void {}
  playIdleAnim(): void {}
}
