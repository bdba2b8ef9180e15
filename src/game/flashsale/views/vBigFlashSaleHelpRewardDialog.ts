import type { vGotItemCell } from '@/game/shell/views/vGotItemCell';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBigFlashSaleHelpRewardDialog.prefab';

interface Thing {
  itemId: number;
  amount: number;
}

/** Shows the gifts of players whom the player has helped. They are in the bag already. */
export class vBigFlashSaleHelpRewardDialog extends dialog<typeof prefab, { allResults: readonly Thing[] }>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vGotItemCell', (cell: vGotItemCell, thing: Thing) => cell.fillData(thing));
    this.nodeList.setDatas(this.context.allResults ?? []);
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog();
  }
}
