import { cfg } from '@/cfg';
import type { GotItem } from '@/zvframework/mgrTip';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vGotItemCell.prefab';

/** One of several items in the dialog that shows what has come into the bag. */
export class vGotItemCell extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ itemId, amount, called }: GotItem): void {
    const row = cfg.get_item_template_db(itemId);
    if (row?.icon) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = called ?? row?.name ?? '';
    this.labelAmount.string = `×${amount}`;
  }
}
