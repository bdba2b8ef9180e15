import { cfg } from '@/cfg';
import type { ItemAmount } from '@/game/bag/rows';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vQiXiiRewardDescListItem.prefab';

export class vQiXiiRewardDescListItem extends view<typeof prefab, { fSetDesc?(item: vQiXiiRewardDescListItem): void }>() {
  itemId = 0;

  @requireResourceLoaded
  fillData([itemId, amount]: ItemAmount): void {
    this.itemId = itemId;
    const item = cfg.get_item_template_db(itemId);
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelAmount.string = String(amount);
  }
  onTouchButtonNode(): void {
    this.context.fSetDesc?.(this);
  }
}
