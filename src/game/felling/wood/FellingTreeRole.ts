/*
 * Moves the player through the wood and runs actions that block one another. An action is an Act
 * with a length: begin stores it, tryUpdate counts its time and calls done at the end, which may
 * begin the next one. A stroke is such a chain, from the steps to the trunk through the swing to
 * the controller's felling or missed. Taking and searching end in messages that carry the node of
 * the thing concerned.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { SecurityPostRoleController } from '@/world/stage/SecurityPostRoleController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { FellingGameCtl } from './FellingGameCtl';

const SPEED = 200;
/** Speed factor after the video for quicker legs. */
const HURRY_FACTOR = 1.4;
const SCALE = 0.6;
/** Seconds for the steps to the tree, however far it is. */
const GLIDE_SECONDS = 0.3;
/** Where the player stands beside the trunk, on either side. */
const STAND = { x: 70, y: 5 } as const;
const STRIKE = 'futou_atk';
const STOOP = 'ty_laji';

/** An action that can't be interrupted. */
interface Act {
  seconds: number;
  /**
   * Called in every update of the action with the share of its time that has passed, from 0 to 1.
   */
  each?(share: number): void;
  done(): void;
}

/** The player in the wood: walks, strikes and stoops, one thing at a time. */
export class FellingTreeRole extends SecurityPostRoleController {
  readonly ST_FELLING = 3;
  readonly ST_PICK = 4;
  readonly ST_TOUCH = 5;
  protected override readonly anims = { run: 'futou_walk', idle: 'futou_idle' };
  protected override readonly steering = { pull: 'MSG_FELLING_ROLE_MOVE', release: 'MSG_FELLING_ROLE_MOVE_END' };
  private controller!: FellingGameCtl;
  private axeId = 0;
  private act: Act | null = null;
  private passed = 0;

  enter(controller: FellingGameCtl): void {
    this.controller = controller;
    this.tryStart(SCALE);
    // The states need no handlers of their own, because tryUpdate drives the actions.
    for (const state of [this.ST_FELLING, this.ST_PICK, this.ST_TOUCH]) this.FSM.rgState(state, null, null, null);
    game.mgrGame.tryUpdateRoleAppearance(this.spine);
    this.setMoveSpeed(SPEED);
    MsgHandler.registerListeners(this, { MSG_FELLING_ROLE_CHANGE_TOOL: (axeId) => this.hold(axeId) });
  }
  hurry(): void {
    this.setMoveSpeed(SPEED * HURRY_FACTOR);
  }
  getAxeId(): number {
    return this.axeId;
  }
  private hold(axeId: number): void {
    this.axeId = axeId;
    // Without an axe in the table, as for id 0, the attachment is set to null.
    this.spine.trySetAttachment('futou', cfg.get_axe_db(axeId)?.attName ?? null);
  }

  canOperation(): boolean {
    return !this.act;
  }
  override tryUpdate(dt: number): void {
    super.tryUpdate(dt);
    const { act } = this;
    if (!act) return;
    // Repeated in each frame, because the stick may still be pulled during an action.
    this.stopMove();
    this.passed += dt;
    // The share is capped at 1, so the last call gets exactly 1 and a glide ends on its target
    // even if the frame overshoots.
    act.each?.(Math.min(1, this.passed / act.seconds));
    if (this.passed < act.seconds) return;
    // Cleared before done runs, since done may begin the next action. If it does, the check below
    // leaves the animation locked for it.
    this.act = null;
    act.done();
    if (this.act) return;
    this.bLockAnim = false;
    const { x, y } = this.moveDir;
    // A stick that is still held takes effect again here: the player turns to its side and runs
    // on. Otherwise they stand idle.
    if (x !== 0) this.face(x > 0);
    this.FSM.setNextState(x === 0 && y === 0 ? this.ST_IDLE : this.ST_RUN);
  }
  /** Keeps facing the same side while the player walks straight up or down. */
  protected override move(direction: Point): void {
    const { scaleX } = this.spine;
    super.move(direction);
    if (direction.x === 0) this.spine.scaleX = scaleX;
  }
  /** Stops the player when the stick is released, also during a stroke: otherwise they would walk on after it. */
  protected override stand(): void {
    this.moveDir = { x: 0, y: 0 };
    super.stand();
  }
  /**
   * Replaces a running action without asking. Callers must check canOperation first or be called
   * from done, where act is already null.
   */
  private begin(state: number, animation: string, act: Act): void {
    this.bLockAnim = true;
    this.FSM.setNextState(state);
    this.spine.play(animation, false);
    this.act = act;
    this.passed = 0;
  }
  private lengthOf(animation: string): number {
    // An animation of length 0 would make the share in tryUpdate a division by zero, so 0.7
    // seconds stand in for it.
    return this.spine.skeleton.lengthOf(animation) || 0.7;
  }
  private face(right: boolean): void {
    // The figure faces right with a negative scaleX. The absolute value keeps its size whichever
    // way it faced before.
    this.spine.scaleX = (right ? -1 : 1) * Math.abs(this.spine.scaleX);
  }

