import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCharacterBookRewardItem.prefab';

/** An item that the player got from the book, with its amount. */
export class vCharacterBookRewardItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(itemId: number, amount: number): void {
    this.spriteItemIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelItmeAmount.string = `x${amount}`;
  }
}
