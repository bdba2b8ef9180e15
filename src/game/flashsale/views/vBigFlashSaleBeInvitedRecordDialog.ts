/*
 * Lists the accounts that have asked for help, or shows the empty page if there are none. A tap on
 * a cell comes back through `fOnAgree`, goes to `mgrCataclysm`, and its callback refreshes the
 * cells.
 */
import { toggleHint } from '@/kit/linger';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBigFlashSaleBeInvitedRecordDialog.prefab';
import type { vBigFlashSaleBeInvitedRecordItem } from './vBigFlashSaleBeInvitedRecordItem';

/** Other players' requests for help. */
export class vBigFlashSaleBeInvitedRecordDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const codes = game.mgrCataclysm.getAllInviterAccounts();
    this.nodeHave.active = codes.length > 0;
    this.nodeNone.active = codes.length === 0;
    this.nodeList.setCells('vBigFlashSaleBeInvitedRecordItem', (item: vBigFlashSaleBeInvitedRecordItem, code: string) => {
      // The callback checks `isValid`, because the dialog may be gone by the time the agreement is
      // through.
      item.fOnAgree = (chosen) => game.mgrCataclysm.agreeInviter(chosen, () => this.isValid && this.nodeList.refreshActiveCells());
      item.fillData(code);
    });
    this.nodeList.setDatas(codes);
  }
  onTouchButtonTip(): void {
    toggleHint(this.nodeTip);
  }
}
