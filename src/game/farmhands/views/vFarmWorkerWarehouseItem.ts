/*
 * Fills one card with the icon, name and amount of an item, or leaves the card bare when the item
 * id has no template.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmWorkerWarehouseItem.prefab';

/** A thing in the store of a field, or an empty place. */
export class vFarmWorkerWarehouseItem extends view<typeof prefab>() {
  itemId = 0;

  @requireResourceLoaded
  fillData(fieldId: number, itemId: number): void {
    this.itemId = itemId;
    const item = cfg.get_item_template_db(itemId);
    this.nodeName.active = item !== undefined;
    this.spriteItemIcon.node.active = item !== undefined;
    // For an empty place the former icon stays loaded, which does no harm because its node was
    // hidden just above.
    if (item) this.spriteItemIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelItemName.string = item?.name ?? '';
    this.labelItemAmount.string = item ? String(game.mgrFarmWorker.getToolAmountFromWareHouse(fieldId, itemId)) : '';
  }
}
