import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import type { RigidBody } from '@/engine/physics/rigidBody';
import type { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import { Timer } from '@/zvframework/Timer';
import { pDistance } from '@/zvframework/tools/geometry';
import { SteeringKeys } from '../role/SteeringKeys';
import { Errand, wayRound } from '../stage/Errand';
import { keepInSight, type Room } from '../stage/thought';
import { added, type ToolEffect } from './addition';
import { Sway } from './Sway';
import { flyMarks, hideMarks, type ToolMarks } from './toolMarks';

const ST_IDLE_NO_BRICK = 1;
const ST_RUN_NO_BRICK = 2;
const ST_ILDE_BRICK = 3;
const ST_RUN_BRICK = 4;
const ST_TAKE_BUFF = 5;

/** Design units. A carrier who is stopped tries another way only after moving this far. */
const A_STEP = 10;
/** Seconds with idle hands after which the player is told why. */
const IDLE_HINT_DELAY = 1.2;

/** A tool that helps a carrier for a while: a row of the job's own table. */
export interface CarryingTool extends ToolEffect {
  id: number;
  icon: string;
  buffIcon: string;
  /** Seconds for which the tool helps. */
  buffDuration: number;
  /** Width of the carrier while the tool helps. */
  roleExtendWidth: number;
}
/** Seconds of a shift that must be left for a tool to be offered. */
export const WORTHWHILE = 12;
export interface TakenBuff {
  buffId: number;
  buffUsedDuration: number;
}

/**
 * The player in a job with running and carrying: steered by stick, keys and taps, and helped by tools. Bricks and plates are two such jobs. The pile,
 * belts and hanging baskets are in the files beside this one.
 * @piece stage
 */
export abstract class Carrier<Tool extends CarryingTool> extends Component implements ToolMarks {
  // Set by `carrierBody`
  rigibody!: RigidBody;
  thoughts!: Node;
  fullWeightTip!: Node;
  fullWeightLabel!: Label;
  whyTip!: Node;
  whyLabel!: Label;
  eatProgressNode!: Node;
  eatProgressSprite!: Sprite;
  weightAddTip!: Node;
  weightSubstractTip!: Node;
  speedAddTip!: Node;
  speedSubstractTip!: Node;
  accelarateEffect!: Node;

  /** Heights of the hints over the carrier. `alone`: for a single hint. `above`: for the upper one of two hints. */
  protected thoughtAt(): { alone: number; above: number } {
    return { alone: 158, above: 196 };
  }
  /** The part of the screen in which hints may appear. */
  protected get roomToThink(): Room {
    return {};
  }
  moveDir: Point = { x: 0, y: 0 };
  moveSpeedScale = 1;
  /** Speed factor of the sprint. The HUD sets it in each frame. */
  moveSpeedAcce = 1;
  /** Design units that the hands reach to both sides. */
  extendWidth = 10;
  /** Whether a tool is flying to the carrier. */
  bTakingBuff = false;
  private buffs: TakenBuff[] = [];
  private readonly FSM = new SFSM();
  private readonly keys = new SteeringKeys();
  private errand: Errand | null = null;
  private goal: Point = { x: 0, y: 0 };
  /** Where the walk to the goal began. */
  private from: Point = { x: 0, y: 0 };
  private idleTime = 0;
  private readonly pile = new Sway();

  /** Design units a second, without tools. `baseAmount`: pieces at a time. */
  protected abstract readonly baseSpeed: number;
  protected abstract readonly baseAmount: number;
  abstract readonly brickAmount: number;
  protected abstract toolOf(buffId: number): Tool;
  /** Returns where the running tools are shown, in world coordinates. */
  protected abstract buffIconPlace(): Point;
  /** The nodes of the figure. Their pictures look to the left. */
  protected abstract readonly figures: readonly Node[];
  /** Shows the figure standing or walking, with its load. */
  protected abstract move(moving: boolean, tool: Tool | undefined): void;
  /** Returns why the hands have nothing to do here; '' if there is no need to say so. */
  protected abstract whyNothing(): string;
  /** Returns a hint that is shown at once, also while the carrier walks; '' for none. */
  protected warning(): string {
    return '';
  }

  /** Called when the shift begins. `clock`: the seconds for which it has run. */
  protected begin(clock: { gameUsedDuration: number }): void {
    MsgHandler.registerListeners(this, {
      MSG_BRICK_ROLE_MOVE: this.onMsgMove,
      MSG_BRICK_ROLE_MOVE_END: this.onMsgMoveEnd,
      MSG_ON_KEY_DOWN: (key) => {
        // Testers alone have these keys.
        if (key === 'ctrl_a') clock.gameUsedDuration += 100;
        if (key === 'ctrl_b') clock.gameUsedDuration -= 100;
        this.onKey(key, true);
      },
      MSG_ON_KEY_UP: (key) => this.onKey(key, false),
    });
    const states = [
      [ST_IDLE_NO_BRICK, false],
      [ST_RUN_NO_BRICK, true],
      [ST_ILDE_BRICK, false],
      [ST_RUN_BRICK, true],
    ] as const;
    for (const [state, moving] of states) this.FSM.rgState(state, () => this.move(moving, this.validRows().at(-1)), null, null);
    this.FSM.rgState(ST_TAKE_BUFF, () => this.inTakeBuff(), null, null);
    this.FSM.setNextState(ST_IDLE_NO_BRICK);
    hideMarks(this);
  }

  // ——— steering

  private onMsgMove(direction: Point): void {
    this.errand = null;
    this.steer(direction);
  }
  private onMsgMoveEnd(): void {
    this.onMsgMove({ x: 0, y: 0 });
  }
  /** Walks to a tapped place, around all obstacles, until the player steers by hand. */
  walkTo(to: Point): void {
    this.goal = to;
    this.setOff();
  }
  private setOff(): void {
    this.from = this.node.position;
    this.errand = new Errand(this.node, wayRound(this.node, this.goal));
  }
  /** Whether the carrier walks to a tapped place. */
  protected get bFindsItsWay(): boolean {
    return this.errand !== null;
  }
  private runErrand(dt: number): void {
    if (!this.errand) return;
    const direction = this.errand.next(dt, this.pace);
    if (direction) this.steer(direction);
    // Something blocks the way now. Another way is tried as long as the carrier gets on.
    else if (!this.errand.bArrived && pDistance(this.node, this.from) > A_STEP) this.setOff();
    else this.onMsgMoveEnd();
  }
  steer({ x, y }: Point): void {
    this.moveDir = { x, y };
    this.face(x);
  }
  private onKey(key: string, down: boolean): void {
    const direction = this.keys.turn(key, down);
    if (direction) this.onMsgMove(direction);
  }
  face(x: number): void {
    if (x === 0) return;
    for (const node of this.figures) node.scaleX = (x > 0 ? -1 : 1) * Math.abs(node.scaleX);
  }
  /** 1 if the figure looks to the right, −1 to the left. */
  get forward(): number {
    return this.figures[0]!.scaleX < 0 ? 1 : -1;
  }
  isMoving(): boolean {
    return this.moveDir.x !== 0 || this.moveDir.y !== 0;
  }
  /** Whether the carrier takes a tool for which they stand still for a moment. */
  protected get bStandsStill(): boolean {
    return this.FSM.getCurState() === ST_TAKE_BUFF;
  }
  /** Stops the carrier while something lies over the stage. */
  halt(): void {
    this.rigibody.linearVelocity = { x: 0, y: 0 };
  }

  // ——— effects of the tools

  getBuffs(): TakenBuff[] {
    return this.buffs;
  }
  /** The tools that help now, in the order in which they were taken. */
  protected validRows(): Tool[] {
    return this.buffs.filter((buff) => this.isBuffVaild(buff)).map(({ buffId }) => this.toolOf(buffId));
  }
  isBuffVaild({ buffId, buffUsedDuration }: TakenBuff): boolean {
    return buffUsedDuration < this.toolOf(buffId).buffDuration;
  }
  get moveSpeed(): number {
    return this.validRows().reduce((speed, row) => added(speed, row.speedAdditionType, row.speedValue), this.baseSpeed);
  }
  get maxAmount(): number {
    return this.validRows().reduce((amount, row) => Math.floor(added(amount, row.amountAdditionType, row.amountValue)), this.baseAmount);
  }
  isHaveBrick(): boolean {
    return this.brickAmount > 0;
  }

  // ——— each frame

  /** Moves the carrier, and runs down the time of the tools. Returns the speed to the right. */
  protected walk(dt: number): number {
    const takes = this.FSM.getNextState() === ST_TAKE_BUFF;
    // While the carrier takes a tool, a tap on the ground waits.
    if (!takes) this.runErrand(dt);
    this.node.zIndex = -this.node.y;
    this.thoughts.setPosition(this.node.x, this.node.y);
    this.accelarateEffect.active = this.moveSpeedAcce !== 1;
    for (const buff of this.buffs) buff.buffUsedDuration += dt;
    const left = this.buffs.filter((buff) => this.isBuffVaild(buff));
    const bWorn = left.length < this.buffs.length;
    this.buffs = left;
    if (bWorn) this.showTools();
    if (!takes) this.FSM.setNextState(this.stateOfNow());
    this.FSM.update(dt);
    const velocity = takes ? { x: 0, y: 0 } : this.velocity();
    const { x, y } = this.rigibody.linearVelocity;
    if (x !== velocity.x || y !== velocity.y) this.rigibody.linearVelocity = velocity;
    return velocity.x;
  }
  private stateOfNow(): number {
    if (this.isHaveBrick()) return this.isMoving() ? ST_RUN_BRICK : ST_ILDE_BRICK;
    return this.isMoving() ? ST_RUN_NO_BRICK : ST_IDLE_NO_BRICK;
  }
  protected get pace(): number {
    return this.moveSpeed * this.moveSpeedScale * this.moveSpeedAcce;
  }
  private velocity(): Point {
    const speed = game.mgrCataclysm2.calcValueByMedalBuff('move_brick_buff1', this.pace);
    const { x, y } = this.isMoving() ? this.wayRound(this.moveDir) : this.moveDir;
    return { x: Math.floor(x * speed), y: Math.floor(y * speed) };
  }
  /** Returns the direction that leads past an obstacle. */
  protected wayRound(direction: Point): Point {
    return direction;
  }
  /** Returns how far the pile leans at a speed to the side. */
  protected sway(speed: number, dt: number): number {
    return this.pile.step(speed / this.baseSpeed, dt);
  }
  protected nudge(): void {
    this.pile.nudge(this.forward);
  }
  /** Shows that the carrier can take no more, and after a while why the hands are idle. */
  protected think(dt: number, busy: boolean): void {
    this.fullWeightTip.active = this.brickAmount >= this.maxAmount;
    this.idleTime = busy || this.isMoving() || this.bTakingBuff ? 0 : this.idleTime + dt;
    const why = this.warning() || (this.idleTime > IDLE_HINT_DELAY ? this.whyNothing() : '');
    if (why) this.whyLabel.string = why;
    this.whyTip.active = why !== '';
    const { alone, above } = this.thoughtAt();
    this.fullWeightTip.y = alone;
    this.whyTip.y = this.fullWeightTip.active ? above : alone;
    const told = why ? this.whyTip : this.fullWeightTip;
    if (told.active) keepInSight(told, this.roomToThink);
    // Moves both hints together, so that neither covers the other.
    if (why) this.fullWeightTip.y = alone + this.whyTip.y - (this.fullWeightTip.active ? above : alone);
  }

  // ——— tools

  /** Lets tools fly from a node of the HUD to the carrier. They help from then on, and are shown beside the others. */
  tryTakeBuff(buffIds: readonly number[], from: Node | null): void {
    if (this.bTakingBuff || buffIds.length === 0 || !from) return;
    this.bTakingBuff = true;
    const start = from.toWorld();
    let flying = buffIds.length;
    for (const [k, buffId] of buffIds.entries()) {
      const row = this.toolOf(buffId);
      const join = () => {
        if (--flying === 0) this.bTakingBuff = false;
        this.addBuff(buffId, row);
      };
      const help = () =>
        this.flyBuff(row.speedValue, row.amountValue, () => {
          game.mgrTip.showItemGenerateFlyTo(row.buffIcon, 48, 48, this.above(50), this.buffIconPlace(), () => this.isValid && join());
        });
      Timer.callLater(
        0.3 + Math.max(0.1, 0.2 * k),
        () => game.mgrTip.showItemJumpTo(row.icon, 40, 40, start, this.above(100), () => this.isValid && help()),
        this.node,
      );
    }
  }
  /** Shows marks over the head for what a tool does to speed and load. */
  flyBuff(speedValue: number, amountValue: number, callback: () => void): void {
    flyMarks(this, speedValue, amountValue, callback);
  }
  private above(height: number): Point {
    return this.node.toWorld({ x: 0, y: height });
  }
  private addBuff(buffId: number, { roleExtendWidth }: Tool): void {
    this.buffs.push({ buffId, buffUsedDuration: 0 });
    const box = this.node.getComponent(BoxCollider)!;
    box.size = { width: roleExtendWidth, height: box.size.height };
    box.apply();
    this.extendWidth = roleExtendWidth / 2 + 10;
    this.showTools();
  }
  /** Shows the figure with the tools of now, because one was taken or has run out. */
  private showTools(): void {
    if (!this.bStandsStill) this.move(this.isMoving(), this.validRows().at(-1));
  }

  /** Takes the tools of a video, for which the carrier stands still. Waits while another tool is in the air. */
  takeStanding(buffIds: readonly number[], from: Node): void {
    if (this.bTakingBuff) {
      Timer.callLater(0.5, () => this.takeStanding(buffIds, from), this.node);
      return;
    }
    this.FSM.setNextState(ST_TAKE_BUFF);
    this.tryTakeBuff(buffIds, from);
  }
  private inTakeBuff(): void {
    this.move(false, this.validRows().at(-1));
    const { eatProgressNode: ring, eatProgressSprite: fill } = this;
    ring.active = true;
    ring.opacity = 0;
    fill.fillRange = 0;
    tween(ring)
      .to(0.25, { opacity: 255 })
      .delay(1)
      .to(0.25, { opacity: 0 })
      .call(() => {
        ring.active = false;
        this.FSM.setNextState(this.stateOfNow());
      })
      .start();
    tween(fill).to(1.3, { fillRange: 1 }, ease.linear).start();
  }
}
