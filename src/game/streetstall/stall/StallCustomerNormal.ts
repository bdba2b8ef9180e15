/*
 * Lets an ordinary passer-by stroll to about the middle of the street and decide there whether to
 * look at the stall or walk on. One who looks either names a price straight away or leaves with a
 * remark. Up to that point an invitation can still bring them over, after which the base class
 * takes charge.
 */
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import type { vStallDialog } from '../views/vStallDialog';
import { ST_AUTO_LOOK, ST_BID, ST_FREE, StallCustomer } from './StallCustomer';

/** Greatest distance from the middle of the street at which a passer-by decides. */
const MIDDLE = 50;
/**
 * At a stall that is not new, but stocked and undisturbed, about 0.5 × 0.3 = 15% of passers-by
 * stop by themselves, and 0.6 of those, about 9%, name a price.
 */
const autoLookRatio = 0.3;
const afterLookBuyRatio = 0.6;

/** An ordinary passer-by. Half of them want nothing, and some of the others stop by themselves. At a new stall everybody is curious. */
export class StallCustomerNormal extends StallCustomer {
  /**
   * Drawn once for each customer, so repeated invitations get the same answer.
   */
  private bWillRejectInvite = !this.panel.bNew && random() > 0.5;

  constructor(spineId: string, panel: vStallDialog, ground: Node) {
    super(spineId, panel, ground);
    this.FSM.rgState(ST_FREE, this.inFree, null, null, this);
    this.FSM.rgState(ST_AUTO_LOOK, this.inAutoLook, null, null, this);
    this.FSM.setNextState(ST_FREE);
  }

  private inFree(): void {
    // In the lesson the customer must come, so they lose any reluctance and wait in the middle
    // without deciding.
    if (game.mgrGuide.isGuiding()) {
      this.bWillRejectInvite = false;
      this.guest.goTo(0, this.y);
      return;
    }
    const near = random(MIDDLE);
    // They decide just before the middle: one who walks left comes from the right and stops at a
    // positive x.
    this.guest.goTo(this.isDirectionLeft ? near : -near, this.y, () => this.decide(), false);
  }
  private decide(): void {
    const { panel } = this;
    const bFree = panel.isStallHaveItem() && !panel.isBarginDialogue() && !panel.isWinding() && !panel.isBagOpening();
    if (!this.bWillRejectInvite && bFree && (panel.bNew || random() < autoLookRatio)) this.FSM.setNextState(ST_AUTO_LOOK);
    else this.guest.goTo(this.endX, this.endY, () => this.destroy(), false, false);
  }
  private inAutoLook(): void {
    this.goToStall(() => {
      // Someone else may have been served, or the goods may have gone, while the customer walked
      // over.
      if (this.panel.isBarginDialogue() || !this.panel.isStallHaveItem()) this.goOut();
      else if (random() < afterLookBuyRatio) this.FSM.setNextState(ST_BID);
      else this.leaveSaying('好像没啥好东西，溜了溜了');
    });
  }

  protected comesWhenCalled(): boolean {
    if (this.FSM.getNextState() !== ST_FREE) return false;
    if (this.bWillRejectInvite) this.decline();
    return !this.bWillRejectInvite;
  }
}
