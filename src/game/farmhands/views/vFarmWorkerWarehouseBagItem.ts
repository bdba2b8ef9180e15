import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmWorkerWarehouseBagItem.prefab';

/** A thing in the bag that is of use on a field, or an empty place. */
export class vFarmWorkerWarehouseBagItem extends view<typeof prefab>() {
  itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number): void {
    this.itemId = itemId;
    const icon = cfg.get_item_template_db(itemId)?.icon;
    this.spriteIcon.node.active = icon !== undefined;
    if (icon) this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelBagHaveAmount.string = icon ? String(game.mgrBag.getItemAmount(itemId)) : '';
  }
}
