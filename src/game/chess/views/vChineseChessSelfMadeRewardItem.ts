/*
 * Shows one prize for games on the boards of others. It works from challengeCount and the
 * manager's methods for challenges, apart from the prizes for boards made.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import { fillRung } from './layLadder';
import type prefab from './vChineseChessSelfMadeRewardItem.prefab';

/** A prize for the number of games on boards of others. */
export class vChineseChessSelfMadeRewardItem extends view<typeof prefab, { rewardId: number }>() {
  override onResourceLoaded(): void {
    this.fill();
  }
  private fill(): void {
    const { mgrChineseChessSelfMade: boards } = game;
    // The config calls the threshold challengeCount; fillRung takes it as need.
    const { id, challengeCount: need, reward } = cfg.get_chinese_chess_self_made_challenge_count_reward_db(this.context.rewardId)!;
    fillRung(this, { id, need, reward }, boards.isReceivedChallengeCountReward(id), boards.canTakeRewardChallengeCount(id));
  }
  /**
   * A successful take changes what the manager reports, so the rung is drawn again.
   */
  onTouchButtonTake(): void {
    if (game.mgrChineseChessSelfMade.tryReceiveChallengeCountReward(this.context.rewardId)) this.fill();
  }
}
