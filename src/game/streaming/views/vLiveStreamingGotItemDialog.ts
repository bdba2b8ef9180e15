import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import { isStone } from '../room/prices';
import type prefab from './vLiveStreamingGotItemDialog.prefab';

/** Shows what the player has just bought in a stream. */
export class vLiveStreamingGotItemDialog extends dialog<typeof prefab, { shopId: number; amount: number }>() {
  override onResourceLoaded(): void {
    const product = cfg.get_live_streaming_shopping_trolley_db(this.context.shopId)!;
    const thing = isStone(product) ? cfg.get_gamble_raw_stone_db(product.shopItem)! : cfg.get_item_template_db(product.shopItem)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(thing.icon);
    this.labelName.string = thing.name;
    this.labelDesc.string = 'desc' in thing ? (thing.desc ?? '') : product.shopItemdesc;
    this.labelAmount.string = `x${this.context.amount}`;
  }
  onTouchButtonEnsure(): void {
    this.closeDialog();
  }
}
