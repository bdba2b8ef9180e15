import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAnniversaryGotLimitDialog.prefab';

/** Shows an item that exists only during the festival. */
export class vAnniversaryGotLimitDialog extends dialog<typeof prefab, { itemId: number; amount: number }>() {
  override onResourceLoaded(): void {
    const { itemId, amount } = this.context;
    const item = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelAmount.string = `x${amount}`;
    this.labelName.string = item.name;
    this.labelDesc.string = item.desc ?? '';
    CustomTween.rotateForever(this.spriteLight.node, 5);
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
