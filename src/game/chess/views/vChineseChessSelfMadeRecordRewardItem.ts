/*
 * Shows one prize for boards made and lets the player take it. The manager knows whether it can be
 * taken or is gone, so the view keeps no state and simply fills itself again.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { fillRung } from './layLadder';
import type prefab from './vChineseChessSelfMadeRecordRewardItem.prefab';

/** A prize for the number of boards made. */
export class vChineseChessSelfMadeRecordRewardItem extends view<typeof prefab, { rewardId: number }>() {
  override onResourceLoaded(): void {
    this.fill();
  }
  private fill(): void {
    const { mgrChineseChessSelfMade: boards } = game;
    const { id, madeCount: need, reward } = cfg.get_chinese_chess_self_made_count_reward_db(this.context.rewardId)!;
    fillRung(this, { id, need, reward }, boards.isReceivedSelfMadeCountReward(id), boards.canTakeRewardSelfMadeCount(id));
  }
  onTouchButtonTake(): void {
    // Filled again only after success; a refused attempt leaves the rung as it was.
    if (game.mgrChineseChessSelfMade.tryReceiveSelfMadeCountReward(this.context.rewardId)) this.fill();
  }
}
