/*
 * Shows what a finished sale brought in. The gold is in the bag before this dialog opens, so
 * nothing here changes the bag or the ores; it only displays the context it was given.
 */
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { OreType } from './vPeachGardenOrePurifyDialog';
import type prefab from './vPeachGardenOreSellDialog.prefab';
import type { vPeachGardenOreSellItem } from './vPeachGardenOreSellItem';

interface Context {
  oreTypeInfo: Record<number, OreType>;
  /** 元 for all ores, already paid. */
  totalPrice: number;
}

/** The bill for sold ores, with one line for each type. */
export class vPeachGardenOreSellDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    this.labelTotalPrice.string = formatNumToStr(this.context.totalPrice);
    this.nodeTypes
      .setCells('vPeachGardenOreSellItem', (cell: vPeachGardenOreSellItem, type: OreType) => cell.fillData(type))
      .setDatas(Object.values(this.context.oreTypeInfo));
  }
  onTouchButtonSell(): void {
    // Keeps a second press during closing from showing the tip again.
    if (this.bClosing) return;
    // Announces the gold only; adding it here would pay the player twice.
    game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_GOLD, this.context.totalPrice);
    this.closeDialog();
  }
}
