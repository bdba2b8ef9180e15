/*
 * Moves a car along the street, stops it for the player and lets the guard ticket it while it is
 * parked wrongly. Car and driver (`DrivingCarNpc`) work together through the car's `database`: the
 * driver sets `target`, `bFadeOut` or `bFadeIn`, the behaviour tree acts on them, and the driver
 * takes a cleared `target` or `bFadeOut` as the sign to go on. `bInNoParkingRect` turns the
 * standing car into an offence. `writeTicket` leads to a ticket, to a bribe, or to nothing if the
 * car has left, and `bPostTicket` keeps the ticket until the driver takes it off.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { ACTOR_TYPE, type Offence } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { NPCBase } from '@/world/actors/NPCBase';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { FadeInAction } from '@/world/behaviour/actions/FadeInAction';
import { FadeOutAction } from '@/world/behaviour/actions/FadeOutAction';
import { MoveWithStraight } from '@/world/behaviour/actions/MoveWithStraight';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTPreconditionBool } from '@/world/behaviour/preconditions/BTPreconditionBool';
import { BTPreconditionNull, NullFunction } from '@/world/behaviour/preconditions/BTPreconditionNull';
import { GameController } from '@/world/control/GameController';
import { swerve } from '@/world/driving/roundOthers';
import { reachFor } from '@/world/role/reachFor';
import { game } from '@/zvframework/game';

const SPEED = 300;
const [LENGTH, HEIGHT] = [136, 74] as const;
/** Height of the road that the car covers, measured from its wheels. */
const COVERS = 24;
/** Distances at which the car stops for the player. */
const BRAKES = { ahead: 170, aside: 60 } as const;
/** Place of the guard who writes a ticket. The driver stands before the door. */
const BESIDE = { x: -56, y: -30 } as const;
/** Indexes of the parts in the car's picture. */
const WHEELS = [1, 2] as const;
/**
 * These indexes follow the order in which `build` in `traffic.ts` adds the children: body 0,
 * wheels 1 and 2, ticket 3.
 */
const TICKET = 3;
const STICKS = 0.3;

/** A car in the streets, steered by its driver. */
export class DrivingCar extends NPCBase {
  private bSticks = false;

