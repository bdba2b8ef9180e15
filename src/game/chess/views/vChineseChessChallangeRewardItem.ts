import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vChineseChessChallangeRewardItem.prefab';

/** A prize of the chess club. */
export class vChineseChessChallangeRewardItem extends view<typeof prefab>() {
  /** `bThere`: false for a prize that has been taken, which is shown dim. */
  @requireResourceLoaded
  fillData(itemId: number, amount: number, bThere: boolean): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelAmount.string = `x${amount}`;
    this.opacity = bThere ? 255 : 110;
  }
}
