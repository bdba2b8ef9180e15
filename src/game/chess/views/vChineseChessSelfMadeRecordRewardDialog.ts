/*
 * Lists the prizes for boards made, one rung for each row of the config, measured against the
 * player's count.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { layLadder } from './layLadder';
import type prefab from './vChineseChessSelfMadeRecordRewardDialog.prefab';

/** Prizes for making boards. */
export class vChineseChessSelfMadeRecordRewardDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    // Renames madeCount to need for layLadder: a row with madeCount 5 goes in with need 5.
    const prizes = Object.values(cfg.get_chinese_chess_self_made_count_reward_db_map()).map(({ madeCount, ...row }) => ({ ...row, need: madeCount }));
    layLadder(this.nodeContent, 'vChineseChessSelfMadeRecordRewardItem', prizes, game.mgrChineseChessSelfMade.getSelfMadeCount());
  }
}
