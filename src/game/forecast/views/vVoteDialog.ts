import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { told } from '../told';
import type prefab from './vVoteDialog.prefab';

/** Asked by name, from wherever a poster hangs. */
export class vVoteDialog extends dialog<typeof prefab, { itemInfoName: string; itemUid: string }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelInfo.string = `确定要投给${this.context.itemInfoName}吗?`;
  }
  onTouchButtonCancel(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
  onTouchButtonConfirm(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    if (game.mgrForecast.voteItemToRank(this.context.itemUid)) {
      game.mgrForecast.addReportVoteToRank();
      told();
    }
    this.closeDialog();
  }
}
