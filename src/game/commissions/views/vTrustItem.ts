/*
 * Draws one notice, or the gap if there is none, and passes touches to the callbacks in its
 * context with the notice shown at that moment. The same item is filled many times, so fillData
 * sets each state node both on and off and leaves nothing over from the notice before.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { TRUST_STATE, type TrustInfo } from '../mgrTrust';
import type prefab from './vTrustItem.prefab';

interface Context {
  fOnClickAccept(info: TrustInfo): void;
  fOnClickGiveUp(info: TrustInfo): void;
}

/** A place on the board, with a notice or empty. */
export class vTrustItem extends view<typeof prefab, Context>() {
  /**
   * Undefined in an empty place, where the touch handlers then do nothing.
   */
  private info: TrustInfo | undefined;

  @requireResourceLoaded
  fillData(info: TrustInfo | undefined): void {
    this.info = info;
    this.nodeEmpty.active = !info;
    this.nodeFull.active = info !== undefined;
    if (!info) return;
    const { mgrTrust } = game;
    const { id, state, bAssign } = info;
    const { npcId, desc, rewardFeel, trustCoin, bRepeat } = cfg.get_trust_task_db(id)!;
    const { name, header } = cfg.get_trust_npc_db(npcId)!;
    // A notice that may not be refreshed counts as under way.
    const underWay = !mgrTrust.canRefreshTrustByInfo(info);
    this.buttonAcceptTrust.node.active = state === TRUST_STATE.unaccepted;
    this.buttonGiveUp.node.active = underWay;
    this.nodeRunIng.active = underWay;
    // The state stays accepted after the work is done, so underWay has to tell a running favour
    // from a finished one.
    this.nodeFinish.active = state === TRUST_STATE.accepted && !underWay;
    this.nodeGiveUp.active = state === TRUST_STATE.giveUp;
    this.nodeBgAssign.active = bAssign;
    this.nodeBgNormal.active = !bAssign;
    this.nodeDaily.active = bRepeat;
    this.nodePlot.active = !bRepeat;
    this.spriteIcon.loadSpriteFrameAdaptDouble(header);
    this.labelFeel.string = String(mgrTrust.getTrustNpcFeel(npcId));
    this.labelName.string = name;
    this.labelTaskDesc.string = desc;
    // A notice that was asked for shows double: 3 hearts and 10 coins read x6 and x20. Only the
    // texts are doubled here.
    const times = bAssign ? 2 : 1;
    this.labelReward.string = `x${rewardFeel * times}`;
    this.labelRewardCoin.string = `x${trustCoin * times}`;
  }

  onTouchButtonAcceptTrust(): void {
    if (this.info) this.context.fOnClickAccept(this.info);
  }
  onTouchButtonGiveUp(): void {
    if (this.info) this.context.fOnClickGiveUp(this.info);
  }
}
