import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCataclysmCompensateItem.prefab';

export class vCataclysmCompensateItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, selectedItemId: number, amount = 1): void {
    const item = cfg.get_item_template_db(itemId);
    if (!item) {
      console.error('不存在物品id', itemId);
      return;
    }
    this.itemId = itemId;
    this.nodeHave.active = game.mgrBag.getItemAmount(itemId) >= 1;
    this.labelName.string = item.name;
    this.labelAmount.string = amount > 1 ? `x${amount}` : '';
    show(this.spriteIcon, item.icon);
    this.nodeActive.active = itemId === selectedItemId;
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.itemId);
  }
}
