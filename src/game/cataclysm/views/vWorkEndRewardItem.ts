import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vWorkEndRewardItem.prefab';

export class vWorkEndRewardItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ itemId, amount }: { itemId: number; amount: number }): void {
    const icon = cfg.get_item_template_db(itemId)?.icon;
    this.spriteIcon.node.active = icon !== undefined;
    if (icon) show(this.spriteIcon, icon);
    this.labelAmount.string = `x${amount}`;
  }
}
