import type { vGotItemCell } from '@/game/shell/views/vGotItemCell';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPostboxHelpRewardDialog.prefab';

type Thing = [itemId: number, amount: number];

/** What comes back from who was helped. It lies in the bag already. */
export class vPostboxHelpRewardDialog extends dialog<typeof prefab, { items: readonly Thing[] }>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vGotItemCell', (cell: vGotItemCell, [itemId, amount]: Thing) => cell.fillData({ itemId, amount }));
    this.nodeList.setDatas(this.context.items);
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog();
  }
}
