/*
 * Shows the pocket's entries in a grid, keeps track of the selected one and runs its use. Cells
 * hold no selection of their own: they report taps through callbacks, and this view redraws them
 * with the current selection. A change of the pocket rebuilds the data and the panel's size, while
 * a change of an amount only redraws the cells.
 */
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { view } from '@/zvframework/view/view';
import type prefab from './vQuickPocket.prefab';
import type { vQuickPocketItem } from './vQuickPocketItem';

/**
 * Must equal `columns` in the prefab, or the height is computed for the wrong number of rows.
 */
const PER_ROW = 5;
/**
 * Cell height 54 plus the gap of 3.
 */
const ROW = 57;

/** The pocket on the street screen, to eat on the way without opening the bag. Hidden while it is empty. */
export class vQuickPocket extends view<typeof prefab>() {
  private selected: ItemStack | null = null;
  private entries!: ReuseList<ItemStack, vQuickPocketItem>;

  override onResourceLoaded(): void {
    const context = {
      fOnClickSelect: (entry: ItemStack) => this.onClickQuickPocket(entry),
      fOnClickUse: (entry: ItemStack) => this.onClickQuickPocketUse(entry),
    };
    this.entries = this.nodeQuickPocketList.setCells('vQuickPocketItem', (cell: vQuickPocketItem, entry: ItemStack) => {
      // The callbacks go into the cell's own context, where its touch handlers look them up.
      Object.assign(cell.context, context);
      cell.fillData(entry, this.selected);
    });
    this.entries.setTouchScrollEnabled(false).setClippingEnabled(false);
    MsgHandler.registerListeners(this, {
      MSG_QUICK_POCKET_CHANGE: this.fillQuickPocket,
      MSG_ITEM_AMOUNT_CHANGED: this.onMsgItemAmountChanged,
    });
    this.fillQuickPocket();
  }

  private fillQuickPocket(): void {
    const entries = game.mgrQuickPocket.getAllQuickItems();
    // Decided before the padding below, because free places would make an empty pocket look
    // filled.
    this.nodeResource!.active = entries.length > 0;
    while (entries.length < game.mgrQuickPocket.getHaveGridNum()) entries.push({ itemId: 0, amount: 0 });
    // Seven places make 2 rows: height 117 and y 32.5. One row gives 60 and 4, the values in the
    // prefab.
    const rows = Math.ceil(entries.length / PER_ROW);
    this.nodeQuickPocketList.height = rows * ROW + 3;
    this.nodeQuickPocket.y = 4 + ((rows - 1) * ROW) / 2;
    this.entries.setDatas(entries);
  }
  private onMsgItemAmountChanged({ itemId }: { itemId: number }): void {
    if (this.entries.getDatas().some((entry) => entry.itemId === itemId)) this.entries.refreshActiveCells();
  }

  private onClickQuickPocket(entry: ItemStack): void {
    // Compares ids, not objects, so a second tap on the same item clears the selection even if the
    // entry is a new object.
    this.selected = this.selected?.itemId === entry.itemId ? null : entry;
    this.entries.refreshActiveCells();
  }
  private onClickQuickPocketUse(entry: ItemStack): void {
    // The last option is also the one whose name the cell writes on its button, so both must pick
    // it alike.
    game.mgrQuickPocket.getOptionsNormal(entry).at(-1)?.callback();
  }

  onTouchButtonQuickPocket(): void {
    this.nodeQuickPocket.active = !this.nodeQuickPocket.active;
  }
}
