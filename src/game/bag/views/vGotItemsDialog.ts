/*
 * Fills a single row with the items handed over in the context and closes on the button. The list
 * is fitted to the number of items before it gets its data.
 */
import type { GotItem } from '@/zvframework/mgrTip';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGotItemsDialog.prefab';

interface Cell extends ViewBase {
  fillData(item: GotItem): void;
}

/**
 * Cell width 104 plus the gap of 8 in the prefab; a change there must be repeated here.
 */
const CELL = 112;

/** Shows any number of items in one row. */
export class vGotItemsDialog extends dialog<typeof prefab, { items: readonly GotItem[] }>() {
  override onResourceLoaded(): void {
    // Up to five items are centred.
    this.nodeList.width = Math.min(this.nodeList.width, CELL * this.context.items.length);
    this.nodeList.setCells('vGotItemCell', (cell: Cell, item: GotItem) => cell.fillData(item)).setDatas(this.context.items);
  }

  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
