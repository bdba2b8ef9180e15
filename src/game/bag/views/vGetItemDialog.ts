import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGetItemDialog.prefab';

/** 元 that an item counts as having cost if the caller doesn't say. */
const USUAL_COST = 20;

/** Shows an item from a blind box and puts it into the bag. */
export class vGetItemDialog extends dialog<typeof prefab, { itemId: number; cost?: number }>() {
  override onResourceLoaded(): void {
    const { itemId, cost = USUAL_COST } = this.context;
    const item = cfg.get_item_template_db(itemId);
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    this.labelAmount.string = 'x1';
    game.mgrBag.addItemAmount(itemId, 1, ITEM_REASON_DB_ID.unpacked, false, { price: cost });
    game.mgrTask.commitData('MSG_STALL_BUY_SOMETHING', 1, String(itemId));
  }

  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
