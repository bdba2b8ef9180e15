import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vStallOnlineRentOverDialog.prefab';

interface Cell extends ViewBase {
  fillData(item: { itemId: number; amount: number }): void;
}

/** Opens when the lease of the online shop has ended, and pays what was sold by then. */
export class vStallOnlineRentOverDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrStallOnline } = game;
    const sold = Object.entries(mgrStallOnline.getRentOverSelledInfos()).map(([id, amount]) => ({ itemId: Number(id), amount }));
    this.nodeList.setCells('vGotItemCell', (cell: Cell, item: (typeof sold)[number]) => cell.fillData(item)).setDatas(sold);
    this.nodeSold.active = sold.length > 0;
    this.nodeNone.active = sold.length === 0;
    this.labelIncome.string = formatNumToStr(mgrStallOnline.proceedsOf(mgrStallOnline.getRentOverIncome()));
  }
  onTouchButtonOk(): void {
    if (this.bClosing) return;
    game.mgrStallOnline.doTipRentOver();
    this.closeDialog();
  }
}