  constructor(
    name: string,
    id: number,
    parent: Node,
    private readonly carPrefab: string,
  ) {
    super(name, id, parent);
  }
  override loadBaseData(): void {
    this.type = ACTOR_TYPE.DYNAMIC;
    this.bGlobalUpdate = true;
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(LENGTH, HEIGHT);
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.prefab, path: this.carPrefab });
    // A new picture starts with its ticket hidden. Resetting this makes `showTicket` put the
    // ticket back if the car still has one.
    this.bSticks = false;
    this.setResNode(new ActorResNode(this));
  }
  /**
   * The order is the priority: fading out, fading in, then driving. Each fade clears its own flag
   * at the end; otherwise it would start again, and the driver would wait forever for `bFadeOut`.
   */
  override createAITree(): void {
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(new BTPreconditionBool('bFadeOut', true)),
      [new FadeOutAction(this), this.done('bFadeOut')],
      new BTSequence(new BTPreconditionBool('bFadeIn', true)),
      [new FadeInAction(this), this.done('bFadeIn')],
      new BTSequence(new BTPreconditionNull('target', NullFunction.NotNull)),
      [new MoveWithStraight(this)],
    ]);
  }

  private done(key: string): CallbackAction {
    return new CallbackAction(() => this.database!.setData(key, false));
  }

  // ——— driving

  override get onRoad(): Rect {
    return { x: this.x - LENGTH / 2, y: this.y, width: LENGTH, height: COVERS };
  }
  override update(dt: number): void {
    super.update(dt);
    // A parked car must not be pushed aside, so it swerves only while it has a target.
    if (!this.database?.getData('target')) return;
    const at = { ...this.position };
    swerve(this, at, dt);
    // Only the sideways shift is taken from the copy; progress along the street stays with
    // `MoveWithStraight`.
    this.y = at.y;
  }
  override get moveSpeed(): number {
    return this.isBlocked ? 0 : SPEED;
  }
  private get isBlocked(): boolean {
    const role = GameController.ins?.role;
    const target = this.database?.getData<{ x: number }>('target');
    if (!role || !target || Math.abs(role.y - this.y) > BRAKES.aside) return false;
    // Distance to the player in the driving direction, negative behind the car. For a car at x 100
    // with its target at 500, a player at 250 is 150 ahead and stops it. With the target at -300
    // the same player gives -150, which is beyond the rear at -68, and the car drives on.
    const ahead = (role.x - this.x) * Math.sign(target.x - this.x);
    return ahead > -LENGTH / 2 && ahead < BRAKES.ahead;
  }
  /** The picture faces left. */
  override forward(dx: number): void {
    this.scaleX = dx > 0 ? -1 : 1;
  }
  private part(index: number): Node | undefined {
    return this.isResLoaded() ? this.resNode?.renderNode.children[index] : undefined;
  }
  override playMoveAnim(dt: number): void {
    for (const index of WHEELS) {
      const wheel = this.part(index);
      // Turns the wheel by the distance driven, as a share of its circumference. A wheel 28 wide
      // measures about 88 around, so 30 units turn it by about 123 degrees. A blocked car has
      // speed 0 and its wheels stand still.
      if (wheel) wheel.angle = (wheel.angle + ((dt * this.moveSpeed) / (wheel.width * Math.PI)) * 360) % 360;
    }
  }
  override playIdleAnim(): void {}
  override playAnim(_name: string, _track = 0, _bLoop = false, onEnd?: () => void): void {
    // The car has no named animations, so the end is reported at once and a caller that waits for
    // it can continue.
    onEnd?.();
  }

  // ——— wrong parking

  checkIsInNoParkingArena(): void {
    // This is a snapshot of where the car stands now, so the car must be in its place before the
    // call.
    this.database!.setData('bInNoParkingRect', game.mgrGame.isInNoParkingRect(this.runTimeRect));
  }
  cancleInNoParkingArena(): void {
    this.database!.setData('bInNoParkingRect', false);
  }
  override get offence(): Offence | null {
    const bWrong = this.database?.getData('bInNoParkingRect') === true && !this.database.getData('target');
    const driver = cfg.get_driven_car_npc_db(this.id)?.name;
    return bWrong ? { kind: 'normal', says: `${driver}的车停错了地方`, at: { x: this.x + BESIDE.x, y: this.y + BESIDE.y } } : null;
  }
  get bTicket(): boolean {
    return this.database?.getData('bPostTicket') === true;
  }
  takeTicketOff(): void {
    this.database!.setData('bPostTicket', false);
  }

  override updateLazy(): void {
    if (!this.isResLoaded()) return;
    // Comes before the check for the patrol, so that the ticket also appears or disappears while
    // the guard is off duty.
    this.showTicket();
    if (!game.mgrSecurityGuard.isWorking() || this.database!.getData('bInNoParkingRect') !== true) {
      this.hideInteractiveTitle();
      return;
    }
    this.showSpecialInteractiveTitle({
      label: '开罚单',
      kind: 'task',
      place: { interactiveDisX: 100, interactiveDisY: 50, titleOffsetX: -30 * this.scaleX, titleOffsetY: 100 },
      onClick: () => this.writeTicket(),
    });
  }
  private writeTicket(): void {
    const write = () => {
      // Checked again when the guard gets to write, because the car may have driven on since the
      // click. It must be read before the next line clears the flag.
      const bStillThere = this.database!.getData('bInNoParkingRect') === true && !this.database!.getData('target');
      // Clearing the flag first means that one stop gives one ticket or one bribe, not several.
      this.cancleInNoParkingArena();
      const offered = bStillThere ? game.mgrSecurityGuard.offeredBribe() : 0;
      if (offered > 0) this.offer(offered);
      else if (bStillThere) this.putTicketOn();
      this.updateLazy();
    };
    reachFor(this, write, 'use');
  }
  private putTicketOn(): void {
    game.mgrSecurityGuard.finishPostTicket();
    this.database!.setData('bPostTicket', true);
  }
  private offer(gold: number): void {
    const { name } = cfg.get_driven_car_npc_db(this.id)!;
    const says = `“就停了一根烟的工夫。这${gold}块您买碗面，单子就别写了，费墨。”`;
    game.mgrTip.alertPrompt2(
      name,
      says,
      '照写',
      '收下',
      () => this.putTicketOn(),
      () => game.mgrSecurityGuard.takeBribe(),
    );
  }
  /** Shows or removes the ticket on the windscreen. */
  private showTicket(): void {
    const ticket = this.part(TICKET);
    // The tween starts only when the state has changed, not at each lazy update.
    if (!ticket || this.bSticks === this.bTicket) return;
    this.bSticks = this.bTicket;
    // A car facing right is mirrored with scaleX -1. The same factor on the ticket cancels this
    // (-1 * -1 = 1), so that it is not shown reversed.
    ticket.scaleX = this.scaleX;
    stopTweens(ticket);
    tween(ticket)
      .to(STICKS, { scaleY: this.bSticks ? 1 : 0 }, this.bSticks ? ease.backOut : ease.backIn)
      .start();
  }
}
