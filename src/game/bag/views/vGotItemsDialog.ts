import type { GotItem } from '@/zvframework/mgrTip';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGotItemsDialog.prefab';

interface Cell extends ViewBase {
  fillData(item: GotItem): void;
}

/** Any number of things in one row. */
export class vGotItemsDialog extends dialog<typeof prefab, { items: readonly GotItem[] }>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vGotItemCell', (cell: Cell, item: GotItem) => cell.fillData(item)).setDatas(this.context.items);
  }

  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
