/*
 * Collects the two parts of a postal code, season and rank, and sends an invitation to that
 * account. The code is typed in a separate dialog, which returns it through `onSureCb`; `showCode`
 * then updates the label.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBigFlashSaleInviteNewDialog.prefab';

/** Asks another player for help, by their postal code. */
export class vBigFlashSaleInviteNewDialog extends dialog<typeof prefab>() {
  /**
   * Zero in `season` or `rank` means not entered yet: the label shows the prompt and no invitation
   * goes out.
   */
  private season = 0;
  private rank = 0;

  override onResourceLoaded(): void {
    this.showCode();
  }
  private showCode(): void {
    const { season, rank } = this;
    this.labelAccount.string = season && rank ? game.mgrAccount.changeAccountToZeroBySeasonAndRank(season, rank) : '点击输入对方邮件编码';
  }
  onTouchButtonInput(): void {
    const onSureCb = (season: number, rank: number) => {
      if (!this.isValid) return;
      [this.season, this.rank] = [season, rank];
      this.showCode();
    };
    game.mgrDirector.openDialog('vPostboxSendAccountDialog', { accountSeason: this.season, accountRank: this.rank, onSureCb });
  }
  onTouchButtonInvite(): void {
    const { mgrAccount, mgrCataclysm, mgrTip } = game;
    const code = mgrAccount.jointFullAccountBySeasonAndRank(this.season, this.rank);
    // Completeness is checked first, because a code joined from zeros belongs to nobody.
    if (!this.season || !this.rank) mgrTip.showMsgTip('请完整填写邮政编码');
    else if (code === mgrAccount.getFullAccountId()) mgrTip.showMsgTip('自己不用请，自己已经在了');
    else mgrCataclysm.tryInviteFriend(code);
  }
}
