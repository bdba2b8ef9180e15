/*
 * Plays a thief in stages, each opened by a flag that the behaviour tree reads: strolling until
 * the wait is over, walking to the shelves, stealing, fleeing, and perhaps being caught. The tree
 * sets the flags for the walk and the arrival itself, and a touch during the flight sets `bCatch`.
 * There are two ends, `doBeCatch` with a reward and `escape` with a possible fine; both remove the
 * figure and then send the same message.
 */
import { SPINE_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { ExpressActFindLeavePos, ExpressActIdle, ExpressActMoveWithTarget, ExpressActPause, ExpressActWaitCircle } from './actions';
import { call, plant, steps, strolling, together, when } from './blocks';
import { ExpressNpcBase } from './ExpressNpcBase';

/** Seconds for which a caught thief stays in the station. */
const CAUGHT_TIME = 1.5;

/** A thief. They look like a customer, but are pleased before they were served. */
export class ExpressNpcThief extends ExpressNpcBase {
  /**
   * Set by a touch and never cleared. It selects the pausing branch, so a caught thief doesn't
   * flee any further.
   */
  bCatch = false;
  bArrive = false;
  bToTake = false;
  /** Whether the thief has thrown off the disguise. */
  bChanged = false;

  /**
   * The flags stay set once a stage is reached, so the branches run from the last stage to the
   * first. With `bToTake` ahead of `bArrive`, the thief would walk to the shelves again instead of
   * stealing.
   */
  protected override createAiTree(): void {
    const { shelves } = this.gameCtl;
    plant(this, [
      ...steps(
        when(() => this.bCatch),
        new ExpressActPause(),
      ),
      ...steps(
        when(() => this.bLeaveing),
        call(() => this.react(this.nodeGoodses.length > 0 ? 'thief' : 'thiefEmpty')),
        new ExpressActFindLeavePos(this),
        new ExpressActMoveWithTarget(this),
        new CallbackAction(() => this.escape()),
      ),
      ...steps(
        when(() => this.bArrive && !shelves.isSupplying()),
        call(() => this.steal()),
        new ExpressActIdle(this),
      ),
      ...steps(
        when(() => this.bToTake),
        call(() => this.setMoveTarget(shelves.getStealPos())),
        new ExpressActMoveWithTarget(this),
        call(() => {
          this.bArrive = true;
        }),
        new ExpressActIdle(this),
      ),
      ...together(
        null,
        steps(
          null,
          new ExpressActWaitCircle(this.gameCtl.typeOf(this).circleWaitTime),
          call(() => {
            this.bToTake = true;
          }),
        ),
        strolling(this, () => this.playBubbleSuc()),
      ),
    ]);
  }

  override playMoveAnim(): void {
    if (this.bChanged) this.playAnim('walk2');
    else super.playMoveAnim();
  }
  override playIdleAnim(): void {
    // Keeps the animation started in `doBeCatch` from being replaced.
    if (this.bCatch) return;
    if (this.bChanged) this.playAnim('idle2');
    else super.playIdleAnim();
  }

  /** Steals a parcel that no customer has asked for, if there is one. */
  private steal(): void {
    const goods = this.gameCtl.shelves.stealGoods();
    this.toLeave();
    // Has to come before `gather`, because it drops everything in hand and would drop the stolen
    // parcel too.
    this.doChangeToThief();
    if (!goods) return;
    this.gather(goods);
    tween(goods)
      .parallel(tween(goods).to(0.5, { scale: this.getTakedGoodsScale() }), tween(goods).jump(0.5, this.getTakedGoodsEndP(0), 50))
      .start();
  }
  doChangeToThief(): void {
    this.bChanged = true;
    this.dropAll();
    this.wear(SPINE_DB_ID.knpc_07);
  }

  canCatch(): boolean {
    // A thief can be caught only in flight and only once, so the reward can't be paid twice.
    return this.bLeaveing && !this.bCatch;
  }
  override checkBody(touch: Touch): boolean {
    if (!this.canCatch() || !this.hitTest(touch.getLocation())) return false;
    this.doBeCatch();
    return true;
  }
  doBeCatch(): void {
    this.destoryDialogue();
    this.bCatch = true;
    this.spine.play('zhifu', false);
    this.gameCtl.clearSpecialThief();
    tween(this as ExpressNpcBase)
      .delay(CAUGHT_TIME)
      .call(() => {
        // Booking and coins need the thief's data and position, so they come before `destroy`.
        this.gameCtl.profitPerOrder('succeed', this);
        this.gameCtl.showAddCoin(this.npcId, this.toWorld());
        game.mgrTip.showMsgTip('见义勇为，给予表彰');
        this.destroy();
        MsgHandler.sendMsg('MSG_EXPRESS_THIEF_LEAVE');
      })
      .start();
  }
  /** Removes the thief. If something was stolen, the player is fined and told of it. */
  private escape(): void {
    const { npcId, gameCtl } = this;
    // Read before `destroy`, because the fine and the notice depend on it. A thief with empty
    // hands leaves without either.
    const robbed = this.nodeGoodses.length > 0;
    gameCtl.clearSpecialThief();
    const { failPunish: penalty } = gameCtl.typeOf(this);
    if (robbed) gameCtl.profitPerOrder('fail', this);
    this.destroy();
    MsgHandler.sendMsg('MSG_EXPRESS_THIEF_LEAVE');
    if (robbed) game.mgrDirector.openDialog('vExpressNoticeDialog', { penalty, npcId });
  }
}
