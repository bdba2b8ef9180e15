/*
 * Presents one item, given by its id, in front of slowly visible, turning rays until the player
 * taps the button.
 */
import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vShowItemInConversationDialog.prefab';

/** Shows an item that somebody holds out during a talk. */
export class vShowItemInConversationDialog extends dialog<typeof prefab, { itemId: number }>() {
  override onResourceLoaded(): void {
    this.spriteLight.node.opacity = 110;
    CustomTween.rotateForever(this.spriteLight.node, 5);
    const item = cfg.get_item_template_db(this.context.itemId);
    // An unknown id leaves icon and name as the prefab has them; the rays already turn and the
    // button still closes the dialog.
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelItmeName.string = item.name;
  }

  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
