/*
 * Turns steering into a facing and one of two states, and shows the animation that belongs to the
 * state. Key events pass through SteeringKeys and then use the same handlers as the role messages;
 * both end in go, which sets moveDir and the state. tryUpdate compares the state with the playing
 * animation and changes it where they differ, except while throwTo holds bLockAnim. tryStart has
 * to run before, because it registers the states and listeners.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { SteeringKeys } from '@/world/role/SteeringKeys';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';

const ST_IDLE = 1;
const ST_RUN = 2;
const animations: Record<number, string> = { [ST_IDLE]: 'ty_idle', [ST_RUN]: 'ty_run' };
const THROW = 'point';
const THROW_TIME = 0.45;

/** The player's figure in the station. It turns and runs on the spot, but never leaves its place. */
export class ExpressRoleCtl extends Component {
  spine!: Spine;
  itemRoot!: Node;
  moveSpeed = 120;
  moveDir: Point = { x: 0, y: 0 };
  readonly canMoveStates: readonly number[] = [ST_IDLE, ST_RUN];
  /** Whether a throw is being shown, which steering must not interrupt. */
  bLockAnim = false;
  private readonly FSM = new SFSM();
  private readonly keys = new SteeringKeys();

  tryStart(): void {
    for (const state of this.canMoveStates) this.FSM.rgState(state, null, null, null);
    this.FSM.setNextState(ST_IDLE);
    this.FSM.update(0);
    game.mgrGame.tryUpdateRoleAppearance(this.spine);
    MsgHandler.registerListeners(this, {
      MSG_ROLE_MOVE: this.onMsgRoleMove,
      MSG_ROLE_MOVE_END: this.onMsgRoleMoveEnd,
      MSG_ON_KEY_DOWN: this.onMsgOnKeyDown,
      MSG_ON_KEY_UP: this.onMsgOnKeyUp,
    });
  }
  setMoveSpeed(speed: number): void {
    this.moveSpeed = speed;
  }
  private go(state: number, { x, y }: Point): void {
    if (!this.canMoveStates.includes(this.FSM.getCurState())) return;
    this.moveDir = { x, y };
    this.FSM.setNextState(state);
    this.FSM.update(0);
  }
  onMsgRoleMove(direction: Point): void {
    this.go(ST_RUN, direction);
    // A move to the right mirrors the figure. Stopping leaves the scale alone, so the figure keeps
    // its last facing.
    this.itemRoot.scaleX = direction.x > 0 ? -1 : 1;
  }
  onMsgRoleMoveEnd(): void {
    this.go(ST_IDLE, { x: 0, y: 0 });
  }
  onMsgOnKeyDown(key: string): void {
    this.steer(key, true);
  }
  onMsgOnKeyUp(key: string): void {
    this.steer(key, false);
  }
  private steer(key: string, down: boolean): void {
    const direction = this.keys.turn(key, down);
    if (!direction) return;
    if (direction.x === 0 && direction.y === 0) this.onMsgRoleMoveEnd();
    else this.onMsgRoleMove(direction);
  }

  /** Plays a throw towards `x`. */
  throwTo(x: number): void {
    // `x` is compared with the node's own x, so it must be in the coordinates of the node's
    // parent.
    this.itemRoot.scaleX = x > this.node.x ? -1 : 1;
    this.spine.play(THROW);
    this.bLockAnim = true;
    Timer.callLater(
      THROW_TIME,
      () => {
        this.bLockAnim = false;
      },
      this.node,
    );
  }

  tryUpdate(dt: number): void {
    this.FSM.update(dt);
    const animation = animations[this.FSM.getCurState()]!;
    // When the lock ends, the throw no longer matches the state, and idle or run starts again
    // here.
    if (!this.bLockAnim && this.spine.skeleton.animation !== animation) this.spine.play(animation);
    // A smaller y gives a higher zIndex: -50 becomes 50, and 30 becomes -30.
    this.node.zIndex = Math.round(-this.node.y);
    const ratio = cfg.get_role_move_anim_db(this.spine.skeleton.animation)?.playRatioEverHundred;
    // A moveSpeed of 120 and a ratio of 0.5 give 1.2 * 0.5 = 0.6. Without a row, or with a ratio
    // of 0, the animation plays at 1.
    this.spine.setTimeScale(ratio ? (this.moveSpeed / 100) * ratio : 1);
  }
}
