/*
 * Fills the announcement once its resources are loaded, from the current season's row and the
 * rewards for rank 1, then closes or leads on to the board.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPropagatePageDialog.prefab';

/** Announces a season of the challenge: its last day and the winner's prizes. */
export class vPropagatePageDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    // Without a current season the id falls back to 0, and if no row is found the label shows a
    // plain heading instead of a date.
    const season = cfg.get_season_time_db(game.mgrRank.getCurSeasonInfo()?.seasonId ?? 0);
    // Skips the first element: a date that ends in 5 and 12 reads 到5月12日为止.
    const [, month, day] = season?.seasonEndDate ?? [];
    this.labelSeason.string = season ? `到${month}月${day}日为止` : '挑战赛季';
    const prizes = game.mgrRank.getRewardsByRank(1);
    for (const i of [1, 2, 3] as const) {
      const [itemId, amount] = prizes[i - 1] ?? [];
      // Hides the icon's parent and not just the icon, so that the amount below it goes too.
      this[`spriteIcon${i}`].node.parent!.active = itemId !== undefined;
      if (itemId === undefined) continue;
      this[`spriteIcon${i}`].loadSpriteFrame(cfg.get_item_template_db(itemId)!.icon);
      this[`labelAmount${i}`].string = `x${amount}`;
    }
  }
  onTouchButtonLater(): void {
    this.closeDialog();
  }
  onTouchButtonLook(): void {
    if (this.bClosing) return;
    this.closeDialog();
    game.mgrDirector.openDialog('vRankListDialog');
  }
}
