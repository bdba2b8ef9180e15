import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vChineseChessChallangeRewardItem.prefab';

/** What stands on the shelf of the club. */
export class vChineseChessChallangeRewardItem extends view<typeof prefab>() {
  /** Once it was taken it is still seen where it stood. */
  @requireResourceLoaded
  fillData(itemId: number, amount: number, bThere: boolean): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelAmount.string = `x${amount}`;
    this.opacity = bThere ? 255 : 110;
  }
}
