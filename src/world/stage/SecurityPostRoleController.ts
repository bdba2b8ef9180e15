import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import { BoxCollider } from '@/engine/physics/collider';
import { RigidBody } from '@/engine/physics/rigidBody';
import { playerIn } from '@/kit/look';
import { ROLE_SKIN } from '@/zvframework/Const';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { SteeringKeys } from '../role/SteeringKeys';
import { Errand, wayRound } from './Errand';

/** Seconds that a gesture takes. */
const GESTURE = 1.4;

/**
 * The player in a small room, led by joystick and keys. Put it on the node of the role, call `tryStart`, then `tryUpdate` in each frame in which the
 * player may move, and `stopMove` in the others. Solid colliders stop them. `walkTo` leads them to a tapped place; `gesture` turns them to a person
 * and shows a movement of their hands.
 * @piece stage
 */
export class SecurityPostRoleController extends Component {
  readonly ST_IDLE = 1;
  readonly ST_RUN = 2;
  canMoveStates: readonly number[] = [this.ST_IDLE, this.ST_RUN];
  /** While this is set, walking and standing don't replace the present animation. */
  bLockAnim = false;
  spine!: Spine;
  /** Animations for walking and standing. */
  protected anims: { readonly run: string; readonly idle: string } = { run: 'baoan__run', idle: 'baoan_idle' };
  /** Messages that the joystick of this room sends while it is pulled, and when it is released. */
  protected readonly steering: { readonly pull: string; readonly release: string } = {
    pull: 'MSG_HOUSE_MOVING_ROLE_MOVE',
    release: 'MSG_HOUSE_MOVING_ROLE_MOVE_END',
  };
  protected rigibody!: RigidBody;
  private moveSpeed = 100;
  protected moveDir: Point = { x: 0, y: 0 };
  private readonly keys = new SteeringKeys();
  protected readonly FSM = new SFSM();
  /** The walk to a tapped place, and what happens there. */
  private errand: Errand | null = null;
  private arrived = (): void => {};

  /** Starts with the player dressed as a guard. For other clothes a view changes `spine`. */
  tryStart(scale = 0.5): void {
    this.spine = playerIn(ROLE_SKIN.SECURITY);
    this.spine.scale = scale;
    this.node.addChild(this.spine);
    this.rigibody = this.node.addComponent(RigidBody);
    // The node is in the room already, so its collider is switched on only after it has got its size.
    const feet = this.node.addComponent(BoxCollider);
    feet.enabled = false;
    Object.assign(feet, { solid: true, friction: 0, size: { width: 44, height: 16 }, offset: { x: 0, y: 6 }, enabled: true });
    for (const state of [this.ST_IDLE, this.ST_RUN]) this.FSM.rgState(state, null, null, null);
    this.FSM.setNextState(this.ST_IDLE);
    MsgHandler.registerListeners(this, {
      [this.steering.pull]: (direction: Point) => this.steer(direction),
      [this.steering.release]: () => this.steer(null),
      MSG_ON_KEY_DOWN: (key) => this.onKey(key, true),
      MSG_ON_KEY_UP: (key) => this.onKey(key, false),
    });
  }
  setMoveSpeed(speed: number): void {
    this.moveSpeed = speed;
  }

  private get bFree(): boolean {
    return this.canMoveStates.includes(this.FSM.curState);
  }
  protected move({ x, y }: Point): void {
    if (!this.bFree) return;
    this.moveDir = { x, y };
    this.FSM.setNextState(this.ST_RUN);
    // Figures are drawn looking to the left.
    this.spine.scaleX = (x > 0 ? -1 : 1) * Math.abs(this.spine.scaleX);
  }
  protected stand(): void {
    if (!this.bFree) return;
    this.moveDir = { x: 0, y: 0 };
    this.FSM.setNextState(this.ST_IDLE);
  }
  private onKey(key: string, down: boolean): void {
    const direction = this.keys.turn(key, down);
    if (direction) this.steer(direction.x === 0 && direction.y === 0 ? null : direction);
  }
  private steer(direction: Point | null): void {
    this.errand = null;
    if (direction) this.move(direction);
    else this.stand();
  }

  /** Ends the present walk, because the player has been put somewhere else. */
  halt(): void {
    this.steer(null);
  }
  /** Walks to a place, round whatever stands there. */
  walkTo(to: Point): void {
    this.follow(wayRound(this.node, to));
  }
  /** Walks from corner to corner, until the player steers elsewhere. `arrived` is also called if something blocks the way. */
  follow(way: readonly Point[], arrived = (): void => {}): void {
    this.errand = new Errand(this.node, [...way]);
    this.arrived = arrived;
  }
  private runErrand(dt: number): void {
    if (!this.errand) return;
    const direction = this.errand.next(dt, this.moveSpeed);
    if (direction) {
      this.move(direction);
      return;
    }
    this.steer(null);
    this.arrived();
  }

  tryUpdate(dt: number): void {
    this.runErrand(dt);
    this.FSM.update(dt);
    const bRun = this.FSM.curState === this.ST_RUN;
    const name = bRun ? this.anims.run : this.anims.idle;
    if (!this.bLockAnim && this.spine.getCurAnimation() !== name) this.spine.play(name);
    this.rigibody.linearVelocity = { x: this.moveDir.x * this.moveSpeed, y: this.moveDir.y * this.moveSpeed };
    this.sortIn();
    const ratio = cfg.get_role_move_anim_db(this.spine.getCurAnimation())?.playRatioEverHundred;
    this.spine.setTimeScale(ratio ? (this.moveSpeed / 100) * ratio : 1);
  }
  /** Draws the player before everything that stands higher on the screen. */
  protected sortIn(): void {
    this.node.zIndex = Math.round(-this.node.y);
  }
  /** Turns the player to a place, and shows a movement of their hands. */
  gesture(name: 'baoan_zulan' | 'baoan_sorry', to: Point): void {
    this.bLockAnim = true;
    this.spine.scaleX = (to.x > this.node.x ? -1 : 1) * Math.abs(this.spine.scaleX);
    this.spine.play(name);
    Timer.callLater(
      GESTURE,
      () => {
        this.bLockAnim = false;
      },
      this.node,
    );
  }
  stopMove(): void {
    this.rigibody.linearVelocity = { x: 0, y: 0 };
  }
}
