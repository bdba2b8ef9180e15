import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import type prefab from './vCata3SeedSynthesisSelectItem.prefab';

/** A crop in the bag that can be made into seeds. */
export class vCata3SeedSynthesisSelectItem extends view<typeof prefab, { fOnClick?: (itemId: number) => void }>() {
  private itemId = 0;

  onTouchButtonItem(): void {
    if (this.itemId > 0) this.context.fOnClick?.(this.itemId);
  }
  fillData(itemId: number, selectItemId: number): void {
    this.waitLoadingFinished(() => {
      this.itemId = itemId;
      this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
      this.labelAmount.string = `x${game.mgrItems.getItemAmount(itemId)}`;
      this.nodeActive.active = itemId === selectItemId;
    });
  }
}
