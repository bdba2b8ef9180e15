/*
 * Names the price of giving up a favour and carries it out when confirmed. The task's row yields
 * both the penalty and the neighbour whose face is shown.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { TrustInfo } from '../mgrTrust';
import type prefab from './vTrustGiveUpDialog.prefab';

interface Context {
  info: TrustInfo;
  /**
   * Called only if doGiveUpTrust reports success; the dialog closes in either case.
   */
  fOnGiveUp(): void;
}

/** Asks before the player gives a favour up, because the neighbour will like them less. */
export class vTrustGiveUpDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { npcId, giveUpReduceFeel } = cfg.get_trust_task_db(this.context.info.id)!;
    this.spriteIconHaed.loadSpriteFrameAdaptDouble(cfg.get_trust_npc_db(npcId)!.header);
    this.labelDesc.string = `放弃委托将会扣除 ${giveUpReduceFeel} 好感度，是否确定放弃？`;
  }
  onTouchButtonGiveUp(): void {
    if (this.bClosing) return;
    if (game.mgrTrust.doGiveUpTrust(this.context.info.id)) this.context.fOnGiveUp();
    this.closeDialog();
  }
}
