/*
 * Fills a reward cell from its context once its resources are loaded; an amount of 12 reads x12.
 */
import { cfg } from '@/cfg';
import { view } from '@/zvframework/view/view';
import type prefab from './vCharacterStoryRewardItem.prefab';

export class vCharacterStoryRewardItem extends view<typeof prefab, { itemId: number; amount: number }>() {
  override onResourceLoaded(): void {
    const { itemId, amount } = this.context;
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelAmount.string = `x${amount}`;
  }
}
