/*
 * Presents the item that a mix produced, in a single pass when the dialog loads. The context
 * carries only an item and an amount; the words, the picture and the barber's remark follow from
 * them.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import { ItemConst } from '@/zvframework/ItemConst';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vHairDyeMakeOverDialog.prefab';

/** The result of a mix: a dye, or fragments if it failed. */
export class vHairDyeMakeOverDialog extends dialog<typeof prefab, { itemId?: number; amount?: number }>() {
  override onResourceLoaded(): void {
    const { itemId = 0, amount = 0 } = this.context;
    // No flag tells of a failure: getting the fragment item is the sign of it.
    const bFailed = itemId === ItemConst.ITEM_ID_HAIR_DYE_FRAGMENT;
    this.nodeFail.active = bFailed;
    this.nodeSuccess.active = !bFailed;
    if (bFailed) this.keeper.say('这叫打底。', 'shy');
    const item = cfg.get_item_template_db(itemId);
    // An unknown item leaves the texts empty.
    if (item) show(this.spriteIcon, item.icon);
    this.labelName.string = item?.name ?? '';
    this.labelDesc.string = item?.desc ?? '';
    this.labelAmount.string = `x${amount}`;
    CustomTween.rotateForever(this.nodeLight, 5);
  }
}