  felling(): void {
    if (!this.canOperation()) return;
    const posId = this.controller.getTheNearestTree();
    if (!this.controller.canFelling(posId)) {
      this.begin(this.ST_FELLING, STRIKE, { seconds: this.lengthOf(STRIKE), done: () => this.controller.missed() });
      return;
    }
    const tree = this.controller.getAreaPosition(posId);
    const { x, y } = this.node.position;
    const places = [-STAND.x, STAND.x].map((side) => ({ x: tree.x + side, y: tree.y + STAND.y }));
    const [left, right] = places.map((place) => Math.hypot(place.x - x, place.y - y)) as [number, number];
    // For a tree at x 300 the places are 230 and 370. A player at x 200, level with them, is 30
    // and 170 away and strikes from the left; a tie also goes to the left.
    const bFromLeft = left <= right;
    const to = places[bFromLeft ? 0 : 1]!;
    const strike = () => this.strike(posId, bFromLeft);
    // Already in place, so the steps are skipped and the swing starts at once.
    if (Math.min(left, right) < 1) {
      strike();
      return;
    }
    this.face(to.x > x);
    this.begin(this.ST_FELLING, this.anims.run, { seconds: GLIDE_SECONDS, each: (share) => this.glide({ x, y }, to, share), done: strike });
  }
  private glide(from: Point, to: Point, share: number): void {
    // Computed from the starting point each time and not from the last position, so no error adds
    // up over the frames.
    this.node.setPosition(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
  }
  private strike(posId: number, bFromLeft: boolean): void {
    // Whoever stands on the left looks right, towards the trunk.
    this.face(bFromLeft);
    this.controller.playTreeAnimation(posId, bFromLeft);
    // The tree's shaking starts together with the swing and has its own delay, while the damage
    // waits for the end of the swing.
    this.begin(this.ST_FELLING, STRIKE, { seconds: this.lengthOf(STRIKE), done: () => this.controller.felling(posId, bFromLeft) });
  }

  pickUp(node: Node): void {
    if (!this.canOperation()) return;
    const taken = () => MsgHandler.sendMsg('MSG_FELLING_PICK_UP', node);
    // With automatic pickup nothing is begun, so the player keeps walking and can take several
    // things in one frame.
    if (this.controller.panel.bAutoPickup) taken();
    else this.stoop(this.ST_PICK, taken);
  }
  touch(node: Node): void {
    if (!this.canOperation()) return;
    // Sent at once, so that the thing can react during the stoop; the second message follows when
    // the stoop ends.
    MsgHandler.sendMsg('MSG_FELLING_TOUCH_STAR', node);
    this.stoop(this.ST_TOUCH, () => MsgHandler.sendMsg('MSG_FELLING_TOUCH', node));
  }
  private stoop(state: number, done: () => void): void {
    // Also clears the direction, so the player stays idle after stooping until the stick gives a
    // new one.
    this.stand();
    this.begin(state, STOOP, { seconds: this.lengthOf(STOOP), done });
  }
}
