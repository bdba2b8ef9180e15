import type { Touch } from '@/engine/touch';
import type { vGotItemCell } from '@/game/shell/views/vGotItemCell';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBigFlashSaleHelpRewardDialog.prefab';

interface Thing {
  itemId: number;
  amount: number;
}

/** With what others say thank you. It lies in the bag already. */
export class vBigFlashSaleHelpRewardDialog extends dialog<typeof prefab, { allResults: readonly Thing[] }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeList.setCells('vGotItemCell', (cell: vGotItemCell, thing: Thing) => cell.fillData(thing));
    this.nodeList.setDatas(this.context.allResults ?? []);
  }
  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick() && !this.bClosing) this.closeDialog();
  }
}
