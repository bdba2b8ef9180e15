/*
 * Fills the dialog once from the item id in its context, sets two lights turning behind the pearl,
 * and closes on the button.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vMusselGotItemDialog.prefab';

/** Shows a pearl that the player has just taken out of a mussel. */
export class vMusselGotItemDialog extends dialog<typeof prefab, { itemId: number }>() {
  override onResourceLoaded(): void {
    const pearl = cfg.get_mussel_item_db(this.context.itemId);
    // An id without a row leaves the dialog unfilled, though its button still closes it.
    if (!pearl) return;
    show(this.spriteIcon, pearl.icon);
    // The light and the tag are optional in the table; without a value their pictures are left as
    // they are.
    if (pearl.lightBg) show(this.spriteLight2, pearl.lightBg);
    if (pearl.tagIcon) show(this.spriteTag, pearl.tagIcon);
    this.labelName.string = pearl.name;
    this.labelDesc.string = pearl.desc;
    CustomTween.rotateForever(this.spriteLight, 5);
    CustomTween.rotateForever(this.spriteLight2.node, 10);
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
