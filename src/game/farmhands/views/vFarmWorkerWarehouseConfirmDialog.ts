import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFarmWorkerWarehouseConfirmDialog.prefab';

interface Context {
  itemId: number;
  fieldId: number;
  /** Whether items go from the bag into the store, and not back. */
  bFromBag: boolean;
  onConfim(amount: number): void;
}

/** Asks how many items to move between the bag and the store of a field. */
export class vFarmWorkerWarehouseConfirmDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { itemId, fieldId, bFromBag } = this.context;
    const most = bFromBag ? game.mgrBag.getItemAmount(itemId) : game.mgrFarmWorker.getToolAmountFromWareHouse(fieldId, itemId);
    this.labelTitle.string = bFromBag ? '货物存储' : '货物取出';
    this.spriteItemIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
    this.amount.setRange(1, most);
    this.labelMin.string = '1';
    this.labelMax.string = String(most);
  }
  onTouchButtonConfirm(): void {
    if (this.bClosing) return;
    this.context.onConfim(this.amount.value);
    this.closeDialog();
  }
}
