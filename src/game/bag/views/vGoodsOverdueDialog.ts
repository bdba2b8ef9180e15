/*
 * Turns a map of spoiled stacks, keyed by item id, into one row of cells and closes on the button.
 * When the resource has loaded, each id becomes one entry with its stacks counted together, the
 * list gets the entries, and the list is then narrowed to fit them.
 */
import type { Node } from '@/engine/node';
import type { ItemStack } from '@/world/items/ItemStack';
import { countOf } from '@/world/items/stacks';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGoodsOverdueDialog.prefab';

interface Cell extends ViewBase {
  fillData(item: { itemId: number; amount: number }): void;
}

/** Shows the food that was thrown out this morning, each kind once. */
export class vGoodsOverdueDialog extends dialog<typeof prefab, { overdueItems: Record<string, ItemStack[]> }>() {
  override onResourceLoaded(): void {
    // Object keys are strings, so the id is turned back into a number for the cell.
    const items = Object.entries(this.context.overdueItems).map(([id, stacks]) => ({ itemId: Number(id), amount: countOf(stacks) }));
    this.nodeList.setCells('vGotItemCell', (cell: Cell, item: (typeof items)[number]) => cell.fillData(item)).setDatas(items);
    this.centre(this.nodeList, items.length);
  }
  /** Centres a list that doesn't fill its width. */
  private centre(list: Node, count: number): void {
    // Three items give 3 * 112 - 2 = 334; a row longer than the list keeps the list's own width.
    list.width = Math.min(list.width, count * 112 - 2);
  }

  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
