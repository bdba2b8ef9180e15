import { cfg } from '@/cfg';
import { view } from '@/zvframework/view/view';
import type prefab from './vCataclysm3FishBoxItem.prefab';

/** A kind of fish in the box, with the number caught. */
export class vCataclysm3FishBoxItem extends view<typeof prefab>() {
  fillData({ itemId, amount }: { itemId: number; amount: number }): void {
    this.waitLoadingFinished(() => {
      this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
      this.labelAmount.string = `x${amount}`;
    });
  }
}
