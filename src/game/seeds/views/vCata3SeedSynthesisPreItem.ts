import { cfg } from '@/cfg';
import { view } from '@/zvframework/view/view';
import type prefab from './vCata3SeedSynthesisPreItem.prefab';

/** `itemId`: below 0 for a recipe. `amount`: pieces, or how often the recipe is tried. */
export interface Forecast {
  itemId: number;
  amount: number;
}

/** A result that the drum may give. */
export class vCata3SeedSynthesisPreItem extends view<typeof prefab, { fOnClick?: (itemId: number) => void }>() {
  private itemId = 0;

  onTouchButtonItem(): void {
    if (this.itemId !== 0) this.context.fOnClick?.(this.itemId);
  }
  fillData({ itemId, amount }: Forecast): void {
    this.waitLoadingFinished(() => {
      this.itemId = itemId;
      this.nodeSurprise.active = itemId < 0;
      this.spriteIcon.node.active = itemId > 0;
      if (itemId > 0) this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
      this.labelAmount.string = itemId < 0 ? `${amount} 次` : `x${amount}`;
    });
  }
}
