import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vShowItemInConversationDialog.prefab';

const TURN_SECONDS = 5;

/** Somebody holds out a thing in the middle of a talk. */
export class vShowItemInConversationDialog extends dialog<typeof prefab, { itemId: number }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.spriteLight.node.opacity = 110;
    tween(this.spriteLight.node).by(TURN_SECONDS, { angle: 360 }).repeat().start();
    const item = cfg.get_item_template_db(this.context.itemId);
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelItmeName.string = item.name;
  }

  onTouchButtonSure(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
