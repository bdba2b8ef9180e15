import type { ItemAmount } from '@/game/bag/rows';
import type { vGotItemCell } from '@/game/shell/views/vGotItemCell';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPostboxHelpRewardDialog.prefab';

/** Shows the reward for a help. Its items are already in the bag. */
export class vPostboxHelpRewardDialog extends dialog<typeof prefab, { items: readonly ItemAmount[] }>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vGotItemCell', (cell: vGotItemCell, [itemId, amount]: ItemAmount) => cell.fillData({ itemId, amount }));
    this.nodeList.setDatas(this.context.items);
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog();
  }
}
