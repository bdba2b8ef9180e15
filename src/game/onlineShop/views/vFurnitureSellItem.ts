import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFurnitureSellItem.prefab';

/** A thing out of the bag that can be sold; 0 is an empty place. */
export class vFurnitureSellItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, chosenId: number): void {
    const item = cfg.get_item_template_db(itemId);
    this.itemId = item ? itemId : 0;
    this.spriteIcon.node.active = item !== undefined;
    if (item) this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item?.name ?? '';
    this.labelAmount.string = item ? `x${game.mgrBag.getItemAmount(itemId)}` : '';
    this.nodeSelect.active = item !== undefined && itemId === chosenId;
  }
  onTouchButtonItem(touch: Touch): void {
    if (touch.isClick() && this.itemId) this.context.fOnClick?.(this.itemId);
  }
}
