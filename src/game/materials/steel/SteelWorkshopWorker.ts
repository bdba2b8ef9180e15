import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import type { Figure } from '@/kit/figure';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { type ComSteelTemplate, mouldNode } from './ComSteelTemplate';
import type { SteelWorkshopController } from './SteelWorkshopController';

const ST_READY = 1;
const ST_WAIT = 2;
const ST_MOVE = 3;
const ST_TAKE_TEMPLATE = 5;
const ST_MOVE_TO_OUT = 6;
const ST_PUT_TEMPLATE = 7;

/** Width of a mould in the worker's arms, and the height at which it is held. */
const [ARMS, HELD] = [60, 40] as const;
const HOP = { seconds: 0.2, height: 50 } as const;

/** A worker who carries full moulds out, and brings them back empty. */
export class SteelWorkshopWorker extends Component {
  readonly slowSpeed = 50;
  readonly quickSpeed = 100;
  /** Number of the mould that the worker is busy with; 0 for none. */
  targetExportId = 0;
  private finishedTemplate: ComSteelTemplate | null = null;
  private tookTemplate: ReturnType<typeof mouldNode> | null = null;
  private targetPos: Point | null = null;
  private targetFunc: (() => void) | null = null;
  private readonly FSM = new SFSM();
  private controller!: SteelWorkshopController;
  private spine!: Figure;
  private who = '';

  open(who: string, spine: Figure, controller: SteelWorkshopController): void {
    Object.assign(this, { who, spine, controller });
    this.FSM.rgState(ST_READY, () => this.FSM.setNextState(ST_WAIT), null, null);
    this.FSM.rgState(ST_WAIT, () => this.play('idle'), this.exeWait, null, this);
    this.FSM.rgState(ST_MOVE, () => this.play(this.tookTemplate ? 'bandongxi_walk' : 'run'), this.exeMove, null, this);
    this.FSM.rgState(ST_TAKE_TEMPLATE, () => this.play('bandongxi_idle'), null, null);
    this.FSM.rgState(ST_MOVE_TO_OUT, this.inMoveToOut, null, null, this);
    this.FSM.rgState(ST_PUT_TEMPLATE, this.inPutTemplate, null, null, this);
    this.FSM.setNextState(ST_READY);
  }
  private play(motion: string): void {
    this.spine.show(this.who, motion);
  }

  isInWait(): boolean {
    return this.FSM.getCurState() === ST_WAIT && this.targetExportId === 0;
  }
  tryUpdate(dt: number): void {
    this.FSM.update(dt);
    this.node.zIndex = Math.round(-this.node.y);
  }

  private get speed(): number {
    const { mgrCataclysm2, mgrGame } = game;
    const pace = (this.tookTemplate ? this.slowSpeed : this.quickSpeed) * (this.controller.bQuickly ? 2 : 1);
    return mgrCataclysm2.calcValueByMedalBuff('steel_buff3', mgrGame.isAlphaTest() ? pace * mgrGame.getAlphaTestAddScale() : pace);
  }
  private walkTo(at: Point, then: () => void): void {
    this.targetPos = at;
    this.targetFunc = then;
    if (at.x !== this.node.x) this.spine.node.scaleX = Math.abs(this.spine.node.scaleX) * (at.x > this.node.x ? -1 : 1);
  }
  private exeMove(dt: number): void {
    if (!this.targetPos) return;
    const { node } = this;
    const step = dt * this.speed;
    const [dx, dy] = [this.targetPos.x - node.x, this.targetPos.y - node.y];
    const left = Math.hypot(dx, dy);
    if (left > 0) node.setPosition(node.x + (dx / left) * Math.min(step, left), node.y + (dy / left) * Math.min(step, left));
    if (left - step > 2 * step) return;
    const arrived = this.targetFunc;
    this.targetPos = null;
    this.targetFunc = null;
    arrived?.();
  }

  private exeWait(): void {
    const mould = this.controller.getOneFinishedTemplate();
    if (!mould) return;
    this.finishedTemplate = mould;
    this.targetExportId = mould.exportId;
    this.walkTo(mould.getTranferPos(), () => this.walkTo(mould.getTakePos(), () => this.take(mould)));
    this.FSM.setNextState(ST_MOVE);
  }
  private take(mould: ComSteelTemplate): void {
    const at = mould.getTemplate().toWorld();
    mould.moveTemplate();
    this.FSM.setNextState(ST_TAKE_TEMPLATE);
    const took = mouldNode(mould.level);
    took.hotMetal.active = false;
    took.node.scale = ARMS / took.node.width;
    this.tookTemplate = took;
    this.node.addChild(took.node, 1).position = this.node.toLocal(at);
    this.hop(took.node, HELD, () => this.FSM.setNextState(ST_MOVE_TO_OUT));
  }
  private hop(load: Node, y: number, then: () => void): void {
    tween(load).jump(HOP.seconds, { x: 0, y }, HOP.height).call(then).start();
  }
  private inMoveToOut(): void {
    const mould = this.finishedTemplate!;
    const unload = (): void => {
      this.tookTemplate!.blackMetal.active = false;
      this.controller.load(this.node);
      this.FSM.setNextState(ST_PUT_TEMPLATE);
    };
    this.walkTo(mould.getTranferPos(), () => this.walkTo(mould.getOutPos(), unload));
    this.FSM.setNextState(ST_MOVE);
  }
  private inPutTemplate(): void {
    const mould = this.finishedTemplate!;
    this.walkTo(mould.getTranferPos(), () => this.walkTo(mould.getTakePos(), () => this.put(mould)));
    this.FSM.setNextState(ST_MOVE);
  }
  /** The mould is paid when it is back at its place. */
  private put(mould: ComSteelTemplate): void {
    const { node } = this.tookTemplate!;
    this.hop(node, 0, () => {
      const { exportId, level } = mould;
      mould.putTemplate();
      this.tookTemplate = null;
      node.destroy();
      this.play('run');
      this.controller.moveTemplate(exportId, level);
      this.walkTo(mould.getTranferPos(), () => {
        this.targetExportId = 0;
        this.finishedTemplate = null;
        this.FSM.setNextState(ST_WAIT);
      });
    });
  }
}
