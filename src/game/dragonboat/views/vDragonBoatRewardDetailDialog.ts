import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDragonBoatRewardDetailDialog.prefab';

/** What a reward is. */
export class vDragonBoatRewardDetailDialog extends dialog<typeof prefab, { itemId: number }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { icon = '', name = '', desc = '' } = cfg.get_item_template_db(this.context.itemId) ?? {};
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.labelDesc.string = desc;
  }
}
