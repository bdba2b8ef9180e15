/*
 * Puts the heroine's name into a coloured sentence, and either closes or goes on to vZeLianDialog.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { ENGAGEMENT_CONFIRM_STATE } from '../states';
import type prefab from './vLoveEngagementTipDialog.prefab';

/** Tells the player that they can propose to a heroine. */
export class vLoveEngagementTipDialog extends dialog<typeof prefab, { npcId: number }>() {
  override onResourceLoaded(): void {
    const { npcId } = this.context;
    // The state is set on loading and not on an answer, so a player who refuses has been marked as
    // told too.
    game.mgrLove.setEngagementConfirmState(npcId, ENGAGEMENT_CONFIRM_STATE.TIPED);
    const name = cfg.get_plot_npc_db(npcId)?.name ?? '';
    this.richTextTip.string = `可以和<color=#c7595e>${name}</c>确认一辈子关系了，要去<color=#c7595e>【择恋】</c>APP看看吗？`;
  }
  onTouchButtonGo(): void {
    this.closeDialog();
    game.mgrDirector.openDialog('vZeLianDialog');
  }
  onTouchButtonRefuse(): void {
    this.closeDialog();
  }
}
