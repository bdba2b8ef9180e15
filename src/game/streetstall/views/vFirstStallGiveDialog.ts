import { cfg } from '@/cfg';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFirstStallGiveDialog.prefab';

interface Cell extends ViewBase {
  fillData(item: { itemId: number; amount: number }): void;
}

/** Shows the gifts that were wrapped in the cloth. */
export class vFirstStallGiveDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const gifts = cfg.get_stall_base_config_db(1)!.giveItemIds.map((itemId) => ({ itemId, amount: 1 }));
    this.nodeList.setCells('vGotItemCell', (cell: Cell, gift: (typeof gifts)[number]) => cell.fillData(gift)).setDatas(gifts);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
