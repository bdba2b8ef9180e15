/*
 * Shows one stack and moves the picked amount between bag and warehouse, in the direction given by
 * bFromBag. Loading sets the limits of the picker, and confirming reads its value, hands the same
 * stack to the warehouse manager and closes.
 */
import { cfg } from '@/cfg';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vWarehouseMoveItemDialog.prefab';

/** The player chooses how many of an item to move. */
export class vWarehouseMoveItemDialog extends dialog<typeof prefab, { bagItem: ItemStack; bFromBag: boolean }>() {
  override onResourceLoaded(): void {
    const { itemId, amount } = this.context.bagItem;
    const item = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    this.labelDesc.string = item.desc;
    // Keeps the lower limit from exceeding the upper one: 5 gives 1 to 5, and 0 gives 0 to 0.
    this.picker.setRange(Math.min(1, amount), amount);
    this.labelRange.string = amount > 1 ? `1 – ${amount}` : '就一个';
  }

  onTouchButtonOk(): void {
    // A second touch during closing would move the amount again.
    if (this.bClosing) return;
    const { bagItem, bFromBag } = this.context;
    if (bFromBag) game.mgrWarehouse2.moveItemFromBagTowarehouse(bagItem.itemId, this.picker.value, false, bagItem);
    else game.mgrWarehouse2.moveItemFromWarehouseToBag(bagItem.itemId, this.picker.value, false, bagItem);
    this.closeDialog();
  }
}
