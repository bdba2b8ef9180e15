/*
 * Makes a rich customer alternate between walking and standing on timers until they are called at
 * the right moment or reach the far edge. Both strolling states share one countdown, which is set
 * on entering and run down by `wait`. A successful call moves them into the base class's states.
 */
import type { Node } from '@/engine/node';
import type { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import type { vStallDialog } from '../views/vStallDialog';
import { ST_RICH_FREE, ST_RICH_PAUSE, StallCustomer } from './StallCustomer';

/** Least and most seconds of walking, and of standing. */
const moveTimes = [2, 3] as const;
const pauseTimes = [1, 2] as const;
const richMustRefuseTime = 3;
const richMustRefuseDialog = '你太烦了！我不会买的！';
const STAR = { name: 'Quor_role_star', above: 30 } as const;

/**
 * A customer who pays more than all others. They walk and stand in turn, and can only be called while they stand: after three calls at other times
 * they refuse for good.
 */
export class StallCustomerRich extends StallCustomer {
  private richRefuseTime = 0;
  private left = 0;
  /**
   * The pool may give none; the customer then simply has no star.
   */
  private readonly animNode: AnimNode | null = game.mgrPool.get('animNode', STAR.name);

  constructor(spineId: string, panel: vStallDialog, ground: Node) {
    super(spineId, panel, ground);
    if (this.animNode) this.addChild(this.animNode, 3).setPosition(0, STAR.above);
    this.FSM.rgState(ST_RICH_FREE, this.inRichFree, (dt) => this.wait(dt, ST_RICH_PAUSE), null, this);
    this.FSM.rgState(ST_RICH_PAUSE, this.inRichPause, (dt) => this.wait(dt, ST_RICH_FREE), null, this);
    this.FSM.setNextState(ST_RICH_FREE);
  }
  protected override onDestroy(): void {
    // Handed back to the pool before the base class destroys the customer, so that the star can be
    // used again.
    if (this.animNode) game.mgrPool.put(this.animNode);
    super.onDestroy();
  }

  private inRichFree(): void {
    this.left = random(...moveTimes);
    // Ordered anew after every pause, because standing broke off the walk.
    this.guest.goTo(this.endX, this.endY, () => this.destroy());
  }
  private inRichPause(): void {
    this.left = random(...pauseTimes);
    this.guest.stand();
    this.guest.play('idle');
  }
  private wait(dt: number, next: number): void {
    this.left -= dt;
    // Switches only when nothing else is queued. Otherwise the timer could overwrite an invitation
    // accepted in the same moment.
    if (this.left <= 0 && this.FSM.getNextState() === this.FSM.getCurState()) this.FSM.setNextState(next);
  }

  protected comesWhenCalled(): boolean {
    const state = this.FSM.getNextState();
    if (state !== ST_RICH_FREE && state !== ST_RICH_PAUSE) return false;
    // Checked before the state: calls one to three while walking are declined and counted, and
    // from then on even a call during a pause gets this fixed answer.
    if (this.richRefuseTime >= richMustRefuseTime) this.showDialogue(richMustRefuseDialog, 2);
    else if (state === ST_RICH_PAUSE) return true;
    else {
      this.richRefuseTime++;
      this.decline();
    }
    return false;
  }
}
