/*
 * Lays out the prizes as a ladder, measured against the number of games the player has finished on
 * others' boards.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { layLadder } from './layLadder';
import type prefab from './vChineseChessSelfMadeRankRewardDialog.prefab';

/** Prizes for playing boards that others have made. */
export class vChineseChessSelfMadeRankRewardDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    // Hands `challengeCount` over as `need`, the name under which `layLadder` receives the count
    // for a prize; the other fields of the row pass through unchanged.
    const prizes = Object.values(cfg.get_chinese_chess_self_made_challenge_count_reward_db_map()).map(({ challengeCount, ...row }) => ({
      ...row,
      need: challengeCount,
    }));
    layLadder(this.nodeContent, 'vChineseChessSelfMadeRewardItem', prizes, game.mgrChineseChessSelfMade.getChallengeCount());
  }
}
